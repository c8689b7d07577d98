import type { Point } from "../../../cue/records";
import { type Drag, followDrags } from "../../input/drag";
import { angleTo, distance } from "../../rules/shots/points";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import { type CueHand, letGo } from "./cue-hand";
import type { AimPrefs } from "./pool-choice";
import type { PoolGame } from "./pool-parts";
import { TIP } from "./table-art";
import type { TableView } from "./table-view";

// in the page's pixels
const SLACK = 8; // a finger has to go so far before it means something
const FULL_PULL = 150;
const TURN_NEAR = 60; // closer to the ball the cue turns no faster

/** A drag, in points of the table. */
interface Gesture {
  move(to: Point): void;
  end?: Drag["end"];
}

export interface TableDragOptions<Frame extends PoolFrame> {
  hand: CueHand<Frame>;
  view: TableView;
  aiming(): AimPrefs;
  onTouch(): void;
  /** The cue ball in hand has been put down. */
  onPlaced(): void;
}

/** A finger on the table: it aims, turns the cue, pulls it back, or moves the cue ball in hand. */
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
        const swept = Cue.turnStep(x, y, last.x, last.y, to.x, to.y, units(TURN_NEAR));
        cue.aimA += swept * Cue.TURN_SPEEDS[aiming().turn];
        last = to;
      },
    };
  }

  function sling(from: Point): Gesture {
    const before = cue.aimA;
    return {
      move(to) {
        const pull = distance(from, to) * view.scale() - SLACK;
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

  /** On the ball in hand the first real move decides: straight back it pulls, else it places. */
  function take(from: Point): Gesture {
    let meant: Gesture | null = null;
    return {
      move(to) {
        if (!meant && distance(from, to) >= units(SLACK)) {
          const pulls = Cue.pullsBack(cue.aimA, to.x - from.x, to.y - from.y);
          meant = pulls && aiming().aim === "point" ? sling(from) : place(from);
        }
        meant?.move(to);
      },
      end: (event) => meant?.end?.(event),
    };
  }

  function isOnStick(at: Point): boolean {
    const { x, y } = cueBall();
    const butt = TIP * T.r + look.stick.length + units(10);
    return Cue.onStick(cue.aimA, x, y, at.x, at.y, T.r, butt, Math.max(1.2 * T.r, units(14)));
  }

  function gestureAt(at: Point): Gesture {
    const { grab } = handling;
    const isOnBall = distance(at, cueBall()) < Math.max(grab.units, units(grab.pixels));
    if (isOnBall && hand.frame().inHand) return take(at);
    if (aiming().aim === "turn") return turn(at);
    return isOnBall || isOnStick(at) ? sling(at) : point(at);
  }

  return followDrags(view.canvas, (press) => {
    if (!hand.humanTurn()) return null;
    onTouch();
    const gesture = gestureAt(view.toTable(press));
    cue.power = 0; // of a pull that this press replaces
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
