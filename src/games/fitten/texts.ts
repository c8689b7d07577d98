/*
 * Holds the words that Fit Ten shows, in nine languages. Each language starts from the shared
 * texts for tray games and sets the entries particular to this one: the board's name, the label of
 * a piece, the title of the daily, the idle hint, the rules and two tutorial captions. The page
 * receives the whole table and looks up entries by key, such as dailyFt and pieceN, so a key
 * renamed here has to be renamed there too. English is declared on its own because the type check
 * at the end takes its list of keys from it.
 */
import type { Strings } from "../../core/language/locale";
import { trayTexts } from "../../game-kit/frames/score/tray-texts";

/**
 * The spread comes first, so that an entry here wins over a shared one with the same key. The page
 * fills {n} in pieceN with the slot number plus one. The rules repeat facts that the code decides,
 * so a change there has to be repeated here: the size of 10 is N in the engine, and pieces do not
 * turn because SHAPES lists each orientation as a shape of its own. The amounts 10, 30 and 60 are
 * for one, two and three lines, growing by 10, then 20, then 30; the engine's test expects the 30
 * for two.
 */
const en = {
  ...trayTexts.en,
  board: "10 by 10 board",
  pieceN: "Piece {n}",
  dailyFt: "Daily Fit Ten",
  hintIdle: "Drag a piece onto the board",
  rules:
    "Three pieces always wait in the tray under the board. Drag one and let go over the 10 by 10 board; the piece stays above your finger so you can see it, and its shadow shows where it lands and which lines it clears. Pieces do not turn. Every full row or column is cleared. Each cell you place scores a point; clearing several lines with one piece scores more (10, 30, 60, …), and clearing lines with piece after piece adds a streak bonus. When all three are placed, three new pieces come. When none of the pieces left fits, the game is over. There is no timer and no undo. You can also tap a piece to pick it, tap the board to move its shadow, and tap the shadow to place it.",
  tutText1: "Drag a piece from the tray onto the board; its shadow shows where it lands.",
  tutText2: "Every full row or column is cleared. Several lines at once score more.",
};

/**
 * satisfies checks the table against the keys of en while texts keeps its own inferred type, so a
 * new text goes into en first and then into the other eight languages. Translations must leave {n}
 * as it is, because the page passes the number under that name. The rules make the same points in
 * the same order in every language, which helps to find the sentence to change: the tray, dragging
 * and the shadow, no turning, clearing, scoring, new pieces, the end, no timer or undo, and
 * tapping. Persian writes its numbers in its own digits, and the other languages use 0 to 9.
 */
