/*
 * Holds the wording of the FreeCell page in nine languages, as one object with an entry for each
 * language code. Each entry starts from the shared patience texts of its language and adds or
 * replaces what FreeCell needs. The page hands the whole object to openPage and gets back t, which
 * looks strings up by key; the tutorial uses the same t. The English keys are the reference that
 * the object is checked against, so a new string starts there and is then added to the other
 * languages.
 */
import type { Strings } from "../../core/language/locale";
import { patienceTexts } from "../../game-kit/frames/patience/patience-texts";

/**
 * English stands apart from the object below because the type check there needs its keys by name.
 * The shared texts are spread first, so a key repeated here wins over the shared one. In dealN the
 * {n} must stay, since the page fills it with the formatted deal number. The rules and tutorial
 * describe what the code does and must change with it: for a run, two free cells and one empty
 * column allow (2 + 1) * 2 = 6 cards, but 3 if that empty column is the target. The cards that go
 * up by themselves are the engine's automatic moves after a player's move.
 */
const en = {
  ...patienceTexts.en,
  dealN: "Deal {n}",
  dailyFc: "Daily FreeCell",
  randomDeal: "Random deal",
  playDeal: "Play this deal",
  dealNumber: "Deal number",
  dealHint:
    "A number from 1 to 32000. Each number is the same layout as in other FreeCell programs.",
  badDeal: "That is not a deal number",
  noMoves: "No moves left",
  kbColumn: "Move between columns",
  kbCard: "Pick a card or the top row",
  kbPick: "Pick up and put down",
  kbCancel: "Drop the picked card",
  rules:
    "Fill the four foundations from ace to king, one suit each. In the columns a card goes on a card one rank higher of the other colour. Each free cell holds one card. An ordered run moves as one when there are enough free cells and empty columns.",
  tutText1: "Move every card to the four foundations at the top: each suit from ace to king.",
  tutTitle2: "Columns and free cells",
  tutText2:
    "A card goes on a card one rank higher of the other colour. The four free cells each hold one card for a while.",
  tutTitle3: "Tap or drag",
  tutText3:
    "Tap a card to send it to the best place, or drag it wherever you like. Undo is unlimited, and cards that are no longer needed go to the foundations by themselves.",
};

/**
 * Keys are the same in each language, and so is the {n} in dealN, though its place in the phrase
 * may differ. The range 1 to 32000 is typed by hand in each dealHint, with Persian digits in fa,
 * so a new range means editing all nine. German and French use one word for suit and colour, so
 * their rules say red on black or black on red where English says the other colour; Polish uses
 * two different words instead. The satisfies check compares the object with the English keys but
 * keeps its exact type, which the tutorial relies on through typeof texts.
 */
