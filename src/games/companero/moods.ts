import { Tavrin } from "../../core/tavrin";
import { makeTimer } from "../../game-kit/time/timer";

/** What happens around the companion; `comida` is what it eats. */
export interface Scene {
  tipo: "comer" | "banio" | "jugar";
  comida?: string;
}

/** What the companion shows for a while in place of its usual face. */
export interface Moment {
  face: string;
  scene?: Scene;
  /** The class of its movement. */
  move?: string;
}

interface MoodNeeds {
  /** The companion's card, which tells what it does. */
  card: HTMLElement;
  /** The face while nothing happens. */
  usualFace(): string;
  draw(moment: Moment | null): void;
  yawn(): void;
}

const HOP = "cp-salto";

/** What the companion does by itself now and then, with the face that goes with it. */
const GESTURES: Record<string, string | null> = {
  estirar: null, // its usual face
  bostezar: "sorprendido",
  saludar: "guino",
  bailar: "feliz",
  mirar: null,
};
const GESTURE_MS = 1300;
const CALM_MS = 8000; // from a press or a gesture to the next gesture, at least
const MORE_CALM_MS = 7000; // and a random share of this
const AWAKE_MS = 45_000;

/** The companion's short moods: its answers to the player, its own gestures, and its sleep. */
export function makeMoods({ card, usualFace, draw, yawn }: MoodNeeds) {
  let moment: Moment | null = null;
  let asleep = false;
  let lastGesture = "";
  const momentEnd = makeTimer();
  const nextGesture = makeTimer();
  const gestureEnd = makeTimer();
  const sleep = makeTimer();

  function set(next: Moment | null): void {
    moment = next;
    asleep = false;
    draw(moment);
  }

  /** Shows a face for `ms`; a newer one takes its place, and ends its scene. */
  function show(face: string, ms: number, { scene, move = HOP }: Partial<Moment> = {}): void {
    card.dataset.reaccion = "";
    momentEnd.after(ms, () => set(null));
    set({ face, scene, move });
  }

  function waitForGesture(): void {
    nextGesture.after(CALM_MS + Math.random() * MORE_CALM_MS, gesture);
  }

  function gesture(): void {
    if (document.hidden || moment || Tavrin.ui.reduceMotion()) {
      waitForGesture();
      return;
    }
    const name = pickOther(Object.keys(GESTURES), lastGesture);
    lastGesture = name;
    show(GESTURES[name] ?? usualFace(), GESTURE_MS, { move: `cp-gesto-${name}` });
    card.dataset.gesto = name;
    if (name === "bostezar") yawn();
    gestureEnd.after(GESTURE_MS, () => {
      card.dataset.gesto = "";
      waitForGesture();
    });
  }

  /** Cuts a gesture short. */
  function endGesture(): void {
    if (!gestureEnd.isPending()) return;
    gestureEnd.stop();
    card.dataset.gesto = "";
    momentEnd.stop();
    set(null);
    waitForGesture();
  }

  function fallAsleep(): void {
    endGesture();
    momentEnd.stop();
    card.dataset.reaccion = "";
    set({ face: "dormido" });
    asleep = true;
  }

  /** Any press wakes the companion, before it is answered, and keeps it awake. */
  function wake(): void {
    if (asleep) set(null);
    sleep.after(AWAKE_MS, fallAsleep);
    if (!gestureEnd.isPending()) waitForGesture();
  }

  function onVisibility(): void {
    if (!document.hidden) {
      waitForGesture();
      return;
    }
    endGesture();
    nextGesture.stop();
  }

  function start(): void {
    // a screen reader's press is a click and nothing else
    for (const press of ["pointerdown", "keydown", "click"]) {
      document.addEventListener(press, wake, true);
    }
    document.addEventListener("visibilitychange", onVisibility);
    wake();
  }

  return { start, show, endGesture, redraw: () => draw(moment) };
}

export type Moods = ReturnType<typeof makeMoods>;

/** A random one that is not the last one again. */
export function pickOther(all: string[], last: string): string {
  const others = all.filter((one) => one !== last);
  return others[Math.floor(Math.random() * others.length)] ?? last;
}
