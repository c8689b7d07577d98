import { Tavrin } from "../../core/tavrin";
import { beginLine, fillOval, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import { writeWord } from "../../game-kit/boards/writing";
import { stepAt } from "../../game-kit/frames/throw/artillery";
import { paintBlast, paintSky, skyInk } from "../../game-kit/frames/throw/artillery-art";
import { launched, type Path } from "../../game-kit/rules/ballistics";
import type { Game } from "./game";
import { type Ground, H, W } from "./ground";
import { type Match, tankY } from "./match";

export const DAY = {
  sky: ["#9FD3EE", "#F2F8EC"],
  earth: ["#7FA458", "#8B6A44"],
  grass: "#5E8C3A",
  tanks: ["#2F6FD0", "#C8473A"],
};

export const NIGHT: typeof DAY = {
  sky: ["#141A2E", "#33405F"],
  earth: ["#4B6B3A", "#3A2E22"],
  grass: "#6E9A4E",
  tanks: ["#5C8FE0", "#E0705C"],
};

/** Star positions as fractions of the sky's width and height. The fixed seed never changes them. */
const chance = Tavrin.rng(7);
const STARS = Array.from({ length: 30 }, () => [chance(), chance()]);

const palette = () => (Tavrin.isDark() ? NIGHT : DAY);

const BLAST_MS = 600;
const BLAST_GAP_MS = 80; // between the blasts of a triple shot
const FLOAT_MS = 1400;

/** Paints the field at the bottom of the view, and sky above. Moves the pen's origin to the field. */
export function paintField(pen: Pen, h: Ground, height: number): void {
  const { sky, earth, grass } = palette();
  const up = height - H;
  paintSky(pen, sky, W, height);
  pen.fillStyle = "rgba(255,255,255,.5)";
  if (Tavrin.isDark()) for (const [x, y] of STARS) pen.fillRect(x * W, y * (160 + up), 1.5, 1.5);
  pen.translate(0, up);

  const soil = pen.createLinearGradient(0, 80, 0, H);
  soil.addColorStop(0, earth[0]);
  soil.addColorStop(1, earth[1]);
  // the outline's sides and bottom are outside the field, so that they show no grass
  beginLine(pen, grass, 3);
  through(pen, -4, H + 4, -4, H - h[0]);
  for (let x = 0; x <= W; x += 2) pen.lineTo(x, H - h[x]);
  pen.lineTo(W + 4, H - h[W]);
  pen.lineTo(W + 4, H + 4);
  pen.fillStyle = soil;
  pen.fill();
  pen.stroke();
}

export function paintTank(pen: Pen, M: Match, seat: number, angle: number): void {
  const color = palette().tanks[seat];
  const { x } = M.tanks[seat];
  const y = tankY(M, seat);
  const barrel = launched({ x, y }, seat, angle, 16);
  beginLine(pen, color, 4);
  through(pen, x, y - 10, x + barrel.vx, y - 10 + barrel.vy);
  pen.stroke();
  fillOval(pen, color, x, y - 10, 7);
  fillRounded(pen, color, x - 13, y - 10, 26, 8, 4);
  fillRounded(pen, "rgba(0,0,0,.45)", x - 14, y - 4, 28, 5, 2.5);
}

export function paintShell(pen: Pen, path: Path, ms: number): void {
  const step = stepAt(path, ms);
  beginLine(pen, "rgba(255,255,255,.5)", 2);
  through(pen, ...path.slice(Math.max(0, step - 10), step + 1).flat());
  pen.stroke();
  fillOval(pen, "rgba(255,255,255,.7)", ...path[step], 4.7); // makes the shell visible at night
  fillOval(pen, "#2B2B2B", ...path[step], 3.5);
}

/** Paints the last shot's blasts and rising points; returns false once they have faded. */
export function paintImpact(pen: Pen, { impact }: Game, now: number, zoom: number): boolean {
  if (!impact || now - impact.t0 >= FLOAT_MS) return false;
  const ms = Math.max(0, now - impact.t0);
  impact.blasts.forEach((blast, i) => {
    const age = (ms - i * BLAST_GAP_MS) / BLAST_MS;
    if (age < 0 || age > 1) return;
    if (blast.arm !== "dirt") paintBlast(pen, blast, age);
    else {
      fillOval(pen, `rgba(139,106,68,${1 - age})`, blast.x, blast.y, blast.r * (0.4 + 0.8 * age));
    }
  });
  const risen = ms / FLOAT_MS;
  for (const { x, y, text, seat } of impact.floaters) {
    const fill = seat === null ? "#C8302A" : palette().tanks[seat];
    const look = { ...skyInk(), fill, size: 16 * zoom, edge: 4 };
    writeWord(pen, text, x, y - 30 * risen, look, 1 - risen);
  }
  return true;
}
