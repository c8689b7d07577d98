/*
 * Holds the wording of the Reversi page in nine languages. The English table comes first because
 * its keys set the pattern: the combined table includes it as it stands, and the check at the end
 * builds its type from those keys. Each language starts from the shared match and link wording and
 * adds its own game terms, notes and tutorial steps. The page type used for two-phone play takes
 * its keys from the English entry of the combined table, so a renamed key must be changed in every
 * language and wherever it is looked up.
 */
import type { Strings } from "../../core/language/locale";
import { matchTexts } from "../../game-kit/frames/match/match-texts";
import { linkTexts } from "../../game-kit/link/link-texts";

/**
 * This table stands apart from the combined one so that its keys can be named in the check on that
 * one. The spreads come first, so where a key occurs twice the later one wins: link wording over
 * match wording, and the entries written here over both. Some sentences describe behaviour that
 * lives in code and must change with it: linkPick gives the host black, as ownSeat does by
 * returning 1 for a phone that isn't the guest, and tutText2 mentions the small dots that
 * paintBoard draws on the open squares.
 */
const en = {
  ...matchTexts.en,
  ...linkTexts.en,
  discs: "Discs",
  dailyReversi: "Daily reversi",
  passNote: "{n} has no move and passes",
  youPass: "You have no move, so you pass",
  boardLabel: "Reversi board",
  linkPick: "One phone hosts, the other joins. The host plays black and moves first.",
  tutTitle1: "Outflank",
  tutText1:
    "Place a disc so that a line of your rival’s discs is trapped between it and one of yours. They all turn your colour.",
  tutTitle2: "Legal moves",
  tutText2:
    "You may only play where at least one disc flips; the small dots show those squares. With no move, you pass.",
  tutTitle3: "Corners",
  tutText3:
    "A corner disc can never flip. When neither of you can move the game ends, and more discs wins.",
};

/**
 * The check with satisfies leaves the inferred type alone, so the exact keys of the English entry
 * can still be read from this object; a type annotation would replace them with the general type.
 * In passNote the slot {n} must survive translation letter for letter, but it may move: Arabic has
 * it at the end of the sentence, the others at the start. That is why the whole sentence is
 * translated and not just the words after a name. A further language needs its own two spreads as
 * well as the entries written out here.
 */
