/*
 * Describes the game as plain data, with its name and summary in nine languages, and passes on its
 * awards.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries state five mazes and four beetles in words. These repeat what the engine sets
 * through STAGES and the beetles it creates, so a change there means editing all nine texts.
 */
export const about: GameAbout = {
  id: "muncher",
  cat: "skill",
  people: 1,
  name: {
    fa: "لقمه‌خور",
    en: "Muncher",
    zh: "迷宫吞吞",
    de: "Mampfer",
    es: "Comilón",
    pl: "Łakomczuch",
    fr: "Croqueur",
    ar: "القضّام",
    hi: "चटोरा",
  },
  summary: {
    fa: "همهٔ دانه‌های پنج هزارتو را بخور و از دست چهار سوسک فرار کن.",
    en: "Eat every seed in five hedge mazes while four beetles hunt you.",
    zh: "在五座树篱迷宫里吃光种子，别被四只甲虫抓到。",
    de: "Friss alle Samen in fünf Heckenlabyrinthen, während dich vier Käfer jagen.",
    es: "Cómete todas las semillas de cinco laberintos mientras cuatro escarabajos te persiguen.",
    pl: "Zjedz wszystkie ziarna w pięciu labiryntach, uciekając przed czterema żukami.",
    fr: "Croque toutes les graines de cinq labyrinthes, avec quatre scarabées à tes trousses.",
    ar: "التهم كل البذور في خمس متاهات بينما تطاردك أربع خنافس.",
    hi: "पाँच भूलभुलैयों के सारे बीज खाएँ, जबकि चार गुबरैले आपके पीछे हैं।",
  },
  color: "#004B63",
  soft: "#E0E9EC",
  added: "2026-11-09",
  updated: "2026-11-09",
};
