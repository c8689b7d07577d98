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

  /** Ends a flight at once. */
  function land(): void {
    flight?.cancel();
    flight = null;
    button.classList.remove("ws-tube--fly");
  }

  /** Flies to another tube's cell, tips, and returns. Measures the cells, because they never move. */
  function flyTo(target: HTMLElement): void {
    land();
    const from = cell.getBoundingClientRect();
    const to = target.getBoundingClientRect();
    const { offsetWidth: width, offsetHeight: height } = button;
    const side = to.left >= from.left ? 1 : -1;
    const dx = to.left - from.left - side * 0.35 * width;
    const dy = to.top - from.top - 0.5 * width - 0.15 * height;
    const pose = (offset: number, x: number, y: number, turn: number) => ({
      offset,
      transform: `translate(${x}px, ${y}px) rotate(${turn}deg)`,
      easing: "ease-in-out",
    });
    const tipped = [0.35, 0.7].map((offset) => pose(offset, dx, dy, side * 72));
    button.classList.add("ws-tube--fly");
    flight = button.animate(
      [pose(0, 0, -0.14 * height, 0), ...tipped, pose(1, 0, 0, 0)],
      FLIGHT_MS,
    );
    flight.onfinish = land;
  }

  // the cell receives the taps, even while its tube is away
  const cell = el("div", { class: "ws-cell", onclick: onTap }, button);
  return { cell, button, fill, flyTo, land };
}
