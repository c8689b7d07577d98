/*
 * Holds the nonogram's own words in nine languages. The English object sets the keys, and the
 * whole table is checked against them when the program is compiled, while it keeps its precise
 * type for `TextOf<typeof texts>`. At run time it is plain data: the page, the help and the result
 * get their words by key through `t`.
 */
import type { Strings } from "../../core/language/locale";

/**
 * The keys that the table is checked against, so a new string starts here and then goes into the
 * other languages. `tutText1` and `tutText2` also serve as the rules in the help, so they must
 * make sense outside the tutorial. `tutText2` mentions the cross button, whose label is
 * `markMode`; the two should change together. The page also asks `t` for keys such as `undo`,
 * `size` and `move`, which aren't in this table, so `t` has to cover more than these.
 */
const en = {
  fillMode: "Fill",
  markMode: "Cross",
  fillKey: "Fill or clear a cell",
  markKey: "Cross or uncross a cell",
  dailyNono: "Daily nonogram",
  pictures: "Pictures",
  pickPicture: "Pick a picture",
  picsDone: "{n} of {t} solved",
  solved: "Picture complete",
  longPress: "Long press or right click: cross",
  tutTitle1: "The numbers",
  tutText1:
    "The numbers beside each row and above each column give, in order, the lengths of the runs of filled cells in that line. Runs are separated by at least one empty cell.",
  tutTitle2: "Fill and cross",
  tutText2:
    "Tap to fill a cell. Cross out a cell you know is empty, with the cross button or a long press. Drag to paint a whole run.",
  tutTitle3: "The picture",
  tutText3:
    "A line that matches its numbers fades out. When every line matches, the picture is complete. No puzzle needs a guess; each one is solvable by logic alone.",
};

/**
 * `satisfies` checks the keys without widening the type, which an annotation would do. A
 * translation may move the placeholders but must keep them as they are: `picsDone` has `{n}`
 * before `{t}` in English, while Hindi starts with `{t}`. `tutText3` promises in each language
 * that no guess is needed, so a puzzle that can't be solved line by line would break the promise
 * everywhere. For the pictures, a test checks this.
 */
