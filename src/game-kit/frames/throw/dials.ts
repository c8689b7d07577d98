/*
 * Steps an aim's angle and power with minus and plus buttons that repeat while held, next to a
 * button that fires. The aim belongs to the caller: a step changes the object from `stored()` in
 * place, rewrites both numbers, then calls `kick`. After changing the aim by other means, the
 * caller has to call `show`, which also fills in the numbers at first.
 */
import { Tavrin } from "../../../core/tavrin";
import type { PageText } from "../../page/page";
import type { Aim } from "../../rules/ballistics";
import { makeTimer } from "../../time/timer";
import type { ArtilleryText } from "./artillery-texts";

const RANGES = { angle: [0, 90], power: [1, 100] } as const;
const FIRST_REPEAT_MS = 380;
const REPEAT_MS = 70;

/**
 * Rounds before it steps, so the whole number on show moves by exactly `by`: 44.6 shows as 45, and
 * one step up gives 46. Limits hold: 88 plus 5 ends at 90.
 */
export function turnDial(aim: Aim, key: keyof Aim, by: number): void {
  const [least, most] = RANGES[key];
  aim[key] = Tavrin.clamp(Math.round(aim[key]) + by, least, most);
}

export interface DialParts {
  fireLabel: string;
  /**
   * Must return the live aim, as a step made on a copy would be lost.
   */
  stored(): Aim;
  canAim(): boolean;
  /** Redraws the board after the aim has changed. */
  kick(): void;
  fire(): void;
}

/** Angle and power as numbers, and the fire button. */
export function makeDials(t: PageText<ArtilleryText>, parts: DialParts) {
  const { el, num } = Tavrin;
  const repeat = makeTimer();
  const values = { angle: el("b"), power: el("b") };

  function show(): void {
    const { angle, power } = parts.stored();
    values.angle.textContent = `${num(Math.round(angle))}°`;
    values.power.textContent = num(Math.round(power));
  }

  function button(key: keyof Aim, by: number, sign: string): HTMLElement {
    function step(againMs?: number): void {
      // Asked again at each repeat, so a held button stops stepping once aiming is over.
      if (!parts.canAim()) return;
      turnDial(parts.stored(), key, by);
      show();
      parts.kick();
      // A held button steps at once, again after 380 ms, then every 70 ms. A click passes no delay
      // and steps once.
      if (againMs) repeat.after(againMs, () => step(REPEAT_MS));
    }

    return el("button", {
      class: "tv-iconbtn",
      type: "button",
      "aria-label": `${t(key)} ${sign}`,
      text: sign,
      onpointerdown(event: Event) {
        event.preventDefault();
        step(FIRST_REPEAT_MS);
      },
      onpointerup: repeat.stop,
      onpointerleave: repeat.stop,
      onpointercancel: repeat.stop,
      // only for keys and screen readers, which click without a pointer
      onclick: (event: Event) => (event as MouseEvent).detail === 0 && step(),
    });
  }

  const dial = (key: keyof Aim) =>
    el("div", { class: "tv-dial" }, [
      button(key, -1, "−"),
      el("span", { class: "tv-dial__value" }, [el("small", { text: t(key) }), values[key]]),
      button(key, 1, "+"),
    ]);

  const fire = el("button", {
    class: "tv-btn tv-btn--primary tv-btn--sm",
    type: "button",
    text: parts.fireLabel,
    onclick: () => parts.canAim() && parts.fire(),
  });
  const root = el("div", { class: "tv-dials" }, [dial("angle"), dial("power"), fire]);

  return { root, show, stop: repeat.stop };
}
