/*
 * Holds the words of the mancala game in nine languages as one plain object, without logic of its
 * own. Each language starts from the shared match texts of that language and adds the same game
 * keys: messages about turns and captures, labels for the board, and three tutorial steps. The
 * English table stands apart because its keys, the shared ones included, are the list that the
 * finished object is checked against. The strings are templates: {n} stays in them here and has to
 * be filled in where they are shown. The tutorial steps follow the order of the three drawings in
 * tutorial.ts.
 */
import type { Strings } from "../../core/language/locale";
import { matchTexts } from "../../game-kit/frames/match/match-texts";

/**
 * The spread comes first, so a key written below it would replace a shared match text of the same
 * name, in English only. In turnOf and extraTurn {n} stands for a player, in captured for a
 * number: with 7 it reads "7 seeds captured". A capture as tutText2 describes it takes the last
 * seed and at least one from the pit opposite, so the smallest number is 2 and a plural is enough.
 * extraYours speaks to the player directly and has no {n}. pickPit counts from the left, as the
 * keyboard cursor in view.ts does, where digit 1 is column 0.
 */
const en = {
  ...matchTexts.en,
  turnOf: "{n} to move",
  extraTurn: "Last seed in the store, {n} moves again",
  extraYours: "Last seed in the store, you move again",
  captured: "{n} seeds captured",
  board: "Mancala board",
  inStore: "Seeds in the store",
  pickPit: "Pit from the left",
  skipSow: "Skip sowing",
  dailyMc: "Daily mancala",
  tutTitle1: "Sow",
  tutText1:
    "Tap a pit on the bottom row. Its seeds go one by one, counter-clockwise, into the next pits and your store. Your rival’s store is skipped.",
  tutTitle2: "Again and capture",
  tutText2:
    "If your last seed lands in your store, you move again. If it lands in an empty pit of yours and the pit opposite has seeds, both go to your store.",
  tutTitle3: "The end",
  tutText3:
    "When one row is empty, the seeds left in the other row go to their owner’s store. Most seeds in the store wins.",
};

/**
 * A new game key has to go into en first, since satisfies compares this object with the keys of
 * en, yet keeps the exact type of each entry. That check sees keys and not wording, so a lost {n}
 * would go unnoticed: turnOf, extraTurn and captured need it in each language. Its place in the
 * sentence is free. Polish and Arabic put the captured number after a colon, so the noun keeps one
 * form for any number. The tutorial must go on saying bottom row and counter-clockwise in each
 * language, because the drawings show seeds moving from left to right along the lower row.
 */
