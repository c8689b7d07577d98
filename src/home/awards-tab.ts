/*
 * Builds the tab that shows the awards as a grid or a list, with a chooser for the order and a
 * toggle for the view. Both choices live in the settings: a control saves its value and then
 * redraws, and the drawing code reads the settings again. `awardsBox` gets the sorted awards from
 * `orderAwards` and, when sorting by game, cuts them into sections. Each award becomes a tile that
 * opens a dialog with its details.
 */
import type { IconName } from "../core/look/icons";
import type { Award } from "../core/player/achievements";
import { Tavrin } from "../core/tavrin";
import { AWARD_SORTS, type AwardSort, earnedTime, orderAwards } from "./award-sorts";
import { GAMES, gameName } from "./catalogue";
import { gameIcon, progressBar, sortChooser, tabHead, tabPage, viewToggle } from "./pieces";
import { knownChoice, saveSettings } from "./settings";

const AWARD_SORT_KEYS: Record<AwardSort, string> = {
  game: "awSortGame",
  earned: "awSortEarned",
  locked: "awSortLocked",
  recent: "awSortRecent",
  name: "sortName",
};

/** What an award belongs to: a game or the whole app. */
interface Owner {
  icon: string;
  name: string;
}

const listView = (): boolean => Tavrin.state.settings.awardView === "list";

/** The Awards tab: all awards, earned or not. */
export function viewAchievements(): HTMLElement {
  const { el, t, achievements } = Tavrin;
  const earned = achievements.count();
  const all = achievements.all.length;
  const box = el("div", { class: "tv-achbox" });
  // Replaces only the contents of `box`, so the heading, the progress bar and both controls stay
  // in place when a choice changes.
  const draw = () => {
    box.textContent = "";
    box.append(...awardsBox());
  };
  // The choice must be saved before `draw` runs, because `awardsBox` takes the order from the
  // settings and not from `value`.
  const sort = sortChooser(AWARD_SORTS, AWARD_SORT_KEYS, currentSort(), (value) => {
    saveSettings({ awardSort: value });
    draw();
  });
  const view = viewToggle(listView, () => {
    // `listView` is asked at the moment of the click, so each click switches to the other view.
    saveSettings({ awardView: listView() ? "grid" : "list" });
    draw();
  });
  draw();
  // The bar takes a whole percentage: 7 of 30 awards give 23.
  return tabPage(tabHead(t("achievements"), Tavrin.pair([earned, all])), [
    progressBar(Math.round((earned / all) * 100)),
    el("div", { class: "tv-achtools" }, [sort, view]),
    box,
  ]);
}

/**
 * The stored value passes through `knownChoice`, as settings can hold a sort that isn't in
 * `AWARD_SORTS`.
 */
const currentSort = (): AwardSort => knownChoice(AWARD_SORTS, Tavrin.state.settings.awardSort);

/** All awards in the chosen order. When sorted by game, each game has a heading. */
function awardsBox(): HTMLElement[] {
  const { achievements, state } = Tavrin;
  const sort = currentSort();
  const awards = orderAwards(achievements.all, sort, {
    games: GAMES,
    gameOf: achievements.game,
    // Undefined marks an award as not earned. Any number, even one too small to be a time, marks
    // it as earned.
    at: (id) => state.achievements[id],
    title: (award) => Tavrin.achText(award).title,
    lang: state.settings.lang,
  });
  // One lookup serves the whole drawing, because the grouping below compares owners by identity; a
  // second lookup would return different objects.
  const ownerOf = makeOwners();
  // The other sorts can mix the games, so their awards form one list without headings.
  if (sort !== "game") return [tiles(awards, ownerOf)];

  const groups: Award[][] = [];
  let last: Owner | null | undefined;
  for (const award of awards) {
    const owner = ownerOf(award);
    // A new group starts whenever the owner changes, which works only because `orderAwards` has
    // put the awards of a game side by side. Owners app, A, A, null, null give groups of 1, 2 and
    // 2. All games outside the catalogue share null, so they end up together in the last group.
    if (groups.length === 0 || owner !== last) groups.push([]);
    groups[groups.length - 1]?.push(award);
    last = owner;
  }
  return groups.map((group) => groupSection(group, ownerOf));
}

type OwnerOf = (award: Award) => Owner | null;

/**
 * Returns the function that finds an award's owner. It returns the same object for all awards of a
 * game, and null for a game that isn't in the catalogue.
 */
function makeOwners(): OwnerOf {
  const app: Owner = { icon: "favicon.svg", name: Tavrin.t("awWholeApp") };
  // Names are looked up here once per drawing, in the language of that moment.
  const games = new Map(
    GAMES.map((game): [string, Owner] => [game.id, { icon: game.icon, name: gameName(game) }]),
  );
  return ({ id }) => {
    const game = Tavrin.achievements.game(id);
    return game === null ? app : (games.get(game) ?? null);
  };
}

