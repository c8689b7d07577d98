/*
 * Holds the awards of the lights game as plain data: an icon, a title and a line that says how to
 * earn each one. Nothing here tests those conditions, so a change to a rule in the game also needs
 * a change to the texts in each language.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The conditions overlap: a 7×7 board put out in the fewest moves fits the first two texts, a 5×5
 * one only the first, and a 7×7 one with moves to spare only the second. A 3×3 board fits neither.
 * The keys are the names of the awards, so renaming one here alone would part it from the code
 * that uses it.
 */
export const awards: AwardRows = {
  "lit-perfect": {
    icon: "bolt",
    title: {
      fa: "بدون لمس اضافه",
      en: "Not a press wasted",
      zh: "一下不多",
      de: "Kein Druck zu viel",
      es: "Ni un toque de más",
      ar: "بلا لمسة زائدة",
      hi: "एक भी चाल फ़ालतू नहीं",
    },
    sub: {
      fa: "یک صفحهٔ ۵×۵ یا ۷×۷ را با کمترین حرکت خاموش کن",
      en: "Put out a 5×5 or 7×7 board in the fewest moves",
      zh: "用最少步数关掉 5×5 或 7×7 的灯",
      de: "Mach auf einem 5×5- oder 7×7-Spielfeld mit dem Minimum an Zügen alle Lichter aus",
      es: "Apaga un tablero de 5×5 o 7×7 con el mínimo de movimientos",
      ar: "أطفئ لوحة 5×5 أو 7×7 بأقل عدد من الحركات",
      hi: "5×5 या 7×7 का बोर्ड सबसे कम चालों में बुझाएँ",
    },
  },
  "lit-big": {
    icon: "grid",
    title: {
      fa: "چهل‌ونه چراغ",
      en: "Forty-nine lamps",
      zh: "四十九盏灯",
      de: "Neunundvierzig Lampen",
      es: "Cuarenta y nueve lámparas",
      ar: "تسعة وأربعون مصباحًا",
      hi: "उनचास बत्तियाँ",
    },
    sub: {
      fa: "یک صفحهٔ ۷×۷ را خاموش کن",
      en: "Put out a 7×7 board",
      zh: "关掉一整盘 7×7 的灯",
      de: "Mach auf einem 7×7-Spielfeld alle Lichter aus",
      es: "Apaga un tablero de 7×7",
      ar: "أطفئ لوحة 7×7",
      hi: "7×7 का बोर्ड बुझाएँ",
    },
  },
  "lit-daily": {
    icon: "calendar",
    title: {
      fa: "شب‌به‌خیر",
      en: "Good night",
      zh: "晚安",
      de: "Gute Nacht",
      es: "Buenas noches",
      ar: "تصبح على خير",
      hi: "शुभ रात्रि",
    },
    sub: {
      fa: "خاموشی روز را با کمترین حرکت تمام کن",
      en: "Finish a daily Lights Off in the fewest moves",
      zh: "用最少步数完成每日关灯",
      de: "Schaffe „Lichter aus“ des Tages mit dem Minimum an Zügen",
      es: "Termina un Apagón del día con el mínimo de movimientos",
      ar: "أطفئ أنوار اليوم بأقل عدد من الحركات",
      hi: "आज की बत्ती बुझाओ सबसे कम चालों में पूरी करें",
    },
  },
};
