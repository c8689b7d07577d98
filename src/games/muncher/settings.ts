/*
 * Keeps the player's level and control and opens the dialog that changes them. A daily has a fixed
 * level, so its dialog is a plain modal with the control rows alone; otherwise `askChoice` adds
 * the difficulty and a way to start. Both use `controlRows`, which keeps a control as soon as it
 * is picked. A level stays in the dialog's own `choice` until the player starts a run.
 */
import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import type { GamePage } from "../../game-kit/page/page";
import { askChoice, captioned } from "../../game-kit/panels/choice-dialog";
import { captionedRow, levelOptions } from "../../game-kit/panels/choice-rows";
import type { Level } from "../../game-kit/rules/levels";

type Control = "swipe" | "pad";

export interface SettingsOptions {
  /** Whether pressing Start would end a run in progress. */
  isGoing(): boolean;
  onControl(): void;
  onStart(): void;
}

/** The player's level and control. A new control applies at once, a new level to the next run. */
export function makeSettings(
  { ctx, t, day }: GamePage<"ctrlL" | "ctrlSwipe" | "ctrlPad">,
  { isGoing, onControl, onStart }: SettingsOptions,
) {
  const { el, ui } = Tavrin;
  const { last: prefs, keep } = makeChoices<{ level: Level; ctrl: Control }>(ctx, {
    level: LEVEL_OPTION,
    ctrl: { allowed: ["swipe", "pad"], fallback: "swipe" },
  });

  function controlRows(): HTMLElement[] {
    const controls: SegmentOption<Control>[] = [
      { value: "swipe", label: t("ctrlSwipe") },
      { value: "pad", label: t("ctrlPad") },
    ];
    // The control must be kept before `onControl` runs, because the page then asks `usesPad`,
    // which reads the kept value.
    const choose = (ctrl: Control) => {
      keep({ ctrl });
      onControl();
    };
    return [captioned(t("ctrlL"), ui.segmented(controls, prefs().ctrl, choose, t("ctrlL")))];
  }

  function open(): void {
    const title = t("settings");
    if (day !== null) {
      const body = el("div", { class: "tv-col mu-settings" }, controlRows());
      ui.modal({ title, closeButton: true, body, actions: [{ label: t("done") }] });
      return;
    }
    askChoice({
      title,
      choice: { level: prefs().level },
      rows: (choice) => [
        ...captionedRow(t("difficulty"), choice, "level", levelOptions()),
        ...controlRows(),
      ],
      atStake: isGoing(),
      // Keeping comes first here too: the new run takes its level from `level()`, which reads the
      // kept choice.
      onStart(choice) {
        keep(choice);
        onStart();
      },
    });
  }

  return {
    open,
    /** The level for a new run; every daily is medium. */
    level: (): Level => (day === null ? prefs().level : "medium"),
    usesPad: (): boolean => prefs().ctrl === "pad",
  };
}
