import { Tavrin } from "../../../core/tavrin";

/** Lets an element slide to its place in a new layout, from where it was on the screen before. */
export function glideFrom(element: Element, spot: DOMRect): void {
  if (Tavrin.ui.reduceMotion() || !element.animate) return;
  const { left, top, width, height } = element.getBoundingClientRect();
  const x = spot.left + spot.width / 2 - left - width / 2;
  const y = spot.top + spot.height / 2 - top - height / 2;
  if (Math.hypot(x, y) < 1) return;
  const from = `translate(${x}px, ${y}px) scale(${spot.width / width})`;
  element.animate({ transform: [from, "none"] }, { duration: 300, easing: "ease-in-out" });
}
