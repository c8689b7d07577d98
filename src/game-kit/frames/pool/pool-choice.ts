/*
 * Keeps three sets of choices through `makeChoices`: who plays, who breaks, and how to aim. `ask`
 * offers the first in a dialog, and `begin` stores what was chosen and tells the page who breaks.
 * The aim is set apart from that, in the settings dialog, where each change is kept at once and
 * needs no new frame.
 */
import { Tavrin } from "../../../core/tavrin";
import { LEVEL_OPTION, makeChoices, type Options } from "../../page/choices";
import type { GamePage } from "../../page/page";
import { askChoice } from "../../panels/choice-dialog";
import { captionedRow, levelOptions } from "../../panels/choice-rows";
import { openSettings, settingRow } from "../../panels/settings";
import type { Fields } from "../../rules/checks";
import type { Level } from "../../rules/levels";
import type { MoreChoice } from "./pool-parts";
import type { PoolText } from "./pool-texts";

export interface PoolChoice {
  mode: "ai" | "2p";
  level: Level;
}

export interface AimPrefs {
  aim: "point" | "turn"; // the aim follows the finger, or a drag turns it
  turn: "slow" | "medium" | "normal";
}

/** What the player has chosen: who plays the next frame, who breaks it, and how to aim. */
export function makePoolChoices<More extends object>(
  { ctx, t }: GamePage<PoolText>,
  more?: MoreChoice<More>,
) {
  const { ui } = Tavrin;

  const who: Options<PoolChoice> = {
    mode: { allowed: ["ai", "2p"], fallback: "ai" },
    level: LEVEL_OPTION,
  };
  // A game's own options come last, so they would replace `mode` or `level` if they used the same
  // name.
  const choices = makeChoices(ctx, { ...who, ...more?.options } as Options<PoolChoice & More>);
  /** Who breaks the next frame against the bot. */
  const breaks = makeChoices<{ breaker: number }>(ctx, {
    breaker: { allowed: [0, 1], fallback: 0 },
  });
  // new players turn the aim; those who played before there was a choice keep pointing
  const isNew = ctx.store.get("prefs") === null;
  const aiming = makeChoices<AimPrefs>(ctx, {
    aim: { allowed: ["point", "turn"], fallback: isNew ? "turn" : "point" },
    turn: { allowed: ["slow", "medium", "normal"], fallback: "normal" },
  });

  /** Stores the choice for a new frame, and returns who breaks. Against the bot, that alternates. */
  function begin(choice: PoolChoice & More): number {
    // Has to be read before the line below that stores the next breaker. Against the bot, a stored
    // 0 returns 0 and stores 1, and the next frame returns 1 and stores 0.
    const first = choice.mode === "ai" ? breaks.last().breaker : 0;
    choices.keep(choice);
    breaks.keep({ breaker: 1 - first });
    // Keeps the aim as it stands, with no new value. `isNew`, and with it the fallback, is worked
    // out afresh each time the page is made.
    aiming.keep({});
    return first;
  }

  // Only the mode gets `rebuild`, since the level rows come and go with it.
  function rows(choice: PoolChoice & More, rebuild: () => void): HTMLElement[] {
    const modes: { value: PoolChoice["mode"]; label: string }[] = [
      { value: "ai", label: t("vsAi") },
      { value: "2p", label: t("twoPlayers") },
    ];
    // The same object under a narrower type, so that `mode` and `level` can be used as keys
    // whatever `More` is.
    const who: PoolChoice = choice;
    const levelRows = captionedRow(t("level"), who, "level", levelOptions());
    return [
      ...captionedRow(t("mode"), who, "mode", modes, rebuild),
      ...(who.mode === "ai" ? levelRows : []),
      ...(more?.rows(choice) ?? []),
    ];
  }

  // The dialog starts from the choice read out of the given frame, not from the one stored last.
  const ask = (frame: object, atStake: boolean, onStart: (choice: PoolChoice & More) => void) =>
    askChoice({
      title: t("newFrame"),
      choice: choices.readOrUsual(frame as Fields),
      rows,
      atStake,
      onStart,
    });

  // `Key` ties the options to one preference, so a speed can't be offered in the row for the way
  // of aiming.
  function aimRow<Key extends keyof AimPrefs>(
    key: Key,
    label: string,
    options: [AimPrefs[Key], PoolText][],
    onChange?: () => void,
  ): HTMLElement {
    const choose = (value: AimPrefs[Key]) => {
      // Comes before `onChange`, because `showSpeed` reads the stored aim to decide whether the
      // speed row is visible.
      aiming.keep({ [key]: value });
      onChange?.();
    };
    const segments = options.map(([value, text]) => ({ value, label: t(text) }));
    return settingRow(label, ui.segmented(segments, aiming.last()[key], choose, label));
  }

  function showSettings(): void {
    const speed = aimRow("turn", t("turnSpd"), [
      ["slow", "turnSlow"],
      ["medium", "turnMed"],
      ["normal", "turnNormal"],
    ]);
    // The speed matters only when a drag turns the aim, so its row is hidden for "point".
    const showSpeed = () => {
      speed.hidden = aiming.last().aim !== "turn";
    };
    const ways: [AimPrefs["aim"], PoolText][] = [
      ["point", "ctlPoint"],
      ["turn", "ctlTurn"],
    ];
    // Sets the row's first state; after that, it is updated only when the aim is changed.
    showSpeed();
    openSettings([aimRow("aim", t("aimCtl"), ways, showSpeed), speed], t("ctlNote"));
  }

  return {
    aiming: aiming.last,
    last: choices.last,
    // Reads the choice a frame was started with, which can differ from the last stored one.
    choiceIn: (frame: object) => choices.readOrUsual(frame as Fields),
    begin,
    ask,
    showSettings,
  };
}
