import type { Sound } from "../audio/sounds";
import type { AppStore } from "../player/state";
import { isRepeat } from "../ui/press-keys";

interface HapticsNeeds {
  audio: { sfx(name: Sound): void };
}

/** Milliseconds of vibration and pause, alternating. */
const HAPTICS = {
  tap: [8],
  select: [5],
  success: [12, 40, 18],
  error: [26, 60, 26],
  win: [10, 40, 10, 40, 30],
  warn: [16],
};

/** The vibration for each kind of feedback. The sound has the same name as the kind. */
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
  // things that the player isn't touching
  whoosh: null,
  roll: null,
  pin: null,
} as const;

export type Haptic = keyof typeof HAPTICS;
export type Feedback = keyof typeof FEEDBACK;

export function makeHaptics(core: HapticsNeeds, app: AppStore) {
  /** Vibrates in a pattern. Unknown names get the pattern of a tap. */
  function haptic(type: Haptic): void {
    if (!app.state.settings.haptics) return;
    try {
      // browsers log an error if a page vibrates before the player has touched it
      if (navigator.userActivation?.hasBeenActive === false) return;
      navigator.vibrate?.(HAPTICS[type] ?? HAPTICS.tap);
    } catch {
      // the device refuses to vibrate
    }
  }

  /**
   * Responds to the player with a sound and a vibration. Unknown kinds get those of a tap. A key
   * that is held down gets "bad" feedback only once.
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
