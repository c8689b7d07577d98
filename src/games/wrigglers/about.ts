/*
 * Describes the game as plain data for whatever lists or presents it: identity, texts, colours and
 * dates. It has no logic of its own, and passes on the awards from their module, so that both can
 * be imported from one place.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * `name` and `summary` have the same nine languages as keys.
 */
export const about: GameAbout = {
  id: "wrigglers",
  cat: "skill",
  people: 1,
  name: {
    fa: "مارها",
    en: "Wrigglers",
    zh: "扭扭蛇",
    de: "Schlängler",
    es: "Serpenteo",
    pl: "Węże",
    fr: "Tortillons",
    ar: "الديدان",
    hi: "केंचुए",
  },
  summary: {
    fa: "نقطه‌های درخشان را بخور، دراز شو و کاری کن ربات‌ها به تو بخورند.",
    en: "Eat glowing dots, grow long and make the bots crash into you.",
    zh: "吃掉发光的小点，越吃越长，让机器人撞上你。",
    de: "Friss leuchtende Punkte, werde lang und lass die Bots in dich krachen.",
    es: "Come puntos brillantes, crece y haz que los bots choquen contigo.",
    pl: "Zjadaj świecące kropki, rośnij i spraw, by boty na ciebie wpadały.",
    fr: "Mange les points lumineux, grandis et pousse les bots à te percuter.",
    ar: "كُل النقاط المضيئة لتطول واجعل الروبوتات تصطدم بك.",
    hi: "चमकते दाने खाएँ, लंबे हों और ऐसे घूमें कि बॉट आपसे टकराएँ।",
  },
  color: "#C84000",
  soft: "#F8E8E0",
  added: "2026-10-30",
  updated: "2026-10-30",
};
