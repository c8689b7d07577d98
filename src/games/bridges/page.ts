/*
 * Runs the page of the game: it wires the engine, which knows the rules, to the view, which draws
 * and reports moves, and to the shared page frame. Loading the module sets all this up. The resume
 * and fresh callbacks both lead to show, which has to run before the other functions can read game
 * and graph. A move or an undo changes game in place and then passes through changed, which
 * updates the count and either saves or finishes.
 */
import { Tavrin } from "../../core/tavrin";
import { isArrow } from "../../game-kit/input/arrows";
import { copyOfPrefs, makeChoices } from "../../game-kit/page/choices";
import { startPage } from "../../game-kit/page/life";
import { askFirst, dayDraws, openPage, tellAlreadyDone } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { sizeText } from "../../game-kit/panels/elements";
import { boardWithSide } from "../../game-kit/panels/side";
import { makeTopRow } from "../../game-kit/panels/top-row";
import { about } from "./about";
import { BridgesEngineFactory, type IslandGraph } from "./engine";
import { help } from "./help";
import { solvedResult } from "./result";
import { type BridgesGame, readGame } from "./saved";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeView } from "./view";

const DAILY_SIZE = 9;
const FALLBACK_SIZE = 7; // used when no puzzle of the chosen size can be made

const engine = BridgesEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { ctx, t, day } = page;
const { el, num } = Tavrin;

/**
 * Object.keys lists integer keys in ascending order, as strings, so this becomes 7, 9, 11.
 */
const sizes = Object.keys(engine.SIZES).map(Number);
const tutorial = tutorialPages(t, [1, 2, 3], drawings);
const top = makeTopRow({
  choices: sizes.map((value) => ({ value, label: sizeText(value) })),
  label: t("size"),
  daily: t("dailyBridges"),
  onChoose: askSize,
});
const status = el("p", { class: "br-status", role: "status" });
/** The size of new puzzles. */
const choices = makeChoices<{ size: number }>(ctx, { size: { allowed: sizes, fallback: 7 } });
let game: BridgesGame;
/**
 * The entries of game.bridges are indexed by this graph's edge numbers, so show replaces the two
 * together.
 */
let graph: IslandGraph;
let isSolved = false;
let lastEdge = -1; // edge of the last move; -1 if it left no bridge

const view = makeView({
  label: about.name[Tavrin.state.settings.lang],
  engine,
  onBuild: build,
});

const atStake = () => !isSolved && game.touched;

/** Shows a new or resumed puzzle. */
function show(next: BridgesGame): void {
  game = next;
  graph = engine.build(game.size, game.islands);
  isSolved = false;
  lastEdge = -1;
  view.show(graph, game.bridges);
  const size = el("span", { class: "tv-badge", text: sizeText(game.size) });
  top.show(day, game.size, ...(day === null ? [] : [size]));
  status.textContent = "";
  countIslands();
}

/** Starts a new puzzle, which in a daily is always the same. */
function newGame(size: number): void {
  // One source serves all fallback rounds, so that a round draws on from where the last one
  // stopped. The engine gives null after 400 layouts without a unique solution; the puzzle then
  // has size 7, whatever was asked for.
  const spare = dayDraws(page, 2);
  let puzzle = engine.generate(dayDraws(page), size);
  while (!puzzle) puzzle = engine.generate(spare, FALLBACK_SIZE);
  page.begin();
  show({
    size: puzzle.size,
    islands: puzzle.islands,
    daily: day,
    bridges: puzzle.solution.map(() => 0),
    history: [],
    undos: 0,
    touched: false,
    elapsed: 0,
  });
  ctx.save();
}

const askNew = () => askFirst(atStake(), t("newPuzzle"), () => newGame(game.size));

function askSize(size: number): void {
  if (size === game.size) return;
  askFirst(atStake(), t("newPuzzle"), () => {
    choices.keep({ size });
    newGame(size);
  });
}

/** Whether an island has all its bridges. */
const isDone = (island: number) =>
  engine.sumAt(graph, game.bridges, island) === graph.islands[island].n;

function countIslands(): void {
  const done = graph.islands.filter((_, island) => isDone(island)).length;
  ctx.setStat("isl", `${num(done)}/${num(graph.islands.length)}`);
}

function refuse(why: string): void {
  status.textContent = why;
  Tavrin.feedback("bad");
  view.refuse();
}

function build(edge: number): void {
  if (edge < 0) {
    refuse(t("noNeighbour"));
    return;
  }
  const { a, b } = graph.edges[edge];
  // Noted before cycle changes the bridges. An island of 3 with 2 bridges is open here; if the
  // move adds its third, it passes the filter below and counts as completed. An island that was
  // already done doesn't.
  const open = [a, b].filter((island) => !isDone(island));
  const count = engine.cycle(graph, game, edge);
  if (count < 0) {
    refuse(t("crossing"));
    return;
  }
  game.touched = true;
  lastEdge = count > 0 ? edge : -1;
  const completed = open.filter(isDone);
  Tavrin.audio.sfx(completed.length > 0 ? "pop" : count > 0 ? "place" : "tap");
  Tavrin.haptic("tap");
  view.build(edge, completed);
  changed();
}

function undo(): void {
  if (isSolved) return;
  if (engine.undo(game) < 0) {
    Tavrin.feedback("bad");
    return;
  }
  // Counts only undos that took a step back; solvedResult compares the total with 0 for an
  // achievement.
  game.undos++;
  lastEdge = -1;
  Tavrin.feedback("tap");
  view.tookBack();
  changed();
}

function changed(): void {
  countIslands();
  const { counts, crossing, connected, solved } = engine.check(graph, game.bridges);
  // A full count such as 14/14 looks like a solved puzzle, so a network in separate parts needs
  // this hint.
  status.textContent = counts && !crossing && !connected ? t("notLinked") : "";
  if (solved) finish();
  else ctx.save();
}

/** Pays and records the puzzle right after its last move. */
function finish(): void {
  const { size } = game;
  isSolved = true;
  // The time must be set before solvedResult runs, which reads it for the record, the pay and the
  // texts.
  game.elapsed = page.clock.stop();
  const result = { ...solvedResult(t, game, graph), onAgain: () => newGame(size) };
  void page.finish(result, view.finish(lastEdge));
}

function useKey(event: KeyboardEvent): boolean {
  // Once the puzzle is solved, the undo keys go to the view like other keys.
  if (isSolved || !Tavrin.undoKey(event)) return view.useKey(event);
  undo();
  return true;
}

ctx.stat("isl", t("islands"));
startPage(page, {
  view: boardWithSide(view.root, [top.root, status]),
  tutorial,
  help: () => help(t),
  buttons: [
    { icon: "undo", label: t("undoMove"), onClick: undo },
    { icon: "refresh", label: t("newPuzzle"), onClick: askNew },
  ],
  useKey,
  keyOptions: { repeats: (event) => isArrow(event) && !event.shiftKey },
  savedAs: "s",
  savedBeside: copyOfPrefs(ctx),
  // Gives false instead of a game while the puzzle is untouched or once it is solved.
  snapshot: () => atStake() && game,
  resume(saved) {
    const resumed = readGame(engine, saved);
    if (resumed) show(resumed);
    return resumed !== null;
  },
  // A daily ignores the chosen size, so that it is the same board for every player.
  fresh: () => newGame(day === null ? choices.last().size : DAILY_SIZE),
  greet() {
    tellAlreadyDone(about.id, day, (time) => t("solvedIn", { t: time }));
    ctx.tutorialIfNew(tutorial);
  },
});
