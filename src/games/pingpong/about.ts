/*
 * Describes the game as plain data, with its names, summary and colours, and passes its awards on,
 * so that one import gives both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` carry the same nine language keys, so a language added to one belongs in
 * the other as well. The page hands this object to `openPage`, and the tests and the engine do not
 * depend on it.
 */
export const about: GameAbout = {
  id: "pingpong",
  cat: "skill",
  people: 2,
  name: {
    fa: "پینگ‌پنگ",
    en: "Ping Pong",
    zh: "乒乓球",
    de: "Pingpong",
    es: "Ping-pong",
    pl: "Ping-Pong",
    fr: "Ping-pong",
    ar: "تنس الطاولة",
    hi: "पिंग पोंग",
  },
  summary: {
    fa: "توپ را از راکت حریف رد کن؛ با ربات یا دونفره روی یک گوشی.",
    en: "Return the ball past the other paddle, against the bot or a friend on the same phone.",
    zh: "把球打过对方的球拍，可以对战机器人，也可以两人同玩一部手机。",
    de: "Spiel den Ball am anderen Schläger vorbei: gegen den Bot oder zu zweit an einem Handy.",
    es: "Cuela la pelota tras la otra pala, contra el bot o entre dos en el mismo móvil.",
    pl: "Poślij piłeczkę obok paletki rywala: z botem albo we dwoje na jednym telefonie.",
    fr: "Renvoie la balle hors de portée de l’autre raquette, contre le bot ou à deux sur le même téléphone.",
    ar: "ردّ الكرة لتتجاوز المضرب الآخر، ضد الروبوت أو مع صديق على الهاتف نفسه.",
    hi: "गेंद को दूसरे बल्ले के पार भेजें, बॉट के साथ या एक ही फ़ोन पर दो लोग।",
  },
  color: "#E2231A",
  soft: "#FCE5E4",
  added: "2026-10-23",
  updated: "2026-10-23",
};
