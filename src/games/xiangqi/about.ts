/*
 * Describes the game as plain data: names, summaries, colours, dates and the number of players,
 * with the awards passed on from their own module. The page is opened with this object, and the
 * result code takes its id for the records and its Persian name for the share text.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

export const about: GameAbout = {
  id: "xiangqi",
  cat: "board",
  people: 2,
  name: {
    fa: "شطرنج چینی",
    en: "Chinese chess",
    zh: "中国象棋",
    de: "Chinesisches Schach",
    es: "Ajedrez chino",
    pl: "Szachy chińskie",
    fr: "Échecs chinois",
    ar: "الشطرنج الصيني",
    hi: "चीनी शतरंज",
  },
  summary: {
    fa: "شطرنج چینی روی صفحهٔ \u202a۹×۱۰\u202c: کاخ، فیل، توپ و فرمانده‌های رودررو؛ با هوش مصنوعی یا یک دوست.",
    en: "Chinese chess on a 9×10 board: palace, elephant, cannon and flying generals; against the AI or a friend.",
    zh: "9×10 棋盘上的中国象棋：九宫、象、炮，将帅不照面；与 AI 或朋友对弈。",
    de: "Chinesisches Schach auf 9×10 Linien: Palast, Elefant, Kanone und fliegende Generäle; gegen die KI oder zu zweit.",
    es: "Ajedrez chino en un tablero de 9×10: palacio, elefante, cañón y generales voladores; contra la IA o un amigo.",
    pl: "Szachy chińskie na planszy 9×10: pałac, słoń, armata i latający generałowie; z SI albo we dwoje.",
    fr: "Les échecs chinois sur un plateau de 9×10 : palais, éléphant, canon et généraux volants ; contre l’IA ou un ami.",
    ar: "الشطرنج الصيني على لوحة \u202a9×10\u202c: القصر والفيل والمدفع وتواجه القائدين؛ ضد الذكاء الاصطناعي أو صديق.",
    hi: "9×10 के बोर्ड पर चीनी शतरंज: महल, हाथी, तोप और आमने-सामने के सेनापति; AI से या दोस्त से।",
  },
  color: "#7C2D12",
  soft: "#F6E7DC",
  added: "2026-10-25",
  updated: "2026-10-27",
};
