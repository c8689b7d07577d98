/*
 * Composes the four tutorial scenes as SVG strings. Figures are drawn around 0, 0; `at` and `row`
 * put them in place, and the last `map` wraps each scene in the same sky of 200 by 110 units. The
 * outlines and signs are shared paths, so a change to them shows here too.
 */
import { about } from "./about";
import {
  BOSS,
  COLORS,
  DOME,
  DROP_COL,
  ENEMY_SHOT,
  HULL,
  INK,
  OWN_SHOT,
  SKIES,
  WINGS,
} from "./colors";
import { OUTLINES, SIGNS } from "./outlines";
import type { DropKind } from "./raid";

/**
 * `translate` comes first, so x and y are in scene units and only the figure shrinks: a disc of
 * radius 11 becomes 7.7.
 */
const at = (x: number, y: number, figure: string): string =>
  `<g transform="translate(${x} ${y}) scale(.7)">${figure}</g>`;

/**
 * Later shapes cover earlier ones: the flame starts at y 11 and the hull ends at 12, which hides
 * the flame's top edge.
 */
const SHIP = `<path d="M-5 11 0 20 5 11" fill="#FF9F43"/><path d="${OUTLINES.wings}" fill="${WINGS}"/>
  <path d="${OUTLINES.hull}" fill="${HULL}"/><ellipse cy="-5" rx="2.8" ry="5.5" fill="${about.color}"/>`;

/**
 * The eyes are lines of length zero; they show as dots only because the `svg` element sets round
 * line caps.
 */
const SCOUT = `<path d="M-6-6-9-12M6-6 9-12M-8 2-13 7M8 2 13 7" stroke="${COLORS.s}" stroke-width="2"/>
  <circle r="9" fill="${COLORS.s}"/><path d="M-3.5 2h0m7 0h0" stroke="${INK}" stroke-width="4.4"/>`;

const WINGED = `<path d="${OUTLINES.raiderWings}" fill="${COLORS.w}"/>
  <ellipse cy="1" rx="4.5" ry="9" fill="#FFD1E6"/><circle cy="5" r="2" fill="${INK}"/>`;

/**
 * Dashes of length 0 every 11 units give round dots at x -22, -11, 0, 11 and 22; the line is 45
 * long, so the last one still fits.
 */
const FLAGSHIP = `<ellipse cy="4" rx="34" ry="13" fill="${BOSS[0][0]}"/><ellipse rx="30" ry="11" fill="${BOSS[0][1]}"/>
  <path d="M-12-6a12 9 0 0 1 24 0z" fill="${DOME}"/>
  <path d="M-22 4h45" stroke="#2A0F5C" stroke-width="4.8" stroke-dasharray="0 11"/>`;

const pickup = (kind: DropKind): string => `
  <circle r="16" fill="none" stroke="${DROP_COL[kind]}" stroke-width="1.5" opacity=".5"/>
  <circle r="11" fill="${DROP_COL[kind]}"/>
  <path d="${SIGNS[kind]}" ${SIGNS[kind].endsWith("z") ? `fill="${INK}"` : `fill="none" stroke="${INK}" stroke-width="2.2"`}/>`;

const track = (path: string): string =>
  `<path d="${path}" fill="none" stroke="#FFF" opacity=".45" stroke-width="1.5" stroke-dasharray="3 5"/>`;

const row = (xs: number[], y: number, figure: string): string =>
  xs.map((x) => at(x, y, figure)).join("");

/**
 * In the last scene the four upgrades stand at x 43, 81, 119 and 157, which centres them on 100.
 */
export const tutorialDrawings = (): string[] =>
  [
    `${at(100, 18, FLAGSHIP)}${row([55, 85, 115, 145], 43, WINGED)}
     <path d="M100 60v8" stroke="${OWN_SHOT}" stroke-width="2.6"/>${at(100, 91, SHIP)}`,
    `${track("M30 91h140")}${at(100, 91, SHIP)}<circle cx="135" cy="44" r="12" fill="#FFF" opacity=".55"/>
     <path d="M116 44H98l5-5m-5 5 5 5m51-5h18l-5-5m5 5-5 5" fill="none" stroke="#FFF" stroke-width="2"/>`,
    `${row([40, 70, 100, 130, 160], 17, SCOUT)}${track("M168 30q10 20-30 24M62 91h60")}${at(126, 56, WINGED)}
     <circle cx="120" cy="78" r="6" fill="${ENEMY_SHOT.halo}"/><circle cx="120" cy="78" r="3" fill="${ENEMY_SHOT.core}"/>
     ${at(48, 91, SHIP)}`,
    `${(["W", "R", "S", "L"] as const).map((kind, i) => at(43 + 38 * i, 20, pickup(kind))).join("")}
     ${track("M100 64v12")}${at(100, 50, pickup("W"))}${at(100, 92, SHIP)}`,
  ].map(
    (scene) => `
      <svg viewBox="0 0 200 110" width="100%" aria-hidden="true" stroke-linecap="round" stroke-linejoin="round">
        <rect width="200" height="110" rx="10" fill="${SKIES.light.top}"/>
        <path d="M16 24h0M184 14h0M24 70h0M180 74h0" stroke="#FFF" stroke-width="2"/>${scene}
      </svg>`,
  );
