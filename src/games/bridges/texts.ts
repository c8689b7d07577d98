/*
 * Holds the game's wording in nine languages, as one table with a language code at the first level
 * and a text key at the second. The page is opened with this table and gets back t, which it and
 * the help and result code call with a key to get a line. English stands on its own above the
 * table, since its keys define the set that the table is checked against. The sentences describe
 * what other code does, so a change to the rules, such as how many bridges fit on an edge, needs
 * new wording in every language.
 */
import type { Strings } from "../../core/language/locale";

/**
 * The tutorial texts serve two places. The help shows tutText1 to tutText3 without their titles,
 * so each must make sense alone, and the page's tutorial is set up with the numbers 1 to 3 that
 * these keys end in. The messages for the status line belong to different moments: noNeighbour
 * answers a move with no edge in that direction, crossing answers one that the engine rejects, and
 * notLinked appears only once all numbers fit and nothing crosses. The key islands labels both the
 * running count, such as 3/14, and the total in the result, so it stays a plain plural.
 */
const en = {
  islands: "Islands",
  dailyBridges: "Daily bridges",
  solvedIn: "Solved in {t}",
  notLinked: "The numbers fit, but every island must be connected",
  crossing: "Bridges cannot cross",
  noNeighbour: "No island that way",
  moveIsland: "Go to the next island",
  toggleBridge: "Bridge that way",
  tutTitle1: "Connect the islands",
  tutText1:
    "Build bridges between islands in the same row or column: tap the gap between them, or drag from one island towards another.",
  tutTitle2: "Each number",
  tutText2:
    "An island’s number is how many bridges reach it. Two islands can share one or two bridges: a second tap makes it double, a third removes it.",
  tutTitle3: "All together",
  tutText3:
    "Bridges may not cross. When you finish, every island must be part of one connected network.",
};

/**
 * The satisfies check compares the table with Strings for the keys of en but doesn't widen its
 * type, so typeof texts still carries the exact keys for TextOf in the help and result code. A new
 * text therefore starts in en and then goes into each language below. Every solvedIn keeps the
 * placeholder {t}, since the page passes the time under that name. Its place in the sentence is
 * free: it ends the line in de and stands in the middle in fa. The fa and ar lines run right to
 * left, so an editor may display {t} away from its stored position.
 */
