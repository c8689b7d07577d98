import { Tavrin } from "../../../core/tavrin";
import type { TutorialPage } from "../../../core/ui/guides";
import type { Hand } from "../../cards/hand";
import type { Help, KeyRow } from "../../page/help";
import type { GamePage } from "../../page/page";
import { makeCardTop } from "../../panels/card-top";
import { dailyBadge } from "../../panels/elements";
import { openSettings, settingsButton } from "../../panels/settings";
import type { CardMatchText } from "./card-match-texts";

/** What the player sees and touches of a match. */
export interface CardMatchView<Match> {
  prefix: string; // of the game's own classes
  rivals: HTMLElement;
  table: HTMLElement;
  hand: Hand;
  /** Buttons under the hand. */
  actions?: HTMLElement;
  text: {
    daily: string;
    newMatch: string;
    /** What Enter does to the cursor's card. */
    enter: string;
  };
  rules(): string;
  tutorial(): TutorialPage[];
  /** The game's letter keys, in lower case. */
  letters?: { key: string; what: string; act(): void }[];
  /** Whether keys count now; without it they do in the player's turn. */
  takesKeys?(match: Match): boolean;
  /** The badges of the top row. `daily` is that of the day, null in an ordinary match. */
  badges(match: Match, daily: HTMLElement | null): (string | HTMLElement)[];
  /** Draws rivals, table, hand and actions. */
  draw(match: Match): void;
  /** What the status line says while no move has anything to tell. */
  prompt(match: Match): string;
  /** Lets a hand that was just dealt fly in. */
  dealIn(): void;
}

/** The column of a card match, from the top row down to the actions, and the sheets about it. */
export function makeScreen<Match>(
  { day, t }: GamePage<CardMatchText>,
  view: CardMatchView<Match>,
  settingRows: () => HTMLElement[],
) {
  const { el } = Tavrin;
  const { prefix } = view;
  const showSettings = () => openSettings(settingRows(), t("optNote"), [Tavrin.cards.speedRow()]);
  const top = makeCardTop(`${prefix}-top`, settingsButton(showSettings));
  const daily = day === null ? null : dailyBadge(view.text.daily, day);
  const status = el("div", {
    class: `tv-cardmatch__status ${prefix}-status`,
    role: "status",
    "aria-live": "polite",
  });
  view.rivals.classList.add("tv-cardmatch__rivals");
  view.table.classList.add("tv-cardmatch__table");
  view.actions?.classList.add("tv-cardmatch__actions");
  const root = el("div", { class: `tv-cardmatch ${prefix}-wrap` }, [
    top.root,
    view.rivals,
    view.table,
    status,
    view.hand.root,
    view.actions,
  ]);

  function draw(match: Match, news: string): void {
    const told = news || view.prompt(match);
    if (status.textContent !== told) status.textContent = told; // or it would be read out again
    top.show(view.badges(match, daily));
    view.draw(match);
  }

  function help(): Help {
    const letters = (view.letters ?? []).map(({ key, what }): KeyRow => [key.toUpperCase(), what]);
    return {
      rules: view.rules(),
      keys: [["← →", t("kbCards")], ["Enter", view.text.enter], ...letters],
    };
  }

  return { root, draw, help };
}
