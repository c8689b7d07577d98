/*
 * Holds the words that a checkers match shows, in nine languages: labels, rule notes, the ways a
 * game can end and a three-step tutorial. English is written first and its keys set the pattern
 * that the other languages are checked against. Each table starts from the shared match texts of
 * its own language and adds the checkers ones. The strings are plain data, so whoever shows them
 * has to fill in `{n}`. Several of them restate rules that the engine applies from its own
 * constants, and nothing ties the two together.
 */
import type { Strings } from "../../core/language/locale";
import { matchTexts } from "../../game-kit/frames/match/match-texts";

/**
 * Kept apart from `texts` so that its keys can serve as a type there; a key added here, or to the
 * shared English texts, becomes part of that type. The spread comes first, so a checkers text with
 * the same key as a shared one replaces it. The rule notes spell out numbers from state.ts:
 * fifteen turns is EDGE_TURNS and sixty plies is DRAW_PLIES.tolvar, so a change there has to be
 * made here by hand, in each language. `freeNote` says that a jump runs to its end, which doesn't
 * hold under `tolvar`, where a chain may stop after any landing.
 */
const en = {
  ...matchTexts.en,
  pieces: "Pieces",
  cancelPick: "Cancel the pick",
  dailyCheckers: "Daily checkers",
  classic: "Classic",
  spanish: "Spanish",
  tolvar: "Tolvar Style",
  tolvarNote:
    "Tolvar Style: capturing is always optional and a chain may stop after any landing; every capture lands right behind the piece taken, and a king flies only on the first hop. Each side has a Queen (the paler piece with a gem): she steps one square any way and captures like a man in every direction, and taking her wins the game. On the far row she becomes an Empress, who flies like a king on every hop. A Queen or Empress on the edge of the board has fifteen turns; then she must step off, or you lose. A player who cannot move, or can only move the Queen, is judged on the count of pieces: more wins, equal draws. With only your Queen left you get one last move. Sixty plies with no capture and no man moving is a draw.",
  qEdge: "Queen on the edge: {n} turns left",
  qEdgeOne: "Queen on the edge: 1 turn left",
  qMust: "The Queen must step off the edge",
  endQueen: "The Queen was taken",
  endCount: "No move left: decided on the count",
  endTimer: "The Queen could not leave the edge",
  endLone: "The lone Queen’s last move",
  capForced: "Forced capture",
  capFree: "Optional capture",
  freeNote:
    "With optional capture, jumping is only a choice and you may make another move instead; a jump once started still runs to its end.",
  rulesNote:
    "In Spanish rules a king flies along the whole diagonal and captures from a distance, and you must take the most pieces, then the most kings.",
  mustJump: "You must jump",
  drawNote: "Too many moves without a capture: a draw",
  boardLabel: "Checkers board",
  tutTitle1: "Moving",
  tutText1:
    "Pieces move one square diagonally forward, on the dark squares only. Tap your piece, then the square to go to.",
  tutTitle2: "Jumping",
  tutText2:
    "If an enemy piece is next to yours with an empty square behind it, jump over it to take it. Jumping is compulsory, and if you can jump again you must keep going.",
  tutTitle3: "Kings",
  tutText3:
    "A piece that reaches the far row is crowned and can move backwards too. A player with no move left loses.",
};

/**
 * `satisfies` checks the tables against the English keys yet keeps their own inferred type. It
 * checks no wording: a translation of `qEdge` that lost its `{n}` would still compile and show no
 * number. `qEdge` is for counts other than one and `qEdgeOne` for exactly one, so the latter has
 * no placeholder; Persian writes its own digit there and Arabic a word. Polish and Arabic put
 * `{n}` after a colon at the end, so the noun needn't change its form with the number. Where a
 * language says half-moves, as German does, it means plies, counted over both players.
 */
