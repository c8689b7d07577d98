import type { CardLine } from "../../../core/look/share-card";
import type { TutorialPage } from "../../../core/ui/guides";
import type { CueLibrary } from "../../../cue/cue";
import type { Point, Shot, Table } from "../../../cue/records";
import type { Pen } from "../../boards/shapes";
import type { Options } from "../../page/choices";
import type { PlayerCard } from "../../panels/players";
import type { FrameOptions, Judged, PoolFrame } from "../../rules/shots/pool-frame";
import type { Planner } from "../../rules/shots/pool-planner";

/** What a page needs of the engine of a game on a pool table. */
export interface PoolEngine<Frame, Verdict> {
  Cue: CueLibrary;
  T: Table;
  DAILY_MAX: number; // shots
  newFrame(options: FrameOptions): Frame;
  newDaily(random: () => number, day: string): Frame;
  isFrame(stored: unknown): stored is Frame;
  shoot(F: Frame, shot: Shot): Judged<Frame, Verdict>;
  placeCue(F: Frame, x: number, y: number): boolean;
  aimDefault(F: Frame): number;
  planner(F: Frame, level: string, random: () => number): Planner;
}

/** What the line over the table says until the next shot or touch. */
export interface Message {
  text: string;
  kind?: "good" | "bad";
}

/** How the cue is held. It is never saved. */
export interface CueState {
  aimA: number; // radians on the table
  power: number; // of the pull that is being made, 0 to 1
  kbPower: number; // of a shot by key
  kbOn: boolean; // the bar shows the keys' power
}

/** How a table and what is on it look. Lengths are table units. */
export interface TableLook<Frame> {
  label: string; // for a screen reader
  rail: number; // width
  band: number; // the darker edge of the cloth
  cornerHole: number; // radius, as a share of the corner's mouth
  /** Lines and spots. */
  paintMarks(pen: Pen, color: string): void;
  /** A ball round the point 0, 0. Turned by `upright`, what is on it stands upright on the screen. */
  paintBall(pen: Pen, id: number, upright: number): void;
  /** Whether a ball may be hit first. */
  isOn(F: Frame, id: number): boolean;
  /** The ball that is pointed out while the table is still. */
  ringed?(F: Frame): number | null;
  aim: {
    line: number; // widths
    ghost: number;
    object: number;
    glance: number;
    objectWay: [least: number, more: number]; // lengths: more for a full hit
    glanceWay: [least: number, more: number]; // more for a thin one
    dash: number;
    cross: number; // half its size
  };
  inHand: { radius: number; width: number; dashes: number[] };
  stick: {
    length: number;
    width: number;
    shadow: Point & { width: number };
    shades: [at: number, color: string][]; // from the tip to the butt
  };
}

/** How the cue ball is taken and moved in hand. */
export interface Handling<Frame> {
  kbPower: number; // at first
  grab: { units: number; pixels: number }; // a finger takes it within the larger of these
  keyStep: number;
  /** Where a drag to this point puts it, if there is room. */
  dragged(F: Frame, wanted: Point): Point;
  /** The same for a key's step. */
  stepped(F: Frame, wanted: Point): Point;
  /** Where to aim when it has been put down; without it the aim stays. */
  aimWhenPlaced?(F: Frame): number;
}

/** What a game adds to the mode and the level of a new frame. */
export interface MoreChoice<More> {
  options: Options<More>;
  rows(choice: More): HTMLElement[];
}

/** What a game on a pool table hands to its page. */
export interface PoolGame<Frame extends PoolFrame, Verdict, More extends object> {
  prefix: string; // of its own classes and colours
  engine: PoolEngine<Frame, Verdict>;
  look: TableLook<Frame>;
  handling: Handling<Frame>;
  more?: MoreChoice<More>;
  triesPerFrame: number; // of the bot's planner
  tutorial: TutorialPage[];
  /** What the line over the table says while no message stands. */
  hint(F: Frame): string;
  /** What to say of a shot, and how it sounds. `F` is the frame after it. */
  tell(F: Frame, verdict: Verdict): { message: Message | null; feedback: "good" | "bad" | null };
  /** What a seat's card shows besides, or in place of, its name. */
  card(F: Frame, seat: number): Partial<PlayerCard>;
  /** The same for the one card of the daily table. */
  dailyCard(F: Frame): Partial<PlayerCard>;
  /** The awards that the frame shows after a shot. */
  awards(F: Frame): (string | false)[];
  /** Records the bests of a frame for two that is over. `worth` scales its pay. */
  end(F: Frame): { lines: CardLine[]; shared: string[]; worth: number };
  /** A cleared daily pays more for each shot or foul under `par`. */
  daily: { par: number; lines(F: Frame): CardLine[] };
}
