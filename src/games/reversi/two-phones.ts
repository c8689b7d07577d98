import { makePhoneLink, type Payload } from "../../game-kit/link/phone-link";
import type { GamePage } from "../../game-kit/page/page";
import type { Fields } from "../../game-kit/rules/checks";
import type { Player } from "./board";
import type { ReversiEngine } from "./engine";
import type { ReversiMatch } from "./position";
import type { texts } from "./texts";

/** A match as two phones compare it. */
export interface SharedMatch {
  g: number; // the matches that the two began before it
  moves: number[]; // the squares played
}

/**
 * Whether a phone gives up its match for the other phone's: for a later one, and for the same one
 * when it has come further there. Where the moves differ, the host's hold.
 */
export function yields(mine: SharedMatch, theirs: SharedMatch, isGuest: boolean): boolean {
  if (theirs.g !== mine.g) return theirs.g > mine.g;
  const both = Math.min(mine.moves.length, theirs.moves.length);
  const agree = mine.moves.slice(0, both).every((square, i) => square === theirs.moves[i]);
  return agree ? theirs.moves.length > both : isGuest;
}

/**
 * Reversi between two phones. Both keep the whole match and tell each other their moves; whenever
 * they meet again, they compare their matches. The host plays black.
 */
export function makeTwoPhones(
  page: GamePage<keyof (typeof texts)["en"]>,
  engine: ReversiEngine,
  match: () => ReversiMatch,
  play: (square: number) => void,
) {
  const { store } = page.ctx;
  let g = -1; // of the present match; -1 as long as the two phones have none
  let savedRole: "host" | "guest" | null = null; // of a resumed match, until the link is open

  const link = makePhoneLink(page, {
    isUnderWay: () => moves().length > 0 && !match().current().done,
    // a match without a move would look like a later one, and take the place of the other phone's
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

  /** The other phone begins a new match, too. */
  const again = () => link.send({ t: "new" });

  /** Plays the other phone's move, if it fits. If not, the next comparison helps. */
  function follow({ i, n }: Payload): void {
    const { turn, done, history } = match().current();
    if (done || turn === ownSeat() || n !== history.length) return;
    if (typeof i === "number") play(i);
  }

  /** This phone's moves since the other one's last. */
  function unanswered(): Payload[] {
    const { history } = match().current();
    const isUnanswered = (n: number) => history.slice(n).every(({ t }) => t === ownSeat());
    return moves().flatMap((i, n) => (isUnanswered(n) ? { t: "move", i, n } : []));
  }

  /** Takes the other phone's match over where it holds. */
  function compare(message: Payload): void {
    const theirs = {
      g: Number(message.g) | 0,
      moves: Array.isArray(message.moves) ? message.moves : [],
    };
    // what ended the match here is on its way to them
    for (const { i, n } of link.ending()) if (n === theirs.moves.length) theirs.moves.push(i);
    if (!yields({ g, moves: moves() }, theirs, link.role() === "guest")) return;
    const replayed = engine.replay(theirs.moves);
    if (!replayed) return;
    const isLater = theirs.g !== g;
    g = theirs.g;
    if (store.get("paid") === theirs.moves.join()) {
      // this phone left after the end, which the other one still shows
      again();
      newMatch();
      return;
    }
    if (isLater) page.begin();
    else page.ctx.begin();
    const { board, turn, history } = replayed;
    Object.assign(match().current(), { board, turn, history, last: engine.lastSquare(replayed) });
    match().changed();
  }

  /** The side of this phone's player. */
  const ownSeat = (): Player => (link.role() === "guest" ? 2 : 1);

  /** A new match begins on this phone, against the other one or against somebody else. */
  function onBegin(isShared: boolean): void {
    g = isShared ? g + 1 : -1;
    if (!isShared && link.role()) link.close();
  }

  /** Goes on with a saved match; false when it cannot. */
  function resume({ side, g: saved, peerName }: Fields): boolean {
    if (!link.isAvailable() || (side !== 1 && side !== 2)) return false;
    g = Number(saved) | 0;
    link.setPeerName(peerName);
    savedRole = side === 1 ? "host" : "guest";
    return true;
  }

  /** Looks for the other phone, once the resumed match stands. */
  function reopen(): void {
    if (savedRole) link.open(savedRole);
    savedRole = null;
  }

  return {
    /** Whether phones can find each other here. */
    isAvailable: link.isAvailable,
    isConnected: link.isConnected,
    rivalName: (): string => link.peerName() || page.t("rival"),
    ownSeat,
    onBegin,
    resume,
    reopen,
    /** The player wants a new match. */
    onAgain: again,
    /** What is saved besides the match. */
    snapshot: () => ({ side: ownSeat(), g, peerName: link.peerName() }),
    /** The match is over, and is paid now. */
    onFinish(): void {
      store.set("paid", moves().join());
      link.keepEnding(unanswered());
    },
    /** Tells the other phone of a move that is about to be made here. */
    tell(i: number): void {
      const n = moves().length;
      if (n > 0) link.keepEnding([]);
      link.send({ t: "move", i, n });
    },
    /** Who hosts, and how the connection stands. */
    controls: () => [link.rolePicker(), link.statusBadge()],
  };
}
