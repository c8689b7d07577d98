import { absPoint, BAR, OFF, type Player, type Step } from "./position";

/** What a tap or key can choose: a point of the board, the bar, or the mover's tray. */
export type Target = number | "bar" | "off";

/** Returns the target at a place in a player's own count. */
export function targetOf(player: Player, place: number): Target {
  if (place === BAR) return "bar";
  return place === OFF ? "off" : absPoint(player, place);
}

/** Removes duplicates and puts the places with the farthest to go first. */
const targetsOf = (player: Player, places: number[]) =>
  [...new Set(places)].sort((a, b) => b - a).map((place) => targetOf(player, place));

export const sourcesOf = (player: Player, steps: Step[]): Target[] =>
  targetsOf(
    player,
    steps.map(({ from }) => from),
  );

export const destsOf = (player: Player, steps: Step[]): Target[] =>
  targetsOf(
    player,
    steps.map(({ to }) => to),
  );

/** Returns the steps from a source, smaller die first to save the larger for a farther checker. */
export const stepsFrom = (player: Player, steps: Step[], source: Target | null): Step[] =>
  steps.filter(({ from }) => targetOf(player, from) === source).sort((a, b) => a.die - b.die);
