import { Tavrin } from "../../core/tavrin";
import { isPress } from "../../game-kit/input/press-key";
import { makeTimer } from "../../game-kit/time/timer";
import type { Answers } from "./answers";
import type { CompanionCare } from "./cuidado";
import { type Moods, pickOther } from "./moods";
import type { CompanionSounds } from "./sonidos";
import type { Stage } from "./stage";

const REACTION_MS = 1500;
const DIZZY_MS = 2000;
const DOUBLE_MS = 250;
/** So many touches within so many ms make the companion dizzy. */
const MANY = 5;
const MANY_MS = 3000;

/** How far a finger strokes, in pixels: to the next heart, until it counts, until it is no tap. */
const HEART_STEP = 30;
const CUDDLE = 40;
const NO_TAP = 10;
const CLICK_MS = 400; // the click that ends a stroke comes within this

const REACTIONS: Record<string, { face: string; move?: string; laughs?: true }> = {
  feliz: { face: "feliz", laughs: true },
  guino: { face: "guino" },
  sonrojado: { face: "sonrojado" },
  giro: { face: "feliz", move: "cp-giro", laughs: true },
};

interface Stroke {
  pointer: number;
  x: number;
  y: number;
  length: number;
  heartAt: number; // the length at the last heart
  counted: boolean;
}

interface TouchNeeds {
  stage: Stage;
  care: CompanionCare;
  moods: Moods;
  sounds: CompanionSounds;
  answers: Answers;
}

/** Taps on the companion, and strokes of a finger over it. */
export function followTouches({ stage, care, moods, sounds, answers }: TouchNeeds): void {
  const { card } = stage;
  let touches: number[] = []; // times of the last ones, in ms
  let lastTouch = Number.NEGATIVE_INFINITY;
  let lastReaction = "";
  let stroke: Stroke | null = null;
  const strokeClick = makeTimer(); // while it runs, a click belongs to a stroke

  function touch(): void {
    const now = performance.now();
    const isDouble = now - lastTouch < DOUBLE_MS;
    lastTouch = now;
    touches = [...touches.filter((time) => now - time < MANY_MS), now];
    stage.speak();
    care.hecho({ accion: "tocar" });
    Tavrin.feedback("tap");

    if (touches.length >= MANY) {
      touches = [];
      lastReaction = "mareado";
      moods.show("mareado", DIZZY_MS);
    } else if (isDouble) {
      lastReaction = "doble";
      react("feliz");
    } else {
      lastReaction = pickOther(Object.keys(REACTIONS), lastReaction);
      react(lastReaction);
    }
    card.dataset.reaccion = lastReaction;
  }

  function react(name: string): void {
    const { face, move, laughs } = REACTIONS[name] ?? { face: name };
    moods.show(face, REACTION_MS, { move });
    if (laughs) sounds.tocar("risa");
  }

  function onClick(): void {
    if (strokeClick.isPending()) strokeClick.stop();
    else touch();
  }

  function onKey(event: KeyboardEvent): void {
    if (!isPress(event)) return;
    event.preventDefault();
    if (!event.repeat) touch();
  }

  function begin({ pointerId: pointer, clientX: x, clientY: y }: PointerEvent): void {
    stroke = { pointer, x, y, length: 0, heartAt: 0, counted: false };
    // a finger is held to where it went down; the card shall hear when it leaves
    if (card.hasPointerCapture(pointer)) card.releasePointerCapture(pointer);
  }

  function move({ pointerId, clientX: x, clientY: y }: PointerEvent): void {
    if (stroke?.pointer !== pointerId) return;
    stroke.length += Math.hypot(x - stroke.x, y - stroke.y);
    stroke.x = x;
    stroke.y = y;
    if (stroke.length - stroke.heartAt >= HEART_STEP) {
      stroke.heartAt = stroke.length;
      stage.heart(x, y);
    }
    if (stroke.length < CUDDLE || stroke.counted) return;
    stroke.counted = true;
    Tavrin.haptic("select");
    answers.tend("acariciar");
  }

  function end({ pointerId }: PointerEvent): void {
    if (stroke?.pointer !== pointerId) return;
    if (stroke.length > NO_TAP) strokeClick.after(CLICK_MS, () => {});
    stroke = null;
  }

  card.addEventListener("click", onClick);
  card.addEventListener("keydown", onKey);
  card.addEventListener("pointerdown", begin);
  card.addEventListener("pointermove", move);
  for (const type of ["pointerup", "pointercancel", "pointerleave"] as const) {
    card.addEventListener(type, end);
  }
}
