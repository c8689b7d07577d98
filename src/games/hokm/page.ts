/*
 * Runs the Hokm page by joining the engine, the saved choices and the view to the shared frame for
 * trick games. The frame owns the current match and calls back here to create one, judge its
 * progress and report its result. A bot hakem names trump through beforePlay, while a person in
 * seat 0 does so through the view's prompt. The last line starts everything, so it comes after all
 * that the frame needs.
 */
import { Tavrin } from "../../core/tavrin";
import { type MatchChoice, makeTrickMatch } from "../../game-kit/frames/tricks/trick-match";
import { seatName } from "../../game-kit/frames/tricks/trick-table";
import { copyOfPrefs, LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { dayDraws, openPage } from "../../game-kit/page/page";
import { isWhole } from "../../game-kit/rules/checks";
import { about } from "./about";
import { HokmEngineFactory } from "./engine";
import type { HandResult, Hokm } from "./rules";
import { isSound } from "./saved";
import { texts } from "./texts";
import { handSheet, makeView, TARGETS } from "./view";

const engine = HokmEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true, scroll: true });
const { ctx, t } = page;

const TRUMP_MS = 700;

const choices = makeChoices<MatchChoice>(ctx, {
  level: LEVEL_OPTION,
  target: { allowed: TARGETS, fallback: TARGETS[0] },
});
/** How many matches the player has finished. */
const counts = makeChoices<{ games: number }>(ctx, {
  // Anything stored that isn't a whole number from 0 up counts as no games.
  games: (stored) => (isWhole(stored, 0) ? stored : 0),
});

const match = makeTrickMatch<HandResult, Hokm>(page, {
  engine,
  targets: TARGETS,
  choice: choices.last,
  create: (target) => engine.newMatch(dayDraws(page), target),
  isSound,
  savedBeside: copyOfPrefs(ctx),
  // A match begins once trump is named, even with no card played; atStake below waits for the
  // first card.
  isBegun: ({ handNo, phase }) => handNo > 1 || phase !== "trump",
  atStake: ({ handNo, played }) => handNo > 1 || played.length > 0,
  isOver: ({ done }) => done,
  // Seat 0 is the person, so null leaves the choice to them; for a bot hakem, trump is named after
  // a short pause.
  beforePlay: ({ hakem }) => (hakem === 0 ? null : { ms: TRUMP_MS, act: botNamesTrump }),
  awardOf: ({ team, kot }) => team === 0 && kot && "hk-kot",
  sheet: (hand, { score }) => handSheet(t, hand, score),
  result({ score, level }) {
    const won = score[0] > score[1];
    counts.keep({ games: counts.last().games + 1 });
    // The scores can't be level here, as a match ends when one team reaches the target first.
    return { won, pair: score, awards: [won && "hk-win", won && level === "hard" && "hk-hard"] };
  },
});

/** Changing the level or the length starts a new match. */
function choose(choice: MatchChoice): void {
  // The choice is kept inside the callback, so askNew decides when that happens.
  match.askNew(() => choices.keep(choice));
}

function botNamesTrump(): void {
  const game = match.current();
  const { hakem, hands, level, handNo } = game;
  // The hand number is part of the label for the draws, so each hand of a match asks under its own
  // name.
  const suit = engine.aiTrump(hands[hakem], level, dayDraws(page, `t${handNo}`));
  engine.chooseTrump(game, suit);
  const title = t("trumpBy", { s: Tavrin.cards.GLYPH[suit], n: seatName(hakem) });
  Tavrin.ui.toast({ icon: "crown", title });
  // Comes last, once trump is set and all the cards are dealt.
  match.moved();
}

match.start(makeView(t, choose));
