/*
 * Supplies the words of Hokm in nine languages, keyed first by language and then by the name of
 * the text. Each language starts from the shared texts for trick games and adds what is particular
 * to this one: the hakem, the kot, the rules and three tutorial pages. The page hands the whole
 * table to openPage and gets back the lookup t, which the view uses to ask for a text by name.
 * English sets the names, and the other languages are checked against them.
 */
import type { Strings } from "../../core/language/locale";
import { trickTexts } from "../../game-kit/frames/tricks/trick-texts";

/**
 * Stands apart from the table below so that its keys can serve as the list of names there. The
 * shared texts are spread first, so a name repeated here replaces the shared one. In trumpBy, {s}
 * becomes the suit's sign and {n} the hakem's seat name, so a translation may move them but must
 * keep both. The line break in rules parts the play from the scoring. The numbers repeat the code:
 * five cards before trump, seven tricks, and 1 point, plus 1 for a kot, plus 1 more if the hakem's
 * team is shut out, which makes three.
 */
const en = {
  ...trickTexts.en,
  hakem: "Hakem",
  chooseSub: "You are the hakem. From these five cards, choose the trump suit.",
  trumpBy: "Trump: {s} (hakem: {n})",
  handUs: "This hand is ours",
  handThem: "This hand went to them",
  kot: "Kot!",
  hakemKot: "Hakem kot!",
  dailyHk: "Daily hokm",
  tricks: "Tricks",
  rules:
    "Two teams play, and your partner sits opposite you. The hakem sees five cards, names trump and leads the first trick. Follow the suit that was led; if you have none of it, play any card. The highest trump takes the trick, or else the highest card of the suit led; aces are high.\nThe first team to take seven tricks scores one point. Seven to nothing is a kot and scores two, or three when the hakem’s own team is shut out. When the hakem’s team loses, the next seat becomes hakem.",
  tutTitle1: "Two teams",
  tutText1:
    "Your partner sits opposite you. Everyone plays one card and follows suit; the highest card takes the trick.",
  tutTitle2: "Trump",
  tutText2:
    "The hakem names the trump suit. If you can’t follow suit, even the smallest trump beats any other card.",
  tutTitle3: "Seven tricks and kot",
  tutText3:
    "Seven tricks win the hand and one point. Seven to nothing is a kot: two points, or three against the hakem’s team.",
};

/**
 * Uses satisfies rather than a type annotation, so the names are checked while the table keeps its
 * own exact type, from which the view derives the type of t. To add a text, put it in en first and
 * then in the eight other languages. The tutorial names end in 1, 2 and 3 to match the page
 * numbers and the order of the drawings in the view, so a new page needs a title and a text in
 * each language and a drawing too. The texts handUs and handThem speak for the team of seat 0.
 * When the rules change, rules and tutText3 both need changing, since each states the scoring.
 */
