import { Tavrin } from "../../core/tavrin";
import type { PageText } from "../page/page";
import type { Level } from "../rules/levels";
import { facts } from "./facts";
import type { SeatText } from "./seat-texts";

/**
 * Who sits on a seat: the phone's owner, by the profile's name or always as "You", a bot, or somebody
 * else. The last two bring a name.
 */
export type Sitter = "owner" | "you" | { bot: string; level?: Level } | { person: string };

/** The phone's owner: the profile's name, or "You". */
export const ownName = (): string => Tavrin.state.profile.name || Tavrin.t("you");

/** Who sits here? `sitterOn` answers it for the game on the table, and `all` lists its seats. */
export function makeSeats(
  t: PageText<SeatText>,
  all: () => readonly number[],
  sitterOn: (seat: number) => Sitter,
) {
  function botOn(seat: number) {
    const sitter = sitterOn(seat);
    return typeof sitter === "object" && "bot" in sitter ? sitter : null;
  }
  const isBot = (seat: number): boolean => botOn(seat) !== null;
  const isOwner = (seat: number): boolean => typeof sitterOn(seat) === "string";

  /** Whether a seat goes by "You": a sentence about it has a key of its own. */
  const isYou = (seat: number): boolean =>
    sitterOn(seat) === "you" || (isOwner(seat) && !Tavrin.state.profile.name);

  /** The name in a sentence. */
  function name(seat: number): string {
    const sitter = sitterOn(seat);
    if (sitter === "you") return t("you");
    if (sitter === "owner") return ownName();
    return "bot" in sitter ? sitter.bot : sitter.person;
  }

  /** The name on a card of its own, where a bot's level stands, too. */
  function cardName(seat: number): string {
    const level = botOn(seat)?.level;
    return facts(name(seat), level && t(level));
  }

  /**
   * The `won` and `title` of a result; without a winner it is a draw. Where people play each other,
   * nobody wins or loses for the phone's owner.
   */
  function verdict(winner: number | null): { won: boolean | null; title: string } {
    const isAlone = all().every((seat) => isOwner(seat) || isBot(seat));
    const won = isAlone ? winner !== null && isOwner(winner) : null;
    if (winner === null) return { won, title: t("draw") };
    if (won === null) return { won, title: winsTitle(winner) };
    return { won, title: t(won ? "won" : "lost") };
  }

  /** Says who has won. */
  const winsTitle = (winner: number): string =>
    isYou(winner) ? t("won") : t("playerWon", { n: name(winner) });

  return { name, cardName, isYou, isOwner, isBot, verdict, winsTitle };
}

export type Seats = ReturnType<typeof makeSeats>;
