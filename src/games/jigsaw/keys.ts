import { Tavrin } from "../../core/tavrin";
import { arrowStep, arrowTarget, isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import type { Moves, View } from "./view";

/** Where a step leads among `n` pieces in lines of `cols`. Sideways steps stay in their line. */
function trayStep(at: number, n: number, cols: number, dx: number, dy: number): number {
  const line = Tavrin.clamp(Math.floor(at / cols) + dy, 0, Math.ceil(n / cols) - 1);
  const length = Math.min(cols, n - line * cols);
  return line * cols + Tavrin.clamp((at % cols) + dx, 0, length - 1);
}

/** Lets players use keys: pick a loose piece, lift it, aim at a cell, and put it down. */
export function makeKeys({ tray, frame }: View, { engine, game, landed, missed }: Moves) {
  let sel = -1; // the loose piece that is picked
  let aim = -1; // the cell that it is over while it is lifted; -1 otherwise

  function show(): void {
    tray.markSel(sel);
    frame.showAim(aim);
  }

  function reset(): void {
    sel = -1;
    aim = -1;
    show();
  }

  function steer(event: KeyboardEvent): void {
    const { tray: loose, cols, rows } = game();
    if (aim >= 0) {
      aim = arrowTarget(event, aim, cols, { height: rows });
      return;
    }
    const at = loose.indexOf(sel);
    sel = loose[at < 0 ? 0 : trayStep(at, loose.length, tray.trayCols(), ...arrowStep(event))];
    Tavrin.feedback("select");
  }

  function putDown(): void {
    const piece = sel;
    const cell = aim;
    const loose = game().tray;
    aim = -1;
    if (!engine.fitsCell(game(), piece, cell)) {
      missed(piece);
      return;
    }
    const at = loose.indexOf(piece);
    landed(piece);
    sel = loose[at] ?? loose[0] ?? -1;
  }

  function press(): void {
    if (sel < 0) sel = game().tray[0];
    else if (aim >= 0) putDown();
    else {
      aim = Math.min(...game().tray); // the first free cell
      Tavrin.feedback("select");
    }
  }

  function useKey(event: KeyboardEvent): boolean {
    if (isArrow(event)) steer(event);
    else if (isPress(event)) press();
    else if (event.key === "Escape" && aim >= 0) aim = -1;
    else return false;
    show();
    return true;
  }

  return { useKey, show, reset, holds: (piece: number) => sel === piece };
}
