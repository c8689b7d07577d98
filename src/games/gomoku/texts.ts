/*
 * Holds the words of the gomoku page in nine languages. Each language first spreads three groups
 * of shared texts and then adds the game's own, so a key written here replaces a shared one with
 * the same name. The page hands the whole object to openPage and looks texts up by key through the
 * function t it gets back. English stands apart from the others because its keys are the list that
 * all languages are checked against.
 */
import type { Strings } from "../../core/language/locale";
import { matchTexts } from "../../game-kit/frames/match/match-texts";
import { newGameTexts } from "../../game-kit/frames/match/new-game-texts";
import { stoneTexts } from "../../game-kit/frames/match/stone-texts";

const en = {
  ...matchTexts.en,
  ...newGameTexts.en,
  ...stoneTexts.en,
  boardLabel: "Gomoku board",
  stones: "{n} stones",
  placed: "Stones placed",
  dailyGomoku: "Daily gomoku",
  rules:
    "Take turns placing stones on the line crossings. Black moves first. The first to get five stones of their colour in an unbroken row, horizontally, vertically or diagonally, wins.",
  tutTitle1: "Five in a row",
  tutText1:
    "The first to line up five stones of the same colour in a straight row wins: horizontal, vertical or diagonal.",
  tutTitle2: "Block in time",
  tutText2:
    "When your opponent has three in a row with both ends open, close one end. Otherwise they make an open four, and that can no longer be stopped.",
  tutTitle3: "Undo",
  tutText3: "Changed your mind? The undo button or U\u00a0/\u00a0Ctrl+Z takes back your last move.",
};

/**
 * Each language spreads the shared texts of its own code, so a new language needs an entry in all
 * three shared groups first. The number may stand anywhere in a text: Polish and Arabic put it
 * after a colon, so the noun keeps one form whatever the count. Key names such as U and Ctrl+Z
 * stay the same in all languages, because they name the keys listed in the page's help. With
 * satisfies, the keys are checked while the object keeps its own inferred type.
 */
