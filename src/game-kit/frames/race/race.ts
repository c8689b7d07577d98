import { Tavrin } from "../../../core/tavrin";
import { isPress } from "../../input/press-key";
import { makeChoices } from "../../page/choices";
import { greetNewGames, startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import { shareText } from "../../page/results";
import { askChoice } from "../../panels/choice-dialog";
import { choiceBadge } from "../../panels/elements";
import { inLine } from "../../panels/facts";
import { makeSeats } from "../../panels/seats";
import type { Fields } from "../../rules/checks";
import { makeDrawLoop } from "../../time/timing";
import { makeTurnTimer } from "../../time/turn-timer";
import type { Race, RaceSetup, RaceView, Racing, Stop } from "./race-parts";
import { makeRaceScreen, type RaceScreen } from "./race-screen";
import type { RaceText } from "./race-texts";

/**
 * The page of a dice race for two to four seats. Everything that happens by itself runs on one timer.
 * Dice are saved when they land, but a move doesn't count until its token arrives: after a pause or a
 * reload, the same throw is played again from its start.
 */
export function makeRacePage<Choice extends object, Game extends Race, Point extends Stop>(
  page: GamePage<RaceText>,
  setup: RaceSetup<Choice, Game>,
) {
  const { about, ctx, t, day } = page;
  const daily = day === null ? undefined : setup.daily;
  const timer = makeTurnTimer(comeBack);
  const later = timer.after;
  const kick = makeDrawLoop(draw);
  const choices = makeChoices<Choice>(ctx, setup.options);

  let play: Racing<Game, Point>;
  let view: RaceView;
  let screen: RaceScreen;

  const turn = () => play.G.s.turn;
  const seats = () => Array.from({ length: play.G.players }, (_, seat) => seat);
  const isOver = () => play.G.s.winner >= 0;
  const atStake = () => !isOver() && play.G.s.rolls > 0;
  const { name, label, cardName, whoseTurn, isBot, isYou, verdict, winsTitle } = makeSeats(t, {
    seats,
    sitter: (seat) => setup.sitter(play.G, seat),
    level: () => setup.level?.(play.G),
  });
  const canRoll = () => play.phase === "roll" && !isBot(turn());
  const choice = () => setup.choiceOf(play.G, choices.last());

  function newGame(chosen: Choice): void {
    page.begin();
    setGame(setup.fresh(chosen));
    if (!daily) choices.keep(choice());
    ctx.save();
  }

  function resume(saved: Fields): boolean {
    const G = setup.restore(saved, choices.read(saved));
    if (!G || G.s.winner >= 0) return false;
    setGame(G);
    return true;
  }

  function snapshot() {
    const isUnderWay = atStake() || (!isOver() && Boolean(play.G.roll));
    return isUnderWay && play.G;
  }

  function setGame(G: Game): void {
    play = { G, phase: "busy", message: "", walk: null };
    view.reset?.();
    replayTurn();
  }

  /** Restarts the turn, dropping whatever was under way. Dice that hadn't landed are thrown again. */
  function replayTurn(): void {
    timer.stop();
    play.walk = null;
    if (!play.G.roll) startTurn();
    else {
      play.phase = "busy";
      play.message = "";
      render();
      screen.showDice(play.G.roll);
      view.playRoll(true);
    }
  }

  function startTurn(): void {
    const missed = view.missedTurn?.();
    play.G.roll = setup.noRoll;
    play.phase = missed ? "busy" : "roll";
    render();
    screen.showDice(null);
    if (missed) later(missed.ms, missed.pass);
    else if (isBot(turn())) later(setup.pauses().bot, doRoll);
  }

  function doRoll(): void {
    const roll = setup.throwDice(play.G);
    play.phase = "busy";
    Tavrin.feedback("clack");
    render();
    screen.spinDice();
    later(setup.pauses().air, () => {
      play.G.roll = roll;
      ctx.save();
      screen.showDice(roll);
      view.playRoll(false);
    });
  }

  /** Moves a token from stop to stop, then calls `arrive`. */
  function walk([stop, ...rest]: Point[], arrive: () => void): void {
    play.walk = stop ? { stop, since: performance.now() } : null;
    if (!stop) {
      arrive();
      return;
    }
    if (stop.sound) Tavrin.feedback(stop.sound);
    kick();
    later(stop.ms, () => walk(rest, arrive));
  }

  /** Ends a turn: `s` becomes the game's state, and the next turn begins after `ms`. */
  function endTurn(s: Game["s"], ms: number): void {
    play.G.s = s;
    play.G.roll = setup.noRoll;
    if (isOver()) finish();
    else {
      ctx.save();
      later(ms, startTurn);
    }
  }

  function finish(): void {
    const { winner } = play.G.s;
    const { won, title } = verdict(winner);
    render();
    void page.finish(
      {
        ...setup.end(play.G, won),
        won,
        title,
        shareText: shareText(about.name.fa, day, label(winner)),
        onAgain: () => newGame(choice()),
      },
      setup.pauses().result,
    );
  }

  function draw(now: number): boolean {
    return view.board.isFitted() && view.draw(now);
  }

  function render(): void {
    const toMove = isOver() ? -1 : turn();
    const cards = seats().map((seat) => ({
      name: cardName(seat),
      isOn: seat === toMove,
      isThinking: seat === toMove && isBot(seat),
    }));
    screen.show(cards, isOver() ? play.G.s.winner : toMove, canRoll());
    kick();
  }

  function comeBack(): void {
    if (isOver() || play.phase === "choose") kick();
    else replayTurn();
  }

  function askNew(): void {
    const asked = { title: t("newMatch"), atStake: atStake(), onStart: newGame };
    if (daily) askFirst(asked.atStake, asked.title, () => newGame(daily));
    else askChoice({ ...asked, choice: choice(), rows: setup.rows });
  }

  function useKey(event: KeyboardEvent): boolean {
    if (play.phase === "choose") return Boolean(view.useKey?.(event));
    if (!canRoll() || !(isPress(event) || Tavrin.keyIs(event, "r"))) return false;
    doRoll();
    return true;
  }

  function start(shown: RaceView): void {
    view = shown;
    screen = makeRaceScreen(view, t("roll"), () => canRoll() && doRoll());
    startPage(page, {
      ...view,
      view: screen.root,
      buttons: [{ icon: "refresh", label: t("newMatch"), onClick: askNew }],
      useKey,
      savedAs: "g",
      snapshot,
      resume,
      fresh: () => newGame(daily ?? choices.last()),
      greet: greetNewGames(page, view.tutorial),
    });
  }

  return {
    start,
    play: () => play,
    isOver,
    isBot,
    isYou,
    name,
    label,
    /** Whether a person is to throw the dice. */
    canRoll,
    whoseTurn: () => whoseTurn(turn()),
    whoWon: () => winsTitle(play.G.s.winner),
    /** The title of the result. */
    title: () => verdict(play.G.s.winner).title,
    later,
    walk,
    startTurn,
    endTurn,
    askNew,
    /** The badge that says what is being played; tapping it offers a new game. */
    badge: (...words: (string | false)[]) => choiceBadge(inLine(...words), askNew),
    /** Updates the rows beside the board now, and the board in the next frame. */
    render,
    /** Draws frames until nothing is moving any more. */
    kick,
    /** Draws at once, after the canvas has changed its size. */
    redraw(): void {
      if (draw(performance.now())) kick();
    },
  };
}
