/*
 * Describes the game for its page: id, category, colours and dates, with the name and summary in
 * nine languages. It also passes on the awards from their own file.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The page uses `id` as the key for its statistics, so a changed id would no longer match figures
 * kept under the old one.
 */
export const about: GameAbout = {
  id: "eightball",
  cat: "skill",
  people: 2,
  name: {
    fa: "بیلیارد",
    en: "8-Ball Pool",
    zh: "八球",
    de: "8-Ball",
    es: "Bola 8",
    pl: "Ósemka",
    fr: "Billard 8",
    ar: "بلياردو الثمانية",
    hi: "8-बॉल पूल",
  },
  summary: {
    fa: "توپ‌های ساده یا خط‌دارت را بینداز و بعد توپ ۸ را؛ با هوش مصنوعی یا دونفره.",
    en: "Pot your solids or stripes, then the 8, against the AI or a friend.",
    zh: "先打进你的全色球或花色球，再打 8 号球，可对战 AI 或朋友。",
    de: "Versenke deine Vollen oder Halben und dann die 8: gegen die KI oder zu zweit.",
    es: "Mete tus lisas o rayadas y luego la 8, contra la IA o entre dos.",
    pl: "Wbij swoje pełne lub połówki, a potem ósemkę: z SI albo we dwoje.",
    fr: "Empoche tes pleines ou tes rayées, puis la 8, contre l’IA ou à deux.",
    ar: "أسقط كراتك المصمتة أو المخططة ثم الكرة 8، ضد الذكاء الاصطناعي أو مع صديق.",
    hi: "अपनी सादी या धारीदार गेंदें पॉकेट करें, फिर 8 नंबर; AI या दोस्त के साथ।",
  },
  color: "#1E7F74",
  soft: "#DCEFEC",
  added: "2026-10-08",
  updated: "2026-10-08",
};
