import { Tavrin } from "../../core/tavrin";

const SIDES = ["left", "right", "top", "bottom"] as const;

/**
 * A frame around a scrolling box that marks the sides where there is more to see. Call `markEdges`
 * when the box or its content has changed. `look` is a class name.
 */
export function makeScrollFrame(scroll: HTMLElement, look: string) {
  const { el } = Tavrin;
  const marks = SIDES.map((side) =>
    el("i", { class: `tv-more tv-more--${side}`, "aria-hidden": "true" }),
  );
  const root = el("div", { class: `tv-scrollframe ${look}` }, [scroll, ...marks]);

  /** Compares boxes, since older web views count right-to-left scroll offsets differently. */
  function markEdges(): void {
    const seen = scroll.getBoundingClientRect();
    const first = scroll.firstElementChild?.getBoundingClientRect() ?? seen;
    const last = scroll.lastElementChild?.getBoundingClientRect() ?? seen;
    const hidden = [
      seen.left - first.left,
      last.right - seen.right,
      seen.top - first.top,
      last.bottom - seen.bottom,
    ];
    marks.forEach(({ classList }, i) => void classList.toggle("tv-more--on", hidden[i] > 1));
  }

  scroll.addEventListener("scroll", markEdges, { passive: true });
  return { root, markEdges };
}
