import type { OtherPhone } from "../../game-kit/other-phone";
import type { GamePage } from "../../game-kit/page";
import { makePhoneLink, type Payload } from "../../game-kit/phone-link";
import type { ReversiEngine, ReversiState } from "./engine";
import type { texts } from "./texts";

/** A match as two phones compare it. */
export interface SharedMatch {
  g: number; // the matches that the two began before it
  moves: number[]; // the squares played
}

/**
 * Whether a phone gives up its match for the other phone's: for a later one, and for the same one when
 * it has come further there. Where the moves differ, the host's hold.
 */
export function yields(mine: SharedMatch, theirs: SharedMatch, isGuest: boolean): boolean {
  if (theirs.g !== mine.g) return theirs.g > mine.g;
  const both = Math.min(mine.moves.length, theirs.moves.length);
  const agree = mine.moves.slice(0, both).every((square, i) => square === theirs.moves[i]);
  return agree ? theirs.moves.length > both : isGuest;
}

/** The page's match, as far as two phones need it. */
export interface PhonesPage {
  /** The squares played so far. */
  moves(): number[];
  /** Plays a move of the other phone, if it is one. */
  play(square: number): void;
  show(match: ReversiState): void;
  newMatch(): void;
  render(): void;
}

/**
 * Reversi between two phones. Both keep the whole match and tell each other their moves; whenever
 * they meet again, they compare their matches. The host plays black.
 */
export function makeTwoPhones(
  game: GamePage<keyof (typeof texts)["en"]>,
  engine: ReversiEngine,
  page: PhonesPage,
) {
  const { store } = game.ctx;
  let g = -1; // of the present match; -1 as long as the two phones have none

  const link = makePhoneLink(game, {
    onRole: page.newMatch,
    onConnected: () => link.send({ t: "sync", g, moves: page.moves() }),
    onChange: page.render,
    onMessage(message) {
      if (message.t === "new") page.newMatch();
      else if (message.t === "sync") compare(message);
      else if (message.t === "move") follow(message);
    },
  });

  /** A move made for another position is left out: the phones compare their matches when they next meet. */
  function follow({ i, n }: Payload): void {
    if (typeof i === "number" && n === page.moves().length) page.play(i);
  }

  function compare(message: Payload): void {
    const moves = Array.isArray(message.moves) ? message.moves : [];
    const theirs = { g: Number(message.g) | 0, moves };
    if (!yields({ g, moves: page.moves() }, theirs, link.role() === "guest")) return;
    const match = engine.replay(moves);
    if (!match) return;
    g = theirs.g;
    page.show(match);
  }

  const phone: OtherPhone = {
    label: game.t("twoPhones"),
    name: () => link.peerName() || game.t("rival"),
    ownSeat: () => (link.role() === "guest" ? 2 : 1),
    isConnected: link.isConnected,
    onBegin() {
      g++;
    },
    onAsk: () => link.send({ t: "new" }),
    onLeave() {
      g = -1;
      link.close();
    },
    snapshot: () => ({ side: phone.ownSeat(), g, peerName: link.peerName() }),
    resume({ side, g: saved, peerName }) {
      if (side !== 1 && side !== 2) return false;
      g = Number(saved) | 0;
      link.setPeerName(peerName);
      link.open(side === 1 ? "host" : "guest");
      return true;
    },
    claimPay() {
      const moves = page.moves().join();
      const isNew = store.get("paid") !== moves;
      store.set("paid", moves);
      return isNew;
    },
  };

  return {
    /** Null where phones cannot find each other. */
    phone: link.isAvailable() ? phone : null,
    /** Tells the other phone of a move that is about to be made. */
    tell: (i: number): void => link.send({ t: "move", i, n: page.moves().length }),
    /** Who hosts, and how the connection stands. */
    controls: () => [link.rolePicker(), link.statusBadge()],
  };
}
