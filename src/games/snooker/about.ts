/*
 * Describes the snooker game as plain data, with its name and summary in nine languages, its
 * colours and its dates, and passes its awards on from their own module.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries mention the order of red and colour and both kinds of opponent, so a change to
 * either has to reach all nine translations.
 */
export const about: GameAbout = {
  id: "snooker",
  cat: "skill",
  people: 2,
  name: {
    fa: "اسنوکر",
    en: "Snooker",
    zh: "斯诺克",
    de: "Snooker",
    es: "Snooker",
    pl: "Snooker",
    fr: "Snooker",
    ar: "سنوكر",
    hi: "स्नूकर",
  },
  summary: {
    fa: "یک قرمز بینداز، بعد یک رنگی، و امتیاز جمع کن؛ با هوش مصنوعی یا دونفره.",
    en: "Pot a red, then a colour, and build your break, against the AI or a friend.",
    zh: "一红一彩，打出高分单杆，可对战 AI 或朋友。",
    de: "Erst Rot, dann Farbe: Bau dein Break auf, gegen die KI oder zu zweit.",
    es: "Mete una roja, luego un color, y alarga tu tacada, contra la IA o entre dos.",
    pl: "Wbij czerwoną, potem kolor, i buduj brejka: z SI albo we dwoje.",
    fr: "Une rouge, puis une couleur : construis ta série, contre l’IA ou à deux.",
    ar: "أسقط حمراء ثم ملونة واجمع النقاط، ضد الذكاء الاصطناعي أو مع صديق.",
    hi: "एक लाल, फिर एक रंगीन पॉकेट करें और ब्रेक बढ़ाएँ; AI या दोस्त के साथ।",
  },
  color: "#A3263A",
  soft: "#F6E0E3",
  added: "2026-10-09",
  updated: "2026-10-09",
};