export const texts = {
  en,
  fa: {
    ...matchTexts.fa,
    turnOf: "نوبت {n}",
    extraTurn: "آخرین دانه در انبار افتاد؛ باز هم نوبت {n}",
    extraYours: "آخرین دانه در انبار افتاد؛ باز هم نوبت توست",
    captured: "{n} دانه گرفته شد",
    board: "صفحهٔ منقله",
    inStore: "دانه‌های انبار",
    pickPit: "گودال از چپ",
    skipSow: "رد کردن کاشت",
    dailyMc: "منقلهٔ روز",
    tutTitle1: "کاشتن",
    tutText1:
      "روی یکی از گودال‌های ردیف پایین بزن. دانه‌هایش یکی‌یکی، خلاف جهت عقربه‌های ساعت، در گودال‌های بعدی و انبار تو می‌افتند. در انبار حریف دانه‌ای نمی‌افتد.",
    tutTitle2: "نوبت دوباره و گرفتن",
    tutText2:
      "اگر آخرین دانه در انبار خودت بیفتد، دوباره بازی می‌کنی. اگر در گودال خالی خودت بیفتد و گودال روبه‌رو دانه داشته باشد، دانه‌های هر دو به انبار تو می‌رود.",
    tutTitle3: "پایان",
    tutText3:
      "وقتی یک ردیف خالی شود، دانه‌های ماندهٔ ردیف دیگر به انبار صاحبش می‌رود. هر که در انبارش دانهٔ بیشتری دارد می‌برد.",
  },
  zh: {
    ...matchTexts.zh,
    turnOf: "轮到 {n}",
    extraTurn: "最后一粒落进粮仓，{n} 再走一步",
    extraYours: "最后一粒落进粮仓，你再走一步",
    captured: "吃掉 {n} 粒种子",
    board: "播棋棋盘",
    inStore: "粮仓里的种子",
    pickPit: "从左数第几个坑",
    skipSow: "跳过播种",
    dailyMc: "每日播棋",
    tutTitle1: "播种",
    tutText1:
      "点一下下排的一个坑。里面的种子按逆时针方向，一粒一粒放进后面的坑和你的粮仓，跳过对手的粮仓。",
    tutTitle2: "再走一步，吃子",
    tutText2:
      "最后一粒落进你的粮仓，你就再走一步。如果落进你自己的空坑，而对面的坑里有种子，两个坑的种子都归你的粮仓。",
    tutTitle3: "终局",
    tutText3: "一排空了，另一排剩下的种子就归它主人的粮仓。粮仓里种子多的一方获胜。",
  },
  de: {
    ...matchTexts.de,
    turnOf: "{n} ist dran",
    extraTurn: "Letzter Samen im Speicher: {n} zieht noch einmal",
    extraYours: "Letzter Samen im Speicher: Du ziehst noch einmal",
    captured: "{n} Samen geschlagen",
    board: "Mancala-Brett",
    inStore: "Samen im Speicher",
    pickPit: "Mulde von links",
    skipSow: "Säen überspringen",
    dailyMc: "Mancala des Tages",
    tutTitle1: "Säen",
    tutText1:
      "Tippe auf eine Mulde der unteren Reihe. Ihre Samen fallen einzeln, gegen den Uhrzeigersinn, in die nächsten Mulden und in deinen Speicher. Der Speicher des Gegners wird übersprungen.",
    tutTitle2: "Noch einmal und schlagen",
    tutText2:
      "Fällt dein letzter Samen in deinen Speicher, ziehst du noch einmal. Fällt er in eine leere Mulde von dir und liegen gegenüber Samen, kommt alles aus beiden in deinen Speicher.",
    tutTitle3: "Das Ende",
    tutText3:
      "Ist eine Reihe leer, kommen die Samen der anderen in den Speicher ihres Besitzers. Wer mehr Samen im Speicher hat, gewinnt.",
  },
  es: {
    ...matchTexts.es,
    turnOf: "{n} juega",
    extraTurn: "{n} juega otra vez: última semilla en el granero",
    extraYours: "Última semilla en el granero: juegas otra vez",
    captured: "{n} semillas capturadas",
    board: "Tablero de mancala",
    inStore: "Semillas en el granero",
    pickPit: "Hoyo desde la izquierda",
    skipSow: "Saltar la siembra",
    dailyMc: "Mancala del día",
    tutTitle1: "Siembra",
    tutText1:
      "Toca un hoyo de la fila de abajo. Sus semillas caen una a una, en sentido antihorario, en los hoyos siguientes y en tu granero. El granero del rival se salta.",
    tutTitle2: "Repetir y capturar",
    tutText2:
      "Si la última semilla cae en tu granero, juegas otra vez. Si cae en un hoyo tuyo vacío y el de enfrente tiene semillas, las de los dos van a tu granero.",
    tutTitle3: "El final",
    tutText3:
      "Cuando una fila queda vacía, las semillas de la otra van al granero de su dueño. Gana quien tenga más semillas en el granero.",
  },
  pl: {
    ...matchTexts.pl,
    turnOf: "Kolej: {n}",
    extraTurn: "{n} gra jeszcze raz: ostatnie ziarno w spichlerzu",
    extraYours: "Ostatnie ziarno w spichlerzu, grasz jeszcze raz",
    captured: "Zdobyte ziarna: {n}",
    board: "Plansza mankali",
    inStore: "Ziarna w spichlerzu",
    pickPit: "Dołek od lewej",
    skipSow: "Pomiń sianie",
    dailyMc: "Mankala dnia",
    tutTitle1: "Sianie",
    tutText1:
      "Dotknij dołka w dolnym rzędzie. Jego ziarna wpadają po jednym, przeciwnie do ruchu wskazówek zegara, do następnych dołków i do twojego spichlerza. Spichlerz rywala jest pomijany.",
    tutTitle2: "Jeszcze raz i zdobycz",
    tutText2:
      "Jeśli ostatnie ziarno wpadnie do twojego spichlerza, grasz jeszcze raz. Jeśli wpadnie do twojego pustego dołka, a naprzeciwko leżą ziarna, wszystkie z obu dołków trafiają do twojego spichlerza.",
    tutTitle3: "Koniec",
    tutText3:
      "Gdy jeden rząd jest pusty, ziarna z drugiego trafiają do spichlerza właściciela. Wygrywa ten, kto ma w spichlerzu więcej ziaren.",
  },
  fr: {
    ...matchTexts.fr,
    turnOf: "{n} joue",
    extraTurn: "{n} rejoue : dernière graine au grenier",
    extraYours: "Dernière graine au grenier, tu rejoues",
    captured: "{n} graines prises",
    board: "Plateau de mancala",
    inStore: "Graines au grenier",
    pickPit: "Trou depuis la gauche",
    skipSow: "Abréger les semailles",
    dailyMc: "Mancala du jour",
    tutTitle1: "Sème",
    tutText1:
      "Touche un trou de la rangée du bas. Ses graines tombent une à une, dans le sens inverse des aiguilles d’une montre, dans les trous suivants et dans ton grenier. Celui du rival est sauté.",
    tutTitle2: "Rejoue et prends",
    tutText2:
      "Si ta dernière graine tombe dans ton grenier, tu rejoues. Si elle tombe dans un de tes trous vides et qu’il y a des graines en face, celles des deux trous vont dans ton grenier.",
    tutTitle3: "La fin",
    tutText3:
      "Quand une rangée est vide, les graines de l’autre vont au grenier de leur propriétaire. Qui a le plus de graines au grenier gagne.",
  },
  ar: {
    ...matchTexts.ar,
    turnOf: "دور {n}",
    extraTurn: "آخر بذرة في المخزن، الدور مرة أخرى: {n}",
    extraYours: "آخر بذرة في المخزن، العب مرة أخرى",
    captured: "البذور المأسورة: {n}",
    board: "لوحة المنقلة",
    inStore: "بذور المخزن",
    pickPit: "الحفرة من اليسار",
    skipSow: "تخطي البذر",
    dailyMc: "منقلة اليوم",
    tutTitle1: "البذر",
    tutText1:
      "المس حفرة في الصف السفلي. تسقط بذورها واحدة تلو الأخرى، عكس عقارب الساعة، في الحفر التالية وفي مخزنك. أما مخزن خصمك فلا يسقط فيه شيء.",
    tutTitle2: "دور آخر وأسر",
    tutText2:
      "إذا سقطت آخر بذرة في مخزنك لعبت مرة أخرى. وإذا سقطت في حفرة فارغة لك وكان في الحفرة المقابلة بذور، ذهبت بذور الحفرتين إلى مخزنك.",
    tutTitle3: "النهاية",
    tutText3:
      "حين يفرغ أحد الصفين تذهب بذور الصف الآخر إلى مخزن صاحبه. ويفوز من في مخزنه بذور أكثر.",
  },
  hi: {
    ...matchTexts.hi,
    turnOf: "{n} की बारी",
    extraTurn: "आख़िरी बीज भंडार में, फिर से {n} की बारी",
    extraYours: "आख़िरी बीज भंडार में, फिर से आपकी बारी",
    captured: "{n} बीज हाथ लगे",
    board: "मनकाला का बोर्ड",
    inStore: "भंडार के बीज",
    pickPit: "बाएँ से गड्ढा",
    skipSow: "बुआई छोड़ें",
    dailyMc: "आज का मनकाला",
    tutTitle1: "बुआई",
    tutText1:
      "नीचे की पंक्ति का कोई गड्ढा छुएँ। उसके बीज एक-एक करके, घड़ी की उलटी दिशा में, अगले गड्ढों और आपके भंडार में गिरते हैं। प्रतिद्वंद्वी का भंडार छोड़ दिया जाता है।",
    tutTitle2: "फिर से बारी और बीज जीतना",
    tutText2:
      "आख़िरी बीज आपके भंडार में गिरे तो आप फिर से चलते हैं। वह आपके किसी खाली गड्ढे में गिरे और सामने के गड्ढे में बीज हों, तो दोनों के बीज आपके भंडार में जाते हैं।",
    tutTitle3: "अंत",
    tutText3:
      "जब एक पंक्ति खाली हो जाए, तो दूसरी पंक्ति के बचे बीज अपने मालिक के भंडार में जाते हैं। जिसके भंडार में ज़्यादा बीज हों, वह जीतता है।",
  },
} satisfies Strings<keyof typeof en>;
