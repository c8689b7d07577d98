/*
 * Keeps a list of short-lived drawings, each a closure with its birth time and lifetime. `spark`
 * and `label` add to it, and `draw` removes what has expired and paints the rest by age.
 * `isPlaying` therefore turns false only after a later `draw` or a `clear`.
 */
import { clamp } from "../../core/random";
import { type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { writeWord } from "../../game-kit/boards/writing";
import { type Spot, W } from "./raid";

const LABEL_MS = 1100;

interface Effect {
  born: number; // ms
  life: number; // ms
  /** `age` runs from 0 to 1. */
  draw(pen: Pen, age: number): void;
}

/** Sparks and labels. They run in real time, so they finish even while the run is paused. */
export function makeEffects() {
  let effects: Effect[] = [];
  const add = (life: number, draw: Effect["draw"]) =>
    void effects.push({ born: performance.now(), life, draw });

  function spark({ x, y }: Spot, color: string, isBig = true): void {
    add(isBig ? 520 : 260, (pen, age) => {
      const radius = (isBig ? 26 : 12) * age;
      pen.globalAlpha = 1 - age;
      strokeRing(pen, color, 2, x, y, radius);
      pen.fillStyle = color;
      // Small sparks skip the loop and show just the ring.
      for (let i = 0; isBig && i < 8; i++) {
        const angle = 0.3 + (i * Math.PI) / 4;
        pen.fillRect(
          x + 1.3 * radius * Math.cos(angle) - 1.5,
          y + 1.3 * radius * Math.sin(angle) - 1.5,
          3,
          3,
        );
      }
      // Restores full opacity, or whatever is drawn next would be faded too.
      pen.globalAlpha = 1;
    });
  }

  /** Shows above the ship what it has caught. */
  function label({ x, y }: Spot, text: string, fill: string): void {
    const look = { size: 16, fill, outline: "rgba(5,10,30,.85)", edge: 4 };
    // The last value stays above 1 until age 0.7, then falls to 0 over the final 330 ms.
    add(LABEL_MS, (pen, age) =>
      writeWord(pen, text, clamp(x, 70, W - 70), y - 34 - 40 * age, look, (1 - age) / 0.3),
    );
  }

  function draw(pen: Pen): void {
    const now = performance.now();
    effects = effects.filter(({ born, life }) => now - born < life);
    // This `draw` is the effect's own and hides the outer function.
    for (const { born, life, draw } of effects) draw(pen, (now - born) / life);
  }

  return {
    spark,
    label,
    draw,
    isPlaying: (): boolean => effects.length > 0,
    clear: (): void => void effects.splice(0),
  };
}