export const texts = {
  en,
  fa: {
    ...patienceTexts.fa,
    dealN: "دست {n}",
    dailyFc: "فری‌سل روز",
    randomDeal: "دست تصادفی",
    playDeal: "همین دست",
    dealNumber: "شمارهٔ دست",
    dealHint: "عددی از ۱ تا ۳۲۰۰۰. هر شماره همان چیدمانی است که در برنامه‌های دیگر فری‌سل دارد.",
    badDeal: "دستی با این شماره نداریم",
    noMoves: "حرکتی نمانده",
    kbColumn: "جابه‌جایی میان ستون‌ها",
    kbCard: "انتخاب کارت یا ردیف بالا",
    kbPick: "برداشتن و گذاشتن",
    kbCancel: "رها کردن کارتِ برداشته",
    rules:
      "چهار خانهٔ بالا را از آس تا شاه پر کن، هر کدام با یک خال. در ستون‌ها هر کارت روی کارتی می‌نشیند که یک شماره بالاتر و از رنگ دیگر است. هر جای آزاد یک کارت نگه می‌دارد. ردیفِ مرتب وقتی یک‌جا جابه‌جا می‌شود که جای آزاد و ستون خالی به اندازهٔ کافی باشد.",
    tutText1: "همهٔ کارت‌ها را به چهار خانهٔ بالا ببر: هر خال از آس تا شاه.",
    tutTitle2: "ستون‌ها و جاهای آزاد",
    tutText2:
      "هر کارت روی کارتی می‌نشیند که یک شماره بالاتر و از رنگ دیگر است. هر یک از چهار جای آزاد یک کارت را مدتی نگه می‌دارد.",
    tutTitle3: "لمس کن یا بکش",
    tutText3:
      "کارت را لمس کن تا به بهترین جا برود، یا خودت هر جا خواستی بکش. هر چقدر خواستی به عقب برگرد؛ کارت‌هایی که دیگر لازم نیستند خودشان به خانه می‌روند.",
  },
  zh: {
    ...patienceTexts.zh,
    dealN: "第 {n} 局",
    dailyFc: "每日空当接龙",
    randomDeal: "随机一局",
    playDeal: "玩这一局",
    dealNumber: "牌局编号",
    dealHint: "1 到 32000 之间的数字。每个编号的牌面与其他空当接龙程序相同。",
    badDeal: "没有这个牌局编号",
    noMoves: "无路可走了",
    kbColumn: "在各列之间移动",
    kbCard: "选择一张牌或顶行",
    kbPick: "拿起和放下",
    kbCancel: "放回拿起的牌",
    rules:
      "把四个收牌堆从 A 排到 K，每堆一种花色。列中的牌要放在点数正好大 1、颜色不同的牌上。每个空当可以放一张牌。空当和空列足够时，排好的一串牌可以一起移动。",
    tutText1: "把所有牌移到上方的四个收牌堆：每种花色从 A 到 K。",
    tutTitle2: "各列与空当",
    tutText2: "牌要放在点数正好大 1、颜色不同的牌上。四个空当各能暂放一张牌。",
    tutTitle3: "点一下或拖动",
    tutText3:
      "点一下牌，它会去最合适的位置；也可以拖到你想放的地方。撤销不限次数，用不着的牌会自动收走。",
  },
  de: {
    ...patienceTexts.de,
    dealN: "Spiel {n}",
    dailyFc: "FreeCell des Tages",
    randomDeal: "Zufälliges Spiel",
    playDeal: "Dieses spielen",
    dealNumber: "Spielnummer",
    dealHint:
      "Eine Zahl von 1 bis 32000. Jede Nummer gibt dieselbe Auslage wie in anderen FreeCell-Programmen.",
    badDeal: "Das ist keine Spielnummer",
    noMoves: "Kein Zug mehr möglich",
    kbColumn: "Zwischen Spalten wechseln",
    kbCard: "Eine Karte oder die obere Reihe wählen",
    kbPick: "Aufnehmen und ablegen",
    kbCancel: "Die aufgenommene Karte zurücklegen",
    rules:
      "Fülle die vier Ablagen vom Ass bis zum König, jede mit einer Farbe. In den Spalten kommt eine Karte auf die nächsthöhere, rot auf schwarz oder schwarz auf rot. Jedes freie Feld fasst eine Karte. Eine geordnete Folge zieht gemeinsam, wenn es genug freie Felder und leere Spalten gibt.",
    tutText1: "Bring alle Karten auf die vier Ablagen oben: jede Farbe vom Ass bis zum König.",
    tutTitle2: "Spalten und freie Felder",
    tutText2:
      "Eine Karte kommt auf die nächsthöhere, rot auf schwarz oder schwarz auf rot. Die vier freien Felder heben je eine Karte für eine Weile auf.",
    tutTitle3: "Tippen oder ziehen",
    tutText3:
      "Tippe eine Karte an, und sie geht an den besten Platz, oder zieh sie, wohin du willst. Zurücknehmen kannst du, so oft du magst, und Karten, die du nicht mehr brauchst, wandern von selbst auf die Ablagen.",
  },
  es: {
    ...patienceTexts.es,
    dealN: "Partida {n}",
    dailyFc: "FreeCell del día",
    randomDeal: "Partida al azar",
    playDeal: "Jugar esta partida",
    dealNumber: "Número de partida",
    dealHint:
      "Un número del 1 al 32000. Cada número da el mismo reparto que en otros programas de FreeCell.",
    badDeal: "Ese no es un número de partida",
    noMoves: "No quedan movimientos",
    kbColumn: "Moverse entre columnas",
    kbCard: "Elegir una carta o la fila de arriba",
    kbPick: "Tomar y soltar",
    kbCancel: "Dejar la carta tomada",
    rules:
      "Completa las cuatro bases del as al rey, cada una con un palo. En las columnas una carta va sobre otra del valor siguiente y del otro color. Cada celda libre guarda una carta. Una escalera ordenada se mueve junta si hay bastantes celdas libres y columnas vacías.",
    tutText1: "Lleva todas las cartas a las cuatro bases de arriba: cada palo del as al rey.",
    tutTitle2: "Columnas y celdas libres",
    tutText2:
      "Una carta va sobre otra del valor siguiente y del otro color. Cada una de las cuatro celdas libres guarda una carta un rato.",
    tutTitle3: "Toca o arrastra",
    tutText3:
      "Toca una carta y se irá al mejor sitio, o arrástrala adonde quieras. Deshaz cuanto quieras; las cartas que ya no hacen falta suben solas a las bases.",
  },
  pl: {
    ...patienceTexts.pl,
    dealN: "Rozdanie {n}",
    dailyFc: "FreeCell dnia",
    randomDeal: "Losowe rozdanie",
    playDeal: "Zagraj to rozdanie",
    dealNumber: "Numer rozdania",
    dealHint: "Liczba od 1 do 32000. Każdy numer to ten sam układ co w innych programach FreeCell.",
    badDeal: "To nie jest numer rozdania",
    noMoves: "Brak ruchów",
    kbColumn: "Ruch między kolumnami",
    kbCard: "Wybierz kartę lub górny rząd",
    kbPick: "Podnieś i odłóż",
    kbCancel: "Odłóż podniesioną kartę",
    rules:
      "Ułóż cztery stosy końcowe od asa do króla, każdy w jednym kolorze. W kolumnach karta trafia na kartę o jeden wyższą i innej barwy. Każde wolne pole mieści jedną kartę. Ułożony sekwens przesuwa się w całości, gdy jest dość wolnych pól i pustych kolumn.",
    tutText1: "Przenieś wszystkie karty na cztery stosy u góry: każdy kolor od asa do króla.",
    tutTitle2: "Kolumny i wolne pola",
    tutText2:
      "Karta trafia na kartę o jeden wyższą i innej barwy. Każde z czterech wolnych pól przechowa na chwilę jedną kartę.",
    tutTitle3: "Dotknij lub przeciągnij",
    tutText3:
      "Dotknij karty, a trafi w najlepsze miejsce, albo przeciągnij ją, dokąd chcesz. Cofaj, ile chcesz; niepotrzebne już karty same idą na stosy końcowe.",
  },
  fr: {
    ...patienceTexts.fr,
    dealN: "Donne {n}",
    dailyFc: "FreeCell du jour",
    randomDeal: "Donne au hasard",
    playDeal: "Jouer cette donne",
    dealNumber: "Numéro de donne",
    dealHint:
      "Un nombre de 1 à 32000. Chaque numéro donne la même disposition que dans les autres programmes de FreeCell.",
    badDeal: "Ce n’est pas un numéro de donne",
    noMoves: "Plus aucun coup",
    kbColumn: "Passer d’une colonne à l’autre",
    kbCard: "Choisir une carte ou la rangée du haut",
    kbPick: "Prendre et poser",
    kbCancel: "Reposer la carte prise",
    rules:
      "Monte les quatre bases de l’as au roi, une couleur chacune. Dans les colonnes, une carte se pose sur celle de valeur juste supérieure, rouge sur noir ou noir sur rouge. Chaque cellule libre garde une carte. Une suite ordonnée se déplace d’un bloc s’il y a assez de cellules libres et de colonnes vides.",
    tutText1:
      "Amène toutes les cartes sur les quatre bases du haut : chaque couleur de l’as au roi.",
    tutTitle2: "Colonnes et cellules libres",
    tutText2:
      "Une carte se pose sur celle de valeur juste supérieure, rouge sur noir ou noir sur rouge. Les quatre cellules libres gardent chacune une carte un moment.",
    tutTitle3: "Touche ou glisse",
    tutText3:
      "Touche une carte pour l’envoyer à la meilleure place, ou fais-la glisser où tu veux. Annule autant que tu veux ; les cartes devenues inutiles montent seules sur les bases.",
  },
  ar: {
    ...patienceTexts.ar,
    dealN: "التوزيع {n}",
    dailyFc: "فري سيل اليوم",
    randomDeal: "توزيع عشوائي",
    playDeal: "العب هذا التوزيع",
    dealNumber: "رقم التوزيع",
    dealHint: "رقم من 1 إلى 32000. لكل رقم الترتيب نفسه في برامج فري سيل الأخرى.",
    badDeal: "هذا ليس رقم توزيع",
    noMoves: "لم تبقَ حركات",
    kbColumn: "التنقل بين الأعمدة",
    kbCard: "اختيار ورقة أو الصف العلوي",
    kbPick: "الرفع والوضع",
    kbCancel: "ترك الورقة المرفوعة",
    rules:
      "املأ القواعد الأربع من الآس إلى الملك، لكل نوع قاعدة. في الأعمدة توضع الورقة على ورقة أعلى منها بدرجة ومن اللون الآخر. كل خانة حرة تتسع لورقة واحدة. يتحرك التسلسل المرتب معًا إذا كفت الخانات الحرة والأعمدة الفارغة.",
    tutText1: "انقل كل الأوراق إلى القواعد الأربع في الأعلى: كل نوع من الآس إلى الملك.",
    tutTitle2: "الأعمدة والخانات الحرة",
    tutText2:
      "توضع الورقة على ورقة أعلى منها بدرجة ومن اللون الآخر. كل خانة من الخانات الحرة الأربع تحفظ ورقة لبعض الوقت.",
    tutTitle3: "المس أو اسحب",
    tutText3:
      "المس ورقة لتذهب إلى أفضل مكان، أو اسحبها حيث تشاء. التراجع بلا حدود، والأوراق التي لم تعد لازمة تذهب إلى القواعد وحدها.",
  },
  hi: {
    ...patienceTexts.hi,
    dealN: "बाज़ी {n}",
    dailyFc: "आज का फ़्रीसेल",
    randomDeal: "कोई भी बाज़ी",
    playDeal: "यह बाज़ी खेलें",
    dealNumber: "बाज़ी का नंबर",
    dealHint: "1 से 32000 तक कोई संख्या। हर नंबर पर पत्ते वैसे ही बिछते हैं जैसे दूसरे फ़्रीसेल प्रोग्रामों में।",
    badDeal: "यह किसी बाज़ी का नंबर नहीं है",
    noMoves: "कोई चाल नहीं बची",
    kbColumn: "स्तंभों के बीच चलें",
    kbCard: "पत्ता या ऊपर की पंक्ति चुनें",
    kbPick: "उठाएँ और रखें",
    kbCancel: "उठाया पत्ता छोड़ें",
    rules:
      "ऊपर के चारों ढेर इक्के से बादशाह तक भरें, हर एक में एक सूट। स्तंभों में पत्ता एक दर्जा बड़े और दूसरे रंग के पत्ते पर जाता है। हर खाली खाने में एक पत्ता आता है। खाली खाने और खाली स्तंभ काफ़ी हों तो सजा हुआ क्रम एक साथ चलता है।",
    tutText1: "सारे पत्ते ऊपर के चार ढेरों पर ले जाएँ: हर सूट इक्के से बादशाह तक।",
    tutTitle2: "स्तंभ और खाली खाने",
    tutText2:
      "पत्ता एक दर्जा बड़े और दूसरे रंग के पत्ते पर जाता है। ऊपर के चारों खाली खानों में एक-एक पत्ता कुछ देर रखा जा सकता है।",
    tutTitle3: "छुएँ या खींचें",
    tutText3:
      "पत्ता छूने पर वह सबसे अच्छी जगह जाता है, या उसे जहाँ चाहें खींचें। जितनी बार चाहें चाल वापस लें; जिन पत्तों की ज़रूरत नहीं रही वे ख़ुद ऊपर के ढेरों पर चले जाते हैं।",
  },
} satisfies Strings<keyof typeof en>;
