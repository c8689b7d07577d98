import { Tavrin } from "../../core/tavrin";

const GLIDE_MS = 240;

/** Lets an element glide to its place in a new layout, from where it was on the screen before. */
export const glideFrom = (element: Element, spot: DOMRect): void =>
  glide(element, spot, element.getBoundingClientRect());

/** Runs a redraw, then lets the elements that it has moved glide to their new places. */
export function gliding<Result>(elements: Element[], redraw: () => Result): Result {
  const places = () => elements.map((element) => element.getBoundingClientRect());
  const before = places();
  const result = redraw();
  const now = places(); // all before the first glide, or the browser would lay out the page for each
  elements.forEach((element, i) => void glide(element, before[i], now[i]));
  return result;
}

function glide(element: Element, from: DOMRect, to: DOMRect): void {
  const isSeen = to.right > 0 && to.left < innerWidth && to.bottom > 0 && to.top < innerHeight;
  if (!isSeen || !from.width || !to.width || Tavrin.ui.reduceMotion() || !element.animate) return;
  const x = from.left + from.width / 2 - to.left - to.width / 2;
  const y = from.top + from.height / 2 - to.top - to.height / 2;
  if (Math.hypot(x, y) < 1) return;
  const start = `translate(${x}px, ${y}px) scale(${from.width / to.width})`;
  element.animate([{ transform: start }, { transform: "none" }], {
    duration: Tavrin.cards.paced ? Tavrin.cards.pace(GLIDE_MS) : GLIDE_MS,
    easing: "ease-out",
    composite: "add", // to a flight that is still under way
  });
}
