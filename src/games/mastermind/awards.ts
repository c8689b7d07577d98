/*
 * Lists the three awards of the code-breaking game, each with an icon, a title and a line that
 * tells the player how to earn it. It is data only: nothing here tests whether an award has been
 * earned.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The conditions overlap: a hard code cracked in 4 guesses fits all three descriptions, while an
 * easy one cracked in 3 fits only cb-win. The number four stands in both the title and the sub of
 * cb-quick, so the two have to change together in each language.
 */
export const awards: AwardRows = {
  "cb-win": {
    icon: "lock",
    title: {
      fa: "رمزگشا",
      en: "Codebreaker",
      zh: "破译者",
      de: "Codeknacker",
      es: "Descifrador",
      ar: "فكّاك الشيفرات",
      hi: "कोड तोड़ने वाला",
    },
    sub: {
      fa: "یک رمز را بشکن",
      en: "Crack a code",
      zh: "破解一个密码",
      de: "Knacke einen Code",
      es: "Descifra un código",
      ar: "اكسر شيفرة",
      hi: "एक कोड तोड़ें",
    },
  },
  "cb-hard": {
    icon: "shield",
    title: {
      fa: "قفل سخت",
      en: "Hard lock",
      zh: "难开的锁",
      de: "Schweres Schloss",
      es: "Cerradura difícil",
      ar: "قفل صعب",
      hi: "कठिन ताला",
    },
    sub: {
      fa: "یک رمز سخت را بشکن",
      en: "Crack a hard code",
      zh: "破解一个困难密码",
      de: "Knacke einen schweren Code",
      es: "Descifra un código difícil",
      ar: "اكسر شيفرة صعبة",
      hi: "एक कठिन कोड तोड़ें",
    },
  },
  "cb-quick": {
    icon: "bolt",
    title: {
      fa: "چهار حدس",
      en: "Four guesses",
      zh: "四次猜中",
      de: "Vier Versuche",
      es: "Cuatro intentos",
      ar: "أربعة تخمينات",
      hi: "चार अंदाज़े",
    },
    sub: {
      fa: "یک رمز معمولی یا سخت را با چهار حدس یا کمتر بشکن",
      en: "Crack a normal or hard code in four guesses or fewer",
      zh: "四次之内破解普通或困难密码",
      de: "Knacke einen normalen oder schweren Code in höchstens vier Versuchen",
      es: "Descifra un código normal o difícil en cuatro intentos o menos",
      ar: "اكسر شيفرة عادية أو صعبة في أربعة تخمينات أو أقل",
      hi: "सामान्य या कठिन कोड चार या कम अंदाज़ों में तोड़ें",
    },
  },
};