export const texts = {
  en,
  fa: {
    islands: "جزیره",
    dailyBridges: "پل‌های روز",
    solvedIn: "در {t} حل شد",
    notLinked: "عددها درست‌اند، اما همهٔ جزیره‌ها باید به هم وصل باشند",
    crossing: "پل‌ها نباید از روی هم بگذرند",
    noNeighbour: "آن طرف جزیره‌ای نیست",
    moveIsland: "رفتن به جزیرهٔ بعدی",
    toggleBridge: "پل به آن طرف",
    tutTitle1: "جزیره‌ها را وصل کن",
    tutText1:
      "بین جزیره‌های یک ردیف یا یک ستون پل بزن: روی فاصلهٔ بینشان بزن، یا انگشتت را از یک جزیره به طرف دیگری بکش.",
    tutTitle2: "عدد هر جزیره",
    tutText2:
      "عدد هر جزیره می‌گوید چند پل به آن می‌رسد. بین دو جزیره یک یا دو پل جا می‌شود: لمس دوم پل را دوتایی می‌کند و لمس سوم برش می‌دارد.",
    tutTitle3: "همه با هم",
    tutText3: "پل‌ها نباید از روی هم بگذرند. آخر کار باید همهٔ جزیره‌ها به هم راه داشته باشند.",
  },
  zh: {
    islands: "岛屿",
    dailyBridges: "每日数桥",
    solvedIn: "用时 {t}",
    notLinked: "数字都对了，但所有岛屿必须连在一起",
    crossing: "桥不能交叉",
    noNeighbour: "那边没有岛屿",
    moveIsland: "移到下一座岛",
    toggleBridge: "向那边架桥",
    tutTitle1: "连接岛屿",
    tutText1: "在同一行或同一列的岛屿之间架桥：点一下两岛之间的空隙，或从一座岛向另一座岛拖动。",
    tutTitle2: "岛上的数字",
    tutText2:
      "岛上的数字表示有几座桥通到这里。两岛之间可以有一座或两座桥：再点一下变成两座，第三下就拆掉。",
    tutTitle3: "连成一片",
    tutText3: "桥不能交叉。完成时，所有岛屿必须连成一片。",
  },
  de: {
    islands: "Inseln",
    dailyBridges: "Brücken des Tages",
    solvedIn: "Gelöst in {t}",
    notLinked: "Die Zahlen stimmen, aber alle Inseln müssen verbunden sein",
    crossing: "Brücken dürfen sich nicht kreuzen",
    noNeighbour: "Dort ist keine Insel",
    moveIsland: "Zur nächsten Insel",
    toggleBridge: "Brücke in diese Richtung",
    tutTitle1: "Verbinde die Inseln",
    tutText1:
      "Baue Brücken zwischen Inseln in derselben Zeile oder Spalte: Tippe auf die Lücke dazwischen oder zieh von einer Insel zur anderen.",
    tutTitle2: "Jede Zahl",
    tutText2:
      "Die Zahl sagt, wie viele Brücken eine Insel hat. Zwischen zwei Inseln passen eine oder zwei: Tippst du noch einmal, werden es zwei, beim dritten Mal verschwinden sie.",
    tutTitle3: "Alle zusammen",
    tutText3:
      "Brücken dürfen sich nicht kreuzen. Am Ende müssen alle Inseln miteinander verbunden sein.",
  },
  es: {
    islands: "Islas",
    dailyBridges: "Puentes del día",
    solvedIn: "Resuelto en {t}",
    notLinked: "Los números cuadran, pero todas las islas deben estar unidas",
    crossing: "Los puentes no se pueden cruzar",
    noNeighbour: "No hay ninguna isla por ahí",
    moveIsland: "Ir a la isla siguiente",
    toggleBridge: "Puente hacia ese lado",
    tutTitle1: "Une las islas",
    tutText1:
      "Construye puentes entre islas de la misma fila o columna: toca el hueco que las separa o arrastra desde una isla hacia la otra.",
    tutTitle2: "Cada número",
    tutText2:
      "El número de una isla dice cuántos puentes llegan a ella. Entre dos islas caben uno o dos: el segundo toque lo hace doble y el tercero lo quita.",
    tutTitle3: "Todas juntas",
    tutText3:
      "Los puentes no se pueden cruzar. Al terminar, todas las islas deben formar una sola red.",
  },
  pl: {
    islands: "Wyspy",
    dailyBridges: "Mosty dnia",
    solvedIn: "Rozwiązane w {t}",
    notLinked: "Liczby się zgadzają, ale wszystkie wyspy muszą być połączone",
    crossing: "Mosty nie mogą się krzyżować",
    noNeighbour: "W tę stronę nie ma wyspy",
    moveIsland: "Idź do następnej wyspy",
    toggleBridge: "Most w tę stronę",
    tutTitle1: "Połącz wyspy",
    tutText1:
      "Buduj mosty między wyspami w tym samym wierszu lub kolumnie: dotknij przerwy między nimi albo przeciągnij od jednej wyspy w stronę drugiej.",
    tutTitle2: "Liczba na wyspie",
    tutText2:
      "Liczba mówi, ile mostów dochodzi do wyspy. Dwie wyspy łączy jeden most albo dwa: drugie dotknięcie dodaje drugi, trzecie usuwa oba.",
    tutTitle3: "Wszystkie razem",
    tutText3: "Mosty nie mogą się krzyżować. Na koniec wszystkie wyspy muszą tworzyć jedną sieć.",
  },
  fr: {
    islands: "Îles",
    dailyBridges: "Ponts du jour",
    solvedIn: "Résolu en {t}",
    notLinked: "Les nombres sont bons, mais toutes les îles doivent être reliées",
    crossing: "Les ponts ne peuvent pas se croiser",
    noNeighbour: "Pas d’île de ce côté",
    moveIsland: "Aller à l’île suivante",
    toggleBridge: "Pont de ce côté",
    tutTitle1: "Relie les îles",
    tutText1:
      "Construis des ponts entre les îles d’une même ligne ou colonne : touche l’espace qui les sépare, ou glisse d’une île vers l’autre.",
    tutTitle2: "Chaque nombre",
    tutText2:
      "Le nombre d’une île dit combien de ponts y arrivent. Deux îles peuvent partager un ou deux ponts : le deuxième appui le double, le troisième l’enlève.",
    tutTitle3: "Toutes ensemble",
    tutText3:
      "Les ponts ne peuvent pas se croiser. À la fin, toutes les îles doivent former un seul réseau.",
  },
  ar: {
    islands: "الجزر",
    dailyBridges: "جسور اليوم",
    solvedIn: "حُلّ في {t}",
    notLinked: "الأرقام صحيحة، لكن يجب أن تتصل كل الجزر",
    crossing: "لا يجوز أن تتقاطع الجسور",
    noNeighbour: "لا جزيرة في ذلك الاتجاه",
    moveIsland: "الانتقال إلى الجزيرة التالية",
    toggleBridge: "جسر في ذلك الاتجاه",
    tutTitle1: "صِل الجزر",
    tutText1:
      "ابنِ جسورًا بين الجزر في الصف نفسه أو العمود نفسه: المس الفراغ بينها، أو اسحب من جزيرة نحو أخرى.",
    tutTitle2: "رقم كل جزيرة",
    tutText2:
      "رقم الجزيرة هو عدد الجسور التي تصل إليها. يمكن أن يكون بين جزيرتين جسر أو جسران: اللمسة الثانية تجعله مزدوجًا، والثالثة تزيله.",
    tutTitle3: "كلها معًا",
    tutText3: "لا يجوز أن تتقاطع الجسور. وفي النهاية يجب أن تكون كل الجزر شبكة واحدة.",
  },
  hi: {
    islands: "टापू",
    dailyBridges: "आज के पुल",
    solvedIn: "{t} में हल",
    notLinked: "संख्याएँ सही हैं, पर सारे टापू आपस में जुड़े होने चाहिए",
    crossing: "पुल एक-दूसरे को काट नहीं सकते",
    noNeighbour: "उस ओर कोई टापू नहीं है",
    moveIsland: "अगले टापू पर जाएँ",
    toggleBridge: "उस ओर पुल",
    tutTitle1: "टापुओं को जोड़ें",
    tutText1:
      "एक ही पंक्ति या स्तंभ के टापुओं के बीच पुल बनाएँ: उनके बीच की जगह छुएँ, या एक टापू से दूसरे की ओर उँगली खींचें।",
    tutTitle2: "हर संख्या",
    tutText2:
      "टापू की संख्या बताती है कि उस तक कितने पुल पहुँचते हैं। दो टापुओं के बीच एक या दो पुल हो सकते हैं: दूसरी बार छूने पर पुल दोहरा हो जाता है, तीसरी बार हट जाता है।",
    tutTitle3: "सब एक साथ",
    tutText3: "पुल एक-दूसरे को नहीं काट सकते। अंत में सारे टापू एक ही जाल में जुड़े होने चाहिए।",
  },
} satisfies Strings<keyof typeof en>;
