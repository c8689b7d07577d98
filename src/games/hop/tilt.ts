import { Tavrin } from "../../core/tavrin";
import { makeTimer } from "../../game-kit/time/timer";

const LEVEL_DEGREES = 3; // up to here, the phone counts as held straight
const FULL_DEGREES = 25; // from here on, Hop goes at full speed
const SILENCE_MS = 2000; // a device silent for this long is taken to have no sensor

/** Some phones send no readings until the player allows it, and only a tap may ask for that. */
type Guarded = { requestPermission?(): Promise<string> };

/** Steers by the phone's tilt. `onMissing` is called if the phone gives no readings. */
export function makeTilt(onMissing: () => void) {
  const watch = makeTimer();
  let way: number | null = null; // null until the first reading

  function read({ beta, gamma }: DeviceOrientationEvent): void {
    if (gamma === null) return;
    const turned = screen.orientation?.angle ?? window.orientation ?? 0;
    const sideways = turned === 90 ? 1 : turned === 270 || turned === -90 ? -1 : 0;
    const degrees = sideways ? sideways * (beta ?? 0) : gamma;
    way =
      Math.sign(degrees) *
      Tavrin.clamp((Math.abs(degrees) - LEVEL_DEGREES) / (FULL_DEGREES - LEVEL_DEGREES), 0, 1);
  }

  function listen(): void {
    addEventListener("deviceorientation", read);
    watch.after(SILENCE_MS, () => way === null && onMissing());
  }

  /** Asks for permission where that is needed, then starts to listen. */
  async function ask(): Promise<void> {
    const sensor = window.DeviceOrientationEvent as Guarded | undefined;
    try {
      if (!sensor?.requestPermission || (await sensor.requestPermission()) === "granted") listen();
      else onMissing();
    } catch {
      onMissing();
    }
  }

  return {
    listen,
    ask,
    /** The steering, from -1 (full left) to 1. */
    way: (): number => way ?? 0,
  };
}