export const texts = {
  en,
  fa: {
    fillMode: "پر کردن",
    markMode: "ضربدر",
    fillKey: "پر یا خالی کردن خانه",
    markKey: "گذاشتن یا برداشتن ضربدر",
    dailyNono: "نونوگرام روز",
    pictures: "تصویرها",
    pickPicture: "یک تصویر انتخاب کن",
    picsDone: "{n} از {t} حل شده",
    solved: "تصویر کامل شد",
    longPress: "لمس طولانی یا راست‌کلیک: ضربدر",
    tutTitle1: "عددها",
    tutText1:
      "عددهای کنار هر ردیف و بالای هر ستون، به ترتیب، می‌گویند در آن خط چند خانهٔ پشت سر هم پر است. میان هر دو دسته دست‌کم یک خانهٔ خالی هست.",
    tutTitle2: "پر کن یا ضربدر بزن",
    tutText2:
      "برای پر کردن خانه رویش بزن. خانه‌ای را که می‌دانی خالی است با دکمهٔ ضربدر یا لمس طولانی خط بزن. برای رنگ کردن چند خانه انگشتت را بکش.",
    tutTitle3: "تصویر",
    tutText3:
      "عددهای خطی که درست شده کم‌رنگ می‌شوند. وقتی همهٔ خط‌ها درست شوند، تصویر کامل است. هیچ معمایی حدس زدن نمی‌خواهد؛ همه فقط با منطق حل می‌شوند.",
  },
  zh: {
    fillMode: "填充",
    markMode: "打叉",
    fillKey: "填充或清除格子",
    markKey: "打叉或取消打叉",
    dailyNono: "每日数织",
    pictures: "图画",
    pickPicture: "选一幅图画",
    picsDone: "已完成 {n}/{t}",
    solved: "图画完成",
    longPress: "长按或点右键：打叉",
    tutTitle1: "数字",
    tutText1:
      "每行左侧和每列上方的数字，依次表示这一行或列里连续填充格的长度。两段之间至少隔一个空格。",
    tutTitle2: "填充和打叉",
    tutText2:
      "点一下填充格子。确定是空的格子，用打叉按钮或长按打上叉。拖动手指可以一次涂满一整段。",
    tutTitle3: "图画",
    tutText3:
      "与数字相符的行列，数字会变淡。所有行列都相符，图画就完成了。每道谜题都能靠逻辑解开，不用猜。",
  },
  de: {
    fillMode: "Füllen",
    markMode: "Kreuz",
    fillKey: "Feld füllen oder leeren",
    markKey: "Kreuz setzen oder entfernen",
    dailyNono: "Nonogramm des Tages",
    pictures: "Bilder",
    pickPicture: "Wähle ein Bild",
    picsDone: "{n} von {t} gelöst",
    solved: "Bild fertig",
    longPress: "Lange drücken oder Rechtsklick: Kreuz",
    tutTitle1: "Die Zahlen",
    tutText1:
      "Die Zahlen neben jeder Zeile und über jeder Spalte sagen der Reihe nach, wie lang die Blöcke gefüllter Felder in dieser Reihe sind. Zwischen zwei Blöcken ist mindestens ein Feld leer.",
    tutTitle2: "Füllen und ankreuzen",
    tutText2:
      "Tippe, um ein Feld zu füllen. Ist ein Feld sicher leer, kreuze es an: mit dem Kreuz-Knopf oder indem du lange drückst. Zieh, um einen ganzen Block zu malen.",
    tutTitle3: "Das Bild",
    tutText3:
      "Stimmt eine Reihe, verblassen ihre Zahlen. Stimmen alle, ist das Bild fertig. Du musst nie raten: Jedes Rätsel lässt sich allein mit Logik lösen.",
  },
  es: {
    fillMode: "Rellenar",
    markMode: "Tachar",
    fillKey: "Rellenar o vaciar una casilla",
    markKey: "Poner o quitar una cruz",
    dailyNono: "Nonograma del día",
    pictures: "Dibujos",
    pickPicture: "Elige un dibujo",
    picsDone: "{n} de {t} resueltos",
    solved: "Dibujo completo",
    longPress: "Pulsación larga o clic derecho: tachar",
    tutTitle1: "Los números",
    tutText1:
      "Los números junto a cada fila y sobre cada columna indican, en orden, la longitud de los grupos de casillas rellenas de esa línea. Entre dos grupos hay al menos una casilla vacía.",
    tutTitle2: "Rellena y tacha",
    tutText2:
      "Toca para rellenar una casilla. Tacha las que sepas que están vacías, con el botón de tachar o con una pulsación larga. Arrastra para pintar un grupo entero.",
    tutTitle3: "El dibujo",
    tutText3:
      "Los números de una línea correcta se atenúan. Cuando todas lo están, el dibujo está completo. Nunca hay que adivinar: todo sale con lógica.",
  },
  pl: {
    fillMode: "Wypełnij",
    markMode: "Krzyżyk",
    fillKey: "Wypełnij lub wyczyść pole",
    markKey: "Postaw lub usuń krzyżyk",
    dailyNono: "Nonogram dnia",
    pictures: "Obrazki",
    pickPicture: "Wybierz obrazek",
    picsDone: "Rozwiązane: {n} z {t}",
    solved: "Obrazek gotowy",
    longPress: "Przytrzymaj lub kliknij prawym: krzyżyk",
    tutTitle1: "Liczby",
    tutText1:
      "Liczby obok każdego wiersza i nad każdą kolumną podają po kolei długości grup wypełnionych pól w tej linii. Między grupami jest co najmniej jedno puste pole.",
    tutTitle2: "Wypełniaj i skreślaj",
    tutText2:
      "Dotknij pola, by je wypełnić. Pole, które na pewno jest puste, skreśl przyciskiem krzyżyka lub dłuższym przytrzymaniem. Przeciągnij, by zamalować całą grupę.",
    tutTitle3: "Obrazek",
    tutText3:
      "Liczby przy gotowej linii bledną. Gdy wszystkie linie się zgadzają, obrazek jest gotowy. Nigdy nie trzeba zgadywać: wystarczy logika.",
  },
  fr: {
    fillMode: "Remplir",
    markMode: "Croix",
    fillKey: "Remplir ou vider une case",
    markKey: "Mettre ou enlever une croix",
    dailyNono: "Nonogramme du jour",
    pictures: "Dessins",
    pickPicture: "Choisis un dessin",
    picsDone: "{n} sur {t} résolus",
    solved: "Dessin terminé",
    longPress: "Appui long ou clic droit : croix",
    tutTitle1: "Les nombres",
    tutText1:
      "Les nombres à côté de chaque ligne et au-dessus de chaque colonne donnent, dans l’ordre, la longueur des groupes de cases remplies. Deux groupes sont séparés par au moins une case vide.",
    tutTitle2: "Remplis et barre",
    tutText2:
      "Touche une case pour la remplir. Barre celles que tu sais vides avec le bouton croix ou un appui long. Fais glisser ton doigt pour peindre tout un groupe.",
    tutTitle3: "Le dessin",
    tutText3:
      "Les nombres d’une ligne juste s’estompent. Quand toutes le sont, le dessin est terminé. Pas besoin de deviner : la logique suffit toujours.",
  },
  ar: {
    fillMode: "تلوين",
    markMode: "شطب",
    fillKey: "لوّن خانة أو أفرغها",
    markKey: "اشطب خانة أو أزل الشطب",
    dailyNono: "نونوغرام اليوم",
    pictures: "الصور",
    pickPicture: "اختر صورة",
    picsDone: "حللت {n} من {t}",
    solved: "اكتملت الصورة",
    longPress: "ضغطة طويلة أو نقرة يمنى: شطب",
    tutTitle1: "الأرقام",
    tutText1:
      "الأرقام بجانب كل صف وفوق كل عمود تعطيك بالترتيب أطوال مجموعات الخانات الملوّنة في ذلك الخط. بين كل مجموعتين خانة فارغة على الأقل.",
    tutTitle2: "لوّن واشطب",
    tutText2:
      "المس خانة لتلوّنها. واشطب الخانة التي تعرف أنها فارغة بزر الشطب أو بضغطة طويلة. اسحب إصبعك لتلوّن مجموعة كاملة.",
    tutTitle3: "الصورة",
    tutText3:
      "تبهت أرقام الخط الصحيح. وحين تصحّ كل الخطوط تكتمل الصورة. لا حاجة إلى التخمين أبدًا، فالمنطق وحده يكفي.",
  },
  hi: {
    fillMode: "भरें",
    markMode: "काटें",
    fillKey: "खाना भरें या खाली करें",
    markKey: "काटा लगाएँ या हटाएँ",
    dailyNono: "आज का नॉनोग्राम",
    pictures: "तस्वीरें",
    pickPicture: "कोई तस्वीर चुनें",
    picsDone: "{t} में से {n} हल",
    solved: "तस्वीर पूरी हुई",
    longPress: "देर तक दबाएँ या राइट क्लिक करें: काटें",
    tutTitle1: "संख्याएँ",
    tutText1:
      "हर पंक्ति के बगल और हर स्तंभ के ऊपर की संख्याएँ क्रम से बताती हैं कि उस रेखा में भरे हुए खानों के समूह कितने लंबे हैं। दो समूहों के बीच कम से कम एक खाना खाली होता है।",
    tutTitle2: "भरें और काटें",
    tutText2:
      "खाना भरने के लिए उसे छुएँ। जो खाना पक्का खाली है, उसे काटने के बटन से या देर तक दबाकर काटें। पूरा समूह रंगने के लिए उँगली खींचें।",
    tutTitle3: "तस्वीर",
    tutText3:
      "जो रेखा सही हो जाए, उसकी संख्याएँ फीकी पड़ जाती हैं। सब रेखाएँ सही होते ही तस्वीर पूरी हो जाती है। कभी अंदाज़ा नहीं लगाना पड़ता; हर पहेली सिर्फ़ तर्क से हल होती है।",
  },
} satisfies Strings<keyof typeof en>;
