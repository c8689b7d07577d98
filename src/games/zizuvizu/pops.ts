import type { Pen } from "../../game-kit/boards/shapes";
import { writeWord } from "../../game-kit/boards/writing";
import { type Camera, laneX, screenX, VIEW } from "./camera";
import { ACCENT, NITRO, type Palette } from "./colors";

/** A word that rises above the road for a moment and fades. */
export interface Pop {
  text: string;
  life: number; // seconds
  lane?: number; // the lane it floats over; without one, it is in the middle of the view
  kind?: "nitro" | "level"; // both are large
}

const LOOKS = {
  small: { y: 400, rise: 40, size: 20 },
  nitro: { y: 250, rise: 20, size: 30 },
  level: { y: 205, rise: 20, size: 30 },
};

export function makePops() {
  const pops: (Pop & { left: number })[] = [];

  function draw(pen: Pen, colors: Palette, camera: Camera): void {
    const plain = colors.isDark ? "#FFFFFF" : ACCENT;
    const outline = colors.isDark ? "rgba(0,0,0,.6)" : "rgba(255,255,255,.85)";
    for (const { text, life, left, lane, kind } of pops) {
      const { y, rise, size } = LOOKS[kind ?? "small"];
      const x = lane === undefined ? VIEW.width / 2 : screenX(camera, laneX(lane), 0);
      const fresh = left / life;
      const look = { size, fill: kind === "nitro" ? NITRO : plain, outline, edge: 5 };
      writeWord(pen, text, x, y - (1 - fresh) * rise, look, 2.5 * fresh);
    }
  }

  return {
    draw,
    add: (pop: Pop): void => void pops.push({ ...pop, left: pop.life }),
    clear: (): void => void pops.splice(0),
    isEmpty: (): boolean => pops.length === 0,
    age(seconds: number): void {
      for (let i = pops.length - 1; i >= 0; i--) {
        pops[i].left -= seconds;
        if (pops[i].left <= 0) pops.splice(i, 1);
      }
    },
  };
}
