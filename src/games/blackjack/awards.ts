/*
 * Describes the game's two achievements, each with an icon, a title and a condition in nine
 * languages. The keys are the ids that the page gives to `achievements.unlock`, so a key renamed
 * here must be renamed there too.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * `bj-win` needs more wins than losses over the ten hands, so a drawn match doesn't earn it.
 * `bj-21` depends on the hand's result: a two-card 21 that the dealer matches is a push and
 * unlocks nothing.
 */
export const awards: AwardRows = {
  "bj-win": {
    icon: "trophy",
    title: {
      fa: "بانک‌شکن",
      en: "Beat the dealer",
      zh: "战胜庄家",
      de: "Dealer geschlagen",
      es: "Crupier vencido",
      pl: "Krupier pokonany",
      fr: "Croupier battu",
      ar: "هزيمة الموزّع",
      hi: "डीलर को मात",
    },
    sub: {
      fa: "یک بازی ده‌دستی بیست‌ویک را ببر",
      en: "Win a ten-hand blackjack match",
      zh: "赢一场十局的二十一点",
      de: "Gewinne eine Partie Blackjack über zehn Runden",
      es: "Gana una partida de blackjack a diez manos",
      pl: "Wygraj partię oczka z dziesięciu rozdań",
      fr: "Gagne une partie de vingt-et-un en dix donnes",
      ar: "اربح مباراة واحد وعشرين من عشرة توزيعات",
      hi: "दस बाज़ियों का ब्लैकजैक मैच जीतें",
    },
  },
  "bj-21": {
    icon: "sparkle",
    title: {
      fa: "بیست‌ویک درجا",
      en: "Natural",
      zh: "天生 21 点",
      de: "Auf Anhieb",
      es: "Natural",
      pl: "Z ręki",
      fr: "Naturel",
      ar: "من أول ورقتين",
      hi: "सीधा इक्कीस",
    },
    sub: {
      fa: "با دو کارت اولت بیست‌ویک بیاور",
      en: "Get a blackjack with your first two cards",
      zh: "用头两张牌拿到黑杰克",
      de: "Hol einen Blackjack mit den ersten zwei Karten",
      es: "Consigue un blackjack con tus dos primeras cartas",
      pl: "Zdobądź oczko dwiema pierwszymi kartami",
      fr: "Fais un blackjack avec tes deux premières cartes",
      ar: "احصل على بلاك جاك بأول ورقتين",
      hi: "पहले दो पत्तों से ब्लैकजैक बनाएँ",
    },
  },
};
