import { capture, isOnButton } from "./pointers";

export interface ZonesOptions<Zone> {
  /** Where fingers can touch down. Give it `touch-action: none`. */
  area: HTMLElement;
  /** The zone that a pointer is over. */
  zoneAt(event: PointerEvent): Zone;
  /** Called when a finger touches down. Returning false ignores the finger. */
  onDown?(): boolean;
}

/**
 * Tracks which zones of the screen are held, by any number of fingers. They can slide from one zone
 * to another.
 */
export function trackZones<Zone>({ area, zoneAt, onDown }: ZonesOptions<Zone>) {
  const fingers = new Map<number, Zone>(); // by pointer id
  let held: Zone[] = [];

  function put(event: PointerEvent): void {
    fingers.set(event.pointerId, zoneAt(event));
    held = [...fingers.values()];
  }

  function lift({ pointerId }: PointerEvent): void {
    fingers.delete(pointerId);
    held = [...fingers.values()];
  }

  area.addEventListener("pointerdown", (event) => {
    if (isOnButton(event) || event.button > 0) return;
    event.preventDefault();
    if (onDown?.() === false) return;
    put(event);
    capture(area, event);
  });
  area.addEventListener("pointermove", (event) => fingers.has(event.pointerId) && put(event));
  area.addEventListener("pointerup", lift);
  area.addEventListener("pointercancel", lift);
  area.addEventListener("contextmenu", (event) => event.preventDefault());

  return {
    isHeld: (zone: Zone): boolean => held.includes(zone),
    /** Forgets the fingers that are down. */
    release(): void {
      fingers.clear();
      held = [];
    },
  };
}
