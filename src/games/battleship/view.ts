/*
 * Connects the match to the two seas, the tray and the status line. `show` reads the match again
 * on each call and lays out either the placing or the battle. Input goes the other way: taps and
 * keys reach `placing` while there is no battle and the host once there is one. Both kinds of
 * input share `usesKeys`, which decides whether the keyboard cursor is shown and may act.
 */
import { Tavrin } from "../../core/tavrin";
import { isArrow } from "../../game-kit/input/arrows";
import { refill } from "../../game-kit/input/focus";
import { typedDigit } from "../../game-kit/input/keys";
import { isPress } from "../../game-kit/input/press-key";
import type { TextOf } from "../../game-kit/page/page";
import type { Side } from "./battle";
import { FLEET } from "./fleet";
import { engine, foeView, lastShot, type Match } from "./match";
import { GHOST, HIDDEN, OWN } from "./picture";
import { makePlacing, placePreview } from "./placing";
import type { Result } from "./sea";
import { makeSeaView } from "./sea-view";
import type { texts } from "./texts";
import { makeTray } from "./tray";

export interface ViewHost {
  match(): Match;
  mayStart(): boolean;
  mayFire(): boolean;
  start(): void;
  fire(cell: number): void;
  /** Returns a notice that the other phone is out of reach; null if it isn't. */
  linkNotice(): HTMLElement | null;
}

/** The screen. The sea in play is the large one: the player's while placing, then the rival's. */
export function makeView(t: TextOf<typeof texts>, host: ViewHost) {
  const { el } = Tavrin;
  let usesKeys = false; // whether an arrow key was pressed since the last click on a sea

  const onClick = () => {
    usesKeys = false;
  };
  // `show` and `refuse` use the seas and the tray created below, so neither may run until this
  // function has finished building them.
  const placing = makePlacing(host.match, show, refuse);
  const own = makeSeaView(t("yourFleet"), placing.tapMe, onClick);
  const foe = makeSeaView(t("foeSea"), host.fire, onClick);
  const tray = makeTray(t, placing, host.start);
  const top = el("div", { class: "bs-top tv-above" });
  const status = el("p", { class: "bs-status tv-above", role: "status" });
  const large = el("div", { class: "tv-fit" });
  const below = el("div", { class: "bs-below" });
  const root = el("div", { class: "tv-split bs-wrap" }, [
    large,
    el("div", { class: "tv-side" }, [top, status, below]),
  ]);

  function say(isWaiting: boolean, ...parts: (Node | string | null)[]): void {
    status.classList.toggle("bs-status--wait", isWaiting);
    const line = el("span", null, parts);
    // A status role makes screen readers announce changes, so an unchanged text is left alone.
    // Only the text is compared: a new element with the same words doesn't replace the old one.
    if (line.textContent !== status.textContent) refill(status, [line]);
  }

  // The message stays until the next `show` writes another, as a refused change isn't followed by
  // a render.
  function refuse(): void {
    own.shake();
    say(false, t("notHere"));
  }

  function arrange(sea: HTMLElement, rest: HTMLElement): void {
    // Elements move only when the phase changes. Refilling on every render would also clear the
    // hover and cut off running splashes.
    if (sea.parentNode === large) return;
    refill(large, [sea]);
    refill(below, [rest]);
    own.calm();
    foe.calm();
  }

  function showPlacing(match: Match): void {
    const { ships, sel, ready } = match;
    arrange(own.root, tray.root);
    tray.show(match, host.mayStart());
    say(ready, t(ready ? "waitFleet" : engine.validFleet(ships) ? "placeDone" : "placeHint"));
    // The preview is worked out at each paint, so it follows the pointer. `ships` is captured
    // here, however, and a random fleet replaces that array, so a `show` has to follow it.
    own.show(({ cursor, hover }) => ({
      ships,
      afloat: OWN,
      sel,
      preview: placePreview(match, usesKeys ? cursor : hover),
      cursor: usesKeys ? cursor : -1,
    }));
  }

  function showBattle(battle: NonNullable<Match["G"]>, { told }: Match): void {
    const { me, winner, turn } = battle;
    const mayFire = host.mayFire();
    const board = foeView(battle);
    arrange(foe.root, own.root);
    const linkNotice = host.linkNotice();
    // The outcome comes before a lost connection, which no longer matters for the turn.
    if (winner) say(false, t(winner === "me" ? "won" : "lost"));
    else if (linkNotice) say(false, linkNotice);
    else {
      say(
        !mayFire,
        el("b", { text: t(turn === "wait" ? "waitShot" : mayFire ? "yourTurn" : "aiming") }),
        told.me && t("sep") + t("labelled", { label: t("shotYou"), value: t(told.me) }),
        told.ai && t("sep") + t("labelled", { label: t("shotAi"), value: t(told.ai) }),
      );
    }
    own.show(() => ({ ships: me.ships, board: me, afloat: OWN, last: lastShot(battle, "ai") }));
    // The rival's ships stay hidden until there is a winner; then those still afloat appear
    // faintly. A preview is given only for a cell that could be fired at now.
    foe.show(({ cursor, hover }) => ({
      ships: board.ships,
      board,
      afloat: winner ? GHOST : HIDDEN,
      preview: mayFire && engine.canFire(board, hover) ? { cells: [hover], ok: true } : null,
      cursor: usesKeys && !winner ? cursor : -1,
      last: lastShot(battle, "me"),
    }));
  }

  function show(): void {
    const match = host.match();
    if (match.G) showBattle(match.G, match);
    else showPlacing(match);
  }

  /** Acts at the cursor if it is shown. A complete fleet can start the battle without one. */
  function press({ G, ships, sel }: Match): void {
    // The value is -1 while the cursor is hidden, so a press can't fire at a cell the player
    // doesn't see.
    const cell = usesKeys ? (G ? foe : own).cursor() : -1;
    const isReady = !G && sel < 0 && engine.validFleet(ships);
    // With the cursor on a ship, the press goes to `tapMe` instead, so a complete fleet can still
    // be rearranged by keyboard.
    if (isReady && engine.slotAt(ships, cell) < 0) host.start();
    else if (cell >= 0) (G ? host.fire : placing.tapMe)(cell);
  }

  function usePlacingKey(event: KeyboardEvent): boolean {
    // Without a digit the value is 0, which fits no slot. Key 1 selects slot 0.
    const digit = typedDigit(event) ?? 0;
    if (Tavrin.keyIs(event, "r")) placing.rotateSel();
    else if (Tavrin.keyIs(event, "x")) placing.randomize();
    else if (digit >= 1 && digit <= FLEET.length) placing.selectShip(digit - 1);
    else return false;
    return true;
  }

  function useKey(event: KeyboardEvent): boolean {
    const match = host.match();
    // False tells the caller that the key wasn't used here.
    if (match.G?.winner) return false;
    // Letters and digits work only while placing; in a battle they are left to the caller.
    if (!isArrow(event) && !isPress(event)) return !match.G && usePlacingKey(event);
    if (isPress(event)) press(match);
    else {
      // This is set before the move, so that the redraw already shows the cursor.
      usesKeys = true;
      (match.G ? foe : own).moveCursor(event);
    }
    return true;
  }

  return {
    root,
    show,
    useKey,
    showTop: (nodes: (HTMLElement | false)[]) => refill(top, nodes),
    // A shot lands in the other side's sea, so the player's own shots show on the rival's.
    shotFx: (by: Side, cell: number, result: Result) =>
      (by === "me" ? foe : own).shotFx(cell, result),
  };
}
