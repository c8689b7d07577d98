import { Tavrin } from "../../../core/tavrin";
import type { KeyRow } from "../../page/help";
import type { PageText } from "../../page/page";
import type { Word } from "../../page/words";
import type { Path } from "../../rules/ballistics";
import type { ArtilleryText } from "./artillery-texts";
import type { ThrowPage } from "./throw";
import type { Who } from "./throw-parts";

const STEP_MS = 1000 / 60;

/** The flight time of the longest path, in ms. */
export const flightMs = (paths: Path[]): number =>
  Math.max(...paths.map(({ length }) => length - 1)) * STEP_MS;

/** The index of the point that a path has reached after `ms`. */
export const stepAt = (path: Path, ms: number): number =>
  Tavrin.clamp(Math.floor(ms / STEP_MS), 0, path.length - 1);

/** Both seats' points, as shown in a result. */
export const scoreText = (score: number[]): string => Tavrin.pair(score, "–");

/**
 * Returns the status line, and the longest text it may show. `hint` says how to aim; `rivals` is the
 * text for a turn that nobody at this phone plays.
 */
export function artilleryStatus<Game extends Who, Throw>(
  t: PageText<ArtilleryText>,
  flow: ThrowPage<Game, Throw>,
  hint: string,
  rivals: ArtilleryText | Word | false = flow.seats.isBot(flow.turn()) && "botThinks",
): [string, string] {
  const { phase, flight, message } = flow.play();
  const turnOf = flow.seats.whoseTurn;
  const longest = `${turnOf(1)} — ${hint}`;
  if (flight) return ["…", longest];
  if (flow.isOver()) return [message, longest];
  if (flow.isAiming()) return [`${turnOf(flow.turn())} — ${hint}`, longest];
  const name = flow.seats.name(flow.turn());
  const waiting = rivals ? t(rivals, { n: name }) : turnOf(flow.turn());
  const isHeldUp = phase === "aim" && !rivals; // the other phone is out of reach
  return [isHeldUp ? waiting : message || waiting, longest];
}

export const aimKeys = (t: PageText<ArtilleryText>): KeyRow[] => [
  ["↑ ↓ / Shift", t("kAngle")],
  ["← → / Shift", t("kPower")],
];
