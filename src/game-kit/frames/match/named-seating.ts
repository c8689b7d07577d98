import type { GameContext } from "../../../core/game/game-shell";
import { Tavrin } from "../../../core/tavrin";
import type { SegmentOption } from "../../../core/ui/controls";
import { makeChoices, type Option } from "../../page/choices";
import type { PageText } from "../../page/page";
import { askName, NAME_LENGTH } from "../../panels/ask-name";
import type { Sitter } from "../../panels/seats";
import type { MatchChoice } from "./match-parts";
import type { MatchText } from "./match-texts";

export const AI_OR_2P: Option<"ai" | "2p"> = { allowed: ["ai", "2p"], fallback: "ai" };

/** The name that the player may give the second person; empty if there is none. */
export function makeSecondName(ctx: GameContext, t: PageText<MatchText>) {
  const kept = makeChoices<{ p2name: string }>(ctx, {
    p2name: (stored) => (typeof stored === "string" ? stored.slice(0, NAME_LENGTH) : ""),
  });
  const get = () => kept.last().p2name;

  return {
    get,
    /** Asks for the name. */
    ask: (redraw: () => void): void =>
      askName({
        title: t("renameP2"),
        name: get(),
        placeholder: t("playerN", { n: Tavrin.num(2) }),
        onName(p2name) {
          kept.keep({ p2name });
          redraw();
        },
      }),
  };
}

/**
 * The seats of games with pickers: one for the phone's owner, the other for the AI or a second person
 * with a name.
 */
export function makeNamedSeating(
  ctx: GameContext,
  t: PageText<MatchText>,
  seats: readonly [first: number, second: number],
) {
  const secondName = makeSecondName(ctx, t);
  const modes: SegmentOption<"ai" | "2p">[] = [
    { value: "ai", label: t("vsAi") },
    { value: "2p", label: t("twoPlayers") },
  ];

  const rival = ({ mode }: MatchChoice): Sitter =>
    mode === "ai" ? "rival" : { is: "person", name: secondName.get() };

  const sitter = (choice: MatchChoice, seat: number): Sitter =>
    seat === seats[0] ? "owner" : rival(choice);

  return {
    /** The match rules that depend on the seating. */
    rules: { seats: () => seats, sitter },
    rival,
    /** Options of the mode picker. */
    modes,
    /** What tapping a seat's card does: the second person's card asks for the name. */
    onTap: ({ mode }: MatchChoice, seat: number, redraw: () => void): (() => void) | null =>
      mode === "2p" && seat === seats[1] ? () => secondName.ask(redraw) : null,
  };
}
