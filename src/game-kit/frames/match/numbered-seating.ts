import type { SegmentOption } from "../../../core/ui/controls";
import type { Option } from "../../page/choices";
import type { PageText } from "../../page/page";
import { captioned } from "../../panels/choice-dialog";
import { companyText, levelOptions } from "../../panels/choice-rows";
import { numberedSitter } from "../../panels/seats";
import type { Picker } from "./choosers";
import type { DialogText } from "./dialog-texts";
import type { MatchChoice } from "./match-parts";

export const BOT_OR_TWO: Option<"bot" | "two"> = { allowed: ["bot", "two"], fallback: "bot" };

/**
 * The seats of games with a dialog, numbered from 0. In the mode "bot" the owner has the first and
 * the bot the second; otherwise the players are named by their number.
 */
export function makeNumberedSeating(t: PageText<DialogText>) {
  const modes: SegmentOption<"bot" | "two">[] = [
    { value: "bot", label: t("vsBot") },
    { value: "two", label: t("twoPlayers") },
  ];

  const sitter = ({ mode }: MatchChoice, seat: number) => numberedSitter(seat, mode !== "bot");

  return {
    /** The match rules that depend on the seating. */
    rules: { seats: () => [0, 1], sitter },
    /** Options of the mode picker. */
    modes,
    /** Who plays, for the top row's badge. */
    summary: ({ mode, level }: MatchChoice): string => companyText(mode !== "bot", level),
    /** The dialog's rows for the mode and, against the bot, its level. */
    rows: <C extends MatchChoice & { mode: "bot" | "two" }>({ mode }: C, pick: Picker<C>) => [
      captioned(t("modeT"), pick("mode", modes, t("modeT"))),
      mode === "bot" && captioned(t("levelT"), pick("level", levelOptions(), t("levelT"))),
    ],
  };
}
