import { wrap } from "../../game-kit/rules/wrap";
import type { Axis, Block, Drop, Tower, TowerUpEngine } from "./engine";

/** A falling piece that was cut off, or a whole block that missed the tower. */
interface Fall extends Block {
  y: number; // of its bottom
  vy: number; // downward
  hue: number;
  a: number; // opacity
  axis: Axis;
  dir: number; // in which it drifts along the axis: 1 or -1, or 0 to fall straight down
}

/** Animations around a tower that don't affect the rules. */
export function makeEffects({ BH, height, hueAt }: TowerUpEngine) {
  const now = {
    camY: 0,
    hueShown: 0, // current hue of the sky
    falls: [] as Fall[],
    flash: 0, // 1 at a perfect drop, then fading
    settle: 0, // how far the newest floor is pressed down
    pop: 0, // how visible the word for a perfect drop still is, from 1 to 0
    streak: 0, // the number beside that word
  };

  function reset(tower: Tower): void {
    const floors = height(tower);
    Object.assign(now, {
      camY: floors * BH,
      hueShown: hueAt(tower, floors + 1),
    } satisfies Partial<typeof now>);
    Object.assign(now, { falls: [], flash: 0, settle: 0, pop: 0 } satisfies Partial<typeof now>);
  }

  /** `floor` is the floor that the block was meant to become, `axis` the axis it was sliding along. */
  function onDrop(tower: Tower, { kind, placed, cut, streak }: Drop, floor: number, axis: Axis) {
    if (kind === "perfect") {
      Object.assign(now, { flash: 1, settle: 1, pop: 1, streak } satisfies Partial<typeof now>);
    }
    if (kind === "cut") now.settle = 0.6;
    if (!cut) return;
    const dir = placed ? Math.sign(cut[axis] - placed[axis]) : 0;
    const hue = hueAt(tower, floor);
    now.falls.push({ ...cut, y: (floor - 1) * BH, vy: 0, hue, a: 1, axis, dir });
  }

  /** Advances the animations; returns false when nothing is falling any more. */
  function animate(tower: Tower, seconds: number): boolean {
    const floors = height(tower);
    now.camY += (floors * BH - now.camY) * Math.min(1, 6 * seconds);
    const turn = wrap(hueAt(tower, floors + 1) - now.hueShown + 180, 360) - 180;
    now.hueShown = wrap(now.hueShown + turn * Math.min(1, 3 * seconds), 360);
    now.flash = Math.max(0, now.flash - 3 * seconds);
    now.settle = Math.max(0, now.settle - 5 * seconds);
    now.pop = Math.max(0, now.pop - 0.9 * seconds);

    for (const fall of now.falls) {
      fall.vy += 900 * seconds;
      fall.y -= fall.vy * seconds;
      fall.a -= 0.8 * seconds;
      fall[fall.axis] += fall.dir * 30 * seconds;
    }
    while (now.falls.length > 0 && now.falls[0].a <= 0) now.falls.shift();
    return now.falls.length > 0;
  }

  return { now, reset, onDrop, animate };
}

export type Effects = ReturnType<typeof makeEffects>["now"];