export const texts = {
  en,
  fa: {
    ...trickTexts.fa,
    hakem: "حاکم",
    chooseSub: "تو حاکمی. از روی این پنج کارت حکم کن.",
    trumpBy: "حکم: {s} (حاکم: {n})",
    handUs: "این دور را ما بردیم",
    handThem: "این دور را آن‌ها بردند",
    kot: "کوت!",
    hakemKot: "حاکم‌کوت!",
    dailyHk: "حکم روز",
    tricks: "دست",
    rules:
      "دو تیم بازی می‌کنند و یارت روبه‌رویت نشسته است. حاکم پنج کارت اول را می‌بیند، حکم می‌کند و دست اول را شروع می‌کند. باید از خال زمینه بازی کنی؛ اگر نداری، می‌توانی ببُری یا رد بدهی. بالاترین حکم دست را می‌برد و اگر حکمی نباشد، بالاترین کارت خال زمینه؛ آس از همه بالاتر است.\nتیمی که زودتر هفت دست بگیرد یک امتیاز می‌برد. هفت به هیچ کوت است و دو امتیاز دارد، و حاکم‌کوت سه امتیاز. اگر تیم حاکم ببازد، نفر بعدی حاکم می‌شود.",
    tutTitle1: "دو تیم",
    tutText1:
      "یارت روبه‌رویت نشسته است. هر کس یک کارت از خال زمینه بازی می‌کند و بالاترین کارت دست را می‌برد.",
    tutTitle2: "حکم",
    tutText2:
      "حاکم خال حکم را تعیین می‌کند. اگر خال زمینه را نداری، با کوچک‌ترین حکم هم هر کارت دیگری را می‌بُری.",
    tutTitle3: "هفت دست و کوت",
    tutText3:
      "با هفت دست، دور را می‌بری و یک امتیاز می‌گیری. هفت به هیچ کوت است و دو امتیاز دارد؛ حاکم‌کوت سه امتیاز.",
  },
  zh: {
    ...trickTexts.zh,
    hakem: "庄家",
    chooseSub: "你是庄家。根据这五张牌选择主牌花色。",
    trumpBy: "主牌：{s}（庄家：{n}）",
    handUs: "这一局我方赢了",
    handThem: "这一局对方赢了",
    kot: "全胜！",
    hakemKot: "庄家全输！",
    dailyHk: "每日霍克姆",
    tricks: "墩数",
    rules:
      "两队对战，搭档坐在你对面。庄家先看五张牌，定主牌并首出。必须跟首出的花色；没有该花色时可出任意牌。最大的主牌赢得一墩，没有主牌时首出花色中最大的牌获胜；A 最大。\n先拿到七墩的一队得 1 分。七比零为全胜，得 2 分；若一墩未得的是庄家一方，则得 3 分。庄家一方输掉后，由下家坐庄。",
    tutTitle1: "两支队伍",
    tutText1: "搭档坐在你对面。每人出一张牌并跟花色，最大的牌赢得这一墩。",
    tutTitle2: "主牌",
    tutText2: "庄家决定主牌花色。无法跟花色时，最小的主牌也能压过其他任何牌。",
    tutTitle3: "七墩与全胜",
    tutText3: "拿到七墩即赢下一局，得 1 分。七比零为全胜，得 2 分；对庄家一方全胜得 3 分。",
  },
  de: {
    ...trickTexts.de,
    hakem: "Hakem",
    chooseSub: "Du bist Hakem. Wähle nach diesen fünf Karten die Trumpffarbe.",
    trumpBy: "Trumpf: {s} (Hakem: {n})",
    handUs: "Diese Runde geht an uns",
    handThem: "Diese Runde geht an die Gegner",
    kot: "Kot!",
    hakemKot: "Hakem-Kot!",
    dailyHk: "Hokm des Tages",
    tricks: "Stiche",
    rules:
      "Zwei Teams spielen, dein Partner sitzt dir gegenüber. Der Hakem sieht fünf Karten, bestimmt den Trumpf und spielt aus. Bediene die ausgespielte Farbe; hast du sie nicht, darfst du jede Karte spielen. Der höchste Trumpf gewinnt den Stich, sonst die höchste Karte der ausgespielten Farbe; das Ass ist am höchsten.\nWer zuerst sieben Stiche hat, bekommt einen Punkt. Sieben zu null ist ein Kot und bringt zwei Punkte, gegen das Team des Hakem drei. Verliert das Team des Hakem, wird der Nächste Hakem.",
    tutTitle1: "Zwei Teams",
    tutText1:
      "Dein Partner sitzt dir gegenüber. Alle spielen eine Karte und bedienen; die höchste gewinnt den Stich.",
    tutTitle2: "Trumpf",
    tutText2:
      "Der Hakem bestimmt die Trumpffarbe. Kannst du nicht bedienen, schlägt schon der kleinste Trumpf jede andere Karte.",
    tutTitle3: "Sieben Stiche und Kot",
    tutText3:
      "Mit sieben Stichen gewinnst du die Runde und einen Punkt. Sieben zu null ist ein Kot: zwei Punkte, gegen das Team des Hakem drei.",
  },
  es: {
    ...trickTexts.es,
    hakem: "Hakem",
    chooseSub: "Eres el hakem. Elige el palo de triunfo con estas cinco cartas.",
    trumpBy: "Triunfo: {s} (hakem: {n})",
    handUs: "Esta mano es nuestra",
    handThem: "Esta mano es para ellos",
    kot: "¡Kot!",
    hakemKot: "¡Kot al hakem!",
    dailyHk: "Hokm del día",
    tricks: "Bazas",
    rules:
      "Juegan dos equipos y tu compañero se sienta enfrente. El hakem ve cinco cartas, elige el triunfo y sale. Sigue el palo de salida; si no tienes, juega cualquier carta. Gana la baza el triunfo más alto o, si no lo hay, la carta más alta del palo de salida; el as es la mayor.\nEl primer equipo con siete bazas gana un punto. Siete a cero es un kot y vale dos, o tres si se queda a cero el equipo del hakem. Cuando pierde el equipo del hakem, el siguiente jugador pasa a serlo.",
    tutTitle1: "Dos equipos",
    tutText1:
      "Tu compañero está enfrente. Cada uno juega una carta siguiendo el palo; la más alta gana la baza.",
    tutTitle2: "El triunfo",
    tutText2:
      "El hakem elige el triunfo. Si no puedes seguir el palo, hasta el triunfo más bajo gana a cualquier otra carta.",
    tutTitle3: "Siete bazas y kot",
    tutText3:
      "Con siete bazas ganas la mano y un punto. Siete a cero es un kot: dos puntos, o tres contra el equipo del hakem.",
  },
  pl: {
    ...trickTexts.pl,
    hakem: "Hakem",
    chooseSub: "Jesteś hakemem. Wybierz atu na podstawie tych pięciu kart.",
    trumpBy: "Atu: {s} (hakem: {n})",
    handUs: "To rozdanie jest nasze",
    handThem: "To rozdanie wygrywają rywale",
    kot: "Kot!",
    hakemKot: "Kot hakema!",
    dailyHk: "Hokm dnia",
    tricks: "Lewy",
    rules:
      "Grają dwie drużyny, a partner siedzi naprzeciw ciebie. Hakem ogląda pięć kart, wybiera atu i wychodzi. Dokładaj do koloru; jeśli go nie masz, zagraj dowolną kartę. Lewę bierze najwyższe atu, a bez niego najwyższa karta w kolorze wyjścia; as jest najstarszy.\nDrużyna, która pierwsza weźmie siedem lew, zdobywa punkt. Siedem do zera to kot za dwa punkty, a za trzy, gdy bez lewy zostaje drużyna hakema. Gdy drużyna hakema przegrywa, hakemem zostaje następny gracz.",
    tutTitle1: "Dwie drużyny",
    tutText1:
      "Partner siedzi naprzeciw ciebie. Każdy dokłada kartę do koloru; najwyższa bierze lewę.",
    tutTitle2: "Atu",
    tutText2:
      "Hakem wybiera atu. Gdy nie masz do koloru, nawet najmniejsze atu bije każdą inną kartę.",
    tutTitle3: "Siedem lew i kot",
    tutText3:
      "Siedem lew daje rozdanie i punkt. Siedem do zera to kot: dwa punkty, a przeciw drużynie hakema trzy.",
  },
  fr: {
    ...trickTexts.fr,
    hakem: "Hakem",
    chooseSub: "Tu es le hakem. Choisis l’atout d’après ces cinq cartes.",
    trumpBy: "Atout : {s} (hakem : {n})",
    handUs: "Cette donne est à nous",
    handThem: "Cette donne est pour eux",
    kot: "Kot !",
    hakemKot: "Kot contre le hakem !",
    dailyHk: "Hokm du jour",
    tricks: "Plis",
    rules:
      "Deux équipes s’affrontent, ton partenaire est en face de toi. Le hakem voit cinq cartes, choisit l’atout et entame. Fournis la couleur demandée ; si tu n’en as pas, joue n’importe quelle carte. Le plus fort atout remporte le pli, sinon la plus forte carte de la couleur demandée ; l’as est le plus fort.\nLa première équipe à sept plis marque un point. Sept à zéro est un kot et vaut deux points, ou trois contre l’équipe du hakem. Quand l’équipe du hakem perd, le joueur suivant devient hakem.",
    tutTitle1: "Deux équipes",
    tutText1:
      "Ton partenaire est en face. Chacun joue une carte de la couleur demandée ; la plus forte remporte le pli.",
    tutTitle2: "L’atout",
    tutText2:
      "Le hakem choisit l’atout. Si tu ne peux pas fournir, même le plus petit atout bat toute autre carte.",
    tutTitle3: "Sept plis et kot",
    tutText3:
      "Avec sept plis, ton équipe gagne la donne et un point. Sept à zéro est un kot : deux points, ou trois contre l’équipe du hakem.",
  },
  ar: {
    ...trickTexts.ar,
    hakem: "الحاكم",
    chooseSub: "أنت الحاكم. اختر نوع الحكم من هذه الأوراق الخمس.",
    trumpBy: "الحكم: {s} (الحاكم: {n})",
    handUs: "هذا التوزيع لنا",
    handThem: "هذا التوزيع لهم",
    kot: "كوت!",
    hakemKot: "كوت الحاكم!",
    dailyHk: "حُكم اليوم",
    tricks: "اللمّات",
    rules:
      "يلعب فريقان وشريكك يجلس قبالتك. يرى الحاكم خمس أوراق فيختار الحكم ويبدأ اللمّة الأولى. اتبع النوع الذي بدأت به اللمّة، وإن لم يكن عندك فالعب أي ورقة. يأخذ اللمّة أعلى حكم، وإلا فأعلى ورقة من النوع الأول؛ والآس هو الأعلى.\nأول فريق يأخذ سبع لمّات يكسب نقطة. سبع مقابل لا شيء هي كوت بنقطتين، أو بثلاث إذا كان الخاسر فريق الحاكم. وإذا خسر فريق الحاكم صار اللاعب التالي حاكمًا.",
    tutTitle1: "فريقان",
    tutText1: "شريكك يجلس قبالتك. يلعب كلٌّ ورقة من النوع نفسه، والأعلى تأخذ اللمّة.",
    tutTitle2: "الحكم",
    tutText2: "يختار الحاكم نوع الحكم. إن لم تستطع اتباع النوع فأصغر حكم يغلب أي ورقة أخرى.",
    tutTitle3: "سبع لمّات والكوت",
    tutText3: "سبع لمّات تكسب التوزيع ونقطة. وسبع مقابل لا شيء كوت: نقطتان، أو ثلاث ضد فريق الحاكم.",
  },
  hi: {
    ...trickTexts.hi,
    hakem: "हाकिम",
    chooseSub: "आप हाकिम हैं। इन पाँच पत्तों को देखकर तुरुप चुनें।",
    trumpBy: "तुरुप: {s} (हाकिम: {n})",
    handUs: "यह बाज़ी हमारी",
    handThem: "यह बाज़ी उनकी",
    kot: "कोट!",
    hakemKot: "हाकिम कोट!",
    dailyHk: "आज का हुक्म",
    tricks: "हाथ",
    rules:
      "दो टीमें खेलती हैं और आपका साथी सामने बैठता है। हाकिम पाँच पत्ते देखकर तुरुप चुनता है और पहला पत्ता चलता है। पहले पत्ते का सूट ही चलें; वह न हो तो कोई भी पत्ता चलें। सबसे बड़ा तुरुप हाथ जीतता है, वरना पहले पत्ते के सूट का सबसे बड़ा पत्ता; इक्का सबसे बड़ा है।\nपहले सात हाथ बनाने वाली टीम को एक अंक मिलता है। सात-शून्य कोट है और उसके दो अंक हैं; हाकिम की टीम शून्य पर रहे तो तीन। हाकिम की टीम हारे तो अगला खिलाड़ी हाकिम बनता है।",
    tutTitle1: "दो टीमें",
    tutText1:
      "आपका साथी सामने बैठता है। सब एक-एक पत्ता चलते हैं, पहले पत्ते के सूट का; सबसे बड़ा पत्ता हाथ जीतता है।",
    tutTitle2: "तुरुप",
    tutText2:
      "हाकिम तुरुप चुनता है। पहले पत्ते का सूट आपके पास न हो, तो सबसे छोटा तुरुप भी बाक़ी हर पत्ते को काट देता है।",
    tutTitle3: "सात हाथ और कोट",
    tutText3: "सात हाथ से बाज़ी और एक अंक मिलता है। सात-शून्य कोट है: दो अंक, और हाकिम की टीम के ख़िलाफ़ तीन।",
  },
} satisfies Strings<keyof typeof en>;
