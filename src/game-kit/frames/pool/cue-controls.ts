/*
 * Turns presses on the row below the table into changes of the cue state that it shares with the
 * page through `hand`. A drag along the bar sets the pull, and a held button turns the aim in fine
 * steps; each change is followed by `hand.redraw()`. Releasing the bar goes through `letGo`, which
 * either shoots or sets the pull back to 0. `drawPower` works the other way: it reads the cue
 * state and the turn, and brings the bar and buttons in line with them.
 */
import { Tavrin } from "../../../core/tavrin";
import type { CueLibrary } from "../../../cue/cue";
import { followDrags, WINDOW_EDGE } from "../../input/drag";
import type { PageText } from "../../page/page";
import { setText } from "../../panels/elements";
import { settingsButton } from "../../panels/settings";
import { makeTimer } from "../../time/timer";
import { type CueHand, letGo } from "./cue-hand";
import type { PoolText } from "./pool-texts";

const REPEAT_MS = 60; // of a fine-turn button, while it is held

/** The row below the table: the gear, the power bar and the two fine-turn buttons. */
export function makeCueControls(
  t: PageText<PoolText>,
  Cue: CueLibrary,
  hand: CueHand,
  showSettings: () => void,
) {
  const { el, num } = Tavrin;
  const { cue } = hand;
  const fill = el("i", { class: "tv-pool__fill" });
  const label = el("span", { class: "tv-pool__pull", dir: "auto" });
  const bar = el(
    "div",
    {
      class: "tv-pool__power",
      role: "slider",
      tabindex: 0,
      "aria-label": t("power"),
      "aria-valuemin": 0,
      "aria-valuemax": 100,
    },
    [fill, label],
  );
  const buttons = [holdTurn("↺", t("fineLeft"), -1), holdTurn("↻", t("fineRight"), 1)];
  const root = el("div", { class: "tv-pool__controls tv-ingame", dir: "ltr" }, [
    settingsButton(showSettings),
    bar,
    ...buttons,
  ]);

  const drags = followDrags(bar, (press) => {
    // Without a person to shoot, the press gets no handlers, so the bar can't change the power
    // during the bot's turn.
    if (!hand.humanTurn()) return null;
    // a full pull is shorter where the edge of the window is too near for it
    const room = innerWidth - WINDOW_EDGE - press.clientX;
    // With a bar of 300 pixels, 400 of room give min(300, 500) = 300, and 160 give 200. The floor
    // of 0.3 makes it 90 when room is 40 or even negative, so that the width doesn't shrink to
    // nothing at the edge.
    const width = Math.min(bar.clientWidth, Math.max(room / 0.8, 0.3 * bar.clientWidth));
    const move = ({ clientX }: PointerEvent) => {
      // The pull is measured from where the press began, not from the bar's left end, so pressing
      // the middle of the bar doesn't start with half the power.
      cue.power = Cue.barPower(clientX - press.clientX, width);
      // Otherwise `drawPower` would show the power of the keys whenever the pull is at 0.
      cue.kbOn = false;
      hand.redraw();
    };
    // Handles the press itself as a pull of distance 0, which clears `kbOn` and redraws before the
    // pointer moves.
    move(press);
    // Redraws here only if there was no shot, to show the pull that `letGo` has just set to 0.
    return { move, end: (event) => letGo(hand, event) || hand.redraw() };
  });

  function holdTurn(glyph: string, name: string, sign: number): HTMLButtonElement {
    const repeat = makeTimer();
    const turn = () => {
      cue.aimA += sign * Cue.FINE_STEP;
      hand.redraw();
    };
    const keepTurning = () => {
      // Asked again before each step, so a button still held when the turn passes stops by itself.
      if (!hand.humanTurn()) return;
      turn();
      repeat.after(REPEAT_MS, keepTurning);
    };
    // A pause can come while the button is held, without a pointer event that would end the
    // turning.
    Tavrin.onPause(repeat.stop);
    return el("button", {
      class: "tv-iconbtn tv-pool__fine",
      type: "button",
      text: glyph,
      "aria-label": name,
      title: name,
      // Makes the first step at once. The click that follows a pointer press has a `detail` above
      // 0, so `onclick` doesn't add another step.
      onpointerdown(event: PointerEvent) {
        event.preventDefault();
        keepTurning();
      },
      onpointerup: repeat.stop,
      onpointercancel: repeat.stop,
      onpointerleave: repeat.stop,
      // only for keys and screen readers, which press it without a pointer
      onclick: ({ detail }: MouseEvent) => detail === 0 && turn(),
    });
  }

  function drawPower(): void {
    const isPulled = cue.power > 0;
    // A pull takes precedence over the power of the keys: with no pull, `kbOn` set and `kbPower`
    // 0.55, this is 55.
    const percent = Math.round(100 * (isPulled ? cue.power : cue.kbOn ? cue.kbPower : 0));
    const figure = `${num(percent)}${Tavrin.isRtl() ? "٪" : "%"}`;
    const text = isPulled || cue.kbOn ? `${t("power")} ${figure}` : t("pull");
    const isOff = !hand.humanTurn();
    // At 25 percent the background below is 10000 / 25 = 400% of the fill, which is one whole bar.
    // At 0 the divisor is 1.
    fill.style.width = `${percent}%`;
    // the gradient spans the whole bar, so that only a hard shot reaches the red
    fill.style.backgroundSize = `${10000 / Math.max(1, percent)}%`;
    fill.classList.toggle("tv-pool__fill--idle", !isPulled);
    setText(label, text);
    bar.setAttribute("aria-valuenow", String(percent));
    bar.setAttribute("aria-disabled", String(isOff));
    for (const button of buttons) button.disabled = isOff;
  }

  return { root, drawPower, drop: drags.drop };
}
