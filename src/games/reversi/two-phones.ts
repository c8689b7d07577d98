import { makePhoneLink, type Payload } from "../../game-kit/link/phone-link";
import type { GamePage } from "../../game-kit/page/page";
import type { Fields } from "../../game-kit/rules/checks";
import type { Player } from "./board";
import type { ReversiEngine } from "./engine";
import type { ReversiMatch, ReversiPosition } from "./position";
import type { texts } from "./texts";

/** What two phones compare about a match. */
export interface SharedMatch {
  g: number; // how many matches the two phones began before it
  moves: number[]; // the squares played
}

/**
 * Whether a phone replaces its match with the other phone's: if that is a later match, or the same
 * one with more moves. If the moves differ, the host's match counts.
 */
export function shouldReplace(mine: SharedMatch, theirs: SharedMatch, isGuest: boolean): boolean {
  if (theirs.g !== mine.g) return theirs.g > mine.g;
  const both = Math.min(mine.moves.length, theirs.moves.length);
  const isSameSoFar = mine.moves.slice(0, both).every((square, i) => square === theirs.moves[i]);
  return isSameSoFar ? theirs.moves.length > both : isGuest;
}

/**
 * Reversi between two phones. Both store the whole match and send each other their moves. Whenever
 * they reconnect, they compare their matches. The host plays black.
 */
export function makeTwoPhones(
  page: GamePage<keyof (typeof texts)["en"]>,
  engine: ReversiEngine,
  match: () => ReversiMatch,
  play: (square: number) => void,
) {
  const { store } = page.ctx;
  let g = -1; // of the current match, as in SharedMatch; -1 while the two phones have none
  let savedRole: "host" | "guest" | null = null; // for a resumed match, until the link is opened

  const link = makePhoneLink(page, {
    isUnderWay: () => moves().length > 0 && !match().current().done,
    // only if there are moves: a new match counts as later, and would replace the other phone's
    onRole: () => void (moves().length > 0 && newMatch()),
    onConnected: () => link.send({ t: "sync", g, moves: moves() }),
    onChange: render,
    onMessage(message) {
      if (message.t === "new") newMatch();
      else if (message.t === "sync") compare(message);
      else if (message.t === "move") follow(message);
    },
  });

  const moves = () =>
    match()
      .current()
      .history.map(({ i }) => i);

  function render(): void {
    match().showTop();
    match().draw();
  }

  function newMatch(): void {
    match().newMatch({ mode: "net", level: match().current().level });
  }

  /** Makes the other phone begin a new match too. */
  const again = () => link.send({ t: "new" });

  /** Plays the other phone's move if it fits. If not, the next comparison puts things right. */
  function follow({ i, n }: Payload): void {
    const { turn, done, history } = match().current();
    if (done || turn === ownSeat() || n !== history.length) return;
    if (typeof i === "number") play(i);
  }

  /** This phone's moves since the other phone's last one. */
  function unanswered(): Payload[] {
    const { history } = match().current();
    const isUnanswered = (n: number) => history.slice(n).every(({ t }) => t === ownSeat());
    return moves().flatMap((i, n) => (isUnanswered(n) ? { t: "move", i, n } : []));
  }

  /** Takes over the other phone's match if it is the one that counts. */
  function compare(message: Payload): void {
    const theirs = {
      g: Number(message.g) | 0,
      moves: Array.isArray(message.moves) ? message.moves : [],
    };
    // the moves that ended the match here are still on their way to the other phone
    for (const { i, n } of link.ending()) if (n === theirs.moves.length) theirs.moves.push(i);
    if (!shouldReplace({ g, moves: moves() }, theirs, link.role() === "guest")) return;
    const replayed = engine.replay(theirs.moves);
    if (!replayed) return;
    const isLater = theirs.g !== g;
    g = theirs.g;
    if (store.get("paid") === theirs.moves.join()) {
      // this phone has already left the finished match, which the other one still shows
      again();
      newMatch();
      return;
    }
    if (isLater) page.begin();
    else page.ctx.begin();
    const { board, turn, history } = replayed;
    Object.assign(match().current(), {
      board,
      turn,
      history,
      last: engine.lastSquare(replayed),
    } satisfies ReversiPosition);
    match().changed();
  }

  /** The side of this phone's player. */
  const ownSeat = (): Player => (link.role() === "guest" ? 2 : 1);

  /** Called when a new match begins here; `isShared` says whether it is against the other phone. */
  function onBegin(isShared: boolean): void {
    g = isShared ? g + 1 : -1;
    if (!isShared && link.role()) link.close();
  }

  /** Resumes a saved match. Returns false if that isn't possible. */
  function resume({ side, g: saved, peerName }: Fields): boolean {
    if (!link.isAvailable() || (side !== 1 && side !== 2)) return false;
    g = Number(saved) | 0;
    link.setPeerName(peerName);
    savedRole = side === 1 ? "host" : "guest";
    return true;
  }

  /** Looks for the other phone once a saved match has been resumed. */
  function reopen(): void {
    if (savedRole) link.open(savedRole);
    savedRole = null;
  }

  return {
    /** Whether this device can connect to another phone. */
    isAvailable: link.isAvailable,
    isConnected: link.isConnected,
    rivalName: (): string => link.peerName() || page.t("rival"),
    ownSeat,
    onBegin,
    resume,
    reopen,
    /** Called when the player wants a new match. */
    onAgain: again,
    /** What is saved besides the match. */
    snapshot: () => ({ side: ownSeat(), g, peerName: link.peerName() }),
    /** Called when the match is over and about to be paid. */
    onFinish(): void {
      store.set("paid", moves().join());
      link.keepEnding(unanswered());
    },
    /** Sends the other phone a move that is about to be made here. */
    tell(i: number): void {
      const n = moves().length;
      if (n > 0) link.keepEnding([]);
      link.send({ t: "move", i, n });
    },
    /** The picker for who hosts, and the status of the connection. */
    controls: () => [link.rolePicker(), link.statusBadge()],
  };
}
