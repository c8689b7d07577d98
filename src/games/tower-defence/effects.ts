/*
 * Keeps the battle's shots and kills on screen for a while after the step that caused them. `take`
 * moves them out of the battle and stamps them with the time, and the two drawing functions work
 * out each one's progress from that stamp and discard what has finished. A shot may be followed by
 * an impact, which is timed separately.
 */
import { Tavrin } from "../../core/tavrin";
import { type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { writeWord } from "../../game-kit/boards/writing";
import type { Battle, Kill, Shot } from "./battle";
import { CELL } from "./figures";
import { FLIGHTS, type Flight, WITHOUT_MOTION } from "./shots";

const MAX_SHOTS = 160;
const MAX_DEATHS = 60;
const POP_MS = 260;
const FLOAT_MS = 750;
const GOLD = {
  size: Math.round(0.36 * CELL),
  fill: "#F2B84B",
  outline: "rgba(40,30,20,.65)",
  edge: 3,
};

interface Flying {
  shot: Shot;
  flight: Flight;
  t0: number; // ms
}

/** Animates shots and kills. This is only for show: damage is done the moment a shot is fired. */
export function makeEffects() {
  let shots: Flying[] = [];
  let impacts: Flying[] = [];
  let deaths: (Kill & { t0: number })[] = [];

  /** Must be called after every step, as the next one discards these effects. */
  function take(S: Battle): void {
    const t0 = performance.now();
    // With reduced motion, shots get a plainer drawing and kills are left out.
    const isCalm = Tavrin.ui.reduceMotion();
    // `splice(0)` empties the battle's list as it reads it, so no effect is taken twice.
    for (const effect of S.effects.splice(0)) {
      if (shots.length >= MAX_SHOTS) return;
      if (effect.kind !== "kill") {
        shots.push({ shot: effect, flight: isCalm ? WITHOUT_MOTION : FLIGHTS[effect.kind], t0 });
      } else if (!isCalm && deaths.length < MAX_DEATHS) deaths.push({ ...effect, t0 });
    }
  }

  function drawShots(pen: Pen, now: number): void {
    const isVisible = ({ flight, t0 }: Flying) => now - t0 < flight.ms;
    // Finished shots must start their impacts before the filter below removes them. An impact
    // starts at `now`, so its first frame shows progress 0.
    for (const flying of shots) {
      const { impact } = flying.flight;
      if (impact && !isVisible(flying)) impacts.push({ ...flying, flight: impact, t0: now });
    }
    shots = shots.filter(isVisible);
    impacts = impacts.filter(isVisible);
    for (const { shot, flight, t0 } of [...shots, ...impacts]) {
      flight.draw(pen, shot, (now - t0) / flight.ms);
    }
  }

  function drawDeaths(pen: Pen, now: number): void {
    deaths = deaths.filter(({ t0 }) => now - t0 < FLOAT_MS);
    for (const { x, y, r, color, gain, t0 } of deaths) {
      // Two clocks run from the same start. After 130 ms the ring is half faded and 1.35 times the
      // enemy's radius, and after 260 ms it is gone, while the gold floats on until 750 ms.
      const popped = (now - t0) / POP_MS;
      const floated = (now - t0) / FLOAT_MS;
      if (popped < 1) {
        pen.globalAlpha = 1 - popped;
        strokeRing(pen, color, 0.07 * CELL, x * CELL, y * CELL, r * CELL * (1 + 0.7 * popped));
        pen.globalAlpha = 1;
      }
      // The rise slows down towards its end: halfway through, the text has covered 0.675 of its
      // 0.9 cells. It stops 0.3 cells from the top so that it stays on the map. The last argument
      // below drops under 1 only after 450 ms.
      const top = Math.max(0.3, y - 0.9 * (1 - (1 - floated) ** 2));
      writeWord(pen, `\u200E+${Tavrin.num(gain)}`, x * CELL, top * CELL, GOLD, (1 - floated) / 0.4);
    }
  }

  return {
    take,
    drawShots,
    drawDeaths,
    // Finished effects leave the lists only while drawing, so drawing has to continue for this to
    // become false.
    isPlaying: (): boolean => shots.length + impacts.length + deaths.length > 0,
    clear(): void {
      shots = [];
      impacts = [];
      deaths = [];
    },
  };
}
