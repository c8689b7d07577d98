import { Tavrin } from "../../../core/tavrin";
import type { SegmentOption } from "../../../core/ui/controls";
import type { PageText } from "../../page/page";
import { askName, NAME_LENGTH } from "../../panels/ask-name";
import type { Fields } from "../../rules/checks";
import type { MatchChoice, Option } from "./choices";
import type { MatchText } from "./match-texts";

// The seats of the games with pickers: the phone's owner, and the AI or a second person with a name.

export const AI_OR_2P: Option<"ai" | "2p"> = { known: ["ai", "2p"], usual: "ai" };

export interface SecondName {
  p2name: string; // empty for none
}

/** Reads the second person's name from the prefs. */
export const readSecondName = ({ p2name }: Fields): SecondName => ({
  p2name: typeof p2name === "string" ? p2name.slice(0, NAME_LENGTH) : "",
});

export function makeNamedSeats(
  t: PageText<MatchText>,
  choices: { prefs: SecondName; save(change: SecondName): void },
) {
  const modes: SegmentOption<"ai" | "2p">[] = [
    { value: "ai", label: t("vsAi") },
    { value: "2p", label: t("twoPlayers") },
  ];

  return {
    /** The options of the mode's picker. */
    modes,
    ownName: (): string => Tavrin.state.profile.name || t("you"),
    rivalName: ({ mode, level }: MatchChoice): string =>
      mode === "ai" ? `${t("rival")} · ${t(level)}` : choices.prefs.p2name || t("player2"),
    /** The title of a match between two people. */
    winsTitle: (n: string): string => (n === t("you") ? t("won") : t("playerWon", { n })),
    /** Asks for the second person's name. */
    rename: (redraw: () => void): void =>
      askName({
        title: t("renameP2"),
        name: choices.prefs.p2name,
        placeholder: t("player2"),
        onName(p2name) {
          choices.save({ p2name });
          redraw();
        },
      }),
  };
}