export const texts = {
  en,
  fa: {
    ...matchTexts.fa,
    ...newGameTexts.fa,
    ...stoneTexts.fa,
    boardLabel: "صفحهٔ گوموکو",
    stones: "{n} مهره",
    placed: "مهره‌های گذاشته‌شده",
    dailyGomoku: "گوموکوی روز",
    rules:
      "به نوبت روی محل برخورد خط‌ها مهره بگذار. سیاه اول بازی می‌کند. هر کس زودتر پنج مهرهٔ خودش را پشت سر هم، افقی، عمودی یا قطری، ردیف کند برنده است.",
    tutTitle1: "پنج تا در یک خط",
    tutText1: "هر کس زودتر پنج مهرهٔ هم‌رنگ را در یک خط راست بچیند برنده است: افقی، عمودی یا قطری.",
    tutTitle2: "به‌موقع راه را ببند",
    tutText2:
      "وقتی حریف سه مهره در یک خط دارد و دو سرش باز است، یک سر را ببند. وگرنه چهارتایی باز می‌سازد و دیگر نمی‌شود جلویش را گرفت.",
    tutTitle3: "یکی به عقب",
    tutText3: "پشیمان شدی؟ دکمهٔ «یکی به عقب» یا U\u00a0/\u00a0Ctrl+Z آخرین حرکتت را برمی‌گرداند.",
  },
  zh: {
    ...matchTexts.zh,
    ...newGameTexts.zh,
    ...stoneTexts.zh,
    boardLabel: "五子棋棋盘",
    stones: "{n} 子",
    placed: "落子数",
    dailyGomoku: "每日五子棋",
    rules:
      "双方轮流在交叉点上落子，黑方先行。先把自己的五枚棋子连成一线的一方获胜，横、竖、斜都可以。",
    tutTitle1: "五子连珠",
    tutText1: "先把五枚同色棋子连成一条直线的一方获胜：横、竖、斜都可以。",
    tutTitle2: "及时封堵",
    tutText2: "对手连成三子且两端都空着时，要堵住一端。否则他会走成活四，就再也挡不住了。",
    tutTitle3: "悔棋",
    tutText3: "改主意了？用悔棋按钮或 U\u00a0/\u00a0Ctrl+Z 撤回你的上一步。",
  },
  de: {
    ...matchTexts.de,
    ...newGameTexts.de,
    ...stoneTexts.de,
    boardLabel: "Gomoku-Brett",
    stones: "{n} Steine",
    placed: "Gesetzte Steine",
    dailyGomoku: "Gomoku des Tages",
    rules:
      "Ihr setzt abwechselnd Steine auf die Kreuzungen der Linien. Schwarz beginnt. Wer zuerst fünf Steine seiner Farbe lückenlos in einer Reihe hat, waagerecht, senkrecht oder diagonal, gewinnt.",
    tutTitle1: "Fünf in einer Reihe",
    tutText1:
      "Wer zuerst fünf Steine einer Farbe in eine gerade Reihe bringt, gewinnt: waagerecht, senkrecht oder diagonal.",
    tutTitle2: "Rechtzeitig blocken",
    tutText2:
      "Hat dein Gegner drei in einer Reihe und beide Enden sind frei, schließ ein Ende. Sonst macht er eine offene Vier, und die ist nicht mehr zu stoppen.",
    tutTitle3: "Rückgängig",
    tutText3:
      "Anders überlegt? Der Rückgängig-Knopf oder U\u00a0/\u00a0Ctrl+Z nimmt deinen letzten Zug zurück.",
  },
  es: {
    ...matchTexts.es,
    ...newGameTexts.es,
    ...stoneTexts.es,
    boardLabel: "Tablero de gomoku",
    stones: "{n} piedras",
    placed: "Piedras colocadas",
    dailyGomoku: "Gomoku del día",
    rules:
      "Por turnos, coloca piedras en los cruces de las líneas. Empiezan las negras. Gana quien primero ponga cinco piedras de su color seguidas en horizontal, en vertical o en diagonal.",
    tutTitle1: "Cinco en línea",
    tutText1:
      "Gana quien primero alinee cinco piedras del mismo color: en horizontal, en vertical o en diagonal.",
    tutTitle2: "Bloquea a tiempo",
    tutText2:
      "Si tu rival tiene tres en línea con los dos extremos libres, cierra uno. Si no, hará un cuatro abierto, y eso ya no se puede parar.",
    tutTitle3: "Deshacer",
    tutText3:
      "¿Has cambiado de idea? El botón de deshacer o U\u00a0/\u00a0Ctrl+Z retira tu última jugada.",
  },
  pl: {
    ...matchTexts.pl,
    ...newGameTexts.pl,
    ...stoneTexts.pl,
    boardLabel: "Plansza gomoku",
    stones: "kamienie: {n}",
    placed: "Postawione kamienie",
    dailyGomoku: "Gomoku dnia",
    rules:
      "Gracze na zmianę stawiają kamienie na przecięciach linii. Zaczynają czarne. Wygrywa ten, kto pierwszy ułoży pięć swoich kamieni w nieprzerwanej linii: poziomo, pionowo lub po przekątnej.",
    tutTitle1: "Pięć w linii",
    tutText1:
      "Wygrywa ten, kto pierwszy ułoży pięć kamieni jednego koloru w prostej linii: poziomo, pionowo lub po przekątnej.",
    tutTitle2: "Blokuj w porę",
    tutText2:
      "Gdy rywal ma trzy w linii z wolnymi oboma końcami, zamknij jeden z nich. Inaczej ułoży otwartą czwórkę, a tej nie da się już zatrzymać.",
    tutTitle3: "Cofnij",
    tutText3:
      "Zmieniasz zdanie? Przycisk cofania albo U\u00a0/\u00a0Ctrl+Z cofa twój ostatni ruch.",
  },
  fr: {
    ...matchTexts.fr,
    ...newGameTexts.fr,
    ...stoneTexts.fr,
    boardLabel: "Plateau de gomoku",
    stones: "{n} pierres",
    placed: "Pierres posées",
    dailyGomoku: "Gomoku du jour",
    rules:
      "Chacun son tour pose une pierre sur une intersection. Noir commence. Le premier à aligner cinq pierres de sa couleur sans trou, à l’horizontale, à la verticale ou en diagonale, gagne.",
    tutTitle1: "Cinq alignées",
    tutText1:
      "Le premier à aligner cinq pierres de la même couleur gagne : à l’horizontale, à la verticale ou en diagonale.",
    tutTitle2: "Bloque à temps",
    tutText2:
      "Quand ton rival a trois pierres alignées et les deux bouts libres, ferme un bout. Sinon il fait un quatre ouvert, que rien n’arrête plus.",
    tutTitle3: "Annuler le coup",
    tutText3:
      "Tu as changé d’avis ? Le bouton d’annulation ou U\u00a0/\u00a0Ctrl+Z reprend ton dernier coup.",
  },
  ar: {
    ...matchTexts.ar,
    ...newGameTexts.ar,
    ...stoneTexts.ar,
    boardLabel: "لوحة غوموكو",
    stones: "الأحجار: {n}",
    placed: "الأحجار الموضوعة",
    dailyGomoku: "غوموكو اليوم",
    rules:
      "يضع كل لاعب في دوره حجرًا على تقاطع الخطوط، ويبدأ الأسود. يفوز أول من يصفّ خمسة أحجار من لونه في خط متصل، أفقيًا أو عموديًا أو قطريًا.",
    tutTitle1: "خمسة في صف",
    tutText1: "يفوز أول من يصفّ خمسة أحجار من لون واحد في خط مستقيم: أفقي أو عمودي أو قطري.",
    tutTitle2: "اقطع الطريق في وقته",
    tutText2:
      "إذا صفّ خصمك ثلاثة وطرفاها مفتوحان فأغلق أحد الطرفين، وإلا صنع أربعة مفتوحة لا يمكن إيقافها.",
    tutTitle3: "تراجع",
    tutText3: "غيّرت رأيك؟ زر التراجع أو U\u00a0/\u00a0Ctrl+Z يلغي حركتك الأخيرة.",
  },
  hi: {
    ...matchTexts.hi,
    ...newGameTexts.hi,
    ...stoneTexts.hi,
    boardLabel: "गोमोकू का बोर्ड",
    stones: "{n} गोटियाँ",
    placed: "रखी गई गोटियाँ",
    dailyGomoku: "आज का गोमोकू",
    rules:
      "बारी-बारी से वहाँ गोटी रखें जहाँ रेखाएँ मिलती हैं। पहली चाल काले की होती है। जो पहले अपने रंग की पाँच गोटियाँ लगातार आड़ी, खड़ी या तिरछी रेखा में लगा ले, वह जीतता है।",
    tutTitle1: "पाँच की कतार",
    tutText1: "जो पहले एक ही रंग की पाँच गोटियाँ सीधी रेखा में लगा ले, वह जीतता है: आड़ी, खड़ी या तिरछी।",
    tutTitle2: "समय पर रोकें",
    tutText2:
      "जब प्रतिद्वंद्वी की तीन गोटियाँ कतार में हों और दोनों सिरे खुले हों, तो एक सिरा बंद करें। वरना वह खुली चौकड़ी बना लेगा, जिसे रोका नहीं जा सकता।",
    tutTitle3: "वापस लें",
    tutText3: "मन बदल गया? “वापस लें” बटन या U\u00a0/\u00a0Ctrl+Z आपकी पिछली चाल हटा देता है।",
  },
} satisfies Strings<keyof typeof en>;
