import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { svgPips } from "../../game-kit/boards/pips";
import { keepFocus } from "../../game-kit/input/focus";
import { keyOf, type Tile } from "./tiles";

/** How a tile of the rack stands. */
export interface Standing {
  isLifted: boolean;
  isDead: boolean; // it fits nowhere
}

interface Held {
  key: string;
  node: HTMLButtonElement;
}

const GAP = 4; // pixels between tiles
/** A tile gets no narrower for the sake of one row: a thumb has to hit it. */
const NARROWEST = 28;
/** Two rows of tiles are a little smaller, and leave more room to the table. */
const WIDEST_IN_ROWS = 33;
const DEAL_GAP_MS = 40;
const FLIGHT_MS = 220;

/** Fits so many tiles into one row, or else into two. `widest` is the width of a tile with room. */
export function fitRack(count: number, room: number, widest: number) {
  const inRow = (tiles: number) => room / tiles - GAP;
  const isOneRow = inRow(count) >= Math.min(widest, NARROWEST);
  const perRow = isOneRow ? count : Math.ceil(count / 2);
  const most = isOneRow ? widest : Math.min(widest, WIDEST_IN_ROWS);
  const width = Math.floor(10 * Math.min(inRow(perRow), most)) / 10; // rounded up, the last one wraps
  return { perRow, width };
}

/** A standing tile, drawn 40 wide and 76 high. */
export function tileSvg([a, b]: Tile): string {
  const half = { x: 20, step: 10, radius: 3.6 };
  return (
    '<svg viewBox="0 0 40 76" aria-hidden="true">' +
    '<rect class="dm-face" x="2" y="2" width="36" height="72" rx="7"/>' +
    '<path class="dm-divider" d="M8 38h24"/>' +
    `<g class="dm-pips">${svgPips(a, { ...half, y: 20 })}${svgPips(b, { ...half, y: 56 })}</g></svg>`
  );
}

/** The person's tiles. One keeps its button while it is held, so a redraw breaks off no press. */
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
   * Shows these tiles; another list is another hand. New ones fly in from an element, if there is one.
   */
  function show(tiles: Tile[], stands: (t: Tile, place: number) => Standing, from?: Element) {
    const before = held;
    const kept = new Map(tiles === hand ? held.map((one) => [one.key, one]) : []);
    hand = tiles;
    held = tiles.map((t) => kept.get(keyOf(t)) ?? takeUp(t));
    if (held.length !== before.length || held.some((one, place) => one !== before[place])) {
      keepFocus(row, () => {
        for (const one of before) if (!held.includes(one)) one.node.remove();
        for (const { node } of held) if (!node.parentNode) row.append(node);
      });
      layOut();
    }
    held.forEach(({ node }, place) => {
      const { isLifted, isDead } = stands(tiles[place], place);
      node.setAttribute("aria-pressed", String(isLifted));
      node.classList.toggle("dm-tile--dead", isDead);
    });
    if (!from) return;
    held
      .filter(({ key }) => !kept.has(key))
      .forEach(({ node }, i) => {
        ui.fly(node, from, { ms: FLIGHT_MS, delay: i * DEAL_GAP_MS });
      });
  }

  return {
    root,
    show,
    nodeOf: (place: number): HTMLButtonElement | undefined => held[place]?.node,
    /** Takes the focus to a tile, if any button has it: the next Enter is not meant for that one. */
    moveFocus(place: number): void {
      if (document.activeElement instanceof HTMLButtonElement) {
        held[place]?.node.focus({ preventScroll: true });
      }
    },
  };
}
