/*
 * Describes the game as plain data: its id, its names and summaries by language, its colours and
 * its files, with an empty table of awards.
 */
import type { AwardRows, GameAbout } from "../../core/game/about";

/** A calm space pays no awards. */
export const awards: AwardRows = {};

/**
 * `name` and `summary` carry the same nine language keys, so a new language needs an entry in
 * both. The entries of `files` are plain strings: renaming a module doesn't change them.
 */
export const about: GameAbout = {
  id: "companero",
  cat: "skill",
  people: 1,
  name: {
    fa: "همراه من",
    en: "My companion",
    zh: "我的小伙伴",
    de: "Mein Begleiter",
    es: "Mi compañero",
    pl: "Mój towarzysz",
    fr: "Mon compagnon",
    ar: "رفيقي",
    hi: "मेरा साथी",
  },
  summary: {
    fa: "یک حیوان همراه انتخاب کن و مراقبش باش؛ بی‌عجله و بی‌جریمه.",
    en: "Pick an animal companion and look after it; no rush and no penalties.",
    zh: "选一只小动物作伴，好好照顾它；不用着急，也没有惩罚。",
    de: "Such dir ein Tier als Begleiter aus und kümmere dich darum, ohne Eile und ohne Strafen.",
    es: "Elige un animal que te acompañe y cuídalo, sin prisas ni penalizaciones.",
    pl: "Wybierz zwierzątko i opiekuj się nim: bez pośpiechu i bez kar.",
    fr: "Choisis un animal de compagnie et prends soin de lui, sans hâte ni pénalité.",
    ar: "اختر حيوانًا يرافقك واعتنِ به، بلا عجلة ولا عقوبات.",
    hi: "एक जानवर साथी चुनें और उसकी देखभाल करें; न कोई जल्दी, न कोई जुर्माना।",
  },
  color: "#E9B486",
  soft: "#FAEEDF",
  added: "2026-10-28",
  updated: "2026-11-15",
  files: ["economia", "arte", "disenos", "prendas", "expresiones", "cuidado", "escenas", "sonidos"],
  daily: false,
};
