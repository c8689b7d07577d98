import { Tavrin } from "../../../core/tavrin";
import type { Spot } from "../../../core/ui/seen-things";
import type { Point } from "../../boards/canvas";
import { arrowStep, isArrow } from "../../input/arrows";
import { type Drag, followDrags } from "../../input/drag";
import { typedDigit } from "../../input/keys";
import { isPress } from "../../input/press-key";
import type { TrayState } from "../../rules/tray";
import { slotAt, type TrayPlace } from "./tray-place";

/** The position of a piece on the board, in the engine's two coordinates. */
export type Anchor = [number, number];

/** The preview of a piece on the board. */
export interface Shadow {
  si: number; // index of the piece's shape
  at: Anchor;
  ok: boolean; // it fits there
}

/** The position of the picked piece, which keys and taps move. */
export interface TrayCursor {
  anchor(si: number): Anchor;
  /** Called when a piece is picked: moves to where it fits, if it fits anywhere. */
  settle(g: number[], si: number): void;
  step(si: number, columns: number, rows: number): void;
  /** Moves to a tapped cell. */
  moveTo(si: number, cell: number): void;
}

/** A piece that is being dragged. */
export interface Carried {
  /** Moves the piece with the pointer. Returns the position of its shadow; null for none. */
  moveTo(point: Point): Anchor | null;
  /** Whether letting go at this point means a drop onto the board. */
  isOverBoard(point: Point): boolean;
  /** Lets go: it lands on the board, flies back to its slot, or is back there at once. */
  release(how: "lands" | "flies" | "rests"): void;
}

/** Board and tray, as far as moving pieces needs them. Lengths are hundredths of the board's width. */
export interface TraySurface {
  board: HTMLElement;
  /** Where the tray is now: it changes when the phone is turned. */
  tray(): TrayPlace;
  cursor: TrayCursor;
  units(spot: Spot): Point;
  /** The cell under a point; -1 outside the board. */
  cellAt(point: Point): number;
  lift(slot: number, pointerType: string): Carried;
  /** Marks the picked slot, -1 for none, and draws the shadow. */
  show(picked: number, shadow: Shadow | null): void;
}

export interface HandRules {
  /** The game under way; null once it is over. */
  state(): TrayState | null;
  canPlace(g: number[], si: number, ...at: Anchor): boolean;
  coverage(si: number, ...at: Anchor): number[];
  place(slot: number, at: Anchor): void;
  /** Called when a piece is dropped on the board where it doesn't fit. */
  onMiss(): void;
  /** Called when the player tries another place. */
  onAim(): void;
}

const SLOTS = [0, 1, 2];
const TAP_TRAVEL = 3; // in units; a press that moves further is a drag

/** Moves pieces from the tray to the board: by dragging, by tapping, or by keys. */
export function makeTrayHand(surface: TraySurface, rules: HandRules) {
  const { board, cursor } = surface;
  let picked = -1;
  let shadow: Shadow | null = null;
  let carried: Carried | null = null;

  const slotNear = (point: Point): number => slotAt(surface.tray(), point);
  board.toggleAttribute("data-once", true); // a double tap would place what its first tap shows

  const drags = followDrags(board, (event) => {
    const S = rules.state();
    if (!S || carried) return null;
    const point = surface.units(event);
    const slot = slotNear(point);
    if (S.tray[slot] >= 0) return lift(S, slot, event);
    tapCell(S, surface.cellAt(point));
    return null;
  });

  function show(next: Shadow | null): void {
    shadow = next;
    surface.show(picked, shadow);
    if (shadow) rules.onAim();
  }

  function shadowAt(S: TrayState, slot: number, at: Anchor): Shadow {
    const si = S.tray[slot];
    return { si, at, ok: rules.canPlace(S.g, si, ...at) };
  }

  const isInShadow = (cell: number): boolean =>
    shadow?.ok === true && rules.coverage(shadow.si, ...shadow.at).includes(cell);

  const showPicked = (S: TrayState) => show(shadowAt(S, picked, cursor.anchor(S.tray[picked])));

  function putBack(): void {
    picked = -1;
    show(null);
  }

  function pick(S: TrayState, slot: number): void {
    if (S.tray[slot] < 0) return;
    if (slot === picked) {
      putBack();
      return;
    }
    picked = slot;
    cursor.settle(S.g, S.tray[slot]);
    Tavrin.feedback("select");
    showPicked(S);
  }

  function tapCell(S: TrayState, cell: number): void {
    if (picked < 0 || cell < 0) return;
    if (shadow && isInShadow(cell)) {
      rules.place(picked, shadow.at);
      return;
    }
    cursor.moveTo(S.tray[picked], cell);
    showPicked(S);
  }

  function lift(S: TrayState, slot: number, press: PointerEvent): Drag {
    const start = surface.units(press);
    const piece = surface.lift(slot, press.pointerType);
    let hasMoved = false;

    function move(event: PointerEvent): Point {
      const point = surface.units(event);
      hasMoved ||= Math.abs(point.x - start.x) + Math.abs(point.y - start.y) > TAP_TRAVEL;
      const at = piece.moveTo(point);
      const isSame = at ? shadow?.si === S.tray[slot] && `${at}` === `${shadow.at}` : !shadow;
      if (!isSame) show(at && shadowAt(S, slot, at));
      return point;
    }

    function drop(point: Point): void {
      if (!hasMoved) {
        letGo("rests");
        pick(S, slot);
      } else if (shadow?.ok) {
        const { at } = shadow;
        letGo("lands");
        rules.place(slot, at);
      } else {
        if (piece.isOverBoard(point)) rules.onMiss();
        letGo("flies");
      }
    }

    carried = piece;
    move(press);
    Tavrin.feedback("select");
    return {
      move,
      end: (event) => (event.type === "pointerup" ? drop(move(event)) : letGo("rests")),
    };
  }

  function letGo(how: Parameters<Carried["release"]>[0]): void {
    drags.drop();
    carried?.release(how);
    carried = null;
    show(null);
  }

  // turning the phone moves the board away from under the piece
  addEventListener("resize", () => {
    if (carried) letGo("rests");
  });

  /** Picks the next piece, and none after the last one. */
  function tab(S: TrayState): void {
    const next = SLOTS.find((slot) => slot > picked && S.tray[slot] >= 0);
    if (next === undefined) putBack();
    else pick(S, next);
  }

  /** Arrows move the picked piece, Space and Enter place it. If none is picked, they pick the first. */
  function steer(S: TrayState, event: KeyboardEvent): void {
    if (picked < 0) tab(S);
    else if (isPress(event)) rules.place(picked, cursor.anchor(S.tray[picked]));
    else {
      cursor.step(S.tray[picked], ...arrowStep(event));
      showPicked(S);
    }
  }

  function useKey(event: KeyboardEvent): boolean {
    const S = rules.state();
    if (!S) return false;
    const slot = (typedDigit(event) ?? 0) - 1;
    if (event.key === "Tab") tab(S);
    else if (SLOTS.includes(slot)) pick(S, slot);
    else if (isArrow(event) || isPress(event)) steer(S, event);
    else if (event.key === "Escape" && picked >= 0) putBack();
    else return false;
    return true;
  }

  return {
    useKey,
    /** Lets go of any piece, because one was placed or another game begins. */
    empty(): void {
      picked = -1;
      letGo("rests");
    },
  };
}
