import { Tavrin } from "../../core/tavrin";
import { LIQUID, markOf } from "./liquids";
import { full, type Tube } from "./tubes";

const FLIGHT_MS = 680;
/** From the start of a flight until the tube has tipped and the colour flows. */
export const FLOW_MS = 0.35 * FLIGHT_MS;

/** One glass tube in its cell. */
export function makeTube(onTap: () => void) {
  const { el } = Tavrin;
  const glass = el("span", { class: "ws-glass" });
  const button = el("button", { class: "ws-tube", type: "button" }, glass);
  let shown = "";
  let flight: Animation | null = null;

  /** Shows these layers. The top `fresh` ones grow in. */
  function fill(layers: Tube, fresh = 0): void {
    if (shown === layers.join()) return;
    shown = layers.join();
    const makeLayer = (color: number, i: number) =>
      el("span", {
        class: i < layers.length - fresh ? "ws-layer" : "ws-layer ws-layer--in",
        style: { "background-color": LIQUID[color][0] },
        html: `<svg viewBox="0 0 10 10" aria-hidden="true">${markOf(color)}</svg>`,
      });
    glass.textContent = "";
    glass.append(...layers.map(makeLayer));
    button.classList.toggle("ws-tube--done", full(layers));
    button.classList.toggle("ws-tube--filling", fresh > 0);
  }

  /** Ends a flight, wherever the tube is: the transition of its style brings it to its place. */
  function land(): void {
    if (!flight) return;
    const { style } = button;
    style.transition = "none";
    style.transform = getComputedStyle(button).transform;
    flight.cancel();
    flight = null;
    button.getBoundingClientRect(); // forces a layout, or the transition would not start from here
    style.transition = "";
    style.transform = "";
    button.classList.remove("ws-tube--fly");
  }

  /** Flies to another tube's cell, tips, and returns. Measures the cells, because they never move. */
  function flyTo(target: HTMLElement): void {
    const { transform } = getComputedStyle(button);
    flight?.cancel();
    const from = cell.getBoundingClientRect();
    const to = target.getBoundingClientRect();
    const { offsetWidth: width, offsetHeight: height } = button;
    const reach = 0.8 * height; // of the tipped tube, to the side of its target
    const isRoomRight = to.right + reach <= innerWidth;
    const side = to.left < reach || (to.left < from.left && isRoomRight) ? -1 : 1;
    const dx = to.left - from.left - side * 0.35 * width;
    const dy = to.top - from.top - 0.5 * width - 0.15 * height;
    const tipped = `translate(${dx}px, ${dy}px) rotate(${side * 72}deg)`;
    button.classList.add("ws-tube--fly");
    flight = button.animate(
      [
        { transform, easing: "ease-in-out" },
        { transform: tipped, offset: 0.35 },
        { transform: tipped, offset: 0.7, easing: "ease-in-out" },
        { transform: "none" },
      ],
      { duration: FLIGHT_MS, fill: "forwards" },
    );
    flight.onfinish = land;
  }

  // the cell receives the taps, even while its tube is away
  const cell = el("div", { class: "ws-cell", onclick: onTap }, button);
  return { cell, button, fill, flyTo, land };
}
