/*
 * Builds a modal of rows that show the current choices and keep each change as soon as it is made,
 * so closing it has nothing left to save. Rows that depend on another choice are brought up to
 * date by a small function, which runs once while the modal is built and again after each change
 * of the row it depends on. That is how the mode decides whether the level is visible and how the
 * scene sets the text about the road. A daily ride gets its own notes on the mode, the car and the
 * road.
 */
import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import type { Choices } from "../../game-kit/page/choices";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { settingRow } from "../../game-kit/panels/settings";
import type { Owned } from "../../game-kit/rules/owned";
import { gripText, sceneName, type Text } from "./choice-names";
import { type CarId, SCENE_IDS } from "./choices";
import { makeGarage } from "./garage";
import type { Prefs } from "./prefs";

export interface SettingsOptions {
  t: Text;
  choices: Choices<Prefs>;
  owned: Owned<CarId>;
  isDaily: boolean;
  redraw(): void;
  onClose(): void;
}

/** Opens the settings. What changed choices mean for the ride is up to `onClose`. */
export function showSettings(options: SettingsOptions): void {
  const { t, choices, owned, isDaily, redraw, onClose } = options;
  const { el, ui } = Tavrin;
  const prefs = choices.last;

  /** A row for one of the choices. A choice is saved at once, then `then` is called. */
  function row<Key extends keyof Prefs>(
    key: Key,
    label: string,
    offered: SegmentOption<Prefs[Key]>[],
    then?: () => void,
  ): HTMLElement {
    // The value is kept before `then` runs because `showLevel` and `showRoad` read `prefs()`
    // again; in the other order they would show the previous choice.
    const change = (value: Prefs[Key]) => {
      choices.keep({ [key]: value });
      then?.();
    };
    return settingRow(label, ui.segmented(offered, prefs()[key], change, label));
  }

  const note = (text: string) => el("p", { class: "hr-note", text });

  const levels = levelOptions();
  const level = row("level", t("bot"), levels);
  const showLevel = () => {
    level.hidden = prefs().mode !== "race";
  };
  // Without this first call, the level would be visible in solo mode until the mode was changed.
  showLevel();
  const modes = [
    { value: "solo" as const, label: t("rcSolo") },
    { value: "race" as const, label: t("rcRace") },
  ];
  const mode = row("mode", t("mode"), modes, showLevel);
  if (isDaily) mode.append(note(t("rcDaily")));

  const garage = makeGarage({
    t,
    owned,
    chosen: () => prefs().car,
    drive: (car) => choices.keep({ car }),
    note: isDaily ? t("dailyBuggy") : undefined,
  });

  const road = note("");
  const showRoad = () => {
    // On a daily ride the text stays the same whichever scene is chosen.
    road.textContent = isDaily ? t("dailySun") : gripText(t, prefs().scene);
  };
  showRoad();
  const scenes = SCENE_IDS.map((value) => ({ value, label: sceneName(t, value) }));
  const weather = row("scene", t("scT"), scenes, showRoad);
  weather.append(road);

  const units = [
    { value: "kmh" as const, label: t("optKmh") },
    { value: "mph" as const, label: t("optMph") },
    { value: "off" as const, label: t("motionOff") },
  ];
  const speed = row("speed", t("spdT"), units, redraw);
  ui.modal({
    title: t("settings"),
    body: el("div", { class: "tv-list" }, [
      mode,
      level,
      settingRow(t("carT"), garage),
      weather,
      speed,
    ]),
    actions: [{ label: t("done"), kind: "primary" }],
    onClose,
  });
}
