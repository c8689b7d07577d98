import type { CardLine } from "../../../core/look/share-card";
import type { TutorialPage } from "../../../core/ui/guides";
import type { CueLibrary } from "../../../cue/cue";
import type { Point, Shot, Table } from "../../../cue/records";
import type { Pen } from "../../boards/shapes";
import type { Options } from "../../page/choices";
import type { PlayerCard } from "../../panels/players";
import type { FrameOptions, Judged, PoolFrame } from "../../rules/shots/pool-frame";
import type { Planner } from "../../rules/shots/pool-planner";

/** What a page needs from the engine of a game on a pool table. */
export interface PoolEngine<Frame, Verdict> {
  Cue: CueLibrary;
  T: Table;
  DAILY_MAX: number; // shots allowed on the daily table
  newFrame(options: FrameOptions): Frame;
  newDaily(random: () => number, day: string): Frame;
  isFrame(stored: unknown): stored is Frame;
  shoot(F: Frame, shot: Shot): Judged<Frame, Verdict>;
  placeCue(F: Frame, x: number, y: number): boolean;
  aimDefault(F: Frame): number;
  planner(F: Frame, level: string, random: () => number): Planner;
}

/** A message above the table, shown until the player's next shot or touch. */
export interface Message {
  text: string;
  kind?: "good" | "bad";
}

/** The state of the cue. It is never saved. */
export interface CueState {
  aimA: number; // radians on the table
  power: number; // of the current pull, 0 to 1
  kbPower: number; // of a shot by key, 0 to 1
  kbOn: boolean; // the bar shows `kbPower`
}

/** How a table and everything on it looks. Lengths are in table units. */
export interface TableLook<Frame> {
  label: string; // for a screen reader
  rail: number; // width
  band: number; // the darker edge of the cloth
  cornerHole: number; // radius, as a fraction of the corner pocket's mouth
  /** Paints the lines and spots. */
  paintMarks(pen: Pen, color: string): void;
  /** Paints a ball around 0, 0. `upright` is the angle that makes its markings upright on screen. */
  paintBall(pen: Pen, id: number, upright: number): void;
  /** Whether a ball may be hit first. */
  isOn(F: Frame, id: number): boolean;
  /** The ball that is marked with a ring while no balls are moving. */
  ringed?(F: Frame): number | null;
  aim: {
    // widths of the lines
    line: number;
    ghost: number;
    object: number;
    glance: number;
    // lengths of the two balls' paths: the minimum, and what is added
    objectWay: [least: number, more: number]; // for a full hit
    glanceWay: [least: number, more: number]; // for a thin hit
    dash: number;
    cross: number; // half the size of the cross on a wrong ball
  };
  inHand: { radius: number; width: number; dashes: number[] };
  stick: {
    length: number;
    width: number;
    shadow: Point & { width: number };
    shades: [at: number, color: string][]; // from the tip to the butt
  };
}

/** How the cue ball in hand is picked up and moved. */
export interface Handling<Frame> {
  kbPower: number; // the initial power of shots by key
  grab: { units: number; pixels: number }; // a finger picks it up within the larger of these
  keyStep: number;
  /** Where a drag to `wanted` puts the ball, if there is room. */
  dragged(F: Frame, wanted: Point): Point;
  /** The same for a step by key. */
  stepped(F: Frame, wanted: Point): Point;
  /** Where to aim after the ball has been placed; by default the aim stays. */
  aimWhenPlaced?(F: Frame): number;
}

/** A game's own choices for a new frame, besides mode and level. */
export interface MoreChoice<More> {
  options: Options<More>;
  rows(choice: More): HTMLElement[];
}

/** What a game on a pool table passes to its page. */
export interface PoolGame<Frame extends PoolFrame, Verdict, More extends object> {
  prefix: string; // of the game's CSS classes and colours
  engine: PoolEngine<Frame, Verdict>;
  look: TableLook<Frame>;
  handling: Handling<Frame>;
  more?: MoreChoice<More>;
  triesPerFrame: number; // shots that the bot's planner tries in an animation frame
  tutorial: TutorialPage[];
  /** The line above the table while there is no message. */
  hint(F: Frame): string;
  /** The message about a shot, and its sound. `F` is the frame after it. */
  tell(F: Frame, verdict: Verdict): { message: Message | null; feedback: "good" | "bad" | null };
  /** What a seat's card shows besides its name, or instead of it. */
  card(F: Frame, seat: number): Partial<PlayerCard>;
  /** The same for the daily table, which has only one card. */
  dailyCard(F: Frame): Partial<PlayerCard>;
  /** The awards earned by a shot; false entries are skipped. `F` is the frame after it. */
  awards(F: Frame): (string | false)[];
  /** Records the bests of a finished frame for two. `worth` scales its pay. */
  end(F: Frame): { lines: CardLine[]; shared: string[]; worth: number };
  /** A cleared daily pays more for each shot or foul under `par`. */
  daily: { par: number; lines(F: Frame): CardLine[] };
}
