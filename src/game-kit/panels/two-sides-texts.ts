/*
 * Adds two labels for who plays to the seat texts, language by language. Each table spreads its
 * seat texts first, so a key repeated after the spread would replace the shared wording.
 */
import type { Strings } from "../../core/language/locale";
import { seatTexts } from "./seat-texts";

/**
 * The spread also brings in the seat keys' types, so a key added to the seat texts is required
 * here too.
 */
const en = {
  ...seatTexts.en,
  vsBot: "Against the bot",
  people: "Two players",
};

/** The words for who plays: against the bot, or two people. */
export const sidesTexts = {
  en,
  fa: {
    ...seatTexts.fa,
    vsBot: "با ربات",
    people: "دونفره",
  },
  zh: {
    ...seatTexts.zh,
    vsBot: "对战机器人",
    people: "双人",
  },
  de: {
    ...seatTexts.de,
    vsBot: "Gegen den Bot",
    people: "Zu zweit",
  },
  es: {
    ...seatTexts.es,
    vsBot: "Contra el bot",
    people: "Dos jugadores",
  },
  pl: {
    ...seatTexts.pl,
    vsBot: "Z botem",
    people: "Dwie osoby",
  },
  fr: {
    ...seatTexts.fr,
    vsBot: "Contre le bot",
    people: "Deux joueurs",
  },
  ar: {
    ...seatTexts.ar,
    vsBot: "ضد الروبوت",
    people: "لاعبان",
  },
  hi: {
    ...seatTexts.hi,
    vsBot: "बॉट के साथ",
    people: "दो खिलाड़ी",
  },
} satisfies Strings<keyof typeof en>;

export type SidesText = keyof typeof en;
