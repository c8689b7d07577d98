/*
 * Describes the circuit game as plain data for the catalogue and passes on its awards.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The summaries name four laps and three rivals in words, so all nine languages have to follow a
 * change of those rules. The page stores and looks up track records under this id; with another id
 * it would no longer find the earlier ones.
 */
export const about: GameAbout = {
  id: "circuit",
  cat: "skill",
  people: 1,
  name: {
    fa: "پیست",
    en: "Circuit",
    zh: "赛道",
    de: "Rennstrecke",
    es: "Circuito",
    pl: "Tor",
    fr: "Circuit",
    ar: "الحلبة",
    hi: "सर्किट",
  },
  summary: {
    fa: "چهار دور با سه ماشین حریف مسابقه بده و اول از خط پایان بگذر.",
    en: "Race three cars over four laps of a small track and cross the line first.",
    zh: "在小赛道上与三辆赛车比拼四圈，率先冲过终点。",
    de: "Fahr vier Runden gegen drei Autos und sei zuerst im Ziel.",
    es: "Corre cuatro vueltas contra tres coches y cruza la meta en primer lugar.",
    pl: "Przejedź cztery okrążenia z trzema rywalami i przekrocz metę przed nimi.",
    fr: "Quatre tours contre trois voitures : franchis la ligne en tête.",
    ar: "تسابق مع ثلاث سيارات في أربع لفات واعبر خط النهاية أولًا.",
    hi: "तीन कारों से चार चक्कर की दौड़ लगाएँ और सबसे पहले लाइन पार करें।",
  },
  color: "#BE004B",
  soft: "#F9E0EA",
  added: "2026-11-07",
  updated: "2026-11-07",
};
