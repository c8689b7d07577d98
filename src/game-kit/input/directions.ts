import { Tavrin } from "../../core/tavrin";
import type { Direction } from "../../core/ui/controls";

const KEYS: [Direction, arrow: string, letter: string][] = [
  ["up", "ArrowUp", "w"],
  ["left", "ArrowLeft", "a"],
  ["down", "ArrowDown", "s"],
  ["right", "ArrowRight", "d"],
];

/** These keys, as listed in the help. */
export const DIRECTION_KEYS = "← ↑ → ↓ / W A S D";

/** The direction on the screen of an arrow key or of W, A, S and D; null for any other key. */
export const keyDirection = (event: KeyboardEvent): Direction | null =>
  KEYS.find(([, arrow, letter]) => event.key === arrow || Tavrin.keyIs(event, letter))?.[0] ?? null;

/** The number that engines use for a direction: clockwise from 0, which is up. */
export const clockwise = (direction: Direction): number =>
  ["up", "right", "down", "left"].indexOf(direction);

/** That number for an arrow key; -1 for any other key. */
export const arrowNumber = ({ key }: KeyboardEvent): number =>
  ["ArrowUp", "ArrowRight", "ArrowDown", "ArrowLeft"].indexOf(key);
