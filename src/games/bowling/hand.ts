/*
 * Turns pointer swipes and key presses into throws, and tells the page which aim to draw. A swipe
 * is re-read at each move into `swiped`, and thrown on release; keys adjust `keyAim` until a press
 * key throws it. The two are kept apart, and `aim` prefers the swipe while a drag is held. `drop`
 * clears both.
 */
import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { type Drag, followDrags } from "../../game-kit/input/drag";
import { isOnButton } from "../../game-kit/input/pointers";
import { isPress } from "../../game-kit/input/press-key";
import type { PageText } from "../../game-kit/page/page";
import type { Flow } from "./game";
import type { Throw } from "./lane";
import { laneView } from "./perspective";
import { ANGLE_LIMIT, readSwipe, type Touched, X_LIMIT } from "./swipe";

const MAX_POINTS = 60; // recorded per swipe
const KEY_SPEED = 7.5; // of a ball that is aimed with keys

/** Turns a swipe or an aim set with keys into a throw. Swipes may start in `area`, below the lane. */
export function makeHand(
  t: PageText<"spinKey">,
  area: HTMLElement,
  flow: Flow,
  board: BoardCanvas,
  bowl: (thrown: Throw) => void,
) {
  const { clamp, keyIs } = Tavrin;
  const drags = followDrags(area, press);
  let swiped: Throw | null = null; // the throw that the current swipe would make now
  let keyAim: Throw | null = null;

  // Points are scaled to the same units as the `laneView` that `move` builds; `readSwipe` needs
  // both to agree.
  function touched(event: PointerEvent): Touched {
    const { x, y } = board.pointAt(event);
    return { x: x * board.scale(), y: y * board.scale(), ms: performance.now() };
  }

  function press(down: PointerEvent): Drag | null {
    const { x, y } = board.pointAt(down);
    // A start below the board is allowed, because `area` reaches beyond the lane.
    const isBeside = x < 0 || x > board.width || y < 0;
    if (isBeside || isOnButton(down) || !flow.canAim()) return null;
    const points = [touched(down)];

    function move(event: PointerEvent): void {
      points.push(touched(event));
      // The second point is dropped rather than the first, so that the start of the swipe is kept
      // however long it lasts.
      if (points.length > MAX_POINTS) points.splice(1, 1);
      swiped = readSwipe(points, laneView(board.width * board.scale()));
      flow.kick();
    }

    function end(event: PointerEvent): void {
      // The release point belongs to the swipe too. A cancelled pointer throws nothing, and
      // `canAim` is asked again because the turn may have changed during the drag.
      move(event);
      if (swiped && event.type === "pointerup" && flow.canAim()) bowl(swiped);
      swiped = null;
    }

    return { move, end };
  }

  function useKey(event: KeyboardEvent): boolean {
    const twist = Number(keyIs(event, "z")) - Number(keyIs(event, "x"));
    if (twist === 0 && !isArrow(event) && !isPress(event)) return false;
    const play = flow.play();
    // The first key starts from where this seat last released a ball, so pressing only the throw
    // key gives a straight ball from there.
    keyAim ??= { x: play.G.stand[flow.turn()], angle: 0, speed: KEY_SPEED, spin: 0 };
    if (isPress(event)) bowl(keyAim);
    else if (twist !== 0) {
      // Z adds 0.25, which curves further left, and X takes it away; four presses go from 0 to the
      // limit. The message shows the spin because the aiming line leaves it out.
      keyAim.spin = clamp(keyAim.spin + 0.25 * twist, -1, 1);
      const percent = Tavrin.pair([`${Math.round(100 * keyAim.spin)}%`]);
      play.message = t("labelled", { label: t("spinKey"), value: percent });
    } else {
      const [right, down] = arrowStep(event);
      keyAim.x = clamp(keyAim.x + 0.04 * right, -X_LIMIT, X_LIMIT);
      // A positive angle points right, so a positive `down` turns the aim that way.
      keyAim.angle = clamp(keyAim.angle + 0.002 * down, -ANGLE_LIMIT, ANGLE_LIMIT);
    }
    flow.render();
    return true;
  }

  return {
    useKey,
    aim: () => (drags.isHeld() ? swiped : keyAim),
    drop(): void {
      drags.drop();
      swiped = keyAim = null;
    },
  };
}
