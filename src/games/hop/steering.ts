/*
 * Turns the player's input into one sideways value, which the page reads at each step of the
 * engine. A press is also reported at once, which lets the page start the run. The choice between
 * touch and tilt is looked up whenever it matters, so a change counts from the next step on.
 */
import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { trackKeys } from "../../game-kit/input/held-keys";
import { trackZones } from "../../game-kit/input/held-zones";
import type { TextOf } from "../../game-kit/page/page";
import { makePrefRows } from "../../game-kit/panels/pref-rows";
import { openSettings } from "../../game-kit/panels/settings";
import type { texts } from "./texts";
import { makeTilt } from "./tilt";

export interface SteeringOptions {
  area: HTMLElement;
  board: BoardCanvas;
  ctx: GameContext;
  t: TextOf<typeof texts>;
  /** Called when a finger or a key goes down. */
  onPress(): void;
  /** Called when the player chooses another way to steer. */
  onControl(): void;
}

/** Steers by keys, by the two halves of the screen and, if chosen, by tilt. These add up. */
export function makeSteering({ area, board, ctx, t, onPress, onControl }: SteeringOptions) {
  // The space bar steers nowhere; it is tracked for `onPress`.
  const keys = trackKeys(["ArrowLeft", "ArrowRight", "a", "d", " "], onPress);
  const halves = trackZones({
    area,
    // Split at the middle of the board, even if the touched area is wider. The exact middle counts
    // as right.
    zoneAt: (event) => (board.pointAt(event).x < board.width / 2 ? "left" : "right"),
    onDown() {
      onPress();
      return true;
    },
  });
  const tilt = makeTilt(() => {
    // The answer can come seconds later, when the player may have gone back to touch; then the
    // message would be out of place.
    if (usesTilt()) Tavrin.ui.toast({ icon: "info", title: t("noTilt") });
  });
  const prefs = makePrefRows<{ control: "touch" | "tilt" }>(ctx, {
    control: {
      label: t("control"),
      options: [
        { value: "touch", label: t("ctlTouch") },
        { value: "tilt", label: t("ctlTilt") },
      ],
      fallback: "touch",
      onChange() {
        // The player's choice is the tap that a request for permission needs, so ask right here.
        if (usesTilt()) tilt.ask();
        onControl();
      },
    },
  });
  const usesTilt = (): boolean => prefs.last().control === "tilt";
  // No tap has happened yet when the page opens, so this listens without asking.
  if (usesTilt()) tilt.listen();

  return {
    usesTilt,
    /** The steering, from -1 (full left) to 1. */
    way(): number {
      // The sign keeps an arrow and a letter held together from counting twice.
      const byKeys = Math.sign(keys.axis("ArrowLeft", "ArrowRight") + keys.axis("a", "d"));
      const byFingers = Number(halves.isHeld("right")) - Number(halves.isHeld("left"));
      // A finger on the right with a tilt of -0.4 gives 0.6; a key and a finger both to the right
      // give 2, cut to 1.
      return Tavrin.clamp(byKeys + byFingers + (usesTilt() ? tilt.way() : 0), -1, 1);
    },
    release(): void {
      keys.release();
      halves.release();
    },
    openSettings: (): void => openSettings(prefs.rows()),
  };
}
