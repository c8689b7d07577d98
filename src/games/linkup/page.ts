/*
 * Sets up the match page for playing a bot, another person or in two teams of two. Taps and bot
 * moves both go through layLink, which plays on the current state and reports a change to the
 * match; the match's callbacks then draw the cards, the prompt and the board from that state.
 * Saved games hold the choice next to the state, and the two must agree before a game is resumed.
 */
import { Tavrin } from "../../core/tavrin";
import { byDialog } from "../../game-kit/frames/match/choosers";
import { makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import { makeNumberedSeating } from "../../game-kit/frames/match/numbered-seating";
import { makeStatePlay, type StatePosition } from "../../game-kit/frames/match/state-play";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { openPage } from "../../game-kit/page/page";
import { botPay, HIGHER_COINS } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { caption, captioned } from "../../game-kit/panels/choice-dialog";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { facts } from "../../game-kit/panels/facts";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import type { PlayerCard } from "../../game-kit/panels/players";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import type { Level } from "../../game-kit/rules/levels";
import { byMotion } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { type LinkUpState, SIZE_KEYS, type SizeKey, TEAMS } from "./board";
import { LinkUpEngineFactory } from "./engine";
import { SIDE } from "./layout";
import { type Picture, paintBoard } from "./picture";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

interface Choice {
  mode: "bot" | "two" | "four";
  level: Level;
  size: SizeKey;
}

type Position = StatePosition<LinkUpState>;

const LOSS_SHARE = 0.3;
const SIZE_TEXTS = { s: "sizeS", m: "sizeM", l: "sizeL" } as const;

const engine = LinkUpEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { t } = page;

const choices = makeChoices<Choice>(page.ctx, {
  mode: { allowed: ["bot", "two", "four"], fallback: "bot" },
  level: LEVEL_OPTION,
  size: { allowed: SIZE_KEYS, fallback: "m" },
});
const seating = makeNumberedSeating(t);
/**
 * Takes engine.clone because engine.play overwrites the state it is given.
 */
const moves = makeStatePlay(engine.clone, 120);
/**
 * layLink is declared further down and uses match, so the view mustn't call it before match has
 * been set.
 */
const view = makeBoardView(t("board"), layLink);
const status = makeStatusLine("lu");

/**
 * Used both to create a game and to check a saved one, so the two can't disagree about the number
 * of seats.
 */
const seatsIn = ({ mode }: Choice) => (mode === "four" ? 4 : 2);

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  seats: ({ S }) => [0, 1, 2, 3].slice(0, S.seats),
  ...moves.rules,
  choices,
  daily: { mode: "bot", level: "medium", size: "m" },
  saving: {
    key: "g",
    read(saved) {
      const choice = choices.read(saved);
      const { S } = saved;
      if (!choice || !engine.valid(S)) return null;
      // engine.valid doesn't look at the winner. A game counts as running only if none is recorded
      // and neither team has a complete path on the board, so a finished game isn't resumed.
      const isRunning = S.winner === -1 && TEAMS.every((side) => !engine.chain(S, side));
      return isRunning && S.size === choice.size && S.seats === seatsIn(choice)
        ? { ...choice, S }
        : null;
    },
  },
  create: (choice) => ({ S: engine.newGame(choice.size, seatsIn(choice)) }),
  isOver: ({ S }) => S.winner !== -1,
  botDelay: () => byMotion(420, 200),
  // think gives -1 when there is nothing to play; engine.play refuses that, so the board stays as
  // it is.
  moveBot: ({ S, level }, random) => layLink(engine.think(S, level, random)),
  takeBack: moves.takeBackAny,
  result,
});

/**
 * The winning path isn't stored in the state but found again from the links. While the game is
 * running it is an empty list.
 */
function pictureOf(state: LinkUpState): Picture {
  const win = state.winner === -1 ? null : engine.chain(state, state.winner);
  return { board: engine.geom(state.n), own: state.own, win: win ?? [] };
}

/**
 * Partners sit two seats apart, as a team is the seat's number modulo 2: team 0 has seats 0 and 2,
 * team 1 has seats 1 and 3.
 */
