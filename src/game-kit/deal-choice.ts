import type { GameContext } from "../core/game/shell";
import { Tavrin } from "../core/tavrin";

export interface DealChoiceOptions {
  /** Names the choice in the stored preferences. */
  key: string;
  label: string;
  /** The first one stands until the player chooses. */
  options: { value: number; label: string }[];
  /** Says when the choice takes effect. */
  note: string;
  onChange(): void;
}

/** What the player chooses for the deals to come, in a sheet of settings behind a gear. */
export function makeDealChoice(
  store: GameContext["store"],
  { key, label, options, note, onChange }: DealChoiceOptions,
) {
  const { el, t, ui } = Tavrin;

  function value(): number {
    const stored = store.get<Record<string, unknown> | null>("prefs")?.[key];
    return (options.find((option) => option.value === stored) ?? options[0]).value;
  }

  function choose(chosen: number): void {
    store.set("prefs", { [key]: chosen });
    onChange();
  }

  function open(): void {
    const row = el("div", { class: "tv-item" }, [
      el("div", { class: "tv-item__label", text: label }),
      ui.segmented(options, value(), choose, label),
    ]);
    ui.modal({
      title: t("settings"),
      body: [el("div", { class: "tv-list" }, [row, Tavrin.cards.speedRow()]), note],
      actions: [{ label: t("done"), kind: "primary" }],
    });
  }

  const title = t("settings");
  const gear = el(
    "button",
    { class: "tv-iconbtn", type: "button", "aria-label": title, title, onclick: open },
    Tavrin.icon("gear", 20),
  );
  return { value, gear };
}
