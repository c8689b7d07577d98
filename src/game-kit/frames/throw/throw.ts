import { Tavrin } from "../../../core/tavrin";
import { startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import { makeMatchScreen } from "../../panels/match-screen";
import { makeSeats, usualSitter } from "../../panels/seats";
import { makeStatusLine } from "../../panels/status-line";
import type { Fields } from "../../rules/checks";
import { makeDrawLoop } from "../../time/timing";
import { makeTurnTimer } from "../../time/turn-timer";
import { makeChooser } from "./throw-choice";
import type { Throwing, ThrowRules, ThrowView, Wait, Who } from "./throw-parts";
import { resultOf } from "./throw-result";
import type { ThrowText } from "./throw-texts";

const sitter = ({ mode }: Who, seat: number) => usualSitter(seat, mode !== "bot");

/**
 * The page of a game that is played throw by throw. A throw isn't applied to the game until it lands:
 * before that, the saved game is the one without it. Everything that happens by itself runs on one
 * timer.
 */
export function makeThrowPage<Choice extends Who, Game extends Choice, Throw>(
  page: GamePage<ThrowText>,
  rules: ThrowRules<Choice, Game, Throw>,
) {
  const { ctx, t, day } = page;
  const timer = makeTurnTimer(comeBack, () => view.dropAim());
  const later = timer.after;
  const chooser = makeChooser(page, rules.choices);
  const kick = makeDrawLoop(draw);

  let play: Throwing<Game, Throw>;
  let thrower = -1; // the seat that threw last
  let view: ThrowView;
  let showRows: () => void;

  const isOver = () => rules.isOver(play.G);
  const atStake = () => !isOver() && rules.hasThrown(play.G);
  const seats = makeSeats(t, {
    seats: () => (play.G.mode === "solo" ? [0] : [0, 1]),
    sitter: (seat) => (rules.sitter ?? sitter)(play.G, seat),
  });
  const isAiming = () => play.phase === "aim" && !rules.isElsewhere?.(play.G);

  function newGame(choice: Choice): void {
    chooser.keep(choice);
    page.begin();
    const G = rules.fresh(choice);
    takeUp(G, rules.opening?.(G));
  }

  function resume(saved: Fields): boolean {
    const choice = chooser.readSaved(saved);
    const G = choice && rules.restore(saved, choice);
    if (!G || rules.isOver(G)) return false;
    takeUp(G);
    return true;
  }

  function snapshot() {
    return !isOver() && rules.snapshot(play.G);
  }

  /** Puts a game on the page, and drops whatever was under way. */
  function takeUp(G: Game, message = ""): void {
    timer.stop();
    play = { G, phase: "busy", flight: null, message };
    thrower = -1;
    view.dropAim();
    startTurn();
    ctx.save();
  }

  function startTurn(): void {
    const { G } = play;
    timer.stop();
    if (!isOver()) {
      rules.readyTurn(G);
      const seat = rules.turn(G);
      if (seats.isBot(seat)) later(rules.botDelay(), () => launch(rules.botThrow(G)));
      else play.phase = "aim";
      // the message about the other seat's throw has been read: the line is free for this turn
      if (play.phase === "aim" && thrower >= 0 && thrower !== seat) play.message = "";
    }
    render();
    rules.afterStep?.();
  }

  function launch(thrown: Throw): void {
    play.phase = "busy";
    play.message = "";
    thrower = rules.turn(play.G);
    view.dropAim();
    play.flight = { ...thrown, t0: performance.now() };
    const ms = rules.release(play.G, play.flight);
    render();
    later(ms, land);
  }

  function land(): void {
    const { G, flight } = play;
    if (!flight) return;
    timer.stop();
    play.flight = null;
    wait(rules.land(G, flight, seats));
    rules.afterStep?.();
  }

  function wait({ message, ms, next }: Wait): void {
    play.message = message;
    if (isOver()) finish(ms);
    else {
      ctx.save();
      later(ms, next ? () => wait(next()) : startTurn);
    }
    render();
  }

  function finish(afterMs: number): void {
    const { G } = play;
    const ending = rules.end(G);
    if (!ending) return;
    const onAgain = () => isOver() && newGame(chooser.of(G));
    void page.finish({ ...resultOf(page, G, ending, seats), onAgain }, afterMs);
  }

  function comeBack(): void {
    if (!play.flight) startTurn();
    else {
      play.flight.t0 = performance.now();
      later(rules.replay?.(play.flight) ?? 0, land);
      kick();
    }
  }

  function draw(now: number): boolean {
    return view.board.isFitted() && (view.draw(now) || play.flight !== null);
  }

  function render(): void {
    showRows();
    kick();
  }

  function askNew(): void {
    if (day === null) chooser.ask(play.G, atStake(), newGame);
    else askFirst(atStake(), t("newMatch"), () => newGame(rules.choices.daily));
  }

  function start(shown: ThrowView): void {
    view = shown;
    const status = makeStatusLine(view.prefix);
    const screen = makeMatchScreen(view.prefix, view.board.box, status.root, ...(view.pads ?? []));
    screen.root.classList.add("tv-throw");
    for (const pad of view.pads ?? []) pad.classList.add("tv-ingame");
    showRows = () => {
      screen.showTop(view.badges());
      screen.showPlayers(view.cards());
      status.say(...view.status());
      view.showPads?.(status.root);
    };
    startPage(page, {
      ...view,
      view: screen.root,
      buttons: [{ icon: "refresh", label: t("newMatch"), onClick: askNew }],
      useKey: (event) => isAiming() && Boolean(view.useKey?.(event)),
      savedAs: "g",
      snapshot,
      resume,
      fresh: () => newGame(day === null ? chooser.preferred() : rules.choices.daily),
    });
  }

  return {
    start,
    play: () => play,
    isOver,
    seats,
    turn: () => rules.turn(play.G),
    /** Whether a person on this phone is to throw. */
    isAiming,
    /** The same, and no dialog is open. */
    canAim: () => isAiming() && !Tavrin.ui.dialogOpen(),
    /** Whether a bot is about to throw, a throw is in flight, or its outcome is being shown. */
    isBusy: () => play.flight !== null || timer.isPending(),
    launch,
    /** Updates the rows beside the board now, and the board in the next frame. */
    render,
    /** Draws frames until nothing is moving any more. */
    kick,
    /** Draws at once, after the canvas has changed its size. */
    redraw(): void {
      if (draw(performance.now())) kick();
    },
    /** The badge that says who plays, between the game's own words; tapping it offers a new game. */
    modeBadge: (before = "", after = "") => chooser.badge(play.G, before, after, askNew),
    newGame,
    takeUp,
    finish,
  };
}

export type ThrowPage<Game extends Who, Throw> = Omit<
  ReturnType<typeof makeThrowPage<Who, Game, Throw>>,
  "newGame"
>;