function namesOf(game: Choice, side: number): string[] {
  return (game.mode === "four" ? [side, side + 2] : [side]).map((seat) => match.seats.label(seat));
}

/**
 * The turn marks are added only for the team to move; for the other team the spread gets false and
 * adds nothing.
 */
function teamCard(game: Match<Position, Choice>, side: number): PlayerCard {
  const { turn } = game.S;
  return {
    name: namesOf(game, side).join("\n"),
    color: side === 0 ? "var(--lu-o)" : "var(--lu-b)",
    note: t(side === 0 ? "goalO" : "goalB"),
    ...(engine.team(turn) === side && match.turnMarks(turn)),
  };
}

/**
 * done is tested first, since the turn has already passed on after the winning link and would name
 * the wrong player.
 */
function prompt({ S, mode, done }: Match<Position, Choice>): string {
  if (done) return "";
  if (mode === "bot") return t(match.isBotsTurn() ? "thinking" : "yourMove");
  return t("turnOf", {
    n: match.seats.name(S.turn),
    c: t(engine.team(S.turn) === 0 ? "orange" : "blue"),
  });
}

/** Lays a link for the seat to move, if that is legal. */
function layLink(cell: number): void {
  // A refused link returns false and reports no change to the match.
  if (moves.play(match.current(), (state) => engine.play(state, cell))) match.changed();
}

function result(game: Match<Position, Choice>): MatchResult {
  const { S, mode, level } = game;
  // The winner is a team, but verdict is given it as a seat. With two seats the numbers are the
  // same.
  const { won, title: alone } = match.seats.verdict(S.winner);
  // With two seats namesOf returns one name and b is undefined; b is used only in the title for
  // four.
  const [a, b] = namesOf(game, S.winner);
  const title = mode === "four" ? t("teamWon", { a, b }) : alone;
  // For the pay, only a won of exactly false counts as not won; for the awards, any value that
  // isn't truthy does.
  return {
    won,
    title,
    lines: [{ label: t("linksL"), value: Tavrin.pair(engine.linksOf(S.own)) }],
    pay: botPay(mode === "bot" ? HIGHER_COINS[level] : PEOPLE_COINS, won !== false, LOSS_SHARE),
    awards: won ? ["lnk-win", level === "hard" && "lnk-hard"] : [mode === "four" && "lnk-four"],
    daily: { label: title, win: won },
    shareLine: title,
    pause: byMotion(700, 150),
  };
}

match.start({
  screen: makeMatchScreen("lu", view.root, status.root),
  chooser: byDialog<Choice>(
    t,
    (choice) =>
      facts(
        choice.mode === "four" ? t("four") : seating.summary(choice),
        t("labelled", { label: t("size"), value: t(SIZE_TEXTS[choice.size]) }),
      ),
    ({ mode }, pick) => [
      captioned(
        t("modeT"),
        pick("mode", [...seating.modes, { value: "four", label: t("four") }], t("modeT")),
      ),
      mode === "bot" && pick("level", levelOptions(), t("levelT")),
      mode === "four" && caption(t("fourNote")),
      captioned(
        t("size"),
        pick(
          "size",
          SIZE_KEYS.map((value) => ({ value, label: t(SIZE_TEXTS[value]) })),
          t("size"),
        ),
      ),
    ],
  ),
  daily: { title: t("dailyLu"), rival: t("vsMedium") },
  help: {
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("kCursor")],
      ["Space / Enter", t("kGo")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  reset({ S }) {
    // One entry in own stands for one crossing, so the view gets 25, 41 or 61.
    view.reset(S.own.length);
  },
  cards: (game) => TEAMS.map((side) => teamCard(game, side)),
  draw(game) {
    const { S } = game;
    status.say(prompt(game));
    view.show({
      ...pictureOf(S),
      last: S.last,
      side: engine.team(S.turn),
      mayMove: match.mayMove(),
    });
  },
  useKey: (event) => match.useKeys(event, view.useKey),
  // pictureOf sets no last crossing, cursor or hints, so the shared picture shows just the links
  // and the winning path.
  paint: ({ S }) =>
    fittedBoard({ width: SIDE, height: SIDE }, (pen) => paintBoard(pen, pictureOf(S))),
});
