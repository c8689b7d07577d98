import { el } from "../dom";
import { clamp } from "../random";

interface FlightNeeds {
  cards: {
    paced: boolean; // whether this page's flights follow the player's card speed
    speed(): number;
  };
  ui: { reduceMotion(): boolean };
}

/** A rectangle in the window, in page pixels. */
export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface FlyOptions {
  ms?: number;
  delay?: number;
  /** Whether the node is a card that turns face up on its way. */
  flip?: boolean;
  easing?: string;
  /** Runs when the flight has ended or was cancelled. */
  onDone?(): void;
}

export interface SendOptions {
  ms?: number;
  delay?: number;
  scale?: number; // size at arrival
  fade?: boolean; // false keeps the node opaque
}

/** The point of a flight, from 0 to 1, at which a turning card arrives edge-on and opens. */
const EDGE_ON = 0.62;

/** Animates cards and pieces on their way. The page already shows the new state. */
export function makeFlights(core: FlightNeeds) {
  const flights = new WeakMap<Element, Animation>(); // the latest one of each node
  const running = new Set<Animation>();

  // flights were measured in the old window
  if (typeof window !== "undefined") {
    window.addEventListener("resize", () => running.forEach((flight) => void flight.finish()));
  }

  const paced = (ms: number) => Math.round(ms * (core.cards.paced ? core.cards.speed() : 1));

  /** Ends a node's flight. It would distort measurements, and keep the node where it was sent. */
  function land(node: Element): void {
    const flight = flights.get(node);
    if (flight?.playState === "finished" && flight.effect) {
      // its `finish` event has been sent, and cancelling would send another event
      flight.effect.updateTiming({ fill: "none" });
    } else {
      flight?.cancel();
    }
  }

  /**
   * Starts a flight at once, but sets its keyframes only after the calling script has finished: a
   * deal then measures all its cards before the first one moves. Otherwise, measuring each card
   * would make the browser lay out the whole page again.
   */
  function start(node: HTMLElement, frames: Keyframe[], timing: KeyframeEffectOptions): Animation {
    // web views of 2020 can't set keyframes later
    const canWait =
      typeof KeyframeEffect === "function" && "setKeyframes" in KeyframeEffect.prototype;
    const flight = node.animate(canWait ? [] : frames, timing);
    flights.set(node, flight);
    running.add(flight);
    for (const end of ["finish", "cancel"]) {
      flight.addEventListener(end, () => running.delete(flight));
    }
    const effect = flight.effect as KeyframeEffect;
    if (canWait) void Promise.resolve().then(() => effect.setKeyframes(frames));
    return flight;
  }

  /** Makes a node that is already in its place appear to fly there from somewhere else. */
  function fly(
    node: HTMLElement | null | undefined,
    from: Element | Box | null | undefined,
    options: FlyOptions = {},
  ): Animation | null {
    if (!node?.animate || !from || core.ui.reduceMotion()) return null;
    const source = boxOf(from);
    land(node);
    const place = boxOf(node);
    if (!place.width || !place.height) return null;

    const { flip, easing = "cubic-bezier(.2,.7,.3,1)", onDone } = options;
    const duration = paced(options.ms || 300);
    const delay = paced(options.delay ?? 0);
    const own = ownTransform(node);
    const scale = source.width ? clamp(source.width / place.width, 0.25, 1.25) : 1;
    const frames: Keyframe[] = [
      { transform: `${move(place, source)} ${own} scale(${scale.toFixed(3)})` },
      { transform: own || "none" },
    ];
    // a turning card flies at an even speed, so that it can be seen; only its opening is eased
    if (flip) {
      frames.splice(1, 0, { offset: EDGE_ON, transform: `${own} scale(.02, 1.06)`, easing });
    }
    const flight = start(node, frames, {
      duration,
      delay,
      easing: flip ? "linear" : easing,
      fill: "backwards",
    });
    node.style.pointerEvents = "none"; // a press is meant for what the node flies over
    const cover = flip ? coverFor(duration, delay) : null;
    if (cover) void Promise.resolve().then(() => node.append(cover));
    const done = () => {
      flight.removeEventListener("finish", done);
      flight.removeEventListener("cancel", done);
      cover?.remove();
      if (flights.get(node) === flight) node.style.pointerEvents = "";
      onDone?.();
    };
    flight.addEventListener("finish", done);
    flight.addEventListener("cancel", done);
    return flight;
  }

  /** Makes a node fly away. It stays where it was sent until the page is redrawn. */
  function sendTo(
    node: HTMLElement | null | undefined,
    to: Element | Box | null | undefined,
    options: SendOptions = {},
  ): Animation | null {
    if (!node?.animate || !to || core.ui.reduceMotion()) return null;
    const now = ownTransform(node); // somewhere on its way if it is still flying
    land(node);
    const place = boxOf(node);
    if (!place.width) return null;

    const own = ownTransform(node);
    const arrived = `${move(place, boxOf(to))} ${own} scale(${options.scale || 0.4})`;
    return start(
      node,
      [
        { transform: now || "none", opacity: 1 },
        { transform: arrived, opacity: options.fade === false ? 1 : 0.2 },
      ],
      {
        duration: paced(options.ms || 320),
        delay: paced(options.delay ?? 0),
        easing: "cubic-bezier(.5,0,.75,0)",
        fill: "both",
      },
    );
  }

  return { fly, sendTo };
}

const boxOf = (place: Element | Box): Box =>
  place instanceof Element ? place.getBoundingClientRect() : place;

/** The CSS transform that moves something from the centre of one box to the centre of another. */
function move(from: Box, to: Box): string {
  const x = to.left + to.width / 2 - from.left - from.width / 2;
  const y = to.top + to.height / 2 - from.top - from.height / 2;
  return `translate(${x.toFixed(1)}px, ${y.toFixed(1)}px)`;
}

/** The node's current CSS transform, or an empty text. */
function ownTransform(node: Element): string {
  const { transform } = getComputedStyle(node);
  return transform === "none" ? "" : transform;
}

/** A card back over the face. The style hides it after half of `--turn-ms`, at `EDGE_ON`. */
function coverFor(duration: number, delay: number): HTMLElement {
  return el("div", {
    class: "tv-pback tv-turnback",
    "aria-hidden": "true",
    style: {
      "--turn-ms": `${Math.round(2 * EDGE_ON * duration)}ms`,
      "animation-delay": `${delay}ms`,
    },
  });
}
