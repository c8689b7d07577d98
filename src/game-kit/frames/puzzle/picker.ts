import { makeChoices } from "../../page/choices";
import type { GamePage } from "../../page/page";
import { makeTopRow } from "../../panels/top-row";

export interface PickerOptions<Choice> {
  /** Names the choice in the stored preferences. */
  key: string;
  choices: readonly Choice[];
  name(choice: Choice): string;
  /** What a newcomer plays. */
  usual: Choice;
  /** What every daily is played at. */
  daily: Choice;
  /** The text of a daily's badge. */
  badge: string;
  /** Names the choices to a screen reader. */
  label: string;
  /** Stands beside the picker or the badge. */
  more?: HTMLElement[];
  /** The page's `askNew`. */
  askNew(prepare: () => void): void;
}

/** The size, level or mode of a puzzle: the row that offers it, and what the player chose last. */
export function makePicker<Choice>({ ctx, day }: GamePage, options: PickerOptions<Choice>) {
  const { key, choices, name, usual, more = [] } = options;
  const kept = makeChoices<Record<string, Choice>>(ctx, { [key]: { known: choices, usual } });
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
    /** Marks what is played. */
    show(played: Choice): void {
      current = played;
      row.show(day, played, ...more);
    },
    /** What the player chose last, or the daily's. */
    preferred,
    /** What is played or just chosen; a resumed puzzle may differ from what is preferred. */
    current: () => current,
  };
}

export type Picker<Choice> = ReturnType<typeof makePicker<Choice>>;
