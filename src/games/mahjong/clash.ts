import { Tavrin } from "../../core/tavrin";
import { towards } from "./brushes";
import { sideOf } from "./sizes";

const FLY_MS = 360;
const HOLD_MS = 220;
const FADE_MS = HOLD_MS + 160;
const DEPTH = 4; // thickness of a flying tile, in px

const px = (length: number) => `${length}px`;

/** Makes copies of matched pairs collide in the centre of the view. Play continues meanwhile. */
export function makeClashes(view: HTMLElement) {
  const middle = Tavrin.el("div", { class: "mj-clashes", "aria-hidden": "true" });
  document.body.append(middle); // the view would clip the pairs

  /** Call it when the view has changed its size. */
  function centre(): void {
    const { left, top, width, height } = view.getBoundingClientRect();
    Object.assign(middle.style, { left: px(left + width / 2), top: px(top + height / 2) });
  }

  /** Adds an element. Its position is relative to the centre of the view. */
  function overlay(look: string, left: number, top: number, width: number, height: number) {
    const style = { left: px(left), top: px(top), width: px(width), height: px(height) };
    return middle.appendChild(Tavrin.el("div", { class: `mj-overlay ${look}`, style }));
  }

  /** Returns how long the collision can be seen, in ms. */
  function clash(tiles: HTMLElement[]): number {
    if (Tavrin.ui.reduceMotion()) {
      Tavrin.feedback("flint");
      return 0;
    }
    const meeting = middle.getBoundingClientRect();
    const pair = tiles.map((tile) => ({ tile, box: tile.getBoundingClientRect() }));
    const { width, height } = pair[1].box;
    const w = Math.min(Math.max(44, 1.8 * width), view.clientWidth / 5, 96);
    const h = (w * height) / width;

    // the tile further left lands on the left, so that their paths don't cross
    const copies = pair
      .sort((a, b) => a.box.left - b.box.left)
      .map(({ tile, box }, side) => {
        const left = (side - 1) * w;
        const top = -h / 2;
        const copy = overlay("mj-flying", left, top, w, h);
        copy.innerHTML = tile.innerHTML;
        copy.style.setProperty("--depth", px(DEPTH));
        copy.style.setProperty("--side", sideOf(DEPTH));
        const shift = (x: number, y: number, scale: number) =>
          `translate(${x}px, ${y}px) scale(${scale})`;
        const way = [
          {
            transform: shift(
              box.left - meeting.left - left,
              box.top - meeting.top - top,
              box.width / w,
            ),
          },
          { transform: shift((side ? 0.12 : -0.12) * w, 0, 1), offset: 0.78 },
          { transform: shift(0, 0, 1) },
        ];
        copy.animate(way, { duration: FLY_MS, easing: "cubic-bezier(0.3, 0.7, 0.4, 1)" });
        const fading = copy.animate(
          { opacity: [1, 1, 0] },
          { delay: FLY_MS, duration: FADE_MS, fill: "both" },
        );
        fading.onfinish = () => copy.remove();
        return copy;
      });
    setTimeout(() => {
      if (!copies[0].isConnected) return; // the pair is back on the table
      Tavrin.feedback("flint");
      burst(Math.max(28, 0.9 * h));
    }, FLY_MS);
    return FLY_MS + FADE_MS;
  }

  function burst(r: number): void {
    const rays = Array.from({ length: 10 }, (_, k) => {
      const angle = 108 + 36 * k;
      const ray = `M${towards(0, 0, 6, angle)}L${towards(0, 0, k % 2 ? 15 : 19, angle)}`;
      return `<path d="${ray}" stroke="${k % 2 ? "#F2C14E" : "#E8913A"}"/>`;
    });
    const spark = overlay("mj-spark", -r, -r, 2 * r, 2 * r);
    spark.innerHTML =
      '<svg viewBox="-20 -20 40 40" stroke-width="2.2" stroke-linecap="round">' +
      `<circle r="4" fill="#FFF6D8"/>${rays.join("")}</svg>`;
    const frames = [
      { transform: "scale(0.4)", opacity: 1 },
      { opacity: 1, offset: 0.6 },
      { transform: "scale(1.25)", opacity: 0 },
    ];
    spark.animate(frames, { duration: FADE_MS, fill: "both" }).onfinish = () => spark.remove();
  }

  return {
    centre,
    clash,
    /** Removes the pairs in the air. */
    clear(): void {
      middle.textContent = "";
    },
  };
}
