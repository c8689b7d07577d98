import { Tavrin } from "../../core/tavrin";
import type { Size } from "../../game-kit/boards/canvas";
import { followSize } from "../../game-kit/boards/follow-size";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import { makeClashes } from "./clash";
import type { Mahjong, MahjongEngine } from "./engine";
import { faceName, faceSvg } from "./faces";
import { RIM, sideOf, sizeBoard } from "./sizes";
import type { texts } from "./texts";
import { makeZoom } from "./zoom";

/** Each layer is a little lighter than the one below. */
const LAYER_FACE = ["#E9DFC8", "#F2EBDB", "#F8F3E8", "#FCF9F2", "#FFFDF8"];

/** The highlighted tiles; -1 for none. */
export interface Marks {
  sel: number;
  cur: number; // the keyboard cursor
  hint: number[];
}

interface Flow {
  tap(tile: number): void;
  onZoom(isIn: boolean): void;
}

/** The stacked tiles, drawn as large as the remaining ones allow. */
export function makeMahjongView(engine: MahjongEngine, t: TextOf<typeof texts>, flow: Flow) {
  const { el } = Tavrin;
  const board = el("div", { class: "mj-board", role: "group", "aria-label": t("board") });
  const root = el("div", { class: "mj-view", dir: "ltr" }, board);
  const zoom = makeZoom(root, board, flow.onZoom);
  const clashes = makeClashes(root);

  let S: Mahjong;
  let nodes: HTMLElement[] = []; // by place
  let shown: { face: number; look: string }[] = [];
  let drawn: number[] = []; // by place: the face drawn in its element
  let lids: number[] = []; // by place: the place exactly on top of it; -1 for none
  let room: Size | null = null; // until the page is laid out
  let laid = { tw: 1, th: 1, left: 0, top: 0 }; // size of a tile's cell, position of the place 0, 0

  function build(state: Mahjong): void {
    S = state;
    const places = engine.LAYOUTS[S.layout];
    const names = places.map(String);
    lids = places.map(([x, y, z]) => names.indexOf(String([x, y, z + 1])));
    drawn = [];
    nodes = places.map(([x, y, z], i) => {
      const style = {
        "--x": `${x / 2}`,
        "--y": `${y / 2}`,
        "--z": `${z}`,
        "--order": `${100 * z + x + y}`,
        "background-color": LAYER_FACE[z],
      };
      return el("button", { class: "mj-tile", type: "button", style, onclick: () => flow.tap(i) });
    });
    shown = nodes.map(() => ({ face: -1, look: "" }));
    board.textContent = "";
    if (room) board.append(...nodes);
    clashes.clear();
    zoom.fitBoard();
  }

  function place(isGliding: boolean): void {
    if (!room || !S || S.done) return;
    const bounds = engine.bounds(S);
    const { tw, th, depth, ...whole } = sizeBoard(bounds, room);
    // the position of the place 0, 0 on the ground floor; each layer above is shifted up and left
    const left = RIM + bounds.maxZ * depth - (bounds.minX / 2) * tw;
    const top = RIM + bounds.maxZ * depth - (bounds.minY / 2) * th;
    const round = Math.min(6, tw / 6);
    for (const [name, length] of Object.entries({ tw, th, depth, left, top, round })) {
      board.style.setProperty(`--${name}`, `${length}px`);
    }
    board.style.setProperty("--side", sideOf(depth));
    const last = laid;
    laid = { tw, th, left, top };
    zoom.resize(room, whole, isGliding, ({ x, y }) => ({
      x: left + ((x - last.left) * tw) / last.tw,
      y: top + ((y - last.top) * th) / last.th,
    }));
  }

  /** Draws the faces, except those covered by another tile: in a new deal, that is a third of them. */
  function drawFaces(): void {
    for (const [i, face] of S.faces.entries()) {
      if (drawn[i] === face || S.gone[i] || S.gone[lids[i]] === false) continue;
      drawn[i] = face;
      nodes[i].innerHTML = faceSvg(face);
    }
  }

  function paint({ sel, cur, hint }: Marks): void {
    place(shown[0].look !== ""); // a new deal is simply there
    Tavrin.ui.afterStart(drawFaces); // blank tiles come first, as the faces are most of the work
    const free = new Set(engine.freeTiles(S));
    for (const [i, face] of S.faces.entries()) {
      const marks = [
        free.has(i) ? "is-free" : "is-blocked",
        i === sel && "is-sel",
        i === cur && "is-cur",
        hint.includes(i) && "is-hint",
      ];
      const look = S.gone[i] ? "is-gone" : marks.filter(Boolean).join(" ");
      if (shown[i].face === face && shown[i].look === look) continue;
      const node = nodes[i];
      shown[i] = { face, look };
      node.className = `mj-tile ${look}`;
      node.tabIndex = free.has(i) ? 0 : -1;
      const name = `${t("tile")} ${faceName(face)}`;
      node.setAttribute("aria-label", facts(name, !free.has(i) && t("blocked")));
      node.setAttribute("aria-pressed", String(i === sel));
    }
  }

  followSize(root, () => {
    const isFirst = !room;
    room = { width: root.clientWidth, height: root.clientHeight };
    if (isFirst) board.append(...nodes); // any sooner, and the browser would style all tiles twice
    place(false);
    clashes.centre();
  });
  board.addEventListener("focusin", ({ target }) => {
    if (Tavrin.ui.usesKeys() && target instanceof HTMLElement) zoom.showTile(target);
  });

  return {
    root,
    build,
    paint,
    fitBoard: zoom.fitBoard,
    showTile: (tile: number) => zoom.showTile(nodes[tile]),
    showAll: (tiles: number[]) => zoom.showAll(tiles.map((tile) => nodes[tile])),
    shake: (tile: number) => Tavrin.ui.shake(nodes[tile]),
    clash: (a: number, b: number) => clashes.clash([nodes[a], nodes[b]]),
    clearClashes: clashes.clear,
  };
}
