import type { Sound } from "../audio/sounds";
import type { AppStore } from "../player/state";
import { isRepeat } from "../ui/press-keys";

interface HapticsNeeds {
  audio: { sfx(name: Sound): void };
}

/** Milliseconds of vibration and pause in turn. */
const HAPTICS = {
  tap: [8],
  select: [5],
  success: [12, 40, 18],
  error: [26, 60, 26],
  win: [10, 40, 10, 40, 30],
  warn: [16],
};

/** The vibration of each kind of feedback; its sound has the kind's own name. */
const FEEDBACK = {
  tap: "tap",
  select: "select",
  good: "success",
  bad: "error",
  win: "win",
  coin: "success",
  place: "tap",
  clack: "tap",
  flint: "tap",
  thud: "tap",
  // nothing that the player touched
  whoosh: null,
  roll: null,
  pin: null,
} as const;

export type Haptic = keyof typeof HAPTICS;
export type Feedback = keyof typeof FEEDBACK;

export function makeHaptics(core: HapticsNeeds, app: AppStore) {
  /** Vibrates a pattern; a name that the table lacks gives the tap. */
  function haptic(type: Haptic): void {
    if (!app.state.settings.haptics) return;
    try {
      // browsers log an error for a page that vibrates before anybody has touched it
      if (navigator.userActivation?.hasBeenActive === false) return;
      navigator.vibrate?.(HAPTICS[type] ?? HAPTICS.tap);
    } catch {
      // a device that refuses goes without
    }
  }

  /**
   * Answers the player with a sound and a vibration; a kind that the table lacks gives the tap. A held
   * key that finds no way is told so once.
   */
  function feedback(kind: Feedback): void {
    if (kind === "bad" && isRepeat()) return;
    const known = kind in FEEDBACK ? kind : "tap";
    core.audio.sfx(known);
    const vibration = FEEDBACK[known];
    if (vibration) haptic(vibration);
  }

  return { haptic, feedback };
}