export const texts = {
  en,
  fa: {
    ...trayTexts.fa,
    board: "صفحهٔ ۱۰ در ۱۰",
    pieceN: "تکهٔ {n}",
    dailyFt: "چیدمان روز",
    hintIdle: "یک تکه را روی صفحه بکش",
    rules:
      "در سینی زیر صفحه همیشه سه تکه منتظرند. یکی را بکش و روی صفحهٔ ۱۰ در ۱۰ رها کن؛ تکه بالای انگشتت می‌ماند تا آن را ببینی، و سایه‌اش نشان می‌دهد کجا می‌نشیند و کدام خط‌ها را پاک می‌کند. تکه‌ها نمی‌چرخند. هر ردیف یا ستونی که پر شود پاک می‌شود. هر خانه‌ای که می‌گذاری یک امتیاز دارد؛ پاک کردن چند خط با یک تکه امتیاز بیشتری می‌دهد (۱۰، ۳۰، ۶۰، …) و اگر با تکه‌های پشت سر هم خط پاک کنی، پاداش هم می‌گیری. وقتی هر سه را گذاشتی، سه تکهٔ تازه می‌آید. اگر هیچ‌کدام از تکه‌های مانده جا نشود، بازی تمام است. زمان محدود نیست و حرکت را نمی‌شود برگرداند. می‌توانی روی تکه هم بزنی تا انتخاب شود، روی صفحه بزنی تا سایه‌اش جابه‌جا شود و روی سایه بزنی تا تکه بنشیند.",
    tutText1: "یک تکه را از سینی روی صفحه بکش؛ سایه‌اش نشان می‌دهد کجا می‌نشیند.",
    tutText2: "هر ردیف یا ستونی که پر شود پاک می‌شود. چند خط با هم امتیاز بیشتری دارد.",
  },
  zh: {
    ...trayTexts.zh,
    board: "10×10 盘面",
    pieceN: "拼块 {n}",
    dailyFt: "每日十格拼放",
    hintIdle: "把一个拼块拖到盘面上",
    rules:
      "盘面下方的托盘里总有三个拼块。拖动一个，在 10×10 的盘面上松开；拼块会停在手指上方，方便你看清，它的影子会显示落点和将要消除的线。拼块不能旋转。每一条填满的行或列都会消除。每放一格得 1 分；用一个拼块消除多条线得分更高（10、30、60……），连续用拼块消除还有连消奖励。三个都放完后，会再来三个。剩下的拼块都放不下时，游戏结束。没有计时，也不能撤销。你也可以点一下拼块选中它，点盘面移动影子，再点影子放下。",
    tutText1: "把拼块从托盘拖到盘面上；影子会显示它的落点。",
    tutText2: "每一条填满的行或列都会消除。一次消除多条线得分更高。",
  },
  de: {
    ...trayTexts.de,
    board: "Spielfeld von 10 mal 10",
    pieceN: "Teil {n}",
    dailyFt: "Einpassen des Tages",
    hintIdle: "Zieh ein Teil auf das Spielfeld",
    rules:
      "In der Ablage unter dem Spielfeld warten immer drei Teile. Zieh eines auf das Spielfeld von 10 mal 10 und lass los; das Teil bleibt über deinem Finger, damit du es siehst, und sein Schatten zeigt, wo es landet und welche Reihen es abräumt. Teile lassen sich nicht drehen. Jede volle Zeile oder Spalte wird abgeräumt. Jedes gesetzte Feld bringt einen Punkt; mehrere Reihen mit einem Teil bringen mehr (10, 30, 60 …), und räumst du Teil für Teil Reihen ab, gibt es einen Serienbonus. Sind alle drei gesetzt, kommen drei neue. Passt keines der übrigen Teile, ist das Spiel vorbei. Es gibt keine Uhr und kein Zurücknehmen. Du kannst ein Teil auch antippen, um es zu wählen, auf das Spielfeld tippen, um seinen Schatten zu bewegen, und auf den Schatten, um es zu setzen.",
    tutText1: "Zieh ein Teil aus der Ablage auf das Spielfeld; sein Schatten zeigt, wo es landet.",
    tutText2:
      "Jede volle Zeile oder Spalte wird abgeräumt. Mehrere Reihen auf einmal bringen mehr.",
  },
  es: {
    ...trayTexts.es,
    board: "Tablero de 10 por 10",
    pieceN: "Pieza {n}",
    dailyFt: "Encaje del día",
    hintIdle: "Arrastra una pieza al tablero",
    rules:
      "En la bandeja bajo el tablero siempre esperan tres piezas. Arrastra una y suéltala sobre el tablero de 10 por 10; la pieza queda por encima de tu dedo para que la veas, y su sombra muestra dónde cae y qué líneas elimina. Las piezas no giran. Cada fila o columna llena se elimina. Cada casilla que colocas vale un punto; eliminar varias líneas con una pieza vale más (10, 30, 60, …), y eliminar líneas pieza tras pieza añade un bonus de racha. Cuando has colocado las tres, llegan otras tres. Cuando no cabe ninguna de las que quedan, se acaba la partida. No hay reloj ni se puede deshacer. También puedes tocar una pieza para elegirla, tocar el tablero para mover su sombra y tocar la sombra para colocarla.",
    tutText1: "Arrastra una pieza de la bandeja al tablero; su sombra muestra dónde cae.",
    tutText2: "Cada fila o columna llena se elimina. Varias líneas a la vez valen más.",
  },
  pl: {
    ...trayTexts.pl,
    board: "Plansza 10 na 10",
    pieceN: "Element {n}",
    dailyFt: "Układanka dnia",
    hintIdle: "Przeciągnij element na planszę",
    rules:
      "Na tacy pod planszą zawsze czekają trzy elementy. Przeciągnij jeden i puść nad planszą 10 na 10; element trzyma się nad palcem, żeby było go widać, a jego cień pokazuje, gdzie wyląduje i które linie usunie. Elementów nie można obracać. Każdy pełny wiersz i każda pełna kolumna znika. Każde zajęte pole to punkt; kilka linii jednym elementem daje więcej (10, 30, 60, …), a usuwanie linii element po elemencie dodaje premię za serię. Po ułożeniu wszystkich trzech przychodzą trzy nowe. Gdy żaden z pozostałych nie pasuje, gra się kończy. Nie ma zegara ani cofania. Możesz też dotknąć elementu, aby go wybrać, planszy, aby przesunąć jego cień, i cienia, aby go postawić.",
    tutText1: "Przeciągnij element z tacy na planszę; cień pokazuje, gdzie wyląduje.",
    tutText2:
      "Każdy pełny wiersz i każda pełna kolumna znika. Kilka linii naraz daje więcej punktów.",
  },
  fr: {
    ...trayTexts.fr,
    board: "Grille de 10 sur 10",
    pieceN: "Pièce {n}",
    dailyFt: "Emboîte du jour",
    hintIdle: "Fais glisser une pièce sur la grille",
    rules:
      "Trois pièces attendent toujours dans la réserve sous la grille. Fais-en glisser une et relâche-la sur la grille de 10 sur 10 ; la pièce reste au-dessus de ton doigt pour que tu la voies, et son ombre montre où elle se pose et quelles lignes elle efface. Les pièces ne tournent pas. Chaque ligne ou colonne pleine est effacée. Chaque case posée vaut un point ; effacer plusieurs lignes avec une pièce rapporte plus (10, 30, 60, …), et en effacer pièce après pièce ajoute un bonus de série. Quand les trois sont posées, trois autres arrivent. Quand aucune des pièces restantes ne rentre, la partie est finie. Il n’y a ni chrono ni retour en arrière. Tu peux aussi toucher une pièce pour la choisir, toucher la grille pour déplacer son ombre, puis toucher l’ombre pour la poser.",
    tutText1:
      "Fais glisser une pièce de la réserve sur la grille ; son ombre montre où elle se pose.",
    tutText2:
      "Chaque ligne ou colonne pleine est effacée. Plusieurs lignes à la fois rapportent plus.",
  },
  ar: {
    ...trayTexts.ar,
    board: "لوحة 10 في 10",
    pieceN: "القطعة {n}",
    dailyFt: "تحدي اليوم: ركّب عشرة",
    hintIdle: "اسحب قطعة إلى اللوحة",
    rules:
      "تنتظر ثلاث قطع دائمًا في الصينية تحت اللوحة. اسحب واحدة وأفلتها فوق لوحة 10 في 10؛ تبقى القطعة فوق إصبعك لتراها، ويبيّن ظلها أين تستقر وأي الخطوط تمسح. القطع لا تدور. يُمسح كل صف أو عمود ممتلئ. كل خانة تضعها بنقطة؛ ومسح عدة خطوط بقطعة واحدة يمنح أكثر (10، 30، 60، …)، ومسح الخطوط قطعة بعد قطعة يضيف مكافأة سلسلة. بعد وضع الثلاث تأتي ثلاث قطع جديدة. وحين لا تجد أي قطعة باقية مكانًا تنتهي اللعبة. لا يوجد مؤقّت ولا تراجع. يمكنك أيضًا لمس قطعة لاختيارها، ولمس اللوحة لتحريك ظلها، ولمس الظل لوضعها.",
    tutText1: "اسحب قطعة من الصينية إلى اللوحة؛ يبيّن ظلها أين تستقر.",
    tutText2: "يُمسح كل صف أو عمود ممتلئ. عدة خطوط معًا تمنح نقاطًا أكثر.",
  },
  hi: {
    ...trayTexts.hi,
    board: "10 गुणा 10 का बोर्ड",
    pieceN: "टुकड़ा {n}",
    dailyFt: "आज का दस जमाओ",
    hintIdle: "एक टुकड़ा बोर्ड पर खींचें",
    rules:
      "बोर्ड के नीचे ट्रे में हमेशा तीन टुकड़े रहते हैं। एक को खींचें और 10 गुणा 10 के बोर्ड पर छोड़ें; टुकड़ा उँगली के ऊपर रहता है ताकि दिखता रहे, और उसकी छाया बताती है कि वह कहाँ बैठेगा और कौन-सी रेखाएँ साफ़ करेगा। टुकड़े घूमते नहीं। हर भरी पंक्ति या स्तंभ साफ़ हो जाता है। रखे गए हर खाने का एक अंक है; एक टुकड़े से कई रेखाएँ साफ़ करने पर ज़्यादा मिलता है (10, 30, 60, …), और लगातार टुकड़ों से रेखाएँ साफ़ करने पर बोनस जुड़ता है। तीनों रखने के बाद तीन नए टुकड़े आते हैं। जब बचा हुआ कोई टुकड़ा न बैठे, तो खेल ख़त्म। न कोई घड़ी है, न चाल वापस ली जा सकती है। आप टुकड़े को छूकर चुन भी सकते हैं, बोर्ड को छूकर उसकी छाया खिसका सकते हैं, और छाया को छूकर उसे रख सकते हैं।",
    tutText1: "ट्रे से एक टुकड़ा बोर्ड पर खींचें; छाया बताती है कि वह कहाँ बैठेगा।",
    tutText2: "हर भरी पंक्ति या स्तंभ साफ़ हो जाता है। एक साथ कई रेखाओं के ज़्यादा अंक मिलते हैं।",
  },
} satisfies Strings<keyof typeof en>;
