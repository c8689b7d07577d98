import { Tavrin } from "../../../core/tavrin";
import type { SegmentOption } from "../../../core/ui/controls";
import type { BoardCanvas } from "../../boards/canvas";
import { arrowStep, isArrow } from "../../input/arrows";
import { type Drag, followDrags } from "../../input/drag";
import { isPress } from "../../input/press-key";
import { makeChoices } from "../../page/choices";
import type { GamePage } from "../../page/page";
import { openSettings, settingRow, settingsButton } from "../../panels/settings";
import { type Aim, facing } from "../../rules/ballistics";
import type { ArtilleryText } from "./artillery-texts";
import { makeDials, turnDial } from "./dials";
import type { ThrowPage } from "./throw";
import type { Who } from "./throw-parts";

/** A pull over this fraction of the board's width gives full power. */
const FULL_PULL = 0.4;
/** A weaker pull or push doesn't fire. */
const MIN_POWER = 6;

/** The aim of a push, `ahead` to the other side and `up`. A length of `full` gives full power. */
export function pushAim(ahead: number, up: number, full: number): Aim {
  const degrees = (Math.atan2(up, ahead) * 180) / Math.PI;
  const backwards = up >= 0 ? 90 : 0;
  return {
    angle: ahead < 0 ? backwards : Math.round(Tavrin.clamp(degrees, 0, 90)),
    power: Math.min(100, Math.round((Math.hypot(ahead, up) / full) * 100)),
  };
}

export interface GunnerParts<Control> {
  board: BoardCanvas;
  /** Ways to aim besides the slingshot and the dials. */
  moreControls: SegmentOption<Control>[];
  fireLabel: string;
  /** The aim that the seat to move keeps from shot to shot. It is changed in place. */
  stored(): Aim;
  fire(aim: Aim): void;
}

/** Sets angle and power: by pulling back anywhere on the board, by dials, or by keys. */
export function makeGunner<Game extends Who, Throw, Control extends string = never>(
  { ctx, t }: GamePage<ArtilleryText>,
  flow: ThrowPage<Game, Throw>,
  { board, moreControls, fireLabel, stored, fire }: GunnerParts<Control>,
) {
  const controls: SegmentOption<Control | "drag" | "nums">[] = [
    { value: "drag", label: t("ctlDrag") },
    { value: "nums", label: t("ctlNums") },
    ...moreControls,
  ];
  const known = controls.map(({ value }) => value);
  type Known = (typeof known)[number];
  const choices = makeChoices<{ control: Known }>(ctx, {
    control: { allowed: known, fallback: "drag" },
  });
  const drags = followDrags(board.canvas, pull);
  const dials = makeDials(t, { ...flow, fireLabel, stored, fire: fireStored });
  let held: Aim | null = null; // by a pull, a push or keys

  function fireStored(): void {
    fire({ ...stored() });
  }

  function hold(aim: Aim | null): void {
    held = aim;
    flow.kick();
  }

  /** Fires the held aim, unless it is too weak or its pointer was cancelled. */
  function letGo({ type }: PointerEvent): void {
    const aim = held;
    hold(null);
    if (!aim || aim.power < MIN_POWER || type !== "pointerup" || !flow.canAim()) return;
    Object.assign(stored(), aim);
    fireStored();
  }

  function pull(down: PointerEvent): Drag | null {
    if (choices.last().control !== "drag" || !flow.canAim()) return null;
    hold(null);
    return {
      move({ clientX, clientY }) {
        const ahead = (down.clientX - clientX) * facing(flow.turn());
        hold(pushAim(ahead, clientY - down.clientY, FULL_PULL * board.width * board.scale()));
      },
      end: letGo,
    };
  }

  /** Handles a key. The arrow that points to the other side raises the power. */
  function useKey(event: KeyboardEvent): boolean {
    if (isPress(event)) fireStored();
    if (!isArrow(event)) return isPress(event);
    const [right, down] = arrowStep(event);
    const step = event.shiftKey ? 5 : 1;
    if (down) turnDial(stored(), "angle", -down * step);
    else turnDial(stored(), "power", right * facing(flow.turn()) * step);
    dials.show();
    hold({ ...stored() });
    return true;
  }

  function drop(): void {
    drags.drop();
    dials.stop();
    held = null;
  }

  function askControl(): void {
    const choose = (value: (typeof known)[number]) => {
      choices.keep({ control: value });
      drop();
      flow.render();
    };
    const picker = Tavrin.ui.segmented(controls, choices.last().control, choose, t("control"));
    openSettings([settingRow(t("control"), picker)]);
  }

  /** Shows the pad of a control. It keeps its room while nobody aims: the board must not jump. */
  function showPad(pad: HTMLElement, of: (typeof known)[number]): void {
    pad.hidden = choices.last().control !== of;
    pad.style.visibility = flow.isAiming() ? "" : "hidden";
  }

  return {
    control: () => choices.last().control,
    dials: dials.root,
    gear: settingsButton(askControl),
    /** The aim to draw; null for none. */
    aim(): Aim | null {
      if (!flow.isAiming()) return null;
      return choices.last().control === "nums" ? stored() : held;
    },
    hold,
    letGo,
    useKey,
    drop,
    showPad,
    showDials(): void {
      showPad(dials.root, "nums");
      dials.show();
    },
  };
}
