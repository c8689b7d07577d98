/*
 * Builds the row that names the current map and shows its stars, with a dialog for choosing
 * another map. The caller places `root` once and calls `show` to fill it. A click on the map
 * button opens the dialog, and a choice there goes back through `onPick`; this code does not
 * switch maps itself. For a daily, the row holds only a badge with the date.
 */
import { Tavrin } from "../../core/tavrin";
import { refill } from "../../game-kit/input/focus";
import type { GamePage } from "../../game-kit/page/page";
import { dailyBadge, middleRow } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { MAP_IDS, type MapId, pathOf } from "./maps";
import { type Cell, GH, GW } from "./path";
import type { Records } from "./records";
import type { texts } from "./texts";

const { el, icon } = Tavrin;

/**
 * One unit of the view box is one cell, so adding 0.5 leads to the centre of a cell.
 */
function mapThumb(path: Cell[]): string {
  const keep = path[path.length - 1];
  return `
    <svg class="td-thumb" viewBox="0 0 ${GW} ${GH}" aria-hidden="true">
      <polyline points="${path.map(({ r, c }) => `${c + 0.5},${r + 0.5}`).join(" ")}" fill="none"
        stroke="var(--td-path)" stroke-width=".9" stroke-linecap="round" stroke-linejoin="round"/>
      <rect x="${keep.c + 0.1}" y="${keep.r + 0.1}" width=".8" height=".8" rx=".15" fill="var(--game)"/>
    </svg>`;
}

/** The row above the board: the map picker and the map's stars, or the date of a daily. */
export function makeMapRow(
  { t, day }: GamePage<keyof typeof texts.en>,
  { starsOf }: Records,
  onPick: (map: MapId) => void,
) {
  const root = middleRow();
  root.classList.add("td-top", "tv-above");

  const starRow = (map: MapId): HTMLElement =>
    el(
      "span",
      {
        class: "tv-badge td-stars",
        role: "img",
        "aria-label": `${t("stars")}: ${Tavrin.num(starsOf(map))}`,
      },
      [1, 2, 3].map((star) =>
        el("span", { class: star <= starsOf(map) ? "is-on" : "" }, icon("star", 13)),
      ),
    );

  // The list is made anew at each opening, so it shows the stars as they are then.
  function pickMap(played: MapId): void {
    const rows = MAP_IDS.map((map) => {
      const row = el("button", {
        class: `td-mapitem${map === played ? " td-mapitem--on" : ""}`,
        type: "button",
        "aria-current": String(map === played),
        // `dialog` is declared further down. That works because a click can only come once the
        // dialog is open.
        onclick() {
          dialog.close();
          // Choosing the map already in play just closes the picker, and the game goes on.
          if (map !== played) onPick(map);
        },
      });
      // Has to come before `append`, since setting innerHTML removes whatever the row already
      // holds.
      row.innerHTML = mapThumb(pathOf(map));
      row.append(el("b", { text: t(map) }), starRow(map));
      return row;
    });
    Tavrin.feedback("tap");
    const dialog = Tavrin.ui.modal({
      title: t("pickMap"),
      body: el("div", { class: "td-maps" }, rows),
      actions: [{ label: t("close") }],
    });
  }

  const mapButton = (map: MapId): HTMLElement =>
    el(
      "button",
      {
        class: "tv-btn tv-btn--sm tv-btn--soft td-mapbtn",
        type: "button",
        "aria-label": `${t("pickMap")}: ${t(map)}`,
        onclick: () => pickMap(map),
      },
      [facts(t("pickMap"), t(map)), icon("list", 16)],
    );

  return {
    root,
    // Reads the stars at the time of the call, so it must be called again after they change.
    show: (map: MapId): void =>
      refill(
        root,
        day === null ? [mapButton(map), starRow(map)] : [dailyBadge(t("dailyMap"), day)],
      ),
  };
}
