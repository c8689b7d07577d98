/*
 * Holds the wording of the Klondike page in nine languages. Each language starts from its shared
 * patience texts and adds the names, settings, key hints, rules and tutorial of this game. The
 * English set also defines the keys against which the whole table is type-checked, so a new text
 * begins there and is then translated in the other eight. The page looks texts up by key, as in
 * t("draw3"), so renaming a key here means changing its uses there too.
 */
import type { Strings } from "../../core/language/locale";
import { patienceTexts } from "../../game-kit/frames/patience/patience-texts";

/**
 * Kept apart from the table so that its type can supply the list of keys. The shared texts are
 * spread first, so a key repeated below them takes the wording given here. Some texts serve in two
 * places: draw1 and draw3 are the options of the setting and also the badge and the result line of
 * a game. The rules text must agree with the code: solver.ts lets a card go only onto one a rank
 * higher of the other colour, lets only a king into an empty column, and sets no limit on passes
 * through the stock. Its \n separates paragraphs.
 */
const en = {
  ...patienceTexts.en,
  waste: "Waste",
  home: "Foundation",
  dailyKl: "Daily Klondike",
  drawRule: "Draw from the stock",
  draw1: "Draw one",
  draw3: "Draw three",
  drawNote: "Applies from the next deal. The daily deal always draws one.",
  drawMode: "Draw",
  kbSpot: "Move between stock, waste and columns",
  kbDraw: "Draw from the stock",
  rules:
    "Build the four foundations from ace to king, one suit each. In the columns a card goes on one a rank higher of the other colour, and only a king goes into an empty column. A face-down card turns over once the cards on it have moved.\nEach tap on the stock turns over one or three cards; when it runs out, the waste turns back into the stock, as often as you like.\nThe daily deal is the same for everyone and is solved before it reaches you.",
  tutText1: "Move every card to the four foundations at the top: each suit from ace to king.",
  tutTitle2: "Columns",
  tutText2:
    "A card goes on one a rank higher of the other colour. An empty column takes only a king.",
  tutTitle3: "Tap or drag",
  tutText3:
    "Tap a card to send it to the best place, or drag it wherever you like. Tap the stock for new cards. Undo as often as you like.",
};

/**
 * The satisfies at the end checks the table without widening its type. When editing a translation,
 * keep its terms consistent: the name given as waste also appears in kbSpot and in the rules.
 * German and French use a word for suit that can also mean colour (Farbe, couleur), so their
 * column rule says red on black or black on red; "another colour" could be read there as another
 * suit. Polish keeps the two apart with kolor for suit and barwa for colour. A change to the rules
 * affects rules, and often tutText2 or tutText3, in all nine languages.
 */
