/*
 * Runs the game's page: it turns presses and keys into moves, plays the bot's replies and reports
 * the result. `game`, `status` and `marks` are shared by all the functions here. A move goes
 * through `play`, which alters `game` in place and calls `changed` to refresh, draw and save
 * everything and to plan the bot's turn; the bot's move then takes the same path. Code that alters
 * `game` must end in `changed`, or `status` and the screen go stale.
 */
import { Tavrin } from "../../core/tavrin";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import { makeChoices } from "../../game-kit/page/choices";
import { resultDelay } from "../../game-kit/page/finish";
import { startPage } from "../../game-kit/page/life";
import { askFirst, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { fieldsOf } from "../../game-kit/rules/checks";
import { makeBotTurn } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { belongsTo, EMPTY, FILES, file, RANKS, rank } from "./board";
import { XiangqiEngineFactory } from "./engine";
import { settle } from "./result";
import { PREFS, type Prefs, showSettings } from "./settings";
import { makeSide } from "./side";
import type { Move, XiangqiState } from "./state";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { type Marks, makeBoardView } from "./view";

const REPLY_DELAY_MS = 260;
const SLIDE_MS = 180; // a piece's transition in the style
/** Where the cursor starts: the centre of Red's palace. */
const FIRST_CELL = 76;

const engine = XiangqiEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { ctx, t, day, clock } = page;
const choices = makeChoices<Prefs>(ctx, PREFS);
const prefs = choices.last;

let game = engine.deal();
let status = engine.status(game);
/**
 * A `sel` of -1 means that no piece is selected, and `targets` is then empty.
 */
const marks: Marks = { sel: -1, targets: [], cursor: FIRST_CELL, kbOn: false };

const view = makeBoardView(t("table"), { picked: () => marks.sel, pick, tap: onPress });
/**
 * The level and mode shown come from the current game, but `face` is no part of it and comes from
 * the preferences.
 */
const side = makeSide(t, () => showSettings(t, { ...game, face: prefs().face }, choose));
const bot = makeBotTurn({ delay: REPLY_DELAY_MS, isDue: isBotsTurn, move: moveBot });

function isBotsTurn(): boolean {
  return !status.over && game.mode === "ai" && game.turn !== game.human;
}

const renderBoard = () => view.render(game, marks, game.mode === "two" && prefs().face);

/**
 * A piece without a legal move isn't selected: `sel` becomes -1, just as for an empty choice.
 */
function select(cell: number): void {
  const moves = cell < 0 ? [] : engine.legal(game).filter(({ from }) => from === cell);
  marks.targets = moves.map(({ to }) => to);
  marks.sel = moves.length > 0 ? cell : -1;
}

/**
 * `status` is renewed first because the side panel and `isBotsTurn` read it. The selection is
 * dropped because its targets belong to the old position.
 */
function changed(): void {
  status = engine.status(game);
  select(-1);
  renderBoard();
  side.render(game, status);
  ctx.save();
  bot.plan();
}

function show(next: XiangqiState): void {
  game = next;
  Object.assign(marks, { cursor: FIRST_CELL, kbOn: false } satisfies Partial<Marks>);
  view.clear();
  changed();
}

function newGame(kind: Parameters<typeof engine.deal>[0]): void {
  page.begin();
  show(engine.deal(kind));
}

/** Starts another game with the same settings. */
const restart = () => newGame(game);

const askNew = () => askFirst(true, t(game.daily === null ? "newGame" : "restartDaily"), restart);

function play(move: Pick<Move, "from" | "to">): void {
  Tavrin.audio.sfx(engine.make(game, move).cap === EMPTY ? "place" : "pop");
  changed();
  if (!status.over) return;
  const result = settle(t, game, status.winner, clock.stop());
  // The delay lets the last piece finish its slide before the result appears.
  void page.finish({ ...result, onAgain: restart }, resultDelay(SLIDE_MS));
}

function moveBot(): void {
  const move = engine.ai(game, game.level);
  if (move) play(move);
  // `play` has renewed `status` by now, so this is about the position after the bot's move.
  if (!status.over && status.check) Tavrin.feedback("bad");
}

/** Picks a piece, if the player may move it. */
function pick(cell: number): boolean {
  // The selected piece isn't picked again, since `picked` already reports it. The test for a
  // negative cell keeps the board from being read outside its range.
  const isFree = !status.over && !isBotsTurn() && cell >= 0 && cell !== marks.sel;
  if (!isFree || !belongsTo(game.board[cell], game.turn)) return false;
  onPress(cell);
  return true;
}

/**
 * Targets come first, so a press on one plays the move. A press elsewhere selects another piece of
 * the side to move or clears the selection.
 */
function tap(cell: number): void {
  if (status.over || isBotsTurn()) return;
  if (marks.targets.includes(cell)) {
    Tavrin.haptic("tap");
    play({ from: marks.sel, to: cell });
    return;
  }
  const isOwn = belongsTo(game.board[cell], game.turn);
  select(isOwn ? cell : -1);
  Tavrin.feedback(isOwn ? "select" : "tap");
}

function onPress(cell: number): void {
  marks.kbOn = false;
  if (cell < 0) select(-1);
  else {
    marks.cursor = cell;
    tap(cell);
  }
  renderBoard();
}

/** Against the bot, this goes back to the player's turn. */
function undo(): void {
  if (status.over) return;
  if (!engine.undo(game)) {
    Tavrin.feedback("bad");
    return;
  }
  // After the bot has replied, the first undo takes back its move and leaves it to move again, so
  // the player's own move must go too. If the bot hasn't replied yet, the first undo is enough.
  if (isBotsTurn()) engine.undo(game);
  Tavrin.feedback("tap");
  changed();
}

/**
 * `change` holds only what was chosen, and the rest of the game's settings stay. Through
 * `changed`, a switch to the bot on its turn makes it move at once.
 */
function choose(change: Partial<Prefs>): void {
  choices.keep(change);
  game.level = change.level ?? game.level;
  game.mode = change.mode ?? game.mode;
  changed();
}

function useCursorKey(event: KeyboardEvent): boolean {
  if (isArrow(event)) {
    const [files, ranks] = arrowStep(event);
    // Adding FILES before the remainder wraps both ways: a step left from file 0 gives 8, and a
    // step right from file 8 gives 0.
    const f = (file(marks.cursor) + files + FILES) % FILES;
    marks.cursor = ((rank(marks.cursor) + ranks + RANKS) % RANKS) * FILES + f;
  } else if (isPress(event)) tap(marks.cursor);
  else if (event.key === "Escape") select(-1);
  else return false;
  marks.kbOn = event.key !== "Escape";
  renderBoard();
  return true;
}

/**
 * Returns whether the key was used.
 */
function useKey(event: KeyboardEvent): boolean {
  if (Tavrin.undoKey(event)) undo();
  else if (Tavrin.keyIs(event, "n")) askNew();
  else return useCursorKey(event);
  return true;
}

const size = Tavrin.pair([9, 10], "×");
startPage(page, {
  view: Tavrin.el("div", { class: "xq-wrap tv-split" }, [
    Tavrin.el("div", { class: "tv-fit" }, view.root),
    side.root,
  ]),
  tutorial: tutorialPages(
    (key) => t(key, { size }),
    [1, 2, 3],
    () => drawings(t("leg")),
  ),
  help: () => ({
    rules: t("rules", { size }),
    keys: [
      ["← → ↑ ↓", t("moveCursor")],
      ["Enter", t("kbPick")],
      ["Escape", t("cancelPick")],
      ["U / Ctrl+Z", t("undoMove")],
      ["N", t("kbNew")],
    ],
  }),
  buttons: [
    { icon: "undo", label: t("undoMove"), onClick: undo },
    { icon: "refresh", label: t("newGame"), onClick: askNew },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  // A finished game, or one without a move, gives false instead of a snapshot.
  snapshot: () => !status.over && game.moves > 0 && { s: game },
  dayOf: ({ s }) => fieldsOf(s)?.daily,
  resume({ s }) {
    // `restore` gives null for a save it rejects; the present game then stays, and `resume`
    // returns false.
    const state = engine.restore(fieldsOf(s) ?? {});
    if (state) show(state);
    return state !== null;
  },
  // A daily game passes only its day, so the player's preferred level and mode don't enter the
  // deal.
  fresh: () => newGame(day === null ? prefs() : { daily: day }),
});
