import { Tavrin } from "../../core/tavrin";
import { FLEET, N, rowOf, type Ship } from "./fleet";
import { engine, type Match } from "./match";
import type { Preview } from "./picture";

/** Returns the ship starting at `cell`, moved back along its length if it would leave the sea. */
function shipFor(slot: number, cell: number, v: boolean): Ship {
  const len = FLEET[slot];
  const r = rowOf(cell);
  const c = cell % N;
  return v ? { r: Math.min(r, N - len), c, len, v } : { r, c: Math.min(c, N - len), len, v };
}

/** Returns where a tap on this cell would place the selected ship; null if it wouldn't place it. */
export function placePreview({ ships, sel, vert }: Match, cell: number): Preview | null {
  if (sel < 0 || cell < 0 || engine.slotAt(ships, cell) >= 0) return null;
  const ship = shipFor(sel, cell, vert);
  return { cells: engine.cellsOf(ship), ok: engine.canPlace(ships, ship, sel) };
}

/** Places the player's fleet, which can't change once it is announced or in battle. */
export function makePlacing(current: () => Match, render: () => void, refuse: () => void) {
  let latest: Ship | null = null; // placed last: a tap rotates it, even though the next is selected

  /** Puts the ship of a slot there if the rules allow it; returns whether they do. */
  function putShip(match: Match, slot: number, ship: Ship): boolean {
    const isClear = engine.canPlace(match.ships, ship, slot);
    Tavrin.feedback(isClear ? "place" : "bad");
    if (!isClear) return false;
    match.ships[slot] = ship;
    match.vert = ship.v;
    latest = ship;
    return true;
  }

  const turn = (match: Match, slot: number, { r, c, v }: Ship): boolean =>
    putShip(match, slot, shipFor(slot, r * N + c, !v));

  function select(match: Match, slot: number): boolean {
    latest = null;
    match.sel = slot;
    match.vert = match.ships[slot]?.v ?? match.vert;
    Tavrin.feedback("select");
    return true;
  }

  function rotate(match: Match): boolean {
    const ship = match.ships[match.sel];
    if (ship) return turn(match, match.sel, ship);
    match.vert = !match.vert;
    return true;
  }

  function tap(match: Match, cell: number): boolean {
    const slot = engine.slotAt(match.ships, cell);
    const ship = match.ships[slot];
    if (ship && (slot === match.sel || ship === latest)) return turn(match, slot, ship);
    if (ship) return select(match, slot);
    if (match.sel < 0) return true;
    if (!putShip(match, match.sel, shipFor(match.sel, cell, match.vert))) return false;
    match.sel = match.ships.indexOf(null);
    return true;
  }

  function scatter(match: Match): boolean {
    match.ships = engine.randomFleet(Math.random);
    match.sel = -1;
    return true;
  }

  /** Makes a change and shows the outcome. `change` returns whether the rules allow it. */
  function attempt(change: (match: Match) => boolean): void {
    const match = current();
    if (match.G || match.ready) return;
    if (change(match)) render();
    else refuse();
  }

  return {
    selectShip: (slot: number) => attempt((match) => select(match, slot)),
    tapMe: (cell: number) => attempt((match) => tap(match, cell)),
    rotateSel: () => attempt(rotate),
    randomize: () => attempt(scatter),
  };
}

export type Placing = ReturnType<typeof makePlacing>;