export const texts = {
  en,
  fa: {
    ...matchTexts.fa,
    ...linkTexts.fa,
    discs: "مهره‌ها",
    dailyReversi: "ریورسی روز",
    passNote: "{n} حرکتی ندارد و نوبتش می‌گذرد",
    youPass: "حرکتی نداری و نوبتت می‌گذرد",
    boardLabel: "صفحهٔ ریورسی",
    linkPick: "یک گوشی میزبان است و دیگری می‌پیوندد. میزبان سیاه است و اول بازی می‌کند.",
    tutTitle1: "محاصره",
    tutText1:
      "مهره را جایی بگذار که ردیفی از مهره‌های حریف میان آن و یکی از مهره‌های خودت گیر بیفتد. همه به رنگ تو برمی‌گردند.",
    tutTitle2: "خانه‌های مجاز",
    tutText2:
      "فقط جایی می‌شود بازی کرد که دست‌کم یک مهره برگردد؛ نقطه‌های کوچک همین خانه‌ها را نشان می‌دهند. اگر حرکتی نداشته باشی، نوبتت می‌گذرد.",
    tutTitle3: "گوشه‌ها",
    tutText3:
      "مهرهٔ گوشه هیچ‌وقت برنمی‌گردد. وقتی نه تو حرکتی داشته باشی و نه حریف، بازی تمام است و هر که مهرهٔ بیشتری دارد می‌برد.",
  },
  zh: {
    ...matchTexts.zh,
    ...linkTexts.zh,
    discs: "棋子",
    dailyReversi: "每日黑白棋",
    passNote: "{n} 无棋可下，停一手",
    youPass: "你无棋可下，停一手",
    boardLabel: "黑白棋棋盘",
    linkPick: "一部手机创建，另一部加入。创建者执黑先行。",
    tutTitle1: "夹住对手",
    tutText1: "落子后，夹在这枚棋子和你另一枚棋子之间的一排对方棋子，都会翻成你的颜色。",
    tutTitle2: "可下的位置",
    tutText2: "只能下在至少能翻一枚棋子的地方，小圆点会标出这些位置。无棋可下时停一手。",
    tutTitle3: "占角",
    tutText3: "角上的棋子永远不会被翻。双方都无棋可下时对局结束，棋子多的一方获胜。",
  },
  de: {
    ...matchTexts.de,
    ...linkTexts.de,
    discs: "Steine",
    dailyReversi: "Reversi des Tages",
    passNote: "{n} kann nicht ziehen und setzt aus",
    youPass: "Du kannst nicht ziehen und setzt aus",
    boardLabel: "Reversi-Brett",
    linkPick: "Ein Handy eröffnet, das andere tritt bei. Wer eröffnet, hat Schwarz und beginnt.",
    tutTitle1: "In die Zange nehmen",
    tutText1:
      "Setze einen Stein so, dass eine Reihe gegnerischer Steine zwischen ihm und einem von deinen liegt. Sie alle nehmen deine Farbe an.",
    tutTitle2: "Erlaubte Züge",
    tutText2:
      "Du darfst nur dort setzen, wo sich mindestens ein Stein dreht; kleine Punkte zeigen diese Felder. Geht nichts, setzt du aus.",
    tutTitle3: "Ecken",
    tutText3:
      "Ein Stein in der Ecke dreht sich nie mehr. Könnt ihr beide nicht ziehen, ist Schluss, und wer mehr Steine hat, gewinnt.",
  },
  es: {
    ...matchTexts.es,
    ...linkTexts.es,
    discs: "Fichas",
    dailyReversi: "Reversi del día",
    passNote: "{n} no puede mover y pasa",
    youPass: "No puedes mover y pasas",
    boardLabel: "Tablero de reversi",
    linkPick:
      "Un móvil crea la partida y el otro se une. Quien la crea lleva las negras y empieza.",
    tutTitle1: "Encierra",
    tutText1:
      "Pon una ficha de modo que una línea de fichas rivales quede entre ella y otra tuya. Todas pasan a ser de tu color.",
    tutTitle2: "Jugadas posibles",
    tutText2:
      "Solo puedes jugar donde se dé la vuelta al menos una ficha; los puntitos marcan esas casillas. Si no hay ninguna, pasas.",
    tutTitle3: "Esquinas",
    tutText3:
      "Una ficha en la esquina no cambia nunca. Cuando ninguno puede mover se acaba, y gana quien tenga más fichas.",
  },
  pl: {
    ...matchTexts.pl,
    ...linkTexts.pl,
    discs: "Pionki",
    dailyReversi: "Reversi dnia",
    passNote: "{n} nie ma ruchu i pasuje",
    youPass: "Nie masz ruchu i pasujesz",
    boardLabel: "Plansza reversi",
    linkPick: "Jeden telefon zakłada grę, drugi dołącza. Gospodarz gra czarnymi i zaczyna.",
    tutTitle1: "Zamknij rywala",
    tutText1:
      "Połóż pionek tak, żeby rząd pionków rywala znalazł się między nim a innym twoim. Wszystkie zmienią kolor na twój.",
    tutTitle2: "Dozwolone ruchy",
    tutText2:
      "Możesz grać tylko tam, gdzie odwróci się choć jeden pionek; te pola mają małe kropki. Bez ruchu pasujesz.",
    tutTitle3: "Rogi",
    tutText3:
      "Pionek w rogu nigdy się nie odwróci. Gdy żadne z was nie ma ruchu, gra się kończy i wygrywa ten, kto ma więcej pionków.",
  },
  fr: {
    ...matchTexts.fr,
    ...linkTexts.fr,
    discs: "Pions",
    dailyReversi: "Reversi du jour",
    passNote: "{n} ne peut pas jouer et passe",
    youPass: "Tu ne peux pas jouer et tu passes",
    boardLabel: "Plateau de reversi",
    linkPick:
      "Un téléphone crée la partie, l’autre la rejoint. Le créateur a les noirs et commence.",
    tutTitle1: "Encadre",
    tutText1:
      "Pose un pion pour qu’une ligne de pions adverses soit prise entre lui et un des tiens. Ils passent tous à ta couleur.",
    tutTitle2: "Coups possibles",
    tutText2:
      "Tu ne peux jouer que là où au moins un pion se retourne ; de petits points montrent ces cases. Sans coup possible, tu passes.",
    tutTitle3: "Les coins",
    tutText3:
      "Un pion dans un coin ne se retourne jamais. Quand personne ne peut plus jouer, la partie s’arrête et celui qui a le plus de pions l’emporte.",
  },
  ar: {
    ...matchTexts.ar,
    ...linkTexts.ar,
    discs: "الأقراص",
    dailyReversi: "ريفرسي اليوم",
    passNote: "لا حركة متاحة، يمرّ الدور عن {n}",
    youPass: "لا حركة متاحة لك، يمرّ دورك",
    boardLabel: "لوحة ريفرسي",
    linkPick: "هاتف ينشئ المباراة والآخر ينضم إليها. المنشئ يلعب بالأسود ويبدأ.",
    tutTitle1: "المحاصرة",
    tutText1: "ضع قرصًا بحيث يقع صف من أقراص خصمك بينه وبين قرص آخر لك. كلها تنقلب إلى لونك.",
    tutTitle2: "الحركات المتاحة",
    tutText2:
      "لا تلعب إلا حيث ينقلب قرص واحد على الأقل؛ النقاط الصغيرة تدلك على هذه الخانات. وإن لم تجد حركة يمرّ دورك.",
    tutTitle3: "الزوايا",
    tutText3:
      "القرص في الزاوية لا ينقلب أبدًا. حين لا يبقى لأحد حركة تنتهي المباراة، ويفوز صاحب الأقراص الأكثر.",
  },
  hi: {
    ...matchTexts.hi,
    ...linkTexts.hi,
    discs: "गोटियाँ",
    dailyReversi: "आज की रिवर्सी",
    passNote: "{n} के पास कोई चाल नहीं, बारी छूट गई",
    youPass: "आपके पास कोई चाल नहीं, बारी छूट गई",
    boardLabel: "रिवर्सी का बोर्ड",
    linkPick: "एक फ़ोन मेज़बान बनता है, दूसरा जुड़ता है। मेज़बान काली गोटियों से खेलता है और पहले चलता है।",
    tutTitle1: "घेराबंदी",
    tutText1:
      "गोटी ऐसे रखें कि प्रतिद्वंद्वी की गोटियों की एक कतार उसके और आपकी किसी गोटी के बीच फँस जाए। वे सब आपके रंग की हो जाती हैं।",
    tutTitle2: "सही चालें",
    tutText2:
      "आप वहीं खेल सकते हैं जहाँ कम से कम एक गोटी पलटे; छोटे बिंदु वही खाने दिखाते हैं। कोई चाल न हो तो बारी छूट जाती है।",
    tutTitle3: "कोने",
    tutText3:
      "कोने की गोटी कभी नहीं पलटती। जब दोनों के पास चाल न बचे तो खेल ख़त्म, और ज़्यादा गोटियों वाला जीतता है।",
  },
} satisfies Strings<keyof typeof en>;
