import { absPoint, BAR, OFF, type Player, type Step } from "./position";

/** What a tap or a key means: a point of the board, the bar, or the mover's tray. */
export type Target = number | "bar" | "off";

/** The target of a place in a player's own count. */
export function targetOf(player: Player, place: number): Target {
  if (place === BAR) return "bar";
  return place === OFF ? "off" : absPoint(player, place);
}

/** Each once, in the order in which a player counts: the farthest from the goal first. */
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

/** The steps from a source, the smaller die first: the larger stays for a checker farther away. */
export const stepsFrom = (player: Player, steps: Step[], source: Target | null): Step[] =>
  steps.filter(({ from }) => targetOf(player, from) === source).sort((a, b) => a.die - b.die);
