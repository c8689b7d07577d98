import * as ink from "./inks";
import { at, disc, line, oval, type Paint, type Pen, shape } from "./pen";
import { darker, down, lighter, shadow } from "./shades";

/** A distant bird. */
export function flyer(g: Pen, x: number, y: number, s: number, col: Paint, lw = 2): void {
  line(g, `M${x - s} ${y}q${s / 2} ${-0.6 * s} ${s} 0q${s / 2} ${-0.6 * s} ${s} 0`, col, lw);
}

/** A fish. `s` is half its length without the tail; it faces left if `dir` is -1. */
export function fish(
  g: Pen,
  x: number,
  y: number,
  s: number,
  col: string,
  dir = 1,
  eye = ink.midnight,
): void {
  at(g, x, y, s * dir, 0, () => {
    const fin = darker(col, 0.16);
    shape(g, "M-.8 0Q-1.1 -.42 -1.5 -.5Q-1.28 0 -1.5 .5Q-1.1 .42 -.8 0Z", fin);
    shape(g, "M.4 -.4Q0 -.85 -.62 -.56L-.55 -.3ZM0 .4Q-.2 .72 -.56 .6L-.5 .3Z", fin);
    oval(g, 0, 0, 1, 0.48, 0, down(g, -0.48, 0.48, darker(col, 0.08), col, lighter(col, 0.45)));
    line(g, "M.3 -.26Q.16 0 .3 .28M.98 .06Q.9 .13 .8 .11", darker(col, 0.3), 0.035);
    shape(g, "M.1 .08Q-.2 -.06 -.34 .14Q-.2 .34 .1 .08Z", fin);
    disc(g, 0.5, -0.1, 0.12, eye);
    disc(g, 0.54, -0.14, 0.04, ink.white);
  });
}

/** An eye with a glint. */
export function beadyEye(g: Pen, x: number, y: number, r: number): void {
  disc(g, x, y, r, ink.black);
  disc(g, x - 0.3 * r, y - 0.35 * r, 0.32 * r, ink.white);
}

/** A dromedary without its legs, facing right. The origin is the centre of its body. */
export const CAMEL =
  "M-13 -1C-13 -5 -9 -6 -7 -8C-5 -12.5 1 -13 3 -9C5 -6 8 -5 10 -3.5C13 -2 15 -4 15.3 -8C15.4 -11 15.5 -13.4 17.2 -14L17.2 -15.5L18.6 -14.3C20.5 -14.4 23.5 -13.6 24 -12.2C24 -10.6 21.5 -10.6 19.3 -10.7C18.8 -6 18.5 0 13 1.8C11 2.4 10 3 9 4C4 5.6 -3 4.8 -7 2.6C-10 4 -13 3 -13 -1Z";

/** A camel walking to the right. At scale 1, its feet are 15 below x, y. */
export function camel(g: Pen, x: number, y: number, scale: number, col: string): void {
  /** Draws a leg. Hip, knee and foot are given by their x. */
  function leg(hip: number, knee: number, foot: number, hide: string): void {
    shape(g, `M${hip - 2.6} 0L${knee - 0.7} 8.6h1.5L${hip + 2.4} 0Z`, hide);
    disc(g, knee, 8.6, 0.95, hide);
    line(g, `M${knee} 8.6L${foot} 15h1.3`, hide, 1.2);
  }
  at(g, x, y, scale, 0, () => {
    oval(g, -2, 15.6, 16, 1.5, 0, shadow(0.22));
    leg(-8, -7.5, -4, darker(col));
    leg(6, 5.4, 3, darker(col));
    leg(-10, -12, -12.6, col);
    leg(7, 9.6, 10, col);
    line(g, "M-12.4 -2.6Q-15 0 -14.6 5", col, 0.9);
    shape(g, CAMEL, down(g, -14, 0, lighter(col, 0.16), col));
  });
}
