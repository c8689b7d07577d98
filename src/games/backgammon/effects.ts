import { clamp } from "../../core/random";
import { type Spot, topSpot } from "./geometry";
import { BAR, OFF, other, own, type Player, type Position, type Step } from "./position";
import { targetOf } from "./targets";

export const SLIDE_MS = 260;
const HIT_DELAY_MS = 140;
const HIT_MS = 260;
const ROLL_MS = 480;

export interface Slide {
  p: Player;
  from: Spot;
  to: Spot;
}

/** The mover's slide, and the slide of a checker that it hits. */
export interface StepEffect extends Slide {
  hit?: Slide;
}

/** The effects last started, each with its start time `t0`. */
export interface Effects {
  step?: StepEffect & { t0: number };
  roll?: { t0: number };
}

/** The effects at one moment, each with its progress from 0 to 1. */
export interface Motion {
  slides: (Slide & { progress: number })[]; // topmost last
  roll: number;
}

export const STILL: Motion = { slides: [], roll: 1 };

/** Returns the effect of a step that is about to be played on `position`. */
export function stepFx(position: Position, p: Player, { from, to, hit }: Step): StepEffect {
  const leaving = from === BAR ? position.bar[p] : own(position, p, from);
  const landing = topSpot(targetOf(p, to), to === OFF ? 1 : own(position, p, to) + 1);
  const slide = { p, from: topSpot(targetOf(p, from), leaving), to: landing };
  if (!hit) return slide;
  const onBar = topSpot("bar", position.bar[other(p)] + 1);
  return { ...slide, hit: { p: other(p), from: landing, to: onBar } };
}

/** Returns what is moving now; null if nothing is. */
export function fxNow({ step, roll }: Effects, now: number): Motion | null {
  const since = (start: number, ms: number) => clamp((now - start) / ms, 0, 1);
  const all: Motion["slides"] = [];
  if (step?.hit) all.push({ ...step.hit, progress: since(step.t0 + HIT_DELAY_MS, HIT_MS) });
  if (step) all.push({ ...step, progress: since(step.t0, SLIDE_MS) });
  const slides = all.filter(({ progress }) => progress < 1);
  const rolled = roll ? since(roll.t0, ROLL_MS) : 1;
  return slides.length > 0 || rolled < 1 ? { slides, roll: rolled } : null;
}
