import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { gliding } from "../../game-kit/boards/glide";
import { svgPips } from "../../game-kit/boards/pips";
import { keepFocus } from "../../game-kit/input/focus";
import { keyOf, type Tile } from "./tiles";

/** How a tile in the rack is shown. */
export interface Standing {
  isLifted: boolean;
  isDead: boolean; // fits nowhere
}

interface Held {
  key: string;
  node: HTMLButtonElement;
}

const GAP = 4; // pixels between tiles
/** Tiles that would be narrower than this in one row go into two: a thumb must be able to hit them. */
const MIN_WIDTH = 28;
/** Tiles in two rows are slightly smaller, to leave more room for the table. */
const MAX_WIDTH_IN_TWO_ROWS = 33;
const DEAL_GAP_MS = 40;
const FLIGHT_MS = 220;

/** Fits tiles into one row, or two if they would be too narrow. `widest` is their maximum width. */
export function fitRack(count: number, room: number, widest: number) {
  const inRow = (tiles: number) => room / tiles - GAP;
  const isOneRow = inRow(count) >= Math.min(widest, MIN_WIDTH);
  const perRow = isOneRow ? count : Math.ceil(count / 2);
  const widthLimit = isOneRow ? widest : Math.min(widest, MAX_WIDTH_IN_TWO_ROWS);
  const width = Math.floor(10 * Math.min(inRow(perRow), widthLimit)) / 10; // rounded down to fit
  return { perRow, width };
}

/** The drawing of an upright tile, 40 wide and 76 high. */
export function tileSvg([a, b]: Tile): string {
  const half = { x: 20, step: 10, radius: 3.6 };
  return (
    '<svg viewBox="0 0 40 76" aria-hidden="true">' +
    '<rect class="dm-face" x="2" y="2" width="36" height="72" rx="7"/>' +
    '<path class="dm-divider" d="M8 38h24"/>' +
    `<g class="dm-pips">${svgPips(a, { ...half, y: 20 })}${svgPips(b, { ...half, y: 56 })}</g></svg>`
  );
}

/** The player's tiles. Each keeps its button, so that a redraw never interrupts a press. */
export function makeRack(
  label: string,
  nameOf: (t: Tile) => string,
  onTap: (place: number) => void,
) {
  const { el, ui } = Tavrin;
  const row = el("div", { class: "dm-row" });
  const root = el("div", { class: "dm-hand", role: "group", "aria-label": label }, row);
  let hand: Tile[] = [];
  let held: Held[] = [];

  followSize(root, layOut, true);

  function takeUp(t: Tile): Held {
    const attributes = { class: "dm-tile", type: "button", "aria-label": nameOf(t), tabindex: "0" };
    const node = el("button", { ...attributes, html: tileSvg(t) });
    const key = keyOf(t);
    node.addEventListener("click", () => onTap(held.findIndex((one) => one.key === key)));
    return { key, node };
  }

  function layOut(): void {
    if (!held.length) return;
    const widest = Number.parseFloat(getComputedStyle(root).getPropertyValue("--widest")) || 40;
    const { perRow, width } = fitRack(held.length, root.clientWidth || 336, widest);
    row.style.setProperty("--tile", `${width}px`);
    row.style.maxWidth = `${Math.ceil(perRow * (width + GAP)) + 1}px`;
  }

  /**
   * Shows these tiles. A different array means a different hand. New tiles fly in from the element
   * `from`, if given.
   */
  function show(tiles: Tile[], stands: (t: Tile, place: number) => Standing, from?: Element) {
    const before = held;
    const kept = new Map(tiles === hand ? held.map((one) => [one.key, one]) : []);
    hand = tiles;
    held = tiles.map((t) => kept.get(keyOf(t)) ?? takeUp(t));
    if (held.length !== before.length || held.some((one, place) => one !== before[place])) {
      const staying = before.filter((one) => held.includes(one)).map(({ node }) => node);
      gliding(staying, () => {
        keepFocus(row, () => {
          for (const one of before) if (!held.includes(one)) one.node.remove();
          for (const { node } of held) if (!node.parentNode) row.append(node);
        });
        layOut();
      });
    }
    held.forEach(({ node }, place) => {
      const { isLifted, isDead } = stands(tiles[place], place);
      node.setAttribute("aria-pressed", String(isLifted));
      node.classList.toggle("dm-tile--dead", isDead);
    });
    if (!from) return;
    const { left, top, width, height } = from.getBoundingClientRect();
    const middle = { left: left + width / 2, top, width: 1, height }; // narrow: they grow on their way
    held
      .filter(({ key }) => !kept.has(key))
      .forEach(({ node }, i) => {
        ui.fly(node, middle, { ms: FLIGHT_MS, delay: i * DEAL_GAP_MS });
      });
  }

  return {
    root,
    show,
    nodeOf: (place: number): HTMLButtonElement | undefined => held[place]?.node,
    /** Focuses a tile if a button has the focus, because the next Enter isn't meant for that one. */
    moveFocus(place: number): void {
      if (document.activeElement instanceof HTMLButtonElement) {
        held[place]?.node.focus({ preventScroll: true });
      }
    },
  };
}
