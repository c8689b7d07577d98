import { Tavrin } from "../../../core/tavrin";
import type { SegmentOption } from "../../../core/ui/controls";
import { askFirst, type PageText } from "../../page/page";
import { askChoice } from "../../panels/choice-dialog";
import { choiceRow } from "../../panels/choice-rows";
import { choiceBadge } from "../../panels/elements";
import { settingsButton } from "../../panels/settings";

/** The parts of the match's page that choosing the next match needs. */
export interface ChoiceHost<C> {
  current(): C;
  isUnderWay(): boolean;
  start(choice: C): void;
  /** Starts the same kind of match again, after asking if one is under way. */
  askAgain(): void;
  showTop(): void;
}

/** How the player chooses the next match. A daily has no choice. */
export interface Chooser<C> {
  /** The contents of the top row. */
  controls(host: ChoiceHost<C>): HTMLElement[];
  /** Called by the bar's button for a new match. */
  askNew(host: ChoiceHost<C>): void;
}

/** Makes the picker of one field of the choice. `label` is its name for screen readers. */
export type Picker<C> = <Field extends keyof C>(
  field: Field,
  options: SegmentOption<C[Field]>[],
  label?: string,
) => HTMLElement;

/** The controls of a choice, in their order; false leaves one out. */
export type ChoiceRows<C> = (choice: C, pick: Picker<C>) => (HTMLElement | false)[];

const present = (rows: (HTMLElement | false)[]) => rows.filter((row) => row !== false);

/** Pickers in the top row. Picking another value starts a new match. */
export function byPickers<C>(t: PageText<never>, rows: ChoiceRows<C>): Chooser<C> {
  function controls(host: ChoiceHost<C>): HTMLElement[] {
    const choice = host.current();
    const pick: Picker<C> = (field, options, label) => {
      const choose = (value: C[typeof field]) => {
        if (value === choice[field]) return;
        askFirst(host.isUnderWay(), t("newMatch"), () => host.start({ ...choice, [field]: value }));
        host.showTop(); // shows the old value while the question is open
      };
      return Tavrin.ui.segmented(options, choice[field], choose, label);
    };
    return present(rows(choice, pick));
  }

  return { controls, askNew: (host) => host.askAgain() };
}

/** A badge that sums up the choice, and a gear. Both open a dialog, as the bar's button does. */
export function byDialog<C extends object>(
  t: PageText<never>,
  summary: (choice: C) => string,
  rows: ChoiceRows<C>,
): Chooser<C> {
  function askNew(host: ChoiceHost<C>): void {
    askChoice({
      title: t("newMatch"),
      choice: host.current(),
      atStake: host.isUnderWay(),
      onStart: host.start,
      rows(choice, rebuild) {
        const pick: Picker<C> = (field, options, label) =>
          choiceRow(choice, field, options, { label, onChange: rebuild });
        return present(rows(choice, pick));
      },
    });
  }

  function controls(host: ChoiceHost<C>): HTMLElement[] {
    const onclick = () => {
      Tavrin.feedback("tap");
      askNew(host);
    };
    const text = summary(host.current());
    return [choiceBadge(text, onclick), settingsButton(() => askNew(host))];
  }

  return { controls, askNew };
}
