import { Tavrin } from "../../core/tavrin";
import { FLEET, N, rowOf, type Ship, slotAt } from "./fleet";
import { engine, type Match } from "./match";
import type { Preview } from "./picture";

/** A ship whose first cell is this one, pushed back along itself where it would leave the sea. */
function shipFor(slot: number, cell: number, v: boolean): Ship {
  const len = FLEET[slot];
  const [r, c] = [rowOf(cell), cell % N];
  return v ? { r: Math.min(r, N - len), c, len, v } : { r, c: Math.min(c, N - len), len, v };
}

/** Where the selected ship would lie after a tap on this cell; null where the tap would not place it. */
export function placePreview({ ships, sel, vert }: Match, cell: number): Preview | null {
  if (sel < 0 || cell < 0 || slotAt(ships, cell) >= 0) return null;
  const ship = shipFor(sel, cell, vert);
  return { cells: engine.cellsOf(ship), ok: engine.canPlace(ships, ship, sel) };
}

/** Places the player's fleet. Once it is announced or in battle, nothing changes it. */
export function makePlacing(current: () => Match, render: () => void, refuse: () => void) {
  /** Tells whether the selected ship could go there. */
  function lay(match: Match, ship: Ship): boolean {
    const isClear = engine.canPlace(match.ships, ship, match.sel);
    Tavrin.feedback(isClear ? "place" : "bad");
    if (!isClear) return false;
    match.ships[match.sel] = ship;
    match.vert = ship.v;
    return true;
  }

  function select(match: Match, slot: number): boolean {
    match.sel = slot;
    match.vert = match.ships[slot]?.v ?? match.vert;
    Tavrin.feedback("select");
    return true;
  }

  function rotate(match: Match): boolean {
    const ship = match.ships[match.sel];
    if (ship) return lay(match, shipFor(match.sel, ship.r * N + ship.c, !ship.v));
    match.vert = !match.vert;
    return true;
  }

  function tap(match: Match, cell: number): boolean {
    const slot = slotAt(match.ships, cell);
    if (slot >= 0) return slot === match.sel ? rotate(match) : select(match, slot);
    if (match.sel < 0) return true;
    if (!lay(match, shipFor(match.sel, cell, match.vert))) return false;
    match.sel = match.ships.indexOf(null);
    return true;
  }

  function scatter(match: Match): boolean {
    match.ships = engine.randomFleet(Math.random);
    match.sel = -1;
    return true;
  }

  /** Makes a change, which tells whether the rules allow it, and shows the outcome. */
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
