import { clamp } from "../random";
import { type ConfettiOptions, throwConfetti } from "./confetti";
import { isRepeat } from "./press-keys";
import { type BurstOptions, makeSparks } from "./sparks";

interface EffectsNeeds {
  num(value: number): string;
}

export interface CountOptions {
  from?: number;
  ms?: number;
  suffix?: string;
}

/** Motions that dress a change: the game has changed already and never waits for them. */
export function makeEffects(core: EffectsNeeds) {
  const spray = makeSparks();
  const shaking = new WeakMap<Element, number>();

  /** Whether to do without motion: the player's setting, else the system's wish. */
  function reduceMotion(): boolean {
    const setting = document.documentElement.getAttribute("data-motion");
    if (setting === "on" || setting === "off") return setting === "off";
    return (
      typeof matchMedia === "function" && matchMedia("(prefers-reduced-motion: reduce)").matches
    );
  }

  /** Says no, and to a held key once: a short sideways shake. */
  function shake(node?: Element | null): void {
    if (!node || isRepeat() || reduceMotion()) return;
    clearTimeout(shaking.get(node));
    node.classList.remove("tv-shake");
    node.getBoundingClientRect(); // without a look at the layout the animation would not start anew
    node.classList.add("tv-shake");
    shaking.set(
      node,
      window.setTimeout(() => node.classList.remove("tv-shake"), 520),
    );
  }

  function confetti(options: ConfettiOptions = {}): void {
    if (!reduceMotion()) throwConfetti(options);
  }

  /** Sparks from an element's centre or from a point of the window; tells whether any fly. */
  function burst(at?: Element | { x: number; y: number } | null, options: BurstOptions = {}) {
    if (!at || reduceMotion()) return false;
    const { x, y } = at instanceof Element ? centreOf(at) : at;
    return Number.isFinite(x) && Number.isFinite(y) && spray(x, y, options);
  }

  /** Counts the element's number up, or down, to `target`. */
  function countUp(node: Element, target: number, options: CountOptions = {}): void {
    const { from = 0, ms, suffix = "" } = options;
    const textOf = (value: number) => core.num(value) + suffix;
    if (reduceMotion()) {
      node.textContent = textOf(target);
      return;
    }
    node.textContent = textOf(Math.round(from));
    // writing to the element replaces this text: then there is a newer value, and the count gives way
    const text = node.firstChild;
    const start = performance.now();
    function step(now: number): void {
      if (text?.parentNode !== node) return;
      const part = clamp((now - start) / (ms || 700), 0, 1);
      const eased = 1 - (1 - part) ** 3;
      text.nodeValue = textOf(Math.round(from + (target - from) * eased));
      if (part < 1) requestAnimationFrame(step);
    }
    requestAnimationFrame(step);
  }

  return { reduceMotion, shake, confetti, burst, countUp };
}

function centreOf(node: Element): { x: number; y: number } {
  const box = node.getBoundingClientRect();
  return { x: box.left + box.width / 2, y: box.top + box.height / 2 };
}
