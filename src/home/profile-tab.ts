/*
 * Builds the Profile tab from top to bottom out of cards, most of which come from other modules;
 * the statistics and the erase card are made here. The statistics are read from the stored records
 * while the page is being built, and nothing here updates them later, so new numbers appear only
 * when the view is built again.
 */
import { Tavrin } from "../core/tavrin";
import { aboutCard } from "./about-card";
import { gameRows } from "./game-rows";
import { itemRow, sectionHead, statBox, streakBox, tabHead, tabPage } from "./pieces";
import { playerCard } from "./player-card";
import { settingsCard } from "./settings-card";
import { unlockShop } from "./shop";

/** The Profile tab: the player, their settings and statistics, and the app itself. */
export function viewProfile(): HTMLElement {
  const { t } = Tavrin;
  return tabPage(tabHead(t("profile")), [
    playerCard(),
    section("unlocks", unlockShop()),
    section("statsTitle", Tavrin.el("div", { class: "tv-col" }, [totals(), weekTable()])),
    section("settings", settingsCard()),
    section("perGame", gameRows()),
    section("dangerZone", eraseCard()),
    aboutCard(),
  ]);
}

/**
 * `title` is a text key that is translated here, so callers pass the key and not the finished
 * text.
 */
const section = (title: string, content: HTMLElement): HTMLElement =>
  Tavrin.el("section", { class: "tv-section" }, [sectionHead(Tavrin.t(title)), content]);

function totals(): HTMLElement {
  const { el, t, num, stats } = Tavrin;
  const { plays, timeMs } = stats.get();
  return el("div", { class: "tv-stats tv-stats--4" }, [
    statBox(num(plays), t("totalPlays")),
    statBox(Tavrin.duration(timeMs), t("playTime")),
    streakBox(),
    statBox(num(Tavrin.achievements.count()), t("achievements")),
  ]);
}

/** This week compared with the last one. */
function weekTable(): HTMLElement {
  const { el, t, num, stats } = Tavrin;
  const weeks = [stats.week(0), stats.week(1)];
  // Each row pairs a text key with the function that reads its number from a week. Minutes are
  // rounded: 90,000 ms gives 2, and 29,000 ms gives 0.
  const rows: [string, (week: (typeof weeks)[number]) => number][] = [
    ["totalPlays", (week) => week.plays],
    ["weekMinutes", (week) => Math.round(week.timeMs / 60_000)],
    ["weekWins", (week) => week.wins],
    ["weekDays", (week) => week.days],
    ["weekGames", (week) => week.games],
  ];
  // The cells form one flat list, three to a row, in the order of `heads`. With 5 plays this week
  // and 3 in the last, the first row is the label, 5, 3.
  const cells = rows.flatMap(([label, value]) => {
    const [now = 0, before = 0] = weeks.map(value);
    return [
      el("div", { class: "tv-week__l", text: t(label) }),
      el("b", { text: num(now) }),
      el("span", { class: "tv-dim", text: num(before) }),
    ];
  });
  const heads = ["", t("thisWeek"), t("lastWeek")];
  return el("div", { class: "tv-card" }, [
    el("div", { class: "tv-week" }, [
      ...heads.map((text) => el("div", { class: "tv-week__h", text })),
      ...cells,
    ]),
  ]);
}

function eraseCard(): HTMLElement {
  const { el, t } = Tavrin;
  // The tap only opens the dialog; erasing is left to its `onOk`.
  const ask = () =>
    Tavrin.ui.confirm({
      title: t("wipeAllAsk"),
      body: t("resetWarn"),
      danger: true,
      onOk: Tavrin.eraseAll,
    });
  const props = { class: "tv-btn tv-btn--danger tv-btn--sm", text: t("wipeAll"), onclick: ask };
  return el("div", { class: "tv-card" }, [itemRow(t("wipeAll"), el("button", props))]);
}
