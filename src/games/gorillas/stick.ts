/*
 * Turns drags on a round pad into aims. A press is accepted only while the player can aim, each
 * move then passes an aim to `hold`, and the release resets the knob before `letGo` gets the
 * event.
 */
import { Tavrin } from "../../core/tavrin";
import { pushAim } from "../../game-kit/frames/throw/gunner";
import { followDrags } from "../../game-kit/input/drag";
import { type Aim, facing } from "../../game-kit/rules/ballistics";
import type { Flow } from "./game";

interface Thrower {
  hold(aim: Aim): void;
  letGo(event: PointerEvent): void;
}

/** A joystick. The banana flies in the direction of the push, with full power at the rim. */
export function makeStick(label: string, flow: Flow, thrower: Thrower) {
  const { el } = Tavrin;
  const knob = el("i", { class: "gz-stick__knob" });
  const stick = el("div", { class: "gz-stick", role: "img", "aria-label": label }, knob);

  function move({ clientX, clientY }: PointerEvent): void {
    const { left, top, width } = stick.getBoundingClientRect();
    const rim = width / 2;
    const dx = clientX - left - rim;
    const dy = clientY - top - rim;
    // Keeps the knob inside the rim: with a rim of 60, a push of 90 is scaled by 2/3. At the exact
    // centre the division gives Infinity, and the minimum makes that 1.
    const kept = Math.min(1, rim / Math.hypot(dx, dy));
    knob.style.transform = `translate(${dx * kept}px, ${dy * kept}px)`;
    // Mirrored by seat and with y turned upwards, as screen y grows downwards.
    thrower.hold(pushAim(dx * facing(flow.turn()), -dy, rim));
  }

  function drop(): void {
    drags.drop();
    stick.classList.remove("gz-stick--on");
    knob.style.transform = "";
  }

  function end(event: PointerEvent): void {
    drop();
    thrower.letGo(event);
  }

  const drags = followDrags(stick, (down) => {
    if (!flow.canAim()) return null;
    stick.classList.add("gz-stick--on");
    move(down);
    return { move, end };
  });

  return { root: el("div", { class: "gz-pad" }, stick), drop };
}
