/*
 * Runs the backgammon page: it holds the current match and selection, and turns taps, keys and the
 * bot's choices into calls to the engine. A person's steps and the bot's both go through doStep;
 * steps, undos and new rolls all end in changed, which resets the selection, redraws and saves.
 * Whatever can be tapped or reached by keyboard is derived afresh from the engine's legal steps,
 * so no list of moves has to be kept up to date.
 */
import { Tavrin } from "../../core/tavrin";
import { followMedia } from "../../game-kit/boards/media";
import { AI_OR_2P, makeNamedSeating } from "../../game-kit/frames/match/named-seating";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { copyOfPrefs, LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { resultDelay } from "../../game-kit/page/finish";
import { startPage } from "../../game-kit/page/life";
import { askFirst, openPage, tellAlreadyDone } from "../../game-kit/page/page";
import { makeSeats } from "../../game-kit/panels/seats";
import { drawSeed } from "../../game-kit/rules/draws";
import { wrap } from "../../game-kit/rules/wrap";
import { about } from "./about";
import { SLIDE_MS, stepFx } from "./effects";
import { BackgammonEngineFactory } from "./engine";
import { type Choice, DAILY_CHOICE, isBotsTurn, type Match, mayAct, readMatch } from "./match";
import { makeOpponent } from "./opponent";
import { OFF, type Step } from "./position";
import { settle } from "./result";
import { makeSayings } from "./sayings";
import { makeScreen, type Pick, pickOf } from "./screen";
import { destsOf, sourcesOf, stepsFrom, type Target, targetOf } from "./targets";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeBoardView } from "./view";

const engine = BackgammonEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { ctx, t, day } = page;
const choices = makeChoices<Choice>(ctx, { mode: AI_OR_2P, level: LEVEL_OPTION });
/** How far the player has rotated the board from its default position, in quarter turns. */
const turning = makeChoices<{ rot: number }>(ctx, { rot: { allowed: [0, 1, 2, 3], fallback: 0 } });

let match = deal(choices.last());
let sel: Target | null = null;
let focus = -1; // index of the keyboard focus among the candidates; -1 for none
let lastTo: Target | null = null;

const seating = makeNamedSeating(ctx, t, [1, 2]);
const seats = makeSeats(t, {
  seats: seating.rules.seats,
  sitter: (seat) => seating.rules.sitter(match, seat),
  level: () => match.level,
});
const say = makeSayings(t, seats);
// a phone in landscape, where an upright board would be tiny
const isLow = followMedia("(orientation: landscape) and (max-height: 540px)", () =>
  screen.turn(turns()),
);
/**
 * The extra quarter turn for a low screen is added here and isn't stored with the player's
 * rotation. A stored 3 then gives (3 + 1) % 4 = 0.
 */
const turns = () => (turning.last().rot + Number(isLow.matches)) % 4;
const pages = tutorial(t, turns);
const view = makeBoardView({ label: t("board"), turns, onTap: tapTarget });
const screen = makeScreen(t, seats, view.box, {
  pick,
  onCard: (player) => seating.onTap(match, player, refresh),
  undo,
  endTurn,
});
const bot = makeOpponent({
  isDue: () => isBotsTurn(match),
  // After a resume in mid-turn the history shows that the bot has already moved, so with no steps
  // left it ends its turn at once instead of announcing a pass.
  hasPlayed: () => match.hist.length > 0,
  choose: () => engine.aiPlay(match, match.level),
  play: doStep,
  // If the turn can't be ended, the bot plans it again.
  endTurn: () => (engine.endTurn(match) ? afterRoll() : bot.plan()),
  refresh,
});

function deal(choice: Choice): Match {
  const { mode, level } = day === null ? choice : DAILY_CHOICE;
  // A daily gets its seed from the day, so dealing it again gives the same dice.
  const seed = day === null ? drawSeed() : Tavrin.daily(about.id, day).seed;
  return { ...engine.newGame(seed), mode, level, daily: day };
}

const sources = () => sourcesOf(match.turn, engine.legal(match));
const selectedSteps = () => stepsFrom(match.turn, engine.legal(match), sel);
/**
 * Without a selection these are the places a checker can leave, otherwise those that the selected
 * one can reach. The focus is an index into this list, so its order is also the order of the arrow
 * keys.
 */
const candidates = () => (sel === null ? sources() : destsOf(match.turn, selectedSteps()));
const isAtStake = () => match.moves > 0 && !match.winner;

function refresh(): void {
  const standing = {
    canEnd: engine.canEnd(match),
    isSelected: sel !== null,
    isPassing: bot.isPassing(),
  };
  const status = say.status(match, standing);
  const open = mayAct(match) ? candidates() : [];
  // Sources aren't marked until the keyboard reaches them. A focus of -1 reads undefined, which
  // draws no ring.
  const marks = { sel, lastTo, dests: sel === null ? [] : open, focus: open[focus] };
  screen.show(match, standing, status);
  // The match itself serves as the roll, since it has both dice and left. After a win the dice are
  // no longer drawn.
  view.show({ ...match, ...marks, roll: match.winner ? undefined : match }, status);
}

function select(source: Target | null): void {
  sel = source;
  // The candidates change with the selection, so an old index would point at something else.
  focus = -1;
  refresh();
}

/** Shows and saves a changed game. A checker on the bar must move first, so it gets selected. */
function changed(landing: Target | null = null): void {
  lastTo = landing;
  select(mayAct(match) && sources().includes("bar") ? "bar" : null);
  ctx.save();
}

function show(next: Match): void {
  match = next;
  view.rest();
  screen.showTop(match);
  // Planning comes before changed because it also cancels a pass in progress, and the refresh in
  // changed reads that flag.
  bot.plan();
  changed();
}

