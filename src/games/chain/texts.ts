/*
 * Holds the words of the game in nine languages, each built on the shared dialog texts of the same
 * language. The English table comes first because its keys define what the others are checked
 * against. The page looks texts up by key for the board label, the chooser, the result and the
 * help, and the tutorial uses the numbered titles and texts.
 */
import type { Strings } from "../../core/language/locale";
import { dialogTexts } from "../../game-kit/frames/match/dialog-texts";

/**
 * The shared dialog texts are spread first, so a key repeated below would replace the shared
 * wording for this game. In `playersN` the page fills `{n}` with the formatted number of players,
 * so each translation must keep that placeholder as it is, wherever the number falls in the
 * sentence. The numbers 2, 3 and 4 in `rules` and `tutText2` are plain words here, not read from
 * the engine: they are the neighbours of a corner, an edge and a middle cell, and a change to the
 * neighbourhood would have to be repeated in each language.
 */
const en = {
  ...dialogTexts.en,
  playersN: "{n} players",
  vsBots: "Versus bots",
  people: "Pass and play",
  boardLabel: "Chain Reaction board",
  dailyChain: "Daily chain",
  movesLabel: "Your moves",
  bestChain: "Longest chain",
  rules:
    "Take turns adding an orb to an empty cell or one of your own. A cell that holds as many orbs as it has neighbours bursts: 2 in a corner, 3 on an edge, 4 in the middle. A burst sends one orb to each neighbour and makes those cells yours, which can make them burst too. A player with no orbs left after their first turn is out, and the last colour on the board wins.",
  place: "Add an orb",
  tutTitle1: "Add an orb",
  tutText1: "Take turns adding one orb to an empty cell or one of your own.",
  tutTitle2: "Full cells burst",
  tutText2:
    "A corner bursts with 2 orbs, an edge with 3, the middle with 4. The orbs fly to the neighbours, which take your colour.",
  tutTitle3: "Chain reactions",
  tutText3:
    "One burst can tip a full neighbour over, and so on across the board. A colour wiped off the board is out; the last one left wins.",
};

/**
 * `satisfies` checks this table against the key set of `en` without widening its type, so a key
 * added to the English texts becomes part of what the table is checked for. The tutorial keys run
 * from 1 to 3 and go with the three drawings by number: adding an orb, a full cell bursting, and
 * the chain reaction. Changing their order means changing the drawings too. `place` serves as the
 * description of the Space and Enter keys in the help, so it should stay short and name the
 * action, while `tutTitle1` is a heading and may be worded differently.
 */
