import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { refill } from "../input/focus";
import { dailyBadge, middleRow } from "./elements";

export interface TopRowOptions<Choice> {
  /** What can be played, such as the sizes of a board. */
  choices: SegmentOption<Choice>[];
  /** The picker's name for screen readers. */
  label: string;
  /** The text of a daily's badge. */
  daily: string;
  /** Called when the player taps a choice, even the one being played. */
  onChoose(choice: Choice): void;
}

/**
 * The row above a puzzle: a picker for what to play or, on a daily, the badge with its day. The
 * picker always marks what is being played. A tap doesn't move the mark, since the player may still
 * cancel.
 */
export function makeTopRow<Choice>({ choices, label, daily, onChoose }: TopRowOptions<Choice>) {
  const root = middleRow();
  root.classList.add("tv-above");

  /** Marks the puzzle being played. `more` is shown beside the picker or the badge. */
  function show(day: string | null, played: Choice, ...more: HTMLElement[]): void {
    const choose = (choice: Choice) => {
      show(day, played, ...more); // the tap has moved the mark: move it back
      onChoose(choice);
    };
    refill(root, [
      day === null ? Tavrin.ui.segmented(choices, played, choose, label) : dailyBadge(daily, day),
      ...more,
    ]);
  }

  return { root, show };
}
