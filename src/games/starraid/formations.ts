import type { Kind, Place } from "./raid";

/**
 * Formations as rows from the top, one letter for each raider's kind. Saved runs store their
 * indices, so the order must not change.
 */
export const TEMPLATES = [
  "..ssss.. .ssssss.",
  ".ss..ss. ssssssss",
  "..wwww.. .ssssss.",
  ".w.ww.w. ssssssss",
  ".wwwwww. .ssssss.",
  "..wwww.. ssssssss ..ssss..",
  "...bb... .wwwwww. .ssssss.",
  "..wwww.. ssssssss .ssssss.",
  "b..bb..b wwwwwwww ss.ss.ss",
  ".wwwwww. w.ssss.w ssssssss",
  "..bbbb.. .wwwwww. ssssssss",
  "w.w.w.w. .s.s.s.s w.w.w.w. .s.s.s.s",
  "bb....bb wwwwwwww ssssssss",
  "...bb... ..wwww.. .ssssss. ssssssss",
  "b.b..b.b ww.ww.ww .ssssss.",
  ".bbbbbb. w......w wwssssww",
  "bwwbbwwb .s.ss.s. ssssssss",
].map((rows) => rows.split(" "));

/** Lists a formation's raiders, row by row. */
export const placesOf = (rows: string[]): Place[] =>
  rows.flatMap((row, r) => [...row].flatMap((k, c) => (k === "." ? [] : { k: k as Kind, c, r })));

const RAIDER_WEIGHT = { s: 1, w: 1.5, b: 2.5, k: 0 };

/** How hard each formation is. */
export const WEIGHT = TEMPLATES.map((rows) =>
  placesOf(rows).reduce((sum, { k }) => sum + RAIDER_WEIGHT[k], 0),
);

/** The flagship of a stage with its escort. */
export function bossWave(stage: number): Place[] {
  const row = (k: Kind, r: number, ...columns: number[]): Place[] =>
    columns.map((c) => ({ k, c, r }));
  const outer = stage >= 4 ? "b" : "w";
  return [
    ...row("k", 0.3, 3.5),
    ...(stage === 1
      ? row("s", 1.6, 2, 5)
      : [...row(outer, 1.6, 0), ...row("w", 1.6, 1, 6), ...row(outer, 1.6, 7)]),
    ...row("s", 2.6, 2, 3, 4, 5),
    ...(stage >= 7 ? row("s", 2.6, 0, 1, 6, 7) : []),
  ];
}
