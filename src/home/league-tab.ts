import type { BoardRow, Cloud, CloudPlayer } from "../core/device/cloud";
import type { LeagueRow } from "../core/player/league";
import { Tavrin } from "../core/tavrin";
import { progressBar, signInButton, tabHead, tabPage } from "./pieces";

const DAY_MS = 86_400_000;
const HOUR_MS = 3_600_000;

const RESULT_ICONS = { promoted: "trophy", demoted: "info", stayed: "medal" } as const;

/** The League tab: the player's tier, the progress to the next one, and the week's table. */
export function viewLeague(): HTMLElement {
  const { cloud, league, t } = Tavrin;
  const points = league.state().points;
  tellLastResult();
  return tabPage(tabHead(t("league")), [
    tierCard(points),
    progressCard(points),
    cloud ? boardCard(cloud, points) : seasonTable(),
  ]);
}

/** Shows once how the last season ended. */
function tellLastResult(): void {
  const { league, t } = Tavrin;
  const last = league.state().lastResult;
  if (!last) return;
  const icon = RESULT_ICONS[last.result as keyof typeof RESULT_ICONS];
  Tavrin.ui.toast({ icon, title: t("seasonResult"), sub: t(last.result) });
  league.clearLastResult();
}

function tierCard(points: number): HTMLElement {
  const { el, t, num, league } = Tavrin;
  const { id, key, color } = league.tier();
  const left = league.endsIn();
  const days = amount(left / DAY_MS, t("days"));
  const hours = amount((left % DAY_MS) / HOUR_MS, t("hours"));
  return el("div", { class: "tv-tier tv-enter", style: { "--tier-c": color } }, [
    el("div", { class: "tv-tier__medal", html: tierMedal(id, 66) }),
    el("div", { class: "tv-grow" }, [
      el("div", { class: "tv-sm", text: t("myTier") }),
      el("h2", { text: t(key) }),
      el("div", {
        class: "tv-sm",
        text: `${t("seasonEnds")} ${t("timeLeft", { d: days, h: hours })}`,
      }),
    ]),
    el("div", { class: "tv-center" }, [
      el("div", { class: "tv-tier__pts", text: num(points) }),
      el("div", { class: "tv-sm", text: t("points") }),
    ]),
  ]);
}

/** A whole number with its unit. There is a space between them unless the unit is one letter (3d). */
const amount = (n: number, unit: string): string =>
  `${Tavrin.num(Math.floor(n))}${/^[a-z]$/i.test(unit) ? "" : "\u00a0"}${unit}`;

/** SVG markup of a medal in the colour of a tier, 1 to 5. */
function tierMedal(tier: number, size: number): string {
  const color = Tavrin.league.tiers.find(({ id }) => id === tier)?.color;
  return `<svg width="${size}" height="${size}" viewBox="0 0 100 100" aria-hidden="true">
    <circle cx="50" cy="50" r="34" fill="#fff" opacity=".25"/>
    <circle cx="50" cy="50" r="27" fill="${color}"/>
    <path d="${STAR}" fill="#fff" opacity=".92" stroke="#fff" stroke-width="1.6" stroke-linejoin="round"/>
  </svg>`;
}

const STAR = "M50 33.8l4.1 9.8 10.6.9-8 7 2.4 10.3-9.1-5.5-9.1 5.5 2.4-10.3-8-7 10.6-.9z";

/**
 * The progress to the next tier. The highest one has none: there the bar is full at twice the points
 * needed to stay.
 */
function progressCard(points: number): HTMLElement {
  const { el, t, num, league } = Tavrin;
  const { up, down } = league.tier();
  const goal = up > 0 ? up : Math.max(2 * down, points);
  const share = Math.min(100, Math.round((points / goal) * 100));
  const aim =
    up > 0 ? `${num(Math.max(0, up - points))} ${t("toNext")}` : `${t("keepAbove")} ${num(down)}`;
  return el("div", { class: "tv-card tv-col" }, [
    el("div", { class: "tv-row tv-sm tv-bold" }, [
      el("span", { class: "tv-grow", text: aim }),
      el("span", { text: `${num(share)}٪` }),
    ]),
    progressBar(share),
  ]);
}

/** The week's table. Its rivals are invented on this device. */
function seasonTable(): HTMLElement {
  const { el, t, num, flag } = Tavrin;
  const row = ({ rank, name, country, points, me }: LeagueRow) =>
    rankRow(num(rank), [country && `${flag(country)} `, el("bdi", { text: name })], points, me);
  return el("section", { class: "tv-card tv-col" }, [
    el("h3", { text: t("seasonTable") }),
    el("div", {}, Tavrin.league.table().map(row)),
    el("p", { class: "tv-xs tv-faint tv-center", text: t("offlineRivals") }),
  ]);
}

function rankRow(
  rank: string,
  name: (HTMLElement | string)[],
  points: number,
  me: boolean,
): HTMLElement {
  const { el } = Tavrin;
  return el("div", { class: me ? "tv-rank tv-rank--me" : "tv-rank" }, [
    el("span", { class: "tv-rank__n", text: rank }),
    el("span", { class: "tv-rank__name" }, name),
    el("span", { class: "tv-rank__pts", text: Tavrin.num(points) }),
  ]);
}

/** The leaderboard of the games service, or a button to sign in to it. */
function boardCard(cloud: Cloud, points: number): HTMLElement {
  const { el, t } = Tavrin;
  const card = el("section", { class: "tv-card tv-col tv-league-play" });

  function draw({ authenticated }: CloudPlayer): void {
    card.textContent = "";
    card.append(
      el("h3", { text: t("playBoard") }),
      el("p", { class: "tv-dim tv-sm", text: t(authenticated ? "playBoardIn" : "playBoardOut") }),
      ...(authenticated
        ? board(cloud, points)
        : [signInButton("tv-btn--block", () => cloud.signIn().then(draw))]),
    );
  }

  draw({ authenticated: false });
  cloud.ready.then(() => draw(cloud.player));
  return card;
}

/**
 * The best players of the week, as soon as the service has sent them, and a button for the service's
 * own screen. The player's points are sent first, so that the table includes them.
 */
function board(cloud: Cloud, points: number): HTMLElement[] {
  const { el, t } = Tavrin;
  const rows = el("div", { class: "tv-league-top" });
  const label = el("span", { text: t("playBoard") });
  const open = () => {
    Tavrin.feedback("select");
    cloud.board();
  };
  const props = { class: "tv-btn tv-btn--primary tv-btn--block", onclick: open };
  const show = (top: BoardRow[] | null) => {
    if (!top) return;
    label.textContent = t("playSeeAll");
    if (top.length > 0) rows.append(...top.flatMap(boardRow));
    else rows.append(el("p", { class: "tv-dim tv-sm tv-center", text: t("playBoardEmpty") }));
  };
  cloud.score(points).then(cloud.top).then(show);
  return [rows, el("button", props, [Tavrin.icon("trophy", 18), label])];
}

/** An entry of the leaderboard, after a gap if its rank doesn't follow the one before. */
function boardRow(row: BoardRow, i: number, top: BoardRow[]): HTMLElement[] {
  const { el, t, num } = Tavrin;
  const { rank, score, me } = row;
  const name = el("bdi", { text: row.name || (me ? t("you") : "—") });
  const entry = rankRow(num(rank), [name], score, me);
  const before = top[i - 1]?.rank ?? rank;
  if (rank <= before + 1) return [entry];
  return [el("div", { class: "tv-rank tv-rank--gap", "aria-hidden": "true", text: "⋯" }), entry];
}
