import type { Strings } from "../../../core/language/locale";

const en = {
  botTurn: "The bot is aiming…",
  kAim: "Turn the aim (finer with Shift)",
  tutTitle1: "The aim",
};

/** Texts shared by games of pulling back and letting go. A game spreads them into its own. */
export const flickTexts = {
  en,
  fa: {
    botTurn: "ربات نشانه می‌گیرد…",
    kAim: "چرخاندن نشانه (با Shift ریزتر)",
    tutTitle1: "هدف",
  },
  zh: {
    botTurn: "机器人正在瞄准…",
    kAim: "转动方向（按 Shift 微调）",
    tutTitle1: "目标",
  },
  de: {
    botTurn: "Der Bot zielt …",
    kAim: "Richtung drehen (mit Shift feiner)",
    tutTitle1: "Das Ziel",
  },
  es: {
    botTurn: "El bot apunta…",
    kAim: "Girar la puntería (más fino con Shift)",
    tutTitle1: "El objetivo",
  },
  pl: {
    botTurn: "Bot celuje…",
    kAim: "Obróć celownik (z Shift dokładniej)",
    tutTitle1: "Cel",
  },
  fr: {
    botTurn: "Le bot vise…",
    kAim: "Tourner la visée (plus fin avec Shift)",
    tutTitle1: "Le but",
  },
  ar: {
    botTurn: "الروبوت يصوّب…",
    kAim: "تدوير التصويب (أدق مع Shift)",
    tutTitle1: "الهدف",
  },
  hi: {
    botTurn: "बॉट का निशाना…",
    kAim: "निशाना घुमाएँ (Shift से बारीक)",
    tutTitle1: "लक्ष्य",
  },
} satisfies Strings<keyof typeof en>;

/** The texts of every such page. `yourTurn` and `turnOf` are the game's own. */
export type FlickText = keyof typeof en | "yourTurn" | "turnOf";