export const texts = {
  en,
  fa: {
    ...matchTexts.fa,
    pieces: "مهره‌ها",
    cancelPick: "لغو انتخاب",
    dailyCheckers: "چکرز روز",
    classic: "کلاسیک",
    spanish: "اسپانیایی",
    tolvar: "تولوار",
    tolvarNote:
      "تولوار: زدن همیشه اختیاری است و زنجیرهٔ پرش‌ها را می‌شود پس از هر فرود تمام کرد؛ مهره همیشه درست پشت مهرهٔ زده‌شده می‌نشیند و شاه فقط در پرش اول از دور می‌زند. هر طرف یک ملکه دارد (مهرهٔ روشن‌تر با نگین): یک خانه به هر سو می‌رود و مثل مهرهٔ ساده ولی در همهٔ جهت‌ها می‌زند، و هر که او را بزند برنده است. ملکه در ردیف آخر شهبانو می‌شود و در هر پرش مثل شاه از دور می‌زند. ملکه یا شهبانو روی لبهٔ صفحه پانزده نوبت وقت دارد؛ بعد باید از لبه کنار برود، وگرنه می‌بازی. اگر کسی حرکتی نداشته باشد یا فقط بتواند ملکه را حرکت بدهد، مهره‌ها شمرده می‌شوند: هر که بیشتر دارد می‌برد و تعداد برابر مساوی است. اگر فقط ملکه‌ات بماند، یک حرکت آخر داری. شصت حرکت بدون زدن و بدون حرکت مهرهٔ ساده مساوی است.",
    qEdge: "ملکه روی لبه: {n} نوبت مانده",
    qEdgeOne: "ملکه روی لبه: ۱ نوبت مانده",
    qMust: "ملکه باید از لبه کنار برود",
    endQueen: "ملکه زده شد",
    endCount: "حرکتی نماند: نتیجه با شمارش مهره‌ها",
    endTimer: "ملکه نتوانست از لبه کنار برود",
    endLone: "آخرین حرکت ملکهٔ تنها",
    capForced: "زدن اجباری",
    capFree: "زدن اختیاری",
    freeNote:
      "با زدن اختیاری، پریدن فقط یک انتخاب است و می‌توانی به‌جایش حرکت دیگری بکنی؛ ولی پرشی که شروع شد باید تا آخر برود.",
    rulesNote:
      "در قانون اسپانیایی شاه در تمام قطر حرکت می‌کند و از دور می‌زند، و باید راهی را بروی که بیشترین مهره و بعد بیشترین شاه را می‌زند.",
    mustJump: "باید بزنی",
    drawNote: "حرکت‌های بدون زدن زیاد شد: مساوی",
    boardLabel: "صفحهٔ چکرز",
    tutTitle1: "حرکت",
    tutText1:
      "مهره‌ها فقط روی خانه‌های تیره، یک خانه اریب به جلو می‌روند. مهره‌ات را لمس کن و بعد خانهٔ مقصد را.",
    tutTitle2: "زدن",
    tutText2:
      "اگر مهرهٔ حریف کنار مهره‌ات است و پشتش خالی است، از رویش بپر و آن را بزن. زدن اجباری است و اگر باز هم بتوانی بپری باید ادامه بدهی.",
    tutTitle3: "شاه",
    tutText3:
      "مهره‌ای که به ردیف آخر برسد شاه می‌شود و به عقب هم می‌تواند برود. هر که حرکتی نداشته باشد می‌بازد.",
  },
  zh: {
    ...matchTexts.zh,
    pieces: "棋子",
    cancelPick: "取消选择",
    dailyCheckers: "每日西洋跳棋",
    classic: "经典",
    spanish: "西班牙式",
    tolvar: "Tolvar 风格",
    tolvarNote:
      "Tolvar 风格：吃子从不强制，连跳可以在任何落点停下；吃子后必须紧贴被吃的棋子落下，王只有第一跳可以远距离飞吃。双方各有一个王后（颜色较浅、带宝石的棋子）：她可以朝任意斜向走一格，并像普通棋子那样朝各个方向吃子，吃掉她即获胜。到达底线后她升为女皇，每一跳都能像王一样飞吃。王后或女皇在棋盘边上最多停留十五回合，之后必须离开，否则判负。无子可走或只能走王后时，按棋子数判定：多者胜，相同为平局。只剩王后时，你还有最后一步。连续六十步没有吃子、也没有普通棋子移动，即为平局。",
    qEdge: "王后在边上：还剩 {n} 回合",
    qEdgeOne: "王后在边上：还剩 1 回合",
    qMust: "王后必须离开边线",
    endQueen: "王后被吃掉了",
    endCount: "无路可走：按棋子数判定",
    endTimer: "王后没能离开边线",
    endLone: "孤身王后的最后一步",
    capForced: "必须吃子",
    capFree: "可以不吃",
    freeNote: "选择“可以不吃”时，跳吃不是必须的，你可以改走别的棋；但一旦起跳，仍要跳到底。",
    rulesNote:
      "西班牙式规则中，王可以沿整条斜线飞行并远距离吃子；你必须选择吃子最多的走法，其次是吃王最多的。",
    mustJump: "必须跳吃",
    drawNote: "太多步没有吃子：平局",
    boardLabel: "西洋跳棋棋盘",
    tutTitle1: "走子",
    tutText1: "棋子只在深色格上走，每次斜着向前一格。先点你的棋子，再点要去的格子。",
    tutTitle2: "跳吃",
    tutText2:
      "对方棋子紧挨着你的棋子且它后面是空格时，跳过去就能吃掉它。有吃必吃，能连跳就必须继续跳。",
    tutTitle3: "升王",
    tutText3: "到达底线的棋子升为王，从此也能后退。无路可走的一方输。",
  },
  de: {
    ...matchTexts.de,
    pieces: "Steine",
    cancelPick: "Auswahl aufheben",
    dailyCheckers: "Dame des Tages",
    classic: "Klassisch",
    spanish: "Spanisch",
    tolvar: "Tolvar Style",
    tolvarNote:
      "Tolvar Style: Schlagen ist immer freiwillig, und eine Sprungfolge darf nach jeder Landung enden; gelandet wird stets direkt hinter dem geschlagenen Stein, und eine Dame fliegt nur beim ersten Sprung. Jede Seite hat eine Königin (der hellere Stein mit dem Juwel): Sie zieht ein Feld in jede Richtung und schlägt wie ein einfacher Stein, aber in alle Richtungen. Wer sie schlägt, gewinnt. Auf der letzten Reihe wird sie zur Kaiserin, die bei jedem Sprung wie eine Dame fliegt. Am Rand des Bretts hat eine Königin oder Kaiserin fünfzehn Züge Zeit; dann muss sie ihn verlassen, sonst verlierst du. Kann jemand gar nicht oder nur mit der Königin ziehen, werden die Steine gezählt: Wer mehr hat, gewinnt, bei Gleichstand ist es unentschieden. Bleibt dir nur die Königin, hast du einen letzten Zug. Sechzig Halbzüge ohne Schlagen und ohne Zug eines einfachen Steins sind unentschieden.",
    qEdge: "Königin am Rand: noch {n} Züge",
    qEdgeOne: "Königin am Rand: noch 1 Zug",
    qMust: "Die Königin muss den Rand verlassen",
    endQueen: "Die Königin wurde geschlagen",
    endCount: "Kein Zug mehr: Die Zahl der Steine entscheidet",
    endTimer: "Die Königin kam nicht vom Rand weg",
    endLone: "Der letzte Zug der einsamen Königin",
    capForced: "Schlagzwang",
    capFree: "Ohne Zwang",
    freeNote:
      "Ohne Schlagzwang darfst du statt eines Sprungs auch anders ziehen; ein begonnener Sprung geht trotzdem bis zum Ende.",
    rulesNote:
      "Nach spanischen Regeln fliegt eine Dame über die ganze Diagonale und schlägt aus der Ferne, und du musst die meisten Steine schlagen, dann die meisten Damen.",
    mustJump: "Du musst schlagen",
    drawNote: "Zu viele Züge ohne Schlagen: unentschieden",
    boardLabel: "Damebrett",
    tutTitle1: "Ziehen",
    tutText1:
      "Die Steine ziehen ein Feld schräg vorwärts, nur auf den dunklen Feldern. Tippe auf deinen Stein und dann auf das Zielfeld.",
    tutTitle2: "Schlagen",
    tutText2:
      "Steht ein gegnerischer Stein neben deinem und ist das Feld dahinter leer, springst du darüber und schlägst ihn. Schlagen ist Pflicht, und kannst du weiterspringen, musst du es tun.",
    tutTitle3: "Damen",
    tutText3:
      "Ein Stein, der die letzte Reihe erreicht, wird zur Dame und darf auch rückwärts ziehen. Wer nicht mehr ziehen kann, verliert.",
  },
  es: {
    ...matchTexts.es,
    pieces: "Fichas",
    cancelPick: "Cancelar la selección",
    dailyCheckers: "Damas del día",
    classic: "Clásico",
    spanish: "Español",
    tolvar: "Tolvar Style",
    tolvarNote:
      "Tolvar Style: capturar es siempre opcional y una cadena puede parar tras cualquier salto; toda captura cae justo detrás de la ficha capturada, y una dama solo vuela en el primer salto. Cada bando tiene una Reina (la ficha más clara, con una gema): avanza una casilla en cualquier dirección y captura como un peón, pero hacia todos los lados; quien la captura gana. En la última fila se convierte en Emperatriz, que vuela como una dama en todos los saltos. Una Reina o Emperatriz en el borde del tablero tiene quince turnos; después debe salir de él, o pierdes. Si un jugador no puede mover, o solo puede mover la Reina, se cuentan las fichas: gana quien tenga más, y con las mismas hay empate. Si solo te queda la Reina, tienes una última jugada. Sesenta medias jugadas (treinta por bando) sin captura y sin mover un peón son empate.",
    qEdge: "Reina en el borde: quedan {n} turnos",
    qEdgeOne: "Reina en el borde: queda 1 turno",
    qMust: "La Reina debe salir del borde",
    endQueen: "La Reina ha sido capturada",
    endCount: "Sin jugadas: decide el recuento",
    endTimer: "La Reina no ha podido salir del borde",
    endLone: "La última jugada de la Reina solitaria",
    capForced: "Captura forzosa",
    capFree: "Captura libre",
    freeNote:
      "Con captura libre, saltar es solo una opción y puedes hacer otra jugada; un salto empezado sigue hasta el final.",
    rulesNote:
      "Con las reglas españolas, la dama vuela por toda la diagonal y captura a distancia, y debes capturar el mayor número de fichas y, después, de damas.",
    mustJump: "Tienes que capturar",
    drawNote: "Demasiadas jugadas sin captura: empate",
    boardLabel: "Tablero de damas",
    tutTitle1: "Mover",
    tutText1:
      "Las fichas avanzan una casilla en diagonal, solo por las oscuras. Toca tu ficha y luego la casilla de destino.",
    tutTitle2: "Capturar",
    tutText2:
      "Si una ficha rival está junto a la tuya y tiene detrás una casilla vacía, salta sobre ella para capturarla. Saltar es obligatorio y, si puedes volver a saltar, debes seguir.",
    tutTitle3: "Damas",
    tutText3:
      "La ficha que llega a la última fila se corona y puede ir también hacia atrás. Pierde quien se queda sin jugadas.",
  },
  pl: {
    ...matchTexts.pl,
    pieces: "Pionki",
    cancelPick: "Anuluj wybór",
    dailyCheckers: "Warcaby dnia",
    classic: "Klasyczne",
    spanish: "Hiszpańskie",
    tolvar: "Styl Tolvar",
    tolvarNote:
      "Styl Tolvar: bicie jest zawsze dobrowolne, a serię skoków można zakończyć po każdym z nich; ląduje się zawsze tuż za zbitym pionkiem, a damka lata tylko w pierwszym skoku. Każda strona ma Królową (jaśniejszy pionek z klejnotem): chodzi o jedno pole w dowolną stronę i bije jak pionek, ale we wszystkich kierunkach; kto ją zbije, wygrywa. W ostatnim rzędzie zostaje Cesarzową, która lata jak damka w każdym skoku. Królowa lub Cesarzowa na krawędzi planszy ma piętnaście tur; potem musi z niej zejść, inaczej przegrywasz. Gdy gracz nie ma ruchu albo może ruszyć tylko Królową, liczy się pionki: kto ma więcej, wygrywa, po równo to remis. Gdy zostanie ci sama Królowa, masz jeden ostatni ruch. Sześćdziesiąt posunięć bez bicia i bez ruchu zwykłym pionkiem to remis.",
    qEdge: "Królowa na krawędzi, zostało tur: {n}",
    qEdgeOne: "Królowa na krawędzi: została 1 tura",
    qMust: "Królowa musi zejść z krawędzi",
    endQueen: "Królowa została zbita",
    endCount: "Brak ruchów: decyduje liczba pionków",
    endTimer: "Królowa nie mogła zejść z krawędzi",
    endLone: "Ostatni ruch samotnej Królowej",
    capForced: "Przymus bicia",
    capFree: "Bez przymusu",
    freeNote:
      "Bez przymusu bicia skok jest tylko możliwością i możesz wykonać inny ruch; rozpoczęte bicie trzeba jednak dokończyć.",
    rulesNote:
      "W zasadach hiszpańskich damka lata po całej przekątnej i bije z daleka, a ty musisz zbić jak najwięcej pionków, a przy równej liczbie jak najwięcej damek.",
    mustJump: "Musisz bić",
    drawNote: "Zbyt wiele ruchów bez bicia: remis",
    boardLabel: "Plansza do warcabów",
    tutTitle1: "Ruch",
    tutText1:
      "Pionki idą o jedno pole na ukos do przodu, tylko po ciemnych polach. Dotknij pionka, a potem pola, na które ma przejść.",
    tutTitle2: "Bicie",
    tutText2:
      "Gdy pionek rywala stoi obok twojego, a za nim jest puste pole, przeskocz go, aby go zbić. Bicie jest obowiązkowe, a jeśli możesz bić dalej, musisz to zrobić.",
    tutTitle3: "Damki",
    tutText3:
      "Pionek, który dotrze do ostatniego rzędu, zostaje damką i może chodzić także do tyłu. Kto nie ma ruchu, przegrywa.",
  },
  fr: {
    ...matchTexts.fr,
    pieces: "Pions",
    cancelPick: "Annuler le choix",
    dailyCheckers: "Dames du jour",
    classic: "Classique",
    spanish: "Espagnol",
    tolvar: "Style Tolvar",
    tolvarNote:
      "Style Tolvar : la prise est toujours facultative et une rafle peut s’arrêter après chaque saut ; on se pose toujours juste derrière le pion pris, et une dame ne vole qu’au premier saut. Chaque camp a une Reine (le pion plus clair, orné d’une gemme) : elle avance d’une case dans tous les sens et prend comme un pion, dans toutes les directions ; qui la prend gagne. Sur la dernière rangée, elle devient Impératrice et vole comme une dame à chaque saut. Au bord du plateau, une Reine ou une Impératrice a quinze tours ; elle doit ensuite le quitter, sinon tu perds. Si un joueur ne peut pas jouer, ou ne peut jouer que sa Reine, on compte les pions : qui en a le plus gagne, à égalité c’est nul. S’il ne te reste que ta Reine, tu as un dernier coup. Soixante demi-coups sans prise ni mouvement d’un simple pion font match nul.",
    qEdge: "Reine au bord : encore {n} tours",
    qEdgeOne: "Reine au bord : encore 1 tour",
    qMust: "La Reine doit quitter le bord",
    endQueen: "La Reine a été prise",
    endCount: "Plus aucun coup : le compte des pions décide",
    endTimer: "La Reine n’a pas pu quitter le bord",
    endLone: "Le dernier coup de la Reine seule",
    capForced: "Prise obligatoire",
    capFree: "Prise libre",
    freeNote:
      "Avec la prise libre, sauter n’est qu’un choix et tu peux jouer un autre coup ; une rafle commencée va quand même jusqu’au bout.",
    rulesNote:
      "Dans les règles espagnoles, une dame vole sur toute la diagonale et prend à distance, et tu dois prendre le plus de pions, puis le plus de dames.",
    mustJump: "Tu dois prendre",
    drawNote: "Trop de coups sans prise : match nul",
    boardLabel: "Damier",
    tutTitle1: "Avancer",
    tutText1:
      "Les pions avancent d’une case en diagonale, sur les cases sombres seulement. Touche ton pion, puis la case où aller.",
    tutTitle2: "Prendre",
    tutText2:
      "Si un pion adverse touche le tien et que la case derrière lui est vide, saute par-dessus pour le prendre. La prise est obligatoire, et si tu peux sauter encore, tu dois continuer.",
    tutTitle3: "Les dames",
    tutText3:
      "Un pion qui atteint la dernière rangée devient dame et peut aussi reculer. Qui ne peut plus jouer a perdu.",
  },
  ar: {
    ...matchTexts.ar,
    pieces: "القطع",
    cancelPick: "إلغاء الاختيار",
    dailyCheckers: "داما اليوم",
    classic: "كلاسيكي",
    spanish: "إسباني",
    tolvar: "أسلوب تولفار",
    tolvarNote:
      "أسلوب تولفار: الأسر اختياري دائمًا، ويجوز إيقاف سلسلة القفزات بعد أي هبوط؛ والهبوط يكون خلف القطعة المأسورة مباشرة، ولا يطير الملك إلا في القفزة الأولى. لكل طرف ملكة (القطعة الأفتح ذات الجوهرة): تتحرك خانة واحدة في أي اتجاه وتأسر كالقطعة العادية في كل الاتجاهات، ومن يأسرها يفز. في الصف الأخير تصبح إمبراطورة تطير كالملك في كل قفزة. للملكة أو الإمبراطورة على حافة اللوحة خمسة عشر دورًا، ثم عليها أن تغادرها وإلا خسرت. إذا لم يستطع اللاعب الحركة أو لم يستطع تحريك غير الملكة عُدّت القطع: الأكثر يفوز، والتساوي تعادل. إذا لم تبقَ لك إلا الملكة فلك حركة أخيرة. ستون حركة بلا أسر وبلا تحريك قطعة عادية تعني التعادل.",
    qEdge: "الملكة على الحافة، الأدوار الباقية: {n}",
    qEdgeOne: "الملكة على الحافة: بقي دور واحد",
    qMust: "على الملكة أن تغادر الحافة",
    endQueen: "أُسرت الملكة",
    endCount: "لم تبقَ حركات: حُسمت بعدد القطع",
    endTimer: "لم تستطع الملكة مغادرة الحافة",
    endLone: "الحركة الأخيرة للملكة الوحيدة",
    capForced: "أسر إجباري",
    capFree: "أسر اختياري",
    freeNote:
      "مع الأسر الاختياري يكون القفز خيارًا ويمكنك لعب حركة أخرى بدلًا منه؛ لكن القفز إذا بدأ يستمر حتى نهايته.",
    rulesNote:
      "في القواعد الإسبانية يطير الملك على طول القطر ويأسر من بعيد، وعليك أن تأسر أكبر عدد من القطع ثم أكبر عدد من الملوك.",
    mustJump: "عليك أن تقفز",
    drawNote: "حركات كثيرة بلا أسر: تعادل",
    boardLabel: "لوحة الداما",
    tutTitle1: "الحركة",
    tutText1:
      "تتحرك القطع خانة واحدة قطريًا إلى الأمام، على الخانات الداكنة فقط. المس قطعتك ثم الخانة التي تريدها.",
    tutTitle2: "القفز",
    tutText2:
      "إذا جاورت قطعة الخصم قطعتك وكانت خلفها خانة فارغة فاقفز فوقها لتأسرها. القفز إجباري، وإن أمكنك القفز ثانية فعليك أن تتابع.",
    tutTitle3: "الملوك",
    tutText3: "القطعة التي تبلغ الصف الأخير تُتوَّج وتستطيع الرجوع أيضًا. ومن لا تبقى له حركة يخسر.",
  },
  hi: {
    ...matchTexts.hi,
    pieces: "गोटियाँ",
    cancelPick: "चयन रद्द करें",
    dailyCheckers: "आज का चेकर्स",
    classic: "क्लासिक",
    spanish: "स्पेनी",
    tolvar: "तोलवार शैली",
    tolvarNote:
      "तोलवार शैली: मारना हमेशा आपकी मर्ज़ी है और छलाँगों का सिलसिला किसी भी पड़ाव पर रुक सकता है; गोटी हमेशा मारी गई गोटी के ठीक पीछे उतरती है, और राजा सिर्फ़ पहली छलाँग में दूर से मारता है। हर पक्ष की एक रानी है (नग वाली हल्के रंग की गोटी): वह किसी भी ओर एक खाना चलती है और साधारण गोटी की तरह, पर हर दिशा में मारती है; उसे मारने वाला जीत जाता है। आख़िरी पंक्ति पर वह महारानी बनती है, जो हर छलाँग में राजा की तरह दूर से मारती है। बोर्ड के किनारे पर रानी या महारानी के पास पंद्रह बारियाँ हैं; फिर उसे वहाँ से हटना होगा, वरना आप हार जाएँगे। कोई चाल न बचे या सिर्फ़ रानी चल सके, तो गोटियाँ गिनी जाती हैं: ज़्यादा वाला जीतता है, बराबर हों तो बराबरी। सिर्फ़ रानी बचे तो आपको एक आख़िरी चाल मिलती है। साठ चालों तक न कोई गोटी मरे, न साधारण गोटी चले, तो बराबरी होती है।",
    qEdge: "रानी किनारे पर: {n} बारियाँ बाक़ी",
    qEdgeOne: "रानी किनारे पर: 1 बारी बाक़ी",
    qMust: "रानी को किनारे से हटना होगा",
    endQueen: "रानी मारी गई",
    endCount: "कोई चाल नहीं बची: गिनती से फ़ैसला",
    endTimer: "रानी किनारे से नहीं हट सकी",
    endLone: "अकेली रानी की आख़िरी चाल",
    capForced: "मारना ज़रूरी",
    capFree: "मारना ज़रूरी नहीं",
    freeNote:
      "मारना ज़रूरी न हो तो कूदने की जगह आप कोई और चाल भी चल सकते हैं; पर शुरू की हुई छलाँग पूरी करनी होती है।",
    rulesNote:
      "स्पेनी नियमों में राजा पूरी तिरछी रेखा पर चलता है और दूर से मारता है, और आपको सबसे ज़्यादा गोटियाँ, फिर सबसे ज़्यादा राजा मारने होते हैं।",
    mustJump: "आपको मारना होगा",
    drawNote: "बिना मारे बहुत चालें हो गईं: बराबरी",
    boardLabel: "चेकर्स का बोर्ड",
    tutTitle1: "चलना",
    tutText1:
      "गोटियाँ सिर्फ़ गहरे खानों पर, एक खाना तिरछा आगे चलती हैं। अपनी गोटी छुएँ, फिर वह खाना जहाँ जाना है।",
    tutTitle2: "कूदना",
    tutText2:
      "प्रतिद्वंद्वी की गोटी आपकी गोटी के पास हो और उसके पीछे खाना खाली हो, तो उसके ऊपर से कूदकर उसे मारें। कूदना ज़रूरी है, और फिर कूद सकें तो कूदते रहना होगा।",
    tutTitle3: "राजा",
    tutText3:
      "आख़िरी पंक्ति तक पहुँची गोटी राजा बनती है और पीछे भी चल सकती है। जिसकी कोई चाल न बचे, वह हारता है।",
  },
} satisfies Strings<keyof typeof en>;
