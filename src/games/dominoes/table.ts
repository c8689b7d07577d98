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

/** A tile that the player has lifted, and where it fits. */
export interface Lifted {
  t: Tile;
  sides: Arm[];
  pointed: Arm | null; // the side selected with the keyboard
}

interface Glide {
  place: number; // the tile's index in the layout
  player: number; // who played it
  from: Fit | null; // how the table was shown before; null for the first tile
  since: number | null; // start time in ms; null until it is first drawn
}

export const GLIDE_MS = 260;

const between = (from: number, to: number, part: number): number => from + (to - from) * part;

/** The index in the layout of the tile that was just played. */
function freshPlace({ arms }: Hand, played: Entry): number {
  if (!("side" in played) || played.side === "root") return 0;
  const lines = ARMS.slice(0, ARMS.indexOf(played.side) + 1);
  return lines.reduce((sum, side) => sum + arms[side].length, 0);
}

/** The table: draws the lines of play as large as possible, and handles taps on the ghosts. */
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
  let drawn = fit; // the fit last drawn, which moves towards `fit` during an animation
  /** The animation of a tile moving into place, while the rest of the table makes room for it. */
  let glide: Glide | null = null;

  /** Calculates where everything goes, and draws it. */
  function arrange(): void {
    if (!hand || !board.isFitted()) return;
    const size = { width: board.width, height: board.height };
    tiles = engine.layout(hand, roomFor(size)).tiles;
    ghosts = lifted ? ghostsOf(engine, hand, size, lifted.t, lifted.sides) : [];
    if (tiles.length) fit = fitPlaces([...tiles, ...nextPlaces(engine, hand, size)], size);
    paint(performance.now());
  }

  /** Draws a frame. Returns whether the animation continues. */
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
      paintTile(pen, ink, rect, fitOnItsWay(rect, glide.player, part));
    }
    return glide !== null;
  }

  /** Where to draw a tile on its way: it comes in over the edge of the table nearest its player. */
  function fitOnItsWay({ x, y, w, h }: TileRect, player: number, part: number): Fit {
    const { u, ox, oy } = drawn;
    const edge = player === 0 ? board.height + u : -u;
    return {
      u,
      ox: between(board.width / 2 - (x + w / 2) * u, ox, part),
      oy: between(edge - (y + h / 2) * u, oy, part),
    };
  }

  /** Shows a hand. If a tile has been played since the last call, it glides into place. */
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
