import { Tavrin } from "../../core/tavrin";
import type { PageText } from "../page/page";
import type { Level } from "../rules/levels";
import { facts } from "./facts";

/**
 * The phone's owner, a bot ("rival" in some games), another person at this phone, or one at another
 * phone.
 */
type Kind = "owner" | "bot" | "rival" | "person" | "afar";

/** Who sits on a seat, with their own name if they have one. */
export type Sitter = Kind | { is: Kind; name: string };

/** The phone's owner: the profile's name, or "You". */
export const ownName = (): string => Tavrin.state.profile.name || Tavrin.t("you");

/** The usual seating: the owner on the first seat, against bots or people at the same phone. */
export const usualSitter = (seat: number, isPeople: boolean): Sitter =>
  seat === 0 ? "owner" : isPeople ? "person" : "bot";

/** The same, but people who play each other are all called by their number, even the owner. */
export const numberedSitter = (seat: number, isPeople: boolean): Sitter =>
  isPeople ? "person" : usualSitter(seat, isPeople);

export interface Seating {
  /** The seats in the current game. */
  seats(): readonly number[];
  sitter(seat: number): Sitter;
  /** The level of a bot that is the only one, for games that show it. */
  level?(): Level | undefined;
}

/** Knows who sits on each seat, and what to call them. */
export function makeSeats(t: PageText<never>, { seats, sitter, level }: Seating) {
  function kindOf(seat: number): Kind {
    const who = sitter(seat);
    return typeof who === "string" ? who : who.is;
  }
  const isOwner = (seat: number): boolean => kindOf(seat) === "owner";
  const isBot = (seat: number): boolean => ["bot", "rival"].includes(kindOf(seat));
  const isOnlyBot = (seat: number): boolean => isBot(seat) && seats().filter(isBot).length === 1;

  /** Whether this is the owner's seat and nobody else at the phone could be meant by "you". */
  const isAlone = (seat: number): boolean =>
    isOwner(seat) && !seats().some((other) => kindOf(other) === "person");

  /** Whether a seat is called "You". Sentences about it then need a text key of their own. */
  const isYou = (seat: number): boolean => isAlone(seat) && !Tavrin.state.profile.name;

  /** The name alone, for a list or a card. */
  function label(seat: number): string {
    const who = sitter(seat);
    const n = Tavrin.num(seats().indexOf(seat) + 1);
    if (typeof who === "object" && who.name) return who.name;
    if (isYou(seat)) return t("you");
    if (isBot(seat)) {
      return isOnlyBot(seat) ? t(kindOf(seat) === "rival" ? "rival" : "bot") : `${t("bot")} ${n}`;
    }
    return (isOwner(seat) && Tavrin.state.profile.name) || t("playerN", { n });
  }

  /** The name at the start of a sentence, where some languages give a bot an article. */
  function name(seat: number): string {
    const who = sitter(seat);
    if (who === "bot" && isOnlyBot(seat)) return t("theBot");
    return who === "rival" ? t("theRival") : label(seat);
  }

  const whoseTurn = (seat: number): string =>
    isAlone(seat) ? t("yourTurn") : t("turnOf", { n: name(seat) });

  /** The name on the player's card, with the level if it is the only bot. */
  function cardName(seat: number): string {
    const played = isOnlyBot(seat) && level?.();
    return facts(label(seat), played && t(played));
  }

  /**
   * The `won` and `title` of a result; without a winner it is a draw. If people play each other,
   * `won` is null: the result isn't a win or a loss for the phone's owner.
   */
  function verdict(winner: number | null): { won: boolean | null; title: string } {
    const isAgainstBots = seats().every((seat) => isOwner(seat) || isBot(seat));
    const won = isAgainstBots ? winner !== null && isOwner(winner) : null;
    if (winner === null) return { won, title: t("draw") };
    if (won === null) return { won, title: winsTitle(winner) };
    return { won, title: t(won ? "won" : "lost") };
  }

  /** Says who has won. */
  const winsTitle = (winner: number): string =>
    isYou(winner) ? t("won") : t("playerWon", { n: name(winner) });

  return { name, label, cardName, whoseTurn, isYou, isOwner, isBot, verdict, winsTitle };
}

export type Seats = ReturnType<typeof makeSeats>;