/**
 * A group is never empty and has a single owner, so its first award is enough to find the heading.
 * Without an owner the heading stays empty, but the count is still shown. The badge turns gold
 * only when the whole group is earned: 5 of 5, not 4 of 5.
 */
function groupSection(group: Award[], ownerOf: OwnerOf): HTMLElement {
  const { el } = Tavrin;
  const owner = group[0] ? ownerOf(group[0]) : null;
  const earned = group.filter(({ id }) => Tavrin.achievements.has(id)).length;
  const look = earned === group.length ? "tv-badge tv-badge--gold" : "tv-badge";
  return el("section", { class: "tv-section tv-achgroup" }, [
    el("div", { class: "tv-section__head tv-achgroup__head" }, [
      el("h2", {}, owner ? [ownerIcon(owner, 26), owner.name] : []),
      el("span", { class: look, text: Tavrin.pair([earned, group.length]) }),
    ]),
    tiles(group, ownerOf),
  ]);
}

const tiles = (awards: Award[], ownerOf: OwnerOf): HTMLElement =>
  Tavrin.el(
    "div",
    { class: listView() ? "tv-achs tv-achs--list" : "tv-achs" },
    awards.map((award) => tile(award, ownerOf(award))),
  );

function tile(award: Award, owner: Owner | null): HTMLElement {
  const { el } = Tavrin;
  const { title, sub } = Tavrin.achText(award);
  const earned = Tavrin.achievements.has(award.id);
  const props = {
    class: earned ? "tv-ach" : "tv-ach tv-ach--locked",
    type: "button",
    title: owner?.name,
    onclick() {
      Tavrin.feedback("select");
      awardDialog(award, owner);
    },
  };
  const name = el("div", { class: "tv-ach__n", text: title });
  // A grid tile has room for icons and the name only; the description and the date are then found
  // in the dialog.
  if (!listView()) {
    return el("button", props, [owner && ownerIcon(owner, 20), achBadge(award.icon, earned), name]);
  }
  // Empty for a locked award and for one earned without a known time; both leave out the date.
  const date = earnedDate(award.id);
  return el("button", props, [
    achBadge(award.icon, earned, 40),
    el("div", { class: "tv-ach__body" }, [
      name,
      el("div", { class: "tv-ach__sub", text: sub }),
      el("div", { class: "tv-ach__meta" }, [
        owner && ownerChip(owner),
        date !== "" && el("span", { class: "tv-xs tv-faint", text: date }),
      ]),
    ]),
  ]);
}

/** An award's icon, gold if it was earned. */
const achBadge = (icon: IconName, earned: boolean, size = 48): HTMLElement =>
  Tavrin.el("span", { style: { color: `var(${earned ? "--c-gold" : "--c-text-faint"})` } }, [
    Tavrin.icon(icon, size),
  ]);

function ownerIcon(owner: Owner, size: number): HTMLElement {
  const icon = gameIcon(owner, size);
  // Assigning `className` replaces any classes that `gameIcon` has set, so this class alone styles
  // the icon.
  icon.className = "tv-ach__gicon";
  return icon;
}

const ownerChip = (owner: Owner): HTMLElement =>
  Tavrin.el("span", { class: "tv-badge tv-ach__chip" }, [
    ownerIcon(owner, 14),
    Tavrin.el("span", { text: owner.name }),
  ]);

/** The day on which an award was earned; empty if that isn't known. */
function earnedDate(id: string): string {
  // `earnedTime` turns a missing value or a mere marker such as 1 into 0, which would otherwise be
  // shown as a day in 1970.
  const at = earnedTime(Tavrin.state.achievements[id]);
  return at ? new Date(at).toLocaleDateString(Tavrin.dateLocale()) : "";
}

function awardDialog(award: Award, owner: Owner | null): void {
  const { el, t } = Tavrin;
  const { title, sub } = Tavrin.achText(award);
  const earned = Tavrin.achievements.has(award.id);
  // If the day isn't known, only the label remains, and `trim` removes the space after it.
  const when = earned ? `${t("unlockedAt")} ${earnedDate(award.id)}`.trim() : t("locked");
  Tavrin.ui.modal({
    title,
    body: el("div", { class: "tv-col tv-center" }, [
      achBadge(award.icon, earned, 72),
      el("p", { class: "tv-dim", text: sub }),
      owner && el("div", {}, ownerChip(owner)),
      el("p", { class: "tv-xs tv-faint", text: when }),
    ]),
    actions: [{ label: t("close"), kind: "primary" }],
  });
}
