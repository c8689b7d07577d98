import { Tavrin } from "../../../core/tavrin";
import type { TutorialPage } from "../../../core/ui/guides";
import type { Hand } from "../../cards/hand";
import type { Help, KeyRow } from "../../page/help";
import type { GamePage } from "../../page/page";
import { makeCardTop } from "../../panels/card-top";
import { dailyBadge, setText } from "../../panels/elements";
import { openSettings, settingsButton } from "../../panels/settings";
import type { CardMatchText } from "./card-match-texts";

/** What the player sees and uses. */
export interface CardMatchView<Match> {
  prefix: string; // of the game's CSS classes
  rivals: HTMLElement;
  table: HTMLElement;
  hand: Hand;
  /** Buttons below the hand. */
  actions?: HTMLElement;
  text: {
    daily: string;
    newMatch: string;
    /** Says what Enter does with the selected card, for the help. */
    enter: string;
  };
  rules(): string;
  tutorial(): TutorialPage[];
  /** The game's letter keys, in lower case. */
  letters?: { key: string; what: string; act(): void }[];
  /** Whether keys work now; by default, on the player's turn. */
  takesKeys?(match: Match): boolean;
  /** The badges of the top row. `daily` is the badge of a daily, null in an ordinary match. */
  badges(match: Match, daily: HTMLElement | null): (string | HTMLElement)[];
  /** Draws rivals, table, hand and actions. */
  draw(match: Match): void;
  /** The status line when there is no message about the last move. */
  prompt(match: Match): string;
  /** Makes a newly dealt hand fly in. */
  dealIn(): void;
}

/** The column of a card match, from the top row down to the actions, with its settings and help. */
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
    setText(status, news || view.prompt(match));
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
