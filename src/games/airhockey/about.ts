/*
 * Describes the game to players: its name and summary in nine languages, its colours and its
 * category, with the awards re-exported beside them. It is plain data, built once when the module
 * loads, and nothing here runs the game.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The `id` is also the name that the benchmark passes to `measureFrames`, so the two have to
 * change together.
 */
export const about: GameAbout = {
  id: "airhockey",
  cat: "skill",
  people: 2,
  name: {
    fa: "ایرهاکی",
    en: "Air Hockey",
    zh: "桌上冰球",
    de: "Airhockey",
    es: "Hockey de aire",
    pl: "Cymbergaj",
    fr: "Air hockey",
    ar: "هوكي الهواء",
    hi: "एयर हॉकी",
  },
  summary: {
    fa: "دیسک را به دروازهٔ روبه‌رو بزن؛ با ربات یا دونفره روی یک گوشی.",
    en: "Shoot the puck into the far goal, against the bot or a friend on the same phone.",
    zh: "把冰球打进对面的球门，可以对战机器人，也可以两人同玩一部手机。",
    de: "Schieß den Puck ins Tor gegenüber: gegen den Bot oder zu zweit an einem Handy.",
    es: "Mete el disco en la portería de enfrente, contra el bot o entre dos en el mismo móvil.",
    pl: "Wbij krążek do bramki naprzeciwko: z botem albo we dwoje na jednym telefonie.",
    fr: "Envoie le palet dans le but d’en face, contre le bot ou à deux sur le même téléphone.",
    ar: "سدّد القرص في المرمى المقابل، ضد الروبوت أو مع صديق على الهاتف نفسه.",
    hi: "पक को सामने वाले गोल में मारें, बॉट के साथ या एक ही फ़ोन पर दो लोग।",
  },
  color: "#C000F4",
  soft: "#F7E0FE",
  added: "2026-10-23",
  updated: "2026-10-23",
};
