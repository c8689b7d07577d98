/*
 * Draws the battle on a canvas and turns pointer positions back into cells. `draw` builds a frame
 * from the bottom up: ground, towers, ranges and cursor, shots, enemies, deaths. Ground and towers
 * are kept as stamps between frames, while the rest is painted anew. `paint` puts ground, towers
 * and enemies on a share card, without the stamps. Positions in the battle are in cells and are
 * multiplied by `CELL` for the pen.
 */
import type { Spot } from "../../core/ui/seen-things";
import { makeCanvas, type Stamp } from "../../game-kit/boards/canvas";
import { fillOval, type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import { about } from "./about";
import type { Battle, Tower } from "./battle";
import { makeEffects } from "./effects";
import type { TdEngine } from "./engine";
import { CELL, drawEnemy, paintGround, paintTower, readColors } from "./figures";
import { type Cell, centreOf, GH, GW, isOnBoard, posAt } from "./path";
import { type Kind, towerStats } from "./towers";

const WIDTH = GW * CELL;
const HEIGHT = GH * CELL;

/** What the player is doing at the moment. */
export interface Hand {
  armed: Kind | null; // chosen in the dock
  buildCell: Cell | null; // where its range is shown
  cursor: Cell | null; // of the arrow keys
  selected: Tower | null; // whose panel is open
}

/** The map on the page. Calls `redraw` when its size or colours have changed. */
export function makeMapView(engine: TdEngine, label: string, redraw: () => void) {
  let colors = readColors();
  const board = makeCanvas({
    prefix: "td",
    label,
    width: WIDTH,
    height: HEIGHT,
    redraw() {
      // Must come before the caller's `redraw`, so that its frame uses the new colours. The stamp
      // painters read this variable when they run, not when they are made.
      colors = readColors();
      redraw();
    },
  });
  const effects = makeEffects();
  // The keys look like "archer0". With four kinds and five levels there are at most 20 stamps,
  // however many towers stand on the board.
  const towers: Record<string, Stamp> = {}; // by kind and level
  let ground: { path: Cell[]; stamp: Stamp } | null = null; // of the map drawn last

  function groundOf({ path, geo }: Battle): Stamp {
    // Compares the array itself, not its cells. A battle that keeps its path array reuses the
    // stamp, and a new array gets a new one even if its cells are equal. A path changed in place
    // would still show the old ground.
    if (ground?.path === path) return ground.stamp;
    const stamp = board.stamp(WIDTH, HEIGHT, (pen) => {
      // Stamps are placed by their centre, but `paintGround` draws from the top left corner, so
      // the origin moves there first.
      pen.translate(-WIDTH / 2, -HEIGHT / 2);
      paintGround(pen, colors, geo.pts);
    });
    ground = { path, stamp };
    return stamp;
  }

  function drawTower({ kind, level, r, c }: Tower): void {
    towers[kind + level] ??= board.stamp(CELL, CELL, (pen) =>
      paintTower(pen, colors, { kind, level }),
    );
    towers[kind + level]((c + 0.5) * CELL, (r + 0.5) * CELL);
  }

  function drawRange(pen: Pen, cell: Cell, range: number, fill: string, edge: string): void {
    const { x, y } = centreOf(cell);
    fillOval(pen, fill, x * CELL, y * CELL, range * CELL);
    strokeRing(pen, edge, 2, x * CELL, y * CELL, range * CELL);
  }

  function drawFrame(pen: Pen, { r, c }: Cell, color: string): void {
    pen.strokeStyle = color;
    pen.lineWidth = 3;
    // The line is 3 wide and reaches 1.5 beyond its path, so an inset of 2 keeps it half a unit
    // inside the cell.
    pen.strokeRect(c * CELL + 2, r * CELL + 2, CELL - 4, CELL - 4);
  }

  function drawPreview(pen: Pen, S: Battle, cell: Cell, kind: Kind): void {
    const preview = engine.buildPreview(S, cell.r, cell.c, kind);
    if (!preview) return;
    const { fits, range, color } = preview;
    pen.lineCap = "butt";
    pen.setLineDash([6, 5]);
    // The two digits added to the colour are its opacity: hexadecimal 24 is 36 of 255, about 14%.
    // This needs colours in the form #RRGGBB, as in `TOWERS`; a short form or a name would give an
    // invalid colour.
    drawRange(pen, cell, range, fits ? `${color}24` : "rgba(0,0,0,.06)", fits ? color : colors.bad);
    // Back to solid lines for the frame and for all that is drawn later.
    pen.setLineDash([]);
    drawFrame(pen, cell, fits ? colors.good : colors.bad);
  }

  function drawEnemies(pen: Pen, { enemies, geo }: Battle): void {
    for (const enemy of enemies) drawEnemy(pen, colors, enemy, posAt(geo, enemy.t));
  }

  function draw(S: Battle, { armed, buildCell, cursor, selected }: Hand): void {
    // Until the board is fitted a call does nothing, so callers needn't check.
    if (!board.isFitted()) return;
    const pen = board.begin();
    const now = performance.now();
    groundOf(S)(WIDTH / 2, HEIGHT / 2);
    S.towers.forEach(drawTower);
    if (selected) {
      const { range } = towerStats(selected.kind, selected.level);
      drawRange(pen, selected, range, `${about.color}1F`, `${about.color}80`);
    }
    // The cell in `buildCell` wins over the one chosen with the arrow keys. Without an armed kind
    // there is nothing to preview, and only the cursor gets a frame.
    const aim = buildCell ?? cursor;
    if (armed && aim) drawPreview(pen, S, aim, armed);
    else if (cursor) drawFrame(pen, cursor, about.color);
    effects.drawShots(pen, now);
    drawEnemies(pen, S);
    effects.drawDeaths(pen, now);
  }

  /** Paints the board on the share card as it is now, even if the battle goes on. */
  function paint(battle: Battle) {
    // A deep copy, so later steps of the battle can't change what the card shows. JSON keeps the
    // numbers, strings and lists that are read below, but a Map or Set would come out empty.
    const S: Battle = JSON.parse(JSON.stringify(battle));
    return sceneCard(
      board,
      () => colors.grass2,
      (pen) => {
        paintGround(pen, colors, S.geo.pts);
        for (const tower of S.towers) {
          pen.save();
          pen.translate((tower.c + 0.5) * CELL, (tower.r + 0.5) * CELL);
          paintTower(pen, colors, tower);
          pen.restore();
        }
        drawEnemies(pen, S);
      },
    );
  }

  /** The cell under a pointer; null outside the board. */
  function cellAt(spot: Spot): Cell | null {
    const { x, y } = board.pointAt(spot);
    // Rounding down matters outside the board: -0.2 becomes -1 and is rejected, while cutting off
    // the fraction would make it row or column 0.
    const cell = { r: Math.floor(y / CELL), c: Math.floor(x / CELL) };
    return isOnBoard(cell) ? cell : null;
  }

  return { board, effects, draw, paint, cellAt };
}

export type MapView = ReturnType<typeof makeMapView>;
