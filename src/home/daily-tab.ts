/*
 * Builds a month of daily challenges as a grid of day buttons, in the calendar that the language
 * setting selects. The first day of the shown month lives in a local variable of the tab; the
 * arrows change it, note it in `place` and refill the same heading and grid, so the rest of the
 * tab stays as it is. Each day looks up its results by day key, which is also what it passes to
 * the day's sheet.
 */
import type { IconName } from "../core/look/icons";
import { Tavrin } from "../core/tavrin";
import { type Calendar, makeCal } from "./calendar";
import { dailyGames } from "./catalogue";
import { dayModal } from "./day-sheet";
import { statBox, streakBox, tabHead, tabPage } from "./pieces";
import { place } from "./place";

/**
 * Text keys, in column order. The week starts on Saturday, and the blanks counted in `fillMonth`
 * depend on that: change both together.
 */
const WEEKDAYS = ["sat", "sun", "mon", "tue", "wed", "thu", "fri"];

/** The Daily tab: a month of challenges, with a dot per game for each day. */
export function viewDaily(): HTMLElement {
  const { el, t } = Tavrin;
  const cal = makeCal(Tavrin.state.settings.lang === "fa");
  const today = cal.add(new Date(), 0);
  const latest = cal.start(today);
  // An empty `place.month` stands for the month of today.
  let month = place.month ? cal.start(Tavrin.keyToDate(place.month)) : latest;

  const name = el("h2", { class: "tv-grow tv-center", "aria-live": "polite" });
  const grid = el("div", { class: "tv-cal" });
  const later = arrow("بعدی", Tavrin.isRtl() ? "back" : "forward", () => {
    const next = cal.next(month);
    // The dimmed arrow still receives clicks, so the limit is enforced here. With today on 15 May,
    // 1 May can be reached from April, but 1 June can't be reached from May.
    if (next <= today) show(next);
  });
  const earlier = arrow("قبلی", Tavrin.isRtl() ? "forward" : "back", () => show(cal.prev(month)));

  function draw(): void {
    name.textContent = monthName(month, cal.persian);
    // dimmed, not disabled: a disabled button would lose the keyboard focus
    later.style.opacity = cal.next(month) > today ? "0.35" : "";
    fillMonth(grid, cal, month, today);
  }
  function show(first: Date): void {
    month = first;
    // The latest month is stored as empty, not by its key, so a later drawing follows the calendar
    // into a new month.
    place.month = month < latest ? Tavrin.dateKey(month) : "";
    Tavrin.feedback("select");
    draw();
  }

  draw();
  // A redraw under an open dialog must not put a second sheet on top of it.
  if (place.day && !Tavrin.$(".tv-scrim")) dayModal(place.day); // it was open when the player left
  return tabPage(tabHead(t("daily"), t("todayChallengeSub")), [
    el("div", { class: "tv-row" }, [earlier, name, later]),
    el("div", { class: "tv-card" }, [grid]),
    figures(),
  ]);
}

const arrow = (label: string, icon: IconName, onclick: () => void): HTMLElement =>
  Tavrin.el("button", { class: "tv-iconbtn", "aria-label": label, onclick }, [Tavrin.icon(icon)]);

/** The name of a month, followed by its year. */
function monthName(first: Date, persian: boolean): string {
  const parts = { month: "long", year: "numeric" } as const;
  try {
    if (!persian) return first.toLocaleDateString(Tavrin.dateLocale(), parts);
    // Taking the parts by type puts the month before the year, whatever order and extra text the
    // locale's own pattern has.
    const texts = new Intl.DateTimeFormat("fa-IR-u-ca-persian", parts).formatToParts(first);
    const part = (type: string) => texts.find((text) => text.type === type)?.value ?? "";
    return `${part("month")} ${part("year")}`;
  } catch {
    return `${first.getMonth() + 1}/${first.getFullYear()}`;
  }
}

function fillMonth(grid: HTMLElement, cal: Calendar, first: Date, today: Date): void {
  const { el, t } = Tavrin;
  grid.textContent = "";
  for (const day of WEEKDAYS) grid.appendChild(el("div", { class: "tv-cal__dow", text: t(day) }));
  // `getDay` counts from Sunday as 0. A month that starts on Saturday (6) gets no blanks, on
  // Sunday (0) one, on Friday (5) six.
  for (let blank = (first.getDay() + 1) % 7; blank > 0; blank--) {
    grid.appendChild(el("div", { class: "tv-day tv-day--empty" }));
  }
  const ids = dailyGames().map(({ id }) => id);
  const dots = dotsBox(ids.length);
  const days = cal.length(first);
  for (let day = 1; day <= days; day++) {
    grid.appendChild(dayCell(day, cal.add(first, day - 1), today, ids, dots));
  }
}

/** The dots of a day on which nothing was played. Every day of the month gets a copy. */
function dotsBox(count: number): HTMLElement {
  const box = Tavrin.el("div", { class: "tv-day__dots" });
  for (let i = 0; i < count; i++) box.appendChild(Tavrin.el("i", { class: "tv-day__dot" }));
  return box;
}

function dayCell(
  day: number,
  date: Date,
  today: Date,
  ids: string[],
  emptyDots: HTMLElement,
): HTMLElement {
  const { el } = Tavrin;
  const key = Tavrin.dateKey(date);
  const results = Tavrin.stats.dailyOf(key);
  const dots = emptyDots.cloneNode(true) as HTMLElement;
  ids.forEach((id, i) => {
    // A dot lights up as soon as a result exists, whatever it says. Dots and ids share their
    // index, because the box was made with one dot per id.
    if (id in results) dots.children[i]?.classList.add("tv-day__dot--on");
  });
  const isFuture = date > today;
  // Without the first test, an empty list of daily games would mark each day as done, since 0 >=
  // 0.
  const isDone = ids.length > 0 && Object.keys(results).length >= ids.length;
  const classes = [
    "tv-day",
    isFuture && "tv-day--future",
    key === Tavrin.dateKey(today) && "tv-day--today",
    isDone && "tv-day--done",
  ];
  const open = () => {
    Tavrin.feedback("select");
    dayModal(key);
  };
  const props = { class: classes.filter(Boolean).join(" "), disabled: isFuture, onclick: open };
  return el("button", props, [el("span", { text: Tavrin.num(day) }), dots]);
}

/** The number of challenges done so far, the streak, and the best streak. */
function figures(): HTMLElement {
  const { el, t, num } = Tavrin;
  const { streak } = Tavrin.stats.get();
  return el("div", { class: "tv-stats" }, [
    statBox(num(Tavrin.counter("dailyDone")), t("daily")),
    streakBox(),
    statBox(num(streak.best || 0), t("best")),
  ]);
}
