/*
 * Extends the score texts, language by language, with those for reaching a goal number and playing
 * on. In `makeGoalGame`, `reachedT`, `reachedNote` and `keepGoing` go on the sheet of a win, and
 * `chaseN` takes over the status line once the player has chosen to continue. The goal is passed
 * in as `g`, already formatted, so translations keep `{g}` instead of writing the number out.
 */
import type { Strings } from "../../../core/language/locale";
import { scoreTexts } from "./score-texts";

/**
 * The spread makes the score keys part of `keyof typeof en`, so the check at the end covers them
 * too. It comes first: a key repeated below it would replace the shared text.
 */
const en = {
  ...scoreTexts.en,
  keepGoing: "Keep going",
  reachedT: "You made {g}!",
  reachedNote: "You can keep going and push your best score higher.",
  chaseN: "Now going for a best score",
  tutTitle3: "Up to {g}",
};

/** Texts that games of merging numbers share. A game spreads them into its own. */
export const goalTexts = {
  en,
  fa: {
    ...scoreTexts.fa,
    keepGoing: "ادامه بده",
    reachedT: "{g} را ساختی!",
    reachedNote: "می‌توانی ادامه بدهی و رکوردت را بالاتر ببری.",
    chaseN: "حالا برو برای رکورد",
    tutTitle3: "تا {g}",
  },
  zh: {
    ...scoreTexts.zh,
    keepGoing: "继续玩",
    reachedT: "你合成了 {g}！",
    reachedNote: "你可以继续玩，把纪录推得更高。",
    chaseN: "现在冲击最高分",
    tutTitle3: "直到 {g}",
  },
  de: {
    ...scoreTexts.de,
    keepGoing: "Weiterspielen",
    reachedT: "{g} geschafft!",
    reachedNote: "Du kannst weiterspielen und deinen Rekord höher treiben.",
    chaseN: "Jetzt geht es um den Rekord",
    tutTitle3: "Bis {g}",
  },
  es: {
    ...scoreTexts.es,
    keepGoing: "Seguir jugando",
    reachedT: "¡Has llegado a {g}!",
    reachedNote: "Puedes seguir jugando y mejorar tu récord.",
    chaseN: "Ahora, a por el récord",
    tutTitle3: "Hasta {g}",
  },
  pl: {
    ...scoreTexts.pl,
    keepGoing: "Graj dalej",
    reachedT: "Masz {g}!",
    reachedNote: "Możesz grać dalej i poprawić swój rekord.",
    chaseN: "Teraz gra o rekord",
    tutTitle3: "Aż do {g}",
  },
  fr: {
    ...scoreTexts.fr,
    keepGoing: "Continuer",
    reachedT: "Tu as atteint {g} !",
    reachedNote: "Tu peux continuer et pousser ton record plus haut.",
    chaseN: "Maintenant, vise le record",
    tutTitle3: "Jusqu’à {g}",
  },
  ar: {
    ...scoreTexts.ar,
    keepGoing: "واصل اللعب",
    reachedT: "وصلت إلى {g}!",
    reachedNote: "يمكنك مواصلة اللعب ورفع رقمك القياسي.",
    chaseN: "والآن نحو رقم قياسي",
    tutTitle3: "حتى {g}",
  },
  hi: {
    ...scoreTexts.hi,
    keepGoing: "खेलते रहें",
    reachedT: "आपने {g} बना लिया!",
    reachedNote: "आप खेलते रहकर अपना रिकॉर्ड और बढ़ा सकते हैं।",
    chaseN: "अब रिकॉर्ड की बारी",
    tutTitle3: "{g} तक",
  },
} satisfies Strings<keyof typeof en>;
