import { Tavrin } from "../../core/tavrin";

const SIDES = ["left", "right", "top", "bottom"] as const;

/**
 * A frame around a box that scrolls. It shows on which sides the box holds more than can be seen;
 * `markEdges` looks anew, as is due when the sizes or the content have changed. `look` is a class.
 */
export function makeScrollFrame(scroll: HTMLElement, look: string) {
  const { el } = Tavrin;
  const marks = SIDES.map((side) =>
    el("i", { class: `tv-more tv-more--${side}`, "aria-hidden": "true" }),
  );
  const root = el("div", { class: `tv-scrollframe ${look}` }, [scroll, ...marks]);

  /** Boxes are compared, since older web views count a scroll offset from right to left in other ways. */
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
