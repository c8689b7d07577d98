import { Tavrin } from "../../core/tavrin";
import type { PageText } from "../page/page";
import type { Level } from "../rules/levels";
import { facts } from "./facts";

/** The phone's owner, the game's own player, somebody else at this phone, or at another one. */
type Kind = "owner" | "bot" | "rival" | "person" | "afar";

/** Who sits on a seat. Some bring a name; "rival" is what some games call their bot. */
export type Sitter = Kind | { is: Kind; name: string };

/** The phone's owner: the profile's name, or "You". */
export const ownName = (): string => Tavrin.state.profile.name || Tavrin.t("you");

/** The usual company: the owner on the first seat, against bots or, at the same phone, people. */
export const usualSitter = (seat: number, isPeople: boolean): Sitter =>
  seat === 0 ? "owner" : isPeople ? "person" : "bot";

/** The same where people all go by their numbers, the owner, too. */
export const numberedSitter = (seat: number, isPeople: boolean): Sitter =>
  isPeople ? "person" : usualSitter(seat, isPeople);

export interface Seating {
  /** The seats of the game on the table. */
  seats(): readonly number[];
  sitter(seat: number): Sitter;
  /** Of a bot that plays alone, for the games that tell it. */
  level?(): Level | undefined;
}

/** Who sits here, and what are they called? */
export function makeSeats(t: PageText<never>, { seats, sitter, level }: Seating) {
  function kindOf(seat: number): Kind {
    const who = sitter(seat);
    return typeof who === "string" ? who : who.is;
  }
  const isOwner = (seat: number): boolean => kindOf(seat) === "owner";
  const isBot = (seat: number): boolean => ["bot", "rival"].includes(kindOf(seat));
  const isOnlyBot = (seat: number): boolean => isBot(seat) && seats().filter(isBot).length === 1;

  /** Whether it is the owner's, and nobody else at the phone would be spoken to as "you". */
  const isAlone = (seat: number): boolean =>
    isOwner(seat) && !seats().some((other) => kindOf(other) === "person");

  /** Whether a seat goes by "You": a sentence about it has a key of its own. */
  const isYou = (seat: number): boolean => isAlone(seat) && !Tavrin.state.profile.name;

  /** The bare name, for a list or a card. */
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

  /** The name in a sentence, where it comes first: some languages give a bot its article. */
  function name(seat: number): string {
    const who = sitter(seat);
    if (who === "bot" && isOnlyBot(seat)) return t("theBot");
    return who === "rival" ? t("theRival") : label(seat);
  }

  const whoseTurn = (seat: number): string =>
    isAlone(seat) ? t("yourTurn") : t("turnOf", { n: name(seat) });

  /** The name on a card of its own, where a bot's level stands, too. */
  function cardName(seat: number): string {
    const played = isOnlyBot(seat) && level?.();
    return facts(label(seat), played && t(played));
  }

  /**
   * The `won` and `title` of a result; without a winner it is a draw. Where people play each other,
   * nobody wins or loses for the phone's owner.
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
