import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { refill } from "../input/focus";
import { dailyBadge, middleRow } from "./elements";

export interface TopRowOptions<Choice> {
  /** What else can be played, such as the sizes of a board. */
  choices: SegmentOption<Choice>[];
  /** Names the choices to a screen reader. */
  label: string;
  /** The text of a daily's badge. */
  daily: string;
  /** The player taps a choice, maybe the one that is played. */
  onChoose(choice: Choice): void;
}

/**
 * The row over a puzzle: a picker of what else to play, on a daily the badge of its day. The picker
 * always marks what is played. A tap alone moves nothing: the player may still think better of it.
 */
export function makeTopRow<Choice>({ choices, label, daily, onChoose }: TopRowOptions<Choice>) {
  const root = middleRow();
  root.classList.add("tv-above");

  /** Marks the puzzle that is played. `more` stands beside the picker or the badge. */
  function show(day: string | null, played: Choice, ...more: HTMLElement[]): void {
    const choose = (choice: Choice) => {
      show(day, played, ...more); // the tap has moved the mark
      onChoose(choice);
    };
    refill(root, [
      day === null ? Tavrin.ui.segmented(choices, played, choose, label) : dailyBadge(daily, day),
      ...more,
    ]);
  }

  return { root, show };
}
