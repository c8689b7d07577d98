import { Tavrin } from "../../core/tavrin";
import type { Direction } from "../../core/ui/controls";

const KEYS: [Direction, arrow: string, letter: string][] = [
  ["up", "ArrowUp", "w"],
  ["left", "ArrowLeft", "a"],
  ["down", "ArrowDown", "s"],
  ["right", "ArrowRight", "d"],
];

/** These keys as the help lists them. */
export const DIRECTION_KEYS = "← ↑ → ↓ / W A S D";

/** The way on the screen that an arrow or one of W, A, S, D points; null for any other key. */
export const keyDirection = (event: KeyboardEvent): Direction | null =>
  KEYS.find(([, arrow, letter]) => event.key === arrow || Tavrin.keyIs(event, letter))?.[0] ?? null;

/** The number by which engines know a direction: clockwise from 0, which is up. */
export const clockwise = (direction: Direction): number =>
  ["up", "right", "down", "left"].indexOf(direction);

/** That number for an arrow key; -1 for any other key. */
export const arrowNumber = ({ key }: KeyboardEvent): number =>
  ["ArrowUp", "ArrowRight", "ArrowDown", "ArrowLeft"].indexOf(key);
