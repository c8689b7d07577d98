/*
 * Draws a queen as one string of SVG shapes. `bibi` joins the parts made here with those from the
 * shared helpers, and because SVG paints in order, a later shape covers the earlier ones. The
 * front, scarf and diadem are balanced around x = 20; the rose stands to one side.
 */
import { both, bow, curls, face, hand, jewel, patternRows, robe } from "./figure";
import { area, discs, INK, line, type Point } from "./ink";

/** The curls down the left side of her face, in two columns. */
const HAIR: Point[] = [
  [13.9, 14.6],
  [13.2, 17.6],
  [13, 20.6],
  [13.1, 23.6],
  [13.2, 26.6],
  [12.9, 29.6],
  [12.5, 32.6],
  [12.2, 16.1],
  [11.4, 19.1],
  [11.2, 22.1],
  [11.2, 25.1],
  [11.2, 28.1],
  [10.9, 31.2],
  [10.8, 35],
];

function flowers(): string {
  const middles = patternRows().flat();
  // Four petals sit diagonally around each middle: (20, 30) gets (19.4, 29.4), (20.6, 29.4),
  // (19.4, 30.6) and (20.6, 30.6).
  const petals = middles.flatMap(([x, y]): Point[] => [
    [x - 0.6, y - 0.6],
    [x + 0.6, y - 0.6],
    [x - 0.6, y + 0.6],
    [x + 0.6, y + 0.6],
  ]);
  return discs(INK.gold, 0.5, petals) + discs(INK.pearl, 0.36, middles);
}

/**
 * The gold line follows both slanting edges in one path: from (17.2, 42.4) the relative move leads
 * to (23.4, 30.2), the top of the other edge.
 */
const front = () =>
  area(INK.pearl, "M16.6 30h6.8l-.6 12.6h-5.6z") +
  line(INK.gold, 0.6, "M16.6 30.2l.6 12.2m6.2-12.2l-.6 12.2") +
  discs(INK.gold, 0.6, [
    [20, 35.2],
    [20, 37.8],
    [20, 40.4],
  ]);

const SCARF =
  "M20 7.4c5.6 0 8.2 3 8.6 7.2l.3 18c-1.6 0-4.5-1-5.9-2.6h-6c-1.4 1.6-4.3 2.6-5.9 2.6l.3-18c.4-4.2 3-7.2 8.6-7.2z";

const diadem = () =>
  area(INK.gold, "M13.4 14.6c1-3.8 3.6-4.8 6.6-7.2 3 2.4 5.6 3.4 6.6 7.2-4-2.4-9.2-2.4-13.2 0z") +
  discs(INK.gold, 0.6, bow(6, 12, -4.4, 7)) +
  line(INK.darkGold, 0.3, "M14.6 13.1c3.4-1.6 7.4-1.6 10.8 0") +
  jewel(INK.ruby, 0.9, 20, 10.4);

const rose = () =>
  line(INK.stem, 0.7, "M31.4 31c.4 4-.2 8-.8 11") +
  area(INK.stem, "M31.6 35.2c1.2-1.8 2.8-1.8 3.8-1.4-.6 1.6-2.2 2.4-3.8 1.4z") +
  discs(INK.ruby, 1.5, [
    [30.4, 29.2],
    [32.4, 29.2],
    [31.4, 27.8],
    [31.4, 30.2],
  ]) +
  line(INK.petalShade, 0.45, "M30.6 29.4c-.2-1.4 1.8-1.6 1.8-.2 0 1-1.2 1-1 0") +
  hand(31.1, 36.6);

/** The queen. */
export function bibi(): string {
  // The order matters: the scarf's cream line comes before its dark fill, which leaves only the
  // outer rim visible, and the face must follow the scarf to show on top.
  return (
    robe(flowers()) +
    front() +
    line(INK.cream, 0.6, SCARF) +
    area(INK.ink, SCARF) +
    face() +
    both(curls(HAIR, 0.95, "M14 14.6l-1.8 1.5-.9 6 .1 9-.5 4 1.6-2.5.7-6-.1-6z")) +
    discs(INK.rose, 1.15, [
      [16.2, 22.4],
      [23.8, 22.4],
    ]) +
    area(INK.ruby, "M18.4 23.9c.8-.6 1.3-.5 1.6-.2.3-.3.8-.4 1.6.2-.7 1.4-2.5 1.4-3.2 0z") +
    both(line(INK.gold, 0.4, "M14.6 22.8v1.6") + discs(INK.ruby, 0.55, [[14.6, 25.2]])) +
    discs(INK.pearl, 0.5, bow(3.3, 27.6, 2.6, 9)) +
    diadem() +
    rose()
  );
}
