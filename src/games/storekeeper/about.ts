/*
 * Describes the warehouse puzzle as plain data: its id, category, colours and dates, with a name
 * and a summary in nine languages. The awards are passed on from here too, so one import gives
 * both.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The count of perfect games is recorded in the statistics under `id`, so a changed id would
 * separate it from what was recorded before. Each language needs an entry in both `name` and
 * `summary`.
 */
export const about: GameAbout = {
  id: "storekeeper",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "انباردار",
    en: "Storekeeper",
    zh: "仓库管理员",
    de: "Lagerist",
    es: "Almacenero",
    pl: "Magazynier",
    fr: "Magasinier",
    ar: "أمين المخزن",
    hi: "गोदाम वाला",
  },
  summary: {
    fa: "همهٔ جعبه‌ها را با کمترین هل روی نشان‌ها ببر؛ هر بار در انباری تازه.",
    en: "Push every crate onto its mark in the fewest pushes, in a newly built warehouse each time.",
    zh: "用最少的次数把箱子全部推到标记上，每次都是新仓库。",
    de: "Schieb alle Kisten mit möglichst wenigen Schüben auf die Marken, jedes Mal in einem neuen Lager.",
    es: "Empuja cada caja hasta su marca con pocos empujones, en un almacén siempre nuevo.",
    pl: "Wepchnij wszystkie skrzynie na oznaczone pola jak najmniejszą liczbą pchnięć, za każdym razem w nowym magazynie.",
    fr: "Pousse chaque caisse sur une marque en un minimum de poussées, dans un entrepôt toujours nouveau.",
    ar: "ادفع كل صندوق إلى علامة بأقل عدد من الدفعات، في مخزن جديد كل مرة.",
    hi: "कम से कम धक्कों में हर पेटी को निशान पर पहुँचाएँ, हर बार नए गोदाम में।",
  },
  color: "#A63F73",
  soft: "#F6E4ED",
  added: "2026-11-03",
  updated: "2026-11-03",
};