export const texts = {
  en,
  fa: {
    ...patienceTexts.fa,
    waste: "کارت‌های رو",
    home: "خانه",
    dailyKl: "سالیتر روز",
    drawRule: "کشیدن از دسته",
    draw1: "یکی‌یکی",
    draw3: "سه‌تا سه‌تا",
    drawNote: "از دست بعدی اعمال می‌شود. در دست روزانه همیشه یکی‌یکی می‌کشی.",
    drawMode: "کشیدن",
    kbSpot: "جابه‌جایی میان دسته، کارت‌های رو و ستون‌ها",
    kbDraw: "کشیدن از دسته",
    rules:
      "چهار خانهٔ بالا را از آس تا شاه پر کن، هر کدام با یک خال. در ستون‌ها هر کارت روی کارتی می‌نشیند که یک شماره بالاتر و از رنگ دیگر است؛ ستون خالی فقط جای شاه است. کارت برگشته وقتی رو می‌شود که کارت‌های رویش رفته باشند.\nبا هر لمسِ دسته یک یا سه کارت رو می‌شود؛ دسته که تمام شد، کارت‌های رو دوباره دسته می‌شوند، هر چند بار که بخواهی.\nدست روزانه برای همه یکی است و پیش از آنکه به تو برسد حل شده است.",
    tutText1: "همهٔ کارت‌ها را به چهار خانهٔ بالا ببر: هر خال از آس تا شاه.",
    tutTitle2: "ستون‌ها",
    tutText2:
      "هر کارت روی کارتی می‌نشیند که یک شماره بالاتر و از رنگ دیگر است. ستون خالی فقط جای شاه است.",
    tutTitle3: "لمس کن یا بکش",
    tutText3:
      "کارت را لمس کن تا به بهترین جا برود، یا خودت هر جا خواستی بکش. برای کارت تازه دسته را لمس کن. هر چقدر خواستی به عقب برگرد.",
  },
  zh: {
    ...patienceTexts.zh,
    waste: "翻开的牌",
    home: "收牌堆",
    dailyKl: "每日克朗代克",
    drawRule: "从牌堆翻牌",
    draw1: "翻一张",
    draw3: "翻三张",
    drawNote: "从下一局开始生效。每日牌局总是翻一张。",
    drawMode: "翻牌",
    kbSpot: "在牌堆、翻开的牌和各列之间移动",
    kbDraw: "从牌堆翻牌",
    rules:
      "把四个收牌堆从 A 排到 K，每堆一种花色。列中的牌要放在点数正好大 1、颜色不同的牌上，空列只能放 K。盖着的牌在上面的牌移走后翻开。\n每点一次牌堆翻开一张或三张；翻完后，翻开的牌重新变成牌堆，次数不限。\n每日牌局人人相同，而且事先已确认有解。",
    tutText1: "把所有牌移到上方的四个收牌堆：每种花色从 A 到 K。",
    tutTitle2: "各列",
    tutText2: "牌要放在点数正好大 1、颜色不同的牌上。空列只能放 K。",
    tutTitle3: "点一下或拖动",
    tutText3:
      "点一下牌，它会去最合适的位置；也可以拖到你想放的地方。点牌堆翻新牌。想撤销多少步都行。",
  },
  de: {
    ...patienceTexts.de,
    waste: "Offene Karten",
    home: "Ablage",
    dailyKl: "Klondike des Tages",
    drawRule: "Vom Stapel ziehen",
    draw1: "Eine ziehen",
    draw3: "Drei ziehen",
    drawNote: "Gilt ab dem nächsten Spiel. Im Spiel des Tages ziehst du immer eine.",
    drawMode: "Ziehen",
    kbSpot: "Zwischen Stapel, offenen Karten und Spalten wechseln",
    kbDraw: "Vom Stapel ziehen",
    rules:
      "Fülle die vier Ablagen vom Ass bis zum König, jede mit einer Farbe. In den Spalten kommt eine Karte auf die nächsthöhere, rot auf schwarz oder schwarz auf rot; in eine leere Spalte darf nur ein König. Eine verdeckte Karte dreht sich um, sobald die Karten auf ihr weg sind.\nJedes Tippen auf den Stapel deckt eine oder drei Karten auf; ist er leer, werden die offenen Karten wieder zum Stapel, so oft du willst.\nDas Spiel des Tages ist für alle gleich und wurde schon einmal gelöst, bevor du es bekommst.",
    tutText1: "Bring alle Karten auf die vier Ablagen oben: jede Farbe vom Ass bis zum König.",
    tutTitle2: "Spalten",
    tutText2:
      "Eine Karte kommt auf die nächsthöhere, rot auf schwarz oder schwarz auf rot. In eine leere Spalte darf nur ein König.",
    tutTitle3: "Tippen oder ziehen",
    tutText3:
      "Tippe eine Karte an, und sie geht an den besten Platz, oder zieh sie, wohin du willst. Tippe auf den Stapel für neue Karten. Zurücknehmen kannst du, so oft du magst.",
  },
  es: {
    ...patienceTexts.es,
    waste: "Descarte",
    home: "Base",
    dailyKl: "Solitario del día",
    drawRule: "Robar del mazo",
    draw1: "De una en una",
    draw3: "De tres en tres",
    drawNote: "Se aplica desde el próximo reparto. En la partida del día siempre se roba una.",
    drawMode: "Robar",
    kbSpot: "Moverse entre mazo, descarte y columnas",
    kbDraw: "Robar del mazo",
    rules:
      "Completa las cuatro bases del as al rey, cada una con un palo. En las columnas una carta va sobre otra del valor siguiente y del otro color, y en una columna vacía solo entra un rey. Una carta boca abajo se descubre cuando se van las que tiene encima.\nCada toque en el mazo descubre una o tres cartas; cuando se acaba, el descarte vuelve a ser mazo, las veces que quieras.\nLa partida del día es igual para todos y se ha resuelto antes de llegarte.",
    tutText1: "Lleva todas las cartas a las cuatro bases de arriba: cada palo del as al rey.",
    tutTitle2: "Columnas",
    tutText2:
      "Una carta va sobre otra del valor siguiente y del otro color. En una columna vacía solo entra un rey.",
    tutTitle3: "Toca o arrastra",
    tutText3:
      "Toca una carta y se irá al mejor sitio, o arrástrala adonde quieras. Toca el mazo para ver cartas nuevas. Deshaz cuanto quieras.",
  },
  pl: {
    ...patienceTexts.pl,
    waste: "Odkryte karty",
    home: "Stos końcowy",
    dailyKl: "Klondike dnia",
    drawRule: "Dobieranie z talii",
    draw1: "Po jednej",
    draw3: "Po trzy",
    drawNote: "Działa od następnego rozdania. W rozdaniu dnia dobierasz zawsze po jednej.",
    drawMode: "Dobieranie",
    kbSpot: "Ruch między talią, odkrytymi kartami i kolumnami",
    kbDraw: "Dobierz z talii",
    rules:
      "Ułóż cztery stosy końcowe od asa do króla, każdy w jednym kolorze. W kolumnach karta trafia na kartę o jeden wyższą i innej barwy, a do pustej kolumny może wejść tylko król. Zakryta karta odwraca się, gdy znikną te, które na niej leżą.\nKażde dotknięcie talii odkrywa jedną lub trzy karty; gdy się skończy, odkryte karty znów stają się talią, ile razy chcesz.\nRozdanie dnia jest takie samo dla wszystkich i zostało rozwiązane, zanim do ciebie trafiło.",
    tutText1: "Przenieś wszystkie karty na cztery stosy u góry: każdy kolor od asa do króla.",
    tutTitle2: "Kolumny",
    tutText2:
      "Karta trafia na kartę o jeden wyższą i innej barwy. Do pustej kolumny może wejść tylko król.",
    tutTitle3: "Dotknij lub przeciągnij",
    tutText3:
      "Dotknij karty, a trafi w najlepsze miejsce, albo przeciągnij ją, dokąd chcesz. Dotknij talii, by odkryć nowe karty. Cofaj, ile chcesz.",
  },
  fr: {
    ...patienceTexts.fr,
    waste: "Cartes retournées",
    home: "Base",
    dailyKl: "Klondike du jour",
    drawRule: "Piocher",
    draw1: "Une carte",
    draw3: "Trois cartes",
    drawNote: "S’applique à la prochaine donne. Celle du jour se joue toujours à une carte.",
    drawMode: "Pioche",
    kbSpot: "Passer entre pioche, cartes retournées et colonnes",
    kbDraw: "Piocher",
    rules:
      "Monte les quatre bases de l’as au roi, une couleur chacune. Dans les colonnes, une carte se pose sur celle de valeur juste supérieure, rouge sur noir ou noir sur rouge, et seul un roi va dans une colonne vide. Une carte cachée se retourne quand celles du dessus sont parties.\nToucher la pioche retourne une ou trois cartes ; quand elle est vide, les cartes retournées redeviennent la pioche, autant de fois que tu veux.\nLa donne du jour est la même pour tous et a été résolue avant de t’arriver.",
    tutText1:
      "Amène toutes les cartes sur les quatre bases du haut : chaque couleur de l’as au roi.",
    tutTitle2: "Les colonnes",
    tutText2:
      "Une carte se pose sur celle de valeur juste supérieure, rouge sur noir ou noir sur rouge. Seul un roi va dans une colonne vide.",
    tutTitle3: "Touche ou glisse",
    tutText3:
      "Touche une carte pour l’envoyer à la meilleure place, ou fais-la glisser où tu veux. Touche la pioche pour de nouvelles cartes. Annule autant que tu veux.",
  },
  ar: {
    ...patienceTexts.ar,
    waste: "الأوراق المكشوفة",
    home: "القاعدة",
    dailyKl: "كلوندايك اليوم",
    drawRule: "السحب من الرزمة",
    draw1: "ورقة واحدة",
    draw3: "ثلاث أوراق",
    drawNote: "يسري من التوزيع التالي. في توزيع اليوم تسحب ورقة واحدة دائمًا.",
    drawMode: "السحب",
    kbSpot: "التنقل بين الرزمة والأوراق المكشوفة والأعمدة",
    kbDraw: "السحب من الرزمة",
    rules:
      "ابنِ القواعد الأربع من الآس إلى الملك، لكل نوع قاعدة. في الأعمدة توضع الورقة على ورقة أعلى منها بدرجة ومن اللون الآخر، ولا يدخل العمود الفارغ إلا ملك. الورقة المقلوبة تنكشف حين تذهب الأوراق التي فوقها.\nكل لمسة للرزمة تكشف ورقة أو ثلاثًا، وحين تنفد تعود الأوراق المكشوفة رزمة من جديد، كلما شئت.\nتوزيع اليوم واحد للجميع، وقد حُلّ قبل أن يصل إليك.",
    tutText1: "انقل كل الأوراق إلى القواعد الأربع في الأعلى: كل نوع من الآس إلى الملك.",
    tutTitle2: "الأعمدة",
    tutText2:
      "توضع الورقة على ورقة أعلى منها بدرجة ومن اللون الآخر. لا يدخل العمود الفارغ إلا ملك.",
    tutTitle3: "المس أو اسحب",
    tutText3:
      "المس ورقة لتذهب إلى أفضل مكان، أو اسحبها حيث تشاء. المس الرزمة لأوراق جديدة. وتراجع كلما أردت.",
  },
  hi: {
    ...patienceTexts.hi,
    waste: "खुले पत्ते",
    home: "ढेर",
    dailyKl: "आज का क्लोंडाइक",
    drawRule: "गड्डी से खींचना",
    draw1: "एक पत्ता",
    draw3: "तीन पत्ते",
    drawNote: "अगली बाज़ी से लागू होगा। रोज़ की बाज़ी में हमेशा एक पत्ता खींचते हैं।",
    drawMode: "खींचना",
    kbSpot: "गड्डी, खुले पत्तों और स्तंभों के बीच चलें",
    kbDraw: "गड्डी से खींचें",
    rules:
      "ऊपर के चारों ढेर इक्के से बादशाह तक बनाएँ, हर एक में एक सूट। स्तंभों में पत्ता एक दर्जा बड़े और दूसरे रंग के पत्ते पर जाता है, और खाली स्तंभ में सिर्फ़ बादशाह। उलटा पत्ता तब खुलता है जब उसके ऊपर के पत्ते हट जाएँ।\nगड्डी छूने पर एक या तीन पत्ते खुलते हैं; ख़त्म होने पर खुले पत्ते फिर से गड्डी बन जाते हैं, जितनी बार चाहें।\nरोज़ की बाज़ी सबके लिए एक जैसी है और आप तक पहुँचने से पहले हल की जा चुकी है।",
    tutText1: "सारे पत्ते ऊपर के चार ढेरों पर ले जाएँ: हर सूट इक्के से बादशाह तक।",
    tutTitle2: "स्तंभ",
    tutText2: "पत्ता एक दर्जा बड़े और दूसरे रंग के पत्ते पर जाता है। खाली स्तंभ में सिर्फ़ बादशाह आता है।",
    tutTitle3: "छुएँ या खींचें",
    tutText3:
      "पत्ता छूने पर वह सबसे अच्छी जगह जाता है, या उसे जहाँ चाहें खींचें। नए पत्तों के लिए गड्डी छुएँ। जितनी बार चाहें चाल वापस लें।",
  },
} satisfies Strings<keyof typeof en>;