export const texts = {
  en,
  fa: {
    ...dialogTexts.fa,
    playersN: "{n} بازیکن",
    vsBots: "با ربات‌ها",
    people: "دست‌به‌دست",
    boardLabel: "صفحهٔ واکنش زنجیره‌ای",
    dailyChain: "زنجیرهٔ روز",
    movesLabel: "حرکت‌های تو",
    bestChain: "بلندترین زنجیره",
    rules:
      "به نوبت یک گوی در خانه‌ای خالی یا یکی از خانه‌های خودت بگذار. خانه‌ای که به تعداد همسایه‌هایش گوی داشته باشد می‌ترکد: در گوشه ۲، روی لبه ۳ و در وسط ۴. هر انفجار به هر همسایه یک گوی می‌فرستد و آن خانه‌ها را مال تو می‌کند، و شاید آن‌ها هم بترکند. هر کس پس از نوبت اولش بی‌گوی بماند حذف می‌شود و آخرین رنگ روی صفحه می‌برد.",
    place: "گذاشتن گوی",
    tutTitle1: "یک گوی بگذار",
    tutText1: "به نوبت یک گوی در خانه‌ای خالی یا یکی از خانه‌های خودت بگذار.",
    tutTitle2: "خانهٔ پر می‌ترکد",
    tutText2:
      "گوشه با ۲ گوی می‌ترکد، لبه با ۳ و وسط با ۴. گوی‌ها به خانه‌های همسایه می‌پرند و آن‌ها به رنگ تو درمی‌آیند.",
    tutTitle3: "واکنش زنجیره‌ای",
    tutText3:
      "یک انفجار می‌تواند همسایهٔ پر را هم بترکاند و همین‌طور تا آن سر صفحه. رنگی که از صفحه پاک شود حذف است و آخرین رنگ می‌برد.",
  },
  zh: {
    ...dialogTexts.zh,
    playersN: "{n} 人",
    vsBots: "对战机器人",
    people: "轮流玩",
    boardLabel: "连锁反应棋盘",
    dailyChain: "每日连锁",
    movesLabel: "你的步数",
    bestChain: "最长连锁",
    rules:
      "轮流在空格或自己的格子里加一个球。格子里的球数达到相邻格数时就会爆炸：角上 2 个，边上 3 个，中间 4 个。爆炸会向每个相邻格送出一个球并把它们变成你的，它们也可能接着爆炸。走过第一步后没有球的玩家出局，最后留在棋盘上的颜色获胜。",
    place: "加一个球",
    tutTitle1: "加一个球",
    tutText1: "轮流在空格或自己的格子里加一个球。",
    tutTitle2: "满了就爆炸",
    tutText2: "角上 2 个球、边上 3 个、中间 4 个就会爆炸。球飞向相邻格，把它们变成你的颜色。",
    tutTitle3: "连锁反应",
    tutText3: "一次爆炸能引爆已满的相邻格，一路传遍棋盘。被清空的颜色出局，留到最后的获胜。",
  },
  de: {
    ...dialogTexts.de,
    playersN: "{n} Spieler",
    vsBots: "Gegen Bots",
    people: "Reihum",
    boardLabel: "Kettenreaktion-Brett",
    dailyChain: "Kette des Tages",
    movesLabel: "Deine Züge",
    bestChain: "Längste Kette",
    rules:
      "Legt reihum eine Kugel auf ein leeres oder ein eigenes Feld. Ein Feld mit so vielen Kugeln, wie es Nachbarn hat, platzt: 2 in der Ecke, 3 am Rand, 4 in der Mitte. Dabei fliegt eine Kugel zu jedem Nachbarn und macht ihn zu deinem Feld, das nun auch platzen kann. Wer nach seinem ersten Zug keine Kugel mehr hat, scheidet aus, und die letzte Farbe auf dem Brett gewinnt.",
    place: "Kugel legen",
    tutTitle1: "Leg eine Kugel",
    tutText1: "Legt reihum eine Kugel auf ein leeres oder ein eigenes Feld.",
    tutTitle2: "Volle Felder platzen",
    tutText2:
      "Eine Ecke platzt mit 2 Kugeln, der Rand mit 3, die Mitte mit 4. Die Kugeln fliegen zu den Nachbarn, die deine Farbe annehmen.",
    tutTitle3: "Kettenreaktionen",
    tutText3:
      "Ein Feld kann einen vollen Nachbarn mitreißen, und so weiter über das Brett. Eine Farbe, die verschwindet, ist raus; die letzte gewinnt.",
  },
  es: {
    ...dialogTexts.es,
    playersN: "{n} jugadores",
    vsBots: "Contra bots",
    people: "Por turnos",
    boardLabel: "Tablero de Reacción en cadena",
    dailyChain: "Cadena del día",
    movesLabel: "Tus jugadas",
    bestChain: "Cadena más larga",
    rules:
      "Por turnos, añade una bola a una casilla vacía o tuya. Una casilla con tantas bolas como vecinas estalla: 2 en una esquina, 3 en un borde, 4 en el centro. El estallido manda una bola a cada vecina y las hace tuyas, y ellas también pueden estallar. Quien se queda sin bolas tras su primer turno queda fuera, y gana el último color del tablero.",
    place: "Añadir una bola",
    tutTitle1: "Añade una bola",
    tutText1: "Por turnos, añade una bola a una casilla vacía o tuya.",
    tutTitle2: "Las casillas llenas estallan",
    tutText2:
      "Una esquina estalla con 2 bolas, un borde con 3 y el centro con 4. Las bolas vuelan a las vecinas, que toman tu color.",
    tutTitle3: "Reacciones en cadena",
    tutText3:
      "Un estallido puede desbordar a una vecina llena, y así por todo el tablero. El color que desaparece queda fuera; gana el último.",
  },
  pl: {
    ...dialogTexts.pl,
    playersN: "{n} graczy",
    vsBots: "Z botami",
    people: "Na zmianę",
    boardLabel: "Plansza Reakcji łańcuchowej",
    dailyChain: "Łańcuch dnia",
    movesLabel: "Twoje ruchy",
    bestChain: "Najdłuższy łańcuch",
    rules:
      "Gracze po kolei dokładają kulkę na puste lub własne pole. Pole, które ma tyle kulek, ilu sąsiadów, wybucha: 2 w rogu, 3 na krawędzi, 4 w środku. Wybuch posyła po kulce do każdego sąsiada i przejmuje te pola, a one też mogą wybuchnąć. Kto po swojej pierwszej turze zostanie bez kulek, odpada, a ostatni kolor na planszy wygrywa.",
    place: "Dołóż kulkę",
    tutTitle1: "Dołóż kulkę",
    tutText1: "Gracze po kolei dokładają jedną kulkę na puste lub własne pole.",
    tutTitle2: "Pełne pola wybuchają",
    tutText2:
      "Róg wybucha przy 2 kulkach, krawędź przy 3, środek przy 4. Kulki lecą do sąsiadów, a ci przyjmują twój kolor.",
    tutTitle3: "Reakcje łańcuchowe",
    tutText3:
      "Jeden wybuch może przepełnić sąsiada, i tak dalej przez całą planszę. Kolor, który zniknie, odpada; ostatni wygrywa.",
  },
  fr: {
    ...dialogTexts.fr,
    playersN: "{n} joueurs",
    vsBots: "Contre des bots",
    people: "À tour de rôle",
    boardLabel: "Plateau de Réaction en chaîne",
    dailyChain: "Chaîne du jour",
    movesLabel: "Tes coups",
    bestChain: "Plus longue chaîne",
    rules:
      "À tour de rôle, ajoute une bille dans une case vide ou dans une des tiennes. Une case qui a autant de billes que de voisines éclate : 2 dans un coin, 3 sur un bord, 4 au milieu. Elle envoie une bille à chaque voisine, qui prend ta couleur et peut éclater à son tour. Qui n’a plus de bille après son premier tour est éliminé, et la dernière couleur sur le plateau gagne.",
    place: "Ajouter une bille",
    tutTitle1: "Ajoute une bille",
    tutText1: "À tour de rôle, ajoute une bille dans une case vide ou dans une des tiennes.",
    tutTitle2: "Les cases pleines éclatent",
    tutText2:
      "Un coin éclate à 2 billes, un bord à 3, le milieu à 4. Les billes volent vers les voisines, qui prennent ta couleur.",
    tutTitle3: "Réactions en chaîne",
    tutText3:
      "Une explosion peut faire déborder une voisine pleine, et ainsi de suite. Une couleur effacée du plateau est éliminée ; la dernière gagne.",
  },
  ar: {
    ...dialogTexts.ar,
    playersN: "اللاعبون: {n}",
    vsBots: "ضد الروبوتات",
    people: "بالتناوب",
    boardLabel: "لوحة التفاعل المتسلسل",
    dailyChain: "سلسلة اليوم",
    movesLabel: "حركاتك",
    bestChain: "أطول سلسلة",
    rules:
      "أضف في دورك كرة إلى خانة فارغة أو إلى إحدى خاناتك. تنفجر الخانة حين تحمل كرات بعدد جاراتها: 2 في الزاوية، و3 على الحافة، و4 في الوسط. يرسل الانفجار كرة إلى كل جارة ويجعلها لك، وقد تنفجر هي أيضًا. من يبقى بلا كرات بعد دوره الأول يخرج، ويفوز آخر لون على اللوحة.",
    place: "إضافة كرة",
    tutTitle1: "أضف كرة",
    tutText1: "أضف في دورك كرة واحدة إلى خانة فارغة أو إلى إحدى خاناتك.",
    tutTitle2: "الخانات الممتلئة تنفجر",
    tutText2:
      "تنفجر الزاوية بكرتين، والحافة بثلاث، والوسط بأربع. تطير الكرات إلى الجارات فتأخذ لونك.",
    tutTitle3: "تفاعلات متسلسلة",
    tutText3:
      "قد يفجّر انفجار واحد جارة ممتلئة، وهكذا عبر اللوحة. اللون الذي يُمحى يخرج، ويفوز آخر لون.",
  },
  hi: {
    ...dialogTexts.hi,
    playersN: "{n} खिलाड़ी",
    vsBots: "बॉट के साथ",
    people: "बारी-बारी से",
    boardLabel: "चेन रिएक्शन का बोर्ड",
    dailyChain: "आज की चेन",
    movesLabel: "आपकी चालें",
    bestChain: "सबसे लंबी चेन",
    rules:
      "बारी-बारी से किसी खाली या अपने खाने में एक गोला रखें। जिस खाने में उसके पड़ोसियों जितने गोले हो जाएँ वह फट जाता है: कोने में 2, किनारे पर 3, बीच में 4। धमाका हर पड़ोसी को एक गोला भेजकर उसे आपका बना देता है, और वे भी फट सकते हैं। पहली बारी के बाद जिसका कोई गोला न बचे वह बाहर है, और बोर्ड पर बचा आख़िरी रंग जीतता है।",
    place: "गोला रखें",
    tutTitle1: "एक गोला रखें",
    tutText1: "बारी-बारी से किसी खाली या अपने खाने में एक गोला रखें।",
    tutTitle2: "भरे खाने फटते हैं",
    tutText2:
      "कोना 2 गोलों पर फटता है, किनारा 3 पर, बीच 4 पर। गोले पड़ोसी खानों में उड़ते हैं और वे आपके रंग के हो जाते हैं।",
    tutTitle3: "चेन रिएक्शन",
    tutText3:
      "एक धमाका भरे पड़ोसी को भी फोड़ सकता है, और ऐसे ही पूरे बोर्ड में। जो रंग मिट जाए वह बाहर; आख़िरी बचा रंग जीतता है।",
  },
} satisfies Strings<keyof typeof en>;
