import { Tavrin } from "../../../core/tavrin";
import type { SegmentOption } from "../../../core/ui/controls";
import type { PageText } from "../../page/page";
import { caption } from "../../panels/choice-dialog";
import { levelOptions } from "../../panels/choice-rows";
import type { MatchChoice, Option } from "./choices";
import type { Picker } from "./choosers";
import type { DialogText } from "./dialog-texts";

// The seats of the games with a dialog: they count from 0, and in the mode "bot" seat 1 is the bot's.

export const BOT_OR_TWO: Option<"bot" | "two"> = { known: ["bot", "two"], usual: "bot" };

export const isBotSeat = ({ mode }: MatchChoice, seat: number): boolean =>
  mode === "bot" && seat === 1;

export function makeNumberedSeats(t: PageText<DialogText>) {
  const modes: SegmentOption<"bot" | "two">[] = [
    { value: "bot", label: t("vsBot") },
    { value: "two", label: t("twoPlayers") },
  ];

  const playerN = (seat: number): string => t("playerN", { n: Tavrin.num(seat + 1) });

  function nameOf({ mode, level }: MatchChoice, seat: number): string {
    if (mode !== "bot") return playerN(seat);
    return seat === 0 ? Tavrin.state.profile.name || t("you") : `${t("bot")} · ${t(level)}`;
  }

  /** The `won` and `title` of a result; `winner` is null for a draw. */
  function verdict(match: MatchChoice, winner: number | null) {
    const won = match.mode === "bot" ? winner === 0 : null;
    if (winner === null) return { won, title: t("draw") };
    return {
      won,
      title: won === null ? t("playerWon", { n: playerN(winner) }) : t(won ? "won" : "lost"),
    };
  }

  return {
    /** The options of the mode's picker. */
    modes,
    playerN,
    nameOf,
    verdict,
    /** Who plays, for the top row's badge. */
    summary: ({ mode, level }: MatchChoice): string =>
      mode === "bot" ? `${t("vsBot")} · ${t(level)}` : t("twoPlayers"),
    /** The dialog's rows of the mode and, against the bot, of its level. */
    rows: <C extends MatchChoice & { mode: "bot" | "two" }>({ mode }: C, pick: Picker<C>) => [
      caption(t("modeT")),
      pick("mode", modes, t("modeT")),
      mode === "bot" && caption(t("levelT")),
      mode === "bot" && pick("level", levelOptions(), t("levelT")),
    ],
  };
}
