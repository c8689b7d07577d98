import { clamp } from "../../core/random";
import { Tavrin } from "../../core/tavrin";
import { makeSurface } from "../../game-kit/boards/canvas";
import { makeDrawLoop } from "../../game-kit/time/timing";
import type { DominoesEngine } from "./engine";
import { type Fit, fitPlaces, type Ghost, ghostAt, ghostsOf, nextPlaces, roomFor } from "./fit";
import { ARMS, type Arm, type Entry, type Hand } from "./hand";
import type { TileRect } from "./layout";
import { paintGhost, paintTile, readInk } from "./picture";
import type { Tile } from "./tiles";

/** A tile that the person has lifted, and where it fits. */
export interface Lifted {
  t: Tile;
  sides: Arm[];
  pointed: Arm | null; // the keys point at this side
}

interface Glide {
  place: number; // of the tile, in the layout
  player: number; // who plays it
  from: Fit | null; // how the table lay before; null for its first tile
  since: number | null; // ms; null before its first drawing
}

const GLIDE_MS = 260;

const between = (from: number, to: number, part: number): number => from + (to - from) * part;

/** The place of a tile that was just played among the tiles of a layout. */
function freshPlace({ arms }: Hand, played: Entry): number {
  if (!("side" in played) || played.side === "root") return 0;
  const lines = ARMS.slice(0, ARMS.indexOf(played.side) + 1);
  return lines.reduce((sum, side) => sum + arms[side].length, 0);
}

/** The table: draws the lines of play as large as they fit, and takes taps on the ghosts. */
export function makeTable(engine: DominoesEngine, label: string, onPick: (side: Arm) => void) {
  const board = makeSurface({
    prefix: "dm",
    label,
    least: 160,
    onTap(point) {
      const ghost = ghostAt(ghosts, drawn, point);
      if (ghost) onPick(ghost.side);
    },
    redraw: arrange,
  });
  const root = Tavrin.el("div", { class: "dm-table" }, board.box);
  const animate = makeDrawLoop(paint);
  let hand: Hand | null = null;
  let lifted: Lifted | null = null;
  let tiles: TileRect[] = [];
  let ghosts: Ghost[] = [];
  let fit: Fit = { u: 1, ox: 0, oy: 0 };
  let drawn = fit; // as the last drawing had it, on its way to `fit`
  /** A tile on its way into its place. The rest of the table makes room for it meanwhile. */
  let glide: Glide | null = null;

  /** Works out where everything lies, and draws it. */
  function arrange(): void {
    if (!hand || !board.isFitted()) return;
    const size = { width: board.width, height: board.height };
    tiles = engine.layout(hand, roomFor(size)).tiles;
    ghosts = lifted ? ghostsOf(engine, hand, size, lifted.t, lifted.sides) : [];
    if (tiles.length) fit = fitPlaces([...tiles, ...nextPlaces(engine, hand, size)], size);
    paint(performance.now());
  }

  /** Tells whether something still moves. */
  function paint(now: number): boolean {
    if (glide) glide.since ??= now;
    const passed = glide ? clamp((now - (glide.since ?? now)) / GLIDE_MS, 0, 1) : 1;
    if (passed === 1) glide = null;
    const part = 1 - (1 - passed) ** 3;
    const from = glide?.from ?? fit;
    drawn = {
      u: between(from.u, fit.u, part),
      ox: between(from.ox, fit.ox, part),
      oy: between(from.oy, fit.oy, part),
    };

    const pen = board.begin();
    const ink = readInk();
    pen.clearRect(0, 0, board.width, board.height);
    tiles.forEach((rect, place) => {
      if (place !== glide?.place) paintTile(pen, ink, rect, drawn);
    });
    for (const { side, rect } of ghosts) paintGhost(pen, rect, drawn, side === lifted?.pointed);
    if (glide) {
      const rect = tiles[glide.place];
      paintTile(pen, ink, rect, onItsWay(rect, glide.player, part));
    }
    return glide !== null;
  }

  /** A tile comes over the edge of the table on the side of the one who plays it. */
  function onItsWay({ x, y, w, h }: TileRect, player: number, part: number): Fit {
    const { u, ox, oy } = drawn;
    const edge = player === 0 ? board.height + u : -u;
    return {
      u,
      ox: between(board.width / 2 - (x + w / 2) * u, ox, part),
      oy: between(edge - (y + h / 2) * u, oy, part),
    };
  }

  /** Shows a hand. A tile that has joined the table since the last time glides into its place. */
  function show(H: Hand, next: Lifted | null, name: string): void {
    const isGrown = hand === H && engine.boardTiles(H).length > tiles.length;
    if (hand !== H) glide = null;
    else if (isGrown && board.isFitted() && !Tavrin.ui.reduceMotion()) {
      const last = H.log[H.log.length - 1];
      const from = tiles.length ? drawn : null;
      glide = { place: freshPlace(H, last), player: last.p, from, since: null };
    }
    hand = H;
    lifted = next;
    board.canvas.setAttribute("aria-label", name);
    root.classList.toggle("dm-table--asks", lifted !== null);
    arrange();
    if (glide) animate();
  }

  return { root, show };
}
