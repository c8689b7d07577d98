import { Tavrin } from "../../../core/tavrin";
import type { SegmentOption } from "../../../core/ui/controls";
import type { PageText } from "../../page/page";
import type { MatchChoice, Option } from "./choices";
import type { MatchText } from "./match-texts";
import { makeNamedSeats } from "./named-seats";
import type { StoneText } from "./stone-texts";

// Named seats of which 1 is black and 2 is white. Against the bot the player may take either.

export interface StoneChoice extends MatchChoice {
  mode: "ai" | "2p";
  color: 1 | 2; // the player's against the bot; black in a match of two people
}

export const BLACK_OR_WHITE: Option<1 | 2> = { known: [1, 2], usual: 1 };

export function makeStoneSeats(
  t: PageText<MatchText | StoneText>,
  choices: Parameters<typeof makeNamedSeats>[1],
) {
  const seats = makeNamedSeats(t, choices);
  const colors: SegmentOption<1 | 2>[] = [
    { value: 1, label: t("playBlack") },
    { value: 2, label: t("playWhite") },
  ];

  function nameOf(choice: StoneChoice, seat: number): string {
    if (seat !== choice.color) return seats.rivalName(choice);
    return choice.mode === "ai" ? seats.ownName() : Tavrin.state.profile.name || t("black");
  }

  return {
    ...seats,
    /** The options of the colour's picker. */
    colors,
    nameOf,
    isBot: ({ mode, color }: StoneChoice, seat: number): boolean => mode === "ai" && seat !== color,
  };
}
