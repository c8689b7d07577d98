import { Tavrin } from "../../core/tavrin";
import { makeTimer } from "../../game-kit/time/timer";

/** What happens around the companion. `comida` is the food that it eats. */
export interface Scene {
  tipo: "comer" | "banio" | "jugar";
  comida?: string;
}

/** A face that the companion makes for a while, with what goes with it. */
export interface Moment {
  face: string;
  scene?: Scene;
  /** The CSS class of its animation. */
  move?: string;
}

interface MoodNeeds {
  /** The companion's card; its data attributes say what the companion is doing. */
  card: HTMLElement;
  /** The face while nothing happens. */
  usualFace(): string;
  draw(moment: Moment | null): void;
  yawn(): void;
}

const HOP = "cp-salto";

/** What the companion does by itself now and then, and the face it makes. */
const GESTURES: Record<string, string | null> = {
  estirar: null, // null: its usual face
  bostezar: "sorprendido",
  saludar: "guino",
  bailar: "feliz",
  mirar: null,
};
const GESTURE_MS = 1300;
const CALM_MS = 8000; // minimum time from a press or gesture to the next gesture
const MORE_CALM_MS = 7000; // a random part of this is added
const AWAKE_MS = 45_000;

/** The companion's moods: its reactions to the player, its own gestures, and its sleep. */
export function makeMoods({ card, usualFace, draw, yawn }: MoodNeeds) {
  let moment: Moment | null = null;
  let isAsleep = false;
  let lastGesture = "";
  const momentEnd = makeTimer();
  const nextGesture = makeTimer();
  const gestureEnd = makeTimer();
  const sleep = makeTimer();

  function set(next: Moment | null): void {
    moment = next;
    isAsleep = false;
    draw(moment);
  }

  /** Shows a face for `ms`, replacing any earlier face and its scene. */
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
    isAsleep = true;
  }

  /** Called for every press, before anything reacts to it: wakes the companion and keeps it awake. */
  function wake(): void {
    if (isAsleep) set(null);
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
    // a screen reader's press sends only a click
    for (const press of ["pointerdown", "keydown", "click"]) {
      document.addEventListener(press, wake, true);
    }
    document.addEventListener("visibilitychange", onVisibility);
    wake();
  }

  return { start, show, endGesture, redraw: () => draw(moment) };
}

export type Moods = ReturnType<typeof makeMoods>;

/** Picks a random entry other than `last`. */
export function pickOther(all: string[], last: string): string {
  const others = all.filter((one) => one !== last);
  return others[Math.floor(Math.random() * others.length)] ?? last;
}
