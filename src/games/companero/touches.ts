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
/** This many touches within this time make the companion dizzy. */
const DIZZYING_TOUCHES = 5;
const DIZZYING_MS = 3000;

/** Lengths of a finger's stroke, in pixels. */
const HEART_STEP = 30; // from one heart to the next
const CUDDLE_LENGTH = 40; // from here on it counts as care
const TAP_LENGTH = 10; // anything longer is no tap
const CLICK_MS = 400; // the click that follows a stroke arrives within this time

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
  heartAt: number; // stroke length at the last heart
  counted: boolean;
}

interface TouchNeeds {
  stage: Stage;
  care: CompanionCare;
  moods: Moods;
  sounds: CompanionSounds;
  answers: Answers;
}

/** Handles taps on the companion and strokes across it. */
export function followTouches({ stage, care, moods, sounds, answers }: TouchNeeds): void {
  const { card } = stage;
  let touches: number[] = []; // times of recent touches, in ms
  let lastTouch = Number.NEGATIVE_INFINITY;
  let lastReaction = "";
  let stroke: Stroke | null = null;
  const strokeClick = makeTimer(); // while it runs, a click is the end of a stroke

  function touch(): void {
    const now = performance.now();
    const isDouble = now - lastTouch < DOUBLE_MS;
    lastTouch = now;
    touches = [...touches.filter((time) => now - time < DIZZYING_MS), now];
    stage.speak();
    care.hecho({ accion: "tocar" });
    Tavrin.feedback("tap");

    if (touches.length >= DIZZYING_TOUCHES) {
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
    // browsers capture touches; without releasing them there would be no `pointerleave`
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
    if (stroke.length < CUDDLE_LENGTH || stroke.counted) return;
    stroke.counted = true;
    Tavrin.haptic("select");
    answers.tend("acariciar");
  }

  function end({ pointerId }: PointerEvent): void {
    if (stroke?.pointer !== pointerId) return;
    if (stroke.length > TAP_LENGTH) strokeClick.after(CLICK_MS, () => {});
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
