/*
 * Gathers the game's texts, colours and other details in one object, and passes on `awards` so
 * that both can be imported from here.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` have the same nine language keys, so a new language needs an entry in both.
 * The summaries spell out five pieces and thirty squares as words in each language; nothing links
 * them to the rules, so they have to be edited by hand if those numbers change.
 */
export const about: GameAbout = {
  id: "senet",
  cat: "board",
  people: 2,
  name: {
    fa: "سنت",
    en: "Senet",
    zh: "塞尼特",
    de: "Senet",
    es: "Senet",
    pl: "Senet",
    fr: "Senet",
    ar: "سينيت",
    hi: "सेनेट",
  },
  summary: {
    fa: "مسابقهٔ مصر باستان: چوب‌ها را بینداز و پنج مهره‌ات را از سی خانه بگذران؛ با ربات یا یک دوست.",
    en: "The race of ancient Egypt: throw the sticks and take five pieces through thirty squares; against the bot or a friend.",
    zh: "古埃及的竞速棋：掷木签，带五枚棋子走完三十格；与机器人或朋友对弈。",
    de: "Das Rennen aus dem alten Ägypten: Wirf die Stäbe und bring fünf Steine über dreißig Felder; gegen den Bot oder zu zweit.",
    es: "La carrera del antiguo Egipto: lanza los palos y lleva cinco fichas por treinta casillas; contra el bot o un amigo.",
    pl: "Wyścig ze starożytnego Egiptu: rzucaj patyczkami i przeprowadź pięć pionków przez trzydzieści pól; z botem albo we dwoje.",
    fr: "La course de l’Égypte ancienne : lance les bâtonnets et mène cinq pions sur trente cases ; contre le bot ou un ami.",
    ar: "سباق مصر القديمة: ارمِ العصي واعبر بخمس قطع ثلاثين خانة؛ ضد الروبوت أو صديق.",
    hi: "प्राचीन मिस्र की दौड़: डंडियाँ फेंकें और पाँच गोटियाँ तीस खानों के पार ले जाएँ; बॉट से या दोस्त से।",
  },
  color: "#4A5030",
  soft: "#EAECDC",
  added: "2026-11-15",
  updated: "2026-11-15",
};
