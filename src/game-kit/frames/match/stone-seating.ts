import type { GameContext } from "../../../core/game/game-shell";
import { Tavrin } from "../../../core/tavrin";
import type { SegmentOption } from "../../../core/ui/controls";
import type { Option } from "../../page/choices";
import type { PageText } from "../../page/page";
import type { Sitter } from "../../panels/seats";
import type { MatchChoice } from "./match-parts";
import type { MatchText } from "./match-texts";
import { makeNamedSeating } from "./named-seating";
import type { StoneText } from "./stone-texts";

export interface StoneChoice extends MatchChoice {
  mode: "ai" | "2p";
  color: 1 | 2; // the player's colour against the bot; black in a match of two people
}

export const BLACK_OR_WHITE: Option<1 | 2> = { allowed: [1, 2], fallback: 1 };

/** Named seating where seat 1 is black and 2 is white. Against the bot the player picks a colour. */
export function makeStoneSeating(ctx: GameContext, t: PageText<MatchText | StoneText>) {
  const seating = makeNamedSeating(ctx, t, [1, 2]);
  const colors: SegmentOption<1 | 2>[] = [
    { value: 1, label: t("playBlack") },
    { value: 2, label: t("playWhite") },
  ];

  function sitter(choice: StoneChoice, seat: number): Sitter {
    if (seat !== choice.color) return seating.rival(choice);
    if (choice.mode === "ai") return "owner";
    return { is: "person", name: Tavrin.state.profile.name || t("black") };
  }

  return {
    ...seating,
    rules: { ...seating.rules, sitter },
    /** Options of the colour picker. */
    colors,
  };
}
