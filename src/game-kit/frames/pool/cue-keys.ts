/*
 * Lets a person aim, set the power, shoot and place the cue ball from the keyboard. The handler
 * changes the cue state shared through `hand`, or the frame itself when the ball is moved, and
 * then redraws. A key it has no use for gives false and changes nothing.
 */
import { isPress } from "../../input/press-key";
import type { KeyRow } from "../../page/help";
import type { PageText } from "../../page/page";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import type { CueHand } from "./cue-hand";
import type { PoolGame } from "./pool-parts";
import type { PoolText } from "./pool-texts";
import type { TableView } from "./table-view";

/**
 * No entry in these two tables is 0, because the handler tells a known key by its value being
 * truthy.
 */
const TURNS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };
const POWERS: Record<string, number> = { ArrowUp: 0.05, ArrowDown: -0.05 };
/** Directions on the screen, by the key's position on the keyboard. */
const STEPS: Record<string, [x: number, y: number]> = {
  KeyW: [0, -1],
  KeyA: [-1, 0],
  KeyS: [0, 1],
  KeyD: [1, 0],
};

export const cueKeyRows = (t: PageText<PoolText>): KeyRow[] => [
  ["← →", t("kbAim")],
  ["Shift + ← →", t("kbFine")],
  ["↑ ↓", t("kbPower")],
  ["Space / Enter", t("kbShoot")],
  ["W A S D", t("kbPlace")],
];

/** Returns the function that handles keys. It returns whether it used the key. */
export function makeCueKeys<Frame extends PoolFrame>(
  { engine, handling }: Pick<PoolGame<Frame, unknown, object>, "engine" | "handling">,
  hand: CueHand<Frame>,
  view: TableView,
) {
  const { cue } = hand;

  function stepBall(F: Frame, [right, down]: [number, number]): void {
    // The keys mean directions on the screen, so the view translates the step into the table's own
    // coordinates first.
    const offset = view.wayOnTable(right * handling.keyStep, down * handling.keyStep);
    const { x, y } = handling.stepped(F, {
      x: F.balls[0].x + offset.x,
      y: F.balls[0].y + offset.y,
    });
    // The result is ignored: the key counts as used even if the ball hasn't moved.
    engine.placeCue(F, x, y);
  }

  return (event: KeyboardEvent): boolean => {
    if (!hand.humanTurn()) return false;
    const { key, code, shiftKey } = event;
    if (isPress(event)) hand.shoot({ angle: cue.aimA, power: cue.kbPower });
    else if (TURNS[key]) cue.aimA += TURNS[key] * (shiftKey ? engine.Cue.FINE_STEP : 0.02);
    else if (POWERS[key]) {
      // Makes the bar show this power while there is no pull.
      cue.kbOn = true;
      // Stays within 0.05 and 1: from 0.98, another step up gives 1, not 1.03.
      cue.kbPower = Math.max(0.05, Math.min(1, cue.kbPower + POWERS[key]));
    } else if (STEPS[code] && hand.frame().inHand) stepBall(hand.frame(), STEPS[code]);
    else return false;
    hand.redraw();
    return true;
  };
}
