import type { Point } from "../../../cue/records";
import { type Drag, followDrags } from "../../input/drag";
import { angleTo, distance } from "../../rules/shots/points";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import { type CueHand, letGo } from "./cue-hand";
import type { AimPrefs } from "./pool-choice";
import type { PoolGame } from "./pool-parts";
import { TIP_GAP } from "./table-art";
import type { TableView } from "./table-view";

// in CSS pixels
const DRAG_START = 8; // a finger must move this far before it pulls or places anything
const FULL_PULL = 150;
const MIN_TURN_RADIUS = 60; // even nearer to the ball, a drag turns the cue no faster

/** A drag, in table coordinates. */
interface Gesture {
  move(to: Point): void;
  end?: Drag["end"];
}

export interface TableDragOptions<Frame extends PoolFrame> {
  hand: CueHand<Frame>;
  view: TableView;
  aiming(): AimPrefs;
  onTouch(): void;
  /** Called when the cue ball in hand has been placed. */
  onPlaced(): void;
}

/** Handles a finger on the table: it aims, turns or pulls the cue, or moves the cue ball in hand. */
export function makeTableDrags<Frame extends PoolFrame>(
  {
    engine,
    look,
    handling,
  }: Pick<PoolGame<Frame, unknown, object>, "engine" | "look" | "handling">,
  { hand, view, aiming, onTouch, onPlaced }: TableDragOptions<Frame>,
) {
  const { Cue, T } = engine;
  const { cue } = hand;
  const cueBall = () => hand.frame().balls[0];
  const units = (pixels: number) => pixels / view.scale();

  function point(at: Point): Gesture {
    const move = (to: Point) => {
      cue.aimA = angleTo(cueBall(), to);
    };
    move(at);
    return { move };
  }

  function turn(from: Point): Gesture {
    let last = from;
    return {
      move(to) {
        const { x, y } = cueBall();
        const swept = Cue.turnStep(x, y, last.x, last.y, to.x, to.y, units(MIN_TURN_RADIUS));
        cue.aimA += swept * Cue.TURN_SPEEDS[aiming().turn];
        last = to;
      },
    };
  }

  function pullBack(from: Point): Gesture {
    const before = cue.aimA;
    return {
      move(to) {
        const pull = distance(from, to) * view.scale() - DRAG_START;
        if (pull > 0) cue.aimA = angleTo(to, from);
        cue.power = Math.max(0, Math.min(1, pull / FULL_PULL));
      },
      end(event) {
        if (!letGo(hand, event)) cue.aimA = before;
      },
    };
  }

  function place(from: Point): Gesture {
    const offset = { x: cueBall().x - from.x, y: cueBall().y - from.y };
    return {
      move(to) {
        const F = hand.frame();
        const { x, y } = handling.dragged(F, { x: to.x + offset.x, y: to.y + offset.y });
        engine.placeCue(F, x, y);
      },
      end() {
        cue.aimA = handling.aimWhenPlaced?.(hand.frame()) ?? cue.aimA;
        onPlaced();
      },
    };
  }

  /** Drags the ball in hand. The first clear movement decides: straight back pulls the cue. */
  function placeOrPull(from: Point): Gesture {
    let chosen: Gesture | null = null;
    return {
      move(to) {
        if (!chosen && distance(from, to) >= units(DRAG_START)) {
          const isPull = Cue.pullsBack(cue.aimA, to.x - from.x, to.y - from.y);
          chosen = isPull && aiming().aim === "point" ? pullBack(from) : place(from);
        }
        chosen?.move(to);
      },
      end: (event) => chosen?.end?.(event),
    };
  }

  function isOnStick(at: Point): boolean {
    const { x, y } = cueBall();
    const butt = TIP_GAP * T.r + look.stick.length + units(10);
    return Cue.onStick(cue.aimA, x, y, at.x, at.y, T.r, butt, Math.max(1.2 * T.r, units(14)));
  }

  function gestureAt(at: Point): Gesture {
    const { grab } = handling;
    const isOnBall = distance(at, cueBall()) < Math.max(grab.units, units(grab.pixels));
    if (isOnBall && hand.frame().inHand) return placeOrPull(at);
    if (aiming().aim === "turn") return turn(at);
    return isOnBall || isOnStick(at) ? pullBack(at) : point(at);
  }

  return followDrags(view.canvas, (press) => {
    if (!hand.humanTurn()) return null;
    onTouch();
    const gesture = gestureAt(view.toTable(press));
    cue.power = 0; // ends a pull that this press replaces
    cue.kbOn = false;
    hand.redraw();
    return {
      move(event) {
        gesture.move(view.toTable(event));
        hand.redraw();
      },
      end(event) {
        gesture.end?.(event);
        hand.redraw();
      },
    };
  });
}
