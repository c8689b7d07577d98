import { makeChoices } from "../../page/choices";
import type { GamePage } from "../../page/page";
import { makeTopRow } from "../../panels/top-row";

export interface PickerOptions<Choice> {
  /** The name of the choice in the stored preferences. */
  key: string;
  choices: readonly Choice[];
  name(choice: Choice): string;
  /** The default for new players. */
  fallback: Choice;
  /** The choice for every daily. */
  daily: Choice;
  /** The text of a daily's badge. */
  badge: string;
  /** The name of the row for screen readers. */
  label: string;
  /** Shown beside the picker or the badge. */
  more?: HTMLElement[];
  /** The page's `askNew`. */
  askNew(prepare: () => void): void;
}

/** The size, level or mode of a puzzle: the row that offers it, and what the player chose last. */
export function makePicker<Choice>({ ctx, day }: GamePage, options: PickerOptions<Choice>) {
  const { key, choices, name, fallback, more = [] } = options;
  const kept = makeChoices<Record<string, Choice>>(ctx, {
    [key]: { allowed: choices, fallback },
  });
  const row = makeTopRow({
    choices: choices.map((value) => ({ value, label: name(value) })),
    label: options.label,
    daily: options.badge,
    onChoose,
  });
  const preferred = (): Choice => (day === null ? kept.last()[key] : options.daily);
  let current = preferred();

  function onChoose(choice: Choice): void {
    if (choice === current) return;
    options.askNew(() => {
      current = choice;
      kept.keep({ [key]: choice });
    });
  }

  return {
    root: row.root,
    /** Marks what is being played. */
    show(played: Choice): void {
      current = played;
      row.show(day, played, ...more);
    },
    /** The player's last choice, or that of the daily. */
    preferred,
    /** What is being played or was just chosen. For a resumed puzzle, `preferred` may differ. */
    current: () => current,
  };
}

export type Picker<Choice> = ReturnType<typeof makePicker<Choice>>;
