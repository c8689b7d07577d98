import { Tavrin } from "../../../core/tavrin";
import type { GamePage } from "../../page/page";
import { askChoice } from "../../panels/choice-dialog";
import { captionedRow, levelOptions } from "../../panels/choice-rows";
import { openSettings, settingRow } from "../../panels/settings";
import { type Fields, fieldsOf, oneOf } from "../../rules/checks";
import { type Level, readLevel } from "../../rules/levels";
import type { MoreChoice } from "./pool-game";
import type { PoolText } from "./pool-texts";

export interface PoolChoice {
  mode: "ai" | "2p";
  level: Level;
}

export interface AimPrefs {
  aim: "point" | "turn"; // the aim follows the finger, or a drag turns it from where it is
  turn: "slow" | "medium" | "normal";
}

/** What the player has chosen: who plays the next frame, who breaks it, and how to aim. */
export function makePoolChoices<More extends object>(
  { ctx, t }: GamePage<PoolText>,
  more?: MoreChoice<More>,
) {
  const { ui } = Tavrin;

  /** From stored choices, or from a frame. */
  const choiceIn = (record: object) => {
    const { mode, level } = record as Fields;
    const choice: PoolChoice = { mode: mode === "2p" ? "2p" : "ai", level: readLevel(level) };
    return { ...choice, ...more?.read(record as Fields) } as PoolChoice & More;
  };

  const stored = fieldsOf(ctx.store.get("prefs")) ?? { aim: "turn" };
  const aiming: AimPrefs = {
    aim: stored.aim === "turn" ? "turn" : "point",
    turn: oneOf(["slow", "medium"], stored.turn, "normal"),
  };
  let last = choiceIn(stored);
  let breaker = stored.breaker === 1 ? 1 : 0; // of the next frame against the bot

  const store = () => ctx.store.set("prefs", { ...last, breaker, ...aiming });

  /** A frame begins: keeps its choice, passes the break on, and gives the seat that has it now. */
  function begin(choice: PoolChoice & More): number {
    const first = choice.mode === "ai" ? breaker : 0;
    last = choice;
    breaker = 1 - first;
    store();
    return first;
  }

  function rows(choice: PoolChoice & More, rebuild: () => void): HTMLElement[] {
    const modes: { value: PoolChoice["mode"]; label: string }[] = [
      { value: "ai", label: t("vsAi") },
      { value: "2p", label: t("twoPlayers") },
    ];
    const who: PoolChoice = choice;
    const levelRows = captionedRow(t("level"), who, "level", levelOptions());
    return [
      ...captionedRow(t("mode"), who, "mode", modes, rebuild),
      ...(who.mode === "ai" ? levelRows : []),
      ...(more?.rows(choice) ?? []),
    ];
  }

  const ask = (frame: object, atStake: boolean, onStart: (choice: PoolChoice & More) => void) =>
    askChoice({ title: t("newFrame"), choice: choiceIn(frame), rows, atStake, onStart });

  function aimRow<Key extends keyof AimPrefs>(
    key: Key,
    label: string,
    options: [AimPrefs[Key], PoolText][],
    onChange?: () => void,
  ): HTMLElement {
    const choose = (value: AimPrefs[Key]) => {
      aiming[key] = value;
      store();
      onChange?.();
    };
    const segments = options.map(([value, text]) => ({ value, label: t(text) }));
    return settingRow(label, ui.segmented(segments, aiming[key], choose, label));
  }

  function showSettings(): void {
    const speed = aimRow("turn", t("turnSpd"), [
      ["slow", "turnSlow"],
      ["medium", "turnMed"],
      ["normal", "turnNormal"],
    ]);
    const showSpeed = () => {
      speed.hidden = aiming.aim !== "turn";
    };
    const ways: [AimPrefs["aim"], PoolText][] = [
      ["point", "ctlPoint"],
      ["turn", "ctlTurn"],
    ];
    showSpeed();
    openSettings([aimRow("aim", t("aimCtl"), ways, showSpeed), speed], t("ctlNote"));
  }

  return { aiming, last: () => last, choiceIn, begin, ask, showSettings };
}
