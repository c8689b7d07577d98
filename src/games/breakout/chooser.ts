/*
 * Builds the level dialog from the player's progress. Each level becomes a button that is locked,
 * plain or starred, and picking one closes the dialog before the caller's `onPick` runs.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { LEVELS } from "./levels";
import type { Progress } from "./progress";
import type { texts } from "./texts";

const { el, icon, num } = Tavrin;

const starRow = (stars: number): HTMLElement =>
  el(
    "span",
    { class: "bo-stars" },
    [1, 2, 3].map((star) => el("span", { class: star <= stars ? "is-on" : "" }, icon("star", 11))),
  );

/** Opens the dialog for choosing a level, with the levels' locks and stars. */
export function showLevels(
  t: TextOf<typeof texts>,
  { unlocked, best }: Progress,
  played: number,
  onPick: (level: number) => void,
): void {
  const buttons = LEVELS.map((_, level) => {
    const name = t("levelN", { n: num(level + 1) });
    // `unlocked` is a count while `level` starts from 0: with 3 unlocked, levels 0 to 2 are open.
    const isLocked = level >= unlocked;
    // A level without a record has no stars; "is-done" depends on the record itself, so a clear
    // with 0 stars still counts.
    const stars = best[level]?.stars ?? 0;
    return el(
      "button",
      {
        class: `bo-level${best[level] ? " is-done" : ""}`,
        type: "button",
        disabled: isLocked,
        "aria-current": String(level === played),
        "aria-label": isLocked ? `${name} — ${t("lockedLevel")}` : name,
        // `dialog` is declared further down, which works because the handler runs only on a click,
        // after the modal exists.
        onclick() {
          dialog.close();
          onPick(level);
        },
      },
      [
        el("b", { text: num(level + 1) }),
        isLocked ? icon("lock", 14) : stars > 0 && starRow(stars),
      ],
    );
  });
  const dialog = Tavrin.ui.modal({
    title: t("chooseLevel"),
    body: el("div", { class: "bo-levels" }, buttons),
    actions: [{ label: t("cancel") }],
  });
}