function begin(choice: Choice): void {
  page.begin();
  show(deal(choice));
  view.tumble();
}

const tellOpening = () => void Tavrin.ui.toast({ icon: "play", ...say.opening(match) });

function newGame(choice: Choice): void {
  begin(choice);
  tellOpening();
}

function doStep(step: Step): void {
  // This and the effect are worked out before the step is played: a win makes mayAct false, and
  // stepFx needs the stacks as they were.
  const isByPerson = mayAct(match);
  const effect = stepFx(match, match.turn, step);
  if (!engine.play(match, step)) {
    Tavrin.feedback("bad");
    return;
  }
  view.slide(effect);
  Tavrin.audio.sfx(step.hit ? "hit" : step.to === OFF ? "coin" : "place");
  // web views refuse to vibrate before the first touch, and the bot may move before that
  if (isByPerson) Tavrin.haptic(step.hit ? "success" : "tap");
  // The landing is a target on the board, not the step's own point number, which counts from the
  // mover's side.
  changed(effect.to.key);
  if (!match.winner) return;
  const result = settle(t, seats, match, engine.result(match));
  void page.finish({ ...result, onAgain: () => newGame(match) }, resultDelay(SLIDE_MS));
}

function tapTarget(target: Target | null): void {
  if (!mayAct(match)) return;
  // Destinations are tried first, so a target that is also a source plays the step instead of
  // changing the selection.
  const step = selectedSteps().find(({ to }) => targetOf(match.turn, to) === target);
  if (step) doStep(step);
  else if (target !== null && sources().includes(target)) {
    Tavrin.feedback("select");
    // A second tap on the selected checker lets go of it.
    select(target === sel ? null : target);
  } else if (sel !== null) select(null);
  else if (target !== null && !engine.canEnd(match)) Tavrin.feedback("bad");
}

function undo(): void {
  if (!mayAct(match)) return;
  const isUndone = engine.undo(match);
  Tavrin.feedback(isUndone ? "tap" : "bad");
  if (!isUndone) return;
  view.rest();
  changed();
}

function endTurn(): void {
  if (!mayAct(match)) return;
  const isEnded = engine.endTurn(match);
  Tavrin.feedback(isEnded ? "tap" : "bad");
  if (isEnded) afterRoll();
}

function afterRoll(): void {
  view.tumble();
  Tavrin.audio.sfx("dig");
  bot.plan();
  changed();
}

function pick(picked: Pick): void {
  if (picked === pickOf(match)) return;
  askFirst(isAtStake(), t("newGame"), () => {
    // For two players just the mode is passed on, so that the level chosen earlier stays for the
    // next game against the bot.
    choices.keep(picked === "2p" ? { mode: picked } : { mode: "ai", level: picked });
    newGame(choices.last());
  });
}

function rotateBoard(): void {
  turning.keep({ rot: (turning.last().rot + 1) % 4 });
  ctx.save();
  screen.turn(turns());
  view.reshape();
}

/** Arrow keys step through the candidates: on a U-shaped board, directions would be misleading. */
function moveFocus(event: KeyboardEvent): boolean {
  const { length } = candidates();
  if (length === 0) return false;
  const [across, down] = arrowStep(event);
  const by = across + down;
  // Without a focus, going back starts at the last candidate and going forward at the first. With
  // four candidates, -1 wraps to 3, while -1 + 1 gives 0.
  focus = wrap(focus < 0 && by < 0 ? -1 : focus + by, length);
  refresh();
  return true;
}

function takeFocused(): void {
  if (focus < 0) return;
  const wasChoosing = sel === null;
  tapTarget(candidates()[focus]);
  if (!wasChoosing || sel === null) return;
  // Picking a checker has reset the focus, so it is put on the first destination; a second Enter
  // then plays that step.
  focus = 0;
  refresh();
}

function useKey(event: KeyboardEvent): boolean {
  if (!mayAct(match)) return false;
  if (isArrow(event)) return moveFocus(event);
  if (event.key === "Escape") {
    const wasSelected = sel !== null; // if not, Escape goes back to the menu
    select(null);
    return wasSelected;
  }
  if (Tavrin.undoKey(event)) undo();
  else if (event.key === " ") endTurn();
  else if (event.key === "Enter") takeFocused();
  else return false;
  return true;
}

screen.turn(turns());
startPage(page, {
  view: screen.root,
  tutorial: pages,
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("kChoose")],
      ["Enter", t("kMove")],
      ["Esc", t("cancelPick")],
      ["U / Ctrl+Z", t("undoMove")],
      ["Space", t("kDone")],
    ],
  }),
  buttons: [
    { icon: "rotate", label: t("rotateBoard"), onClick: rotateBoard },
    {
      icon: "refresh",
      label: t("newGame"),
      onClick: () => askFirst(isAtStake(), t("newGame"), () => newGame(match)),
    },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  // There is nothing to save once the game is won, or during the first turn before a step is
  // played. The turn number matters because a turn may pass without any steps.
  snapshot: () => !match.winner && (match.moves > 0 || match.turnNo > 1) && match,
  savedAs: "s",
  savedBeside: copyOfPrefs(ctx),
  resume(saved) {
    const resumed = readMatch(saved, day);
    // A damaged save leaves the current match as it is.
    if (resumed) show(resumed);
    return resumed !== null;
  },
  fresh: () => begin(choices.last()),
  greet(isResumed) {
    if (isResumed) return;
    tellAlreadyDone(about.id, day);
    if (!ctx.tutorialIfNew(pages, tellOpening)) tellOpening();
  },
});
