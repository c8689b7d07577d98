import { el } from "../dom";
import { clamp } from "../random";

interface FlightNeeds {
  cards: {
    paced: boolean; // whether this page's flights follow the player's card pace
    speed(): number;
  };
  ui: { reduceMotion(): boolean };
}

/** A place in the window, in page pixels. */
export interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface FlyOptions {
  ms?: number;
  delay?: number;
  /** The node is a card that turns face up on its way. */
  flip?: boolean;
  easing?: string;
  /** Runs when the flight has ended or was broken off. */
  onDone?(): void;
}

export interface SendOptions {
  ms?: number;
  delay?: number;
  scale?: number; // size at arrival
  fade?: boolean; // false keeps the node opaque
}

/** The share of a flight after which a turning card stands edge-on in its place, and opens. */
const TURN = 0.62;

/** Flights of cards and pieces. The page shows the new state already; they only dress the way. */
export function makeFlights(core: FlightNeeds) {
  const flights = new WeakMap<Element, Animation>(); // the last one of each node

  const paced = (ms: number) => Math.round(ms * (core.cards.paced ? core.cards.speed() : 1));

  /** Ends a node's flight, which would falsify its measure and hold it where it was sent. */
  function land(node: Element): void {
    const flight = flights.get(node);
    if (flight?.playState === "finished" && flight.effect) {
      // it has told its end: cancelling it would tell it a second time
      flight.effect.updateTiming({ fill: "none" });
    } else {
      flight?.cancel();
    }
  }

  /**
   * A flight runs at once, but gets its way when the calling script has run: a deal measures all its
   * cards before the first one moves. A measure after each start would lay out the whole page anew.
   */
  function start(node: HTMLElement, frames: Keyframe[], timing: KeyframeEffectOptions): Animation {
    // web views of 2020 know no such thing
    const canWait =
      typeof KeyframeEffect === "function" && "setKeyframes" in KeyframeEffect.prototype;
    const flight = node.animate(canWait ? [] : frames, timing);
    flights.set(node, flight);
    const effect = flight.effect as KeyframeEffect;
    if (canWait) void Promise.resolve().then(() => effect.setKeyframes(frames));
    return flight;
  }

  /** Lets a node, which stands in its place already, seem to come from another one. */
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
    // the turn itself runs evenly, so that the card is seen on its way; only the opening is eased
    if (flip) frames.splice(1, 0, { offset: TURN, transform: `${own} scale(.02, 1.06)`, easing });
    const flight = start(node, frames, {
      duration,
      delay,
      easing: flip ? "linear" : easing,
      fill: "backwards",
    });
    node.style.pointerEvents = "none"; // a press is meant for what lies beneath its way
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

  /** Sends a node away; it stays there until the page draws anew. */
  function sendTo(
    node: HTMLElement | null | undefined,
    to: Element | Box | null | undefined,
    options: SendOptions = {},
  ): Animation | null {
    if (!node?.animate || !to || core.ui.reduceMotion()) return null;
    const now = ownTransform(node); // somewhere on its way when it is still flying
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

/** The way from one box's centre to another's. */
function move(from: Box, to: Box): string {
  const x = to.left + to.width / 2 - from.left - from.width / 2;
  const y = to.top + to.height / 2 - from.top - from.height / 2;
  return `translate(${x.toFixed(1)}px, ${y.toFixed(1)}px)`;
}

/** What the node's style does to it, to be kept under the flight; empty for nothing. */
function ownTransform(node: Element): string {
  const { transform } = getComputedStyle(node);
  return transform === "none" ? "" : transform;
}

/** A card back over the face. Its style shows it for the first half of its time. */
function coverFor(duration: number, delay: number): HTMLElement {
  return el("div", {
    class: "tv-pback tv-turnback",
    "aria-hidden": "true",
    style: {
      "--turn-ms": `${Math.round(2 * TURN * duration)}ms`,
      "animation-delay": `${delay}ms`,
    },
  });
}
