import { Tavrin } from "../../core/tavrin";
import { makeTimer } from "../../game-kit/time/timer";

const LEVEL = 3; // degrees that count as held straight
const FULL = 25; // degrees for full speed
const PATIENCE = 2000; // ms until a device that says nothing is taken to have no sensor

/** Some phones send no readings until the player has allowed it, which only a tap may ask for. */
type Guarded = { requestPermission?(): Promise<string> };

/** Steering by the phone's tilt. `onMissing` is told when the phone won't give any. */
export function makeTilt(onMissing: () => void) {
  const watch = makeTimer();
  let way: number | null = null; // null until a reading has come

  function read({ beta, gamma }: DeviceOrientationEvent): void {
    if (gamma === null) return;
    const turned = screen.orientation?.angle ?? window.orientation ?? 0;
    const sideways = turned === 90 ? 1 : turned === 270 || turned === -90 ? -1 : 0;
    const degrees = sideways ? sideways * (beta ?? 0) : gamma;
    way = Math.sign(degrees) * Tavrin.clamp((Math.abs(degrees) - LEVEL) / (FULL - LEVEL), 0, 1);
  }

  function listen(): void {
    addEventListener("deviceorientation", read);
    watch.after(PATIENCE, () => way === null && onMissing());
  }

  /** Listens once the player has allowed it, where that is needed. */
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
    /** From -1, full left, to 1. */
    way: (): number => way ?? 0,
  };
}
