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

/** Animations that only decorate: the game's state has changed already and never waits for them. */
export function makeEffects(core: EffectsNeeds) {
  const spray = makeSparks();
  const shaking = new WeakMap<Element, number>();

  /** Whether to leave out motion, by the player's setting or else the system's. */
  function reduceMotion(): boolean {
    const setting = document.documentElement.getAttribute("data-motion");
    if (setting === "on" || setting === "off") return setting === "off";
    return (
      typeof matchMedia === "function" && matchMedia("(prefers-reduced-motion: reduce)").matches
    );
  }

  /** Shakes the node sideways to reject a move. A key that is held down causes only one shake. */
  function shake(node?: Element | null): void {
    if (!node || isRepeat() || reduceMotion()) return;
    clearTimeout(shaking.get(node));
    node.classList.remove("tv-shake");
    node.getBoundingClientRect(); // the animation only restarts if the layout is read in between
    node.classList.add("tv-shake");
    shaking.set(
      node,
      window.setTimeout(() => node.classList.remove("tv-shake"), 520),
    );
  }

  function confetti(options: ConfettiOptions = {}): void {
    if (!reduceMotion()) throwConfetti(options);
  }

  /** Throws sparks from an element's centre or a point in the window. False if none were thrown. */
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
    // when the element gets a newer value, this text node is replaced, and the counting stops
    const text = node.firstChild;
    const start = performance.now();
    function step(now: number): void {
      if (text?.parentNode !== node) return;
      const progress = clamp((now - start) / (ms || 700), 0, 1);
      const eased = 1 - (1 - progress) ** 3;
      text.nodeValue = textOf(Math.round(from + (target - from) * eased));
      if (progress < 1) requestAnimationFrame(step);
    }
    requestAnimationFrame(step);
  }

  return { reduceMotion, shake, confetti, burst, countUp };
}

function centreOf(node: Element): { x: number; y: number } {
  const box = node.getBoundingClientRect();
  return { x: box.left + box.width / 2, y: box.top + box.height / 2 };
}
