import { Tavrin } from "../../../core/tavrin";
import { isPress } from "../../input/press-key";
import { greetNewGames, startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import { shareText } from "../../page/results";
import { askChoice } from "../../panels/choice-dialog";
import { type Fields, fieldsOf } from "../../rules/checks";
import { makeWallClock } from "../../time/play-clock";
import { makeTimer } from "../../time/timer";
import { makeDrawLoop } from "../../time/timing";
import type { Race, RaceSetup, RaceView, Racing, Stop } from "./race-game";
import { makeRaceScreen, type RaceScreen } from "./race-screen";
import type { RaceText } from "./race-texts";

/**
 * The page of a dice race for two to four seats. All that happens by itself waits on one timer. Dice
 * are saved as they land and a move counts when its token arrives, so that a pause or a reload plays
 * the same throw again from its start.
 */
export function makeRacePage<Choice extends object, Game extends Race, Point extends Stop>(
  page: GamePage<RaceText>,
  setup: RaceSetup<Choice, Game>,
) {
  const { about, ctx, t } = page;
  const day = setup.daily ? page.day : null;
  const daily = day === null ? undefined : setup.daily;
  const clock = makeWallClock();
  const timer = makeTimer();
  const kick = makeDrawLoop(draw);

  let play: Racing<Game, Point>;
  let view: RaceView;
  let screen: RaceScreen;
  let isAway = false;

  const turn = () => play.G.s.turn;
  const seats = () => Array.from({ length: play.G.players }, (_, seat) => seat);
  const isOver = () => play.G.s.winner >= 0;
  const atStake = () => !isOver() && play.G.s.rolls > 0;
  const isBot = (seat: number) => setup.isBot(play.G, seat);
  const isSolo = () => seats().slice(1).every(isBot);
  const canRoll = () => play.phase === "roll" && !isBot(turn());
  const preferred = () => setup.readChoice(fieldsOf(ctx.store.get("prefs")) ?? {});
  const choice = () => setup.choiceOf(play.G, preferred());
  /** Whether a seat goes by "You", of whom a sentence speaks in words of its own. */
  const isYou = (seat: number) => seat === 0 && !Tavrin.state.profile.name;

  function name(seat: number): string {
    if (seat === 0) return Tavrin.state.profile.name || t("you");
    return isBot(seat) ? setup.botName(play.G, seat) : t("playerN", { n: Tavrin.num(seat + 1) });
  }

  function whoWon(): string {
    const { winner } = play.G.s;
    return isYou(winner) ? t("won") : t("playerWon", { n: name(winner) });
  }

  const title = () => (isSolo() ? t(play.G.s.winner === 0 ? "won" : "lost") : whoWon());

  /** On a hidden page nothing is planned: its return does that. */
  function later(ms: number, act: () => void): void {
    if (!isAway) timer.after(ms, act);
  }

  function newGame(chosen: Choice): void {
    ctx.begin();
    takeUp(setup.fresh(chosen), 0);
    if (!daily) ctx.store.set("prefs", choice());
    ctx.save();
  }

  function resume(saved: Fields, elapsed: number): boolean {
    const G = setup.restore(saved);
    if (!G || G.s.winner >= 0) return false;
    takeUp(G, elapsed);
    return true;
  }

  function snapshot() {
    const isUnderWay = atStake() || (!isOver() && Boolean(play.G.roll));
    return isUnderWay && { g: { ...play.G, daily: day, elapsed: clock.played() } };
  }

  function takeUp(G: Game, elapsed: number): void {
    clock.start(elapsed);
    play = { G, phase: "busy", message: "", walk: null };
    view.reset?.();
    replayTurn();
  }

  /** Drops all that was under way. Dice that have not landed are thrown anew. */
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
    else if (isBot(turn())) later(setup.waits().bot, doRoll);
  }

  function doRoll(): void {
    const roll = setup.throwDice(play.G);
    play.phase = "busy";
    Tavrin.feedback("clack");
    render();
    screen.spinDice();
    later(setup.waits().air, () => {
      play.G.roll = roll;
      ctx.save();
      screen.showDice(roll);
      view.playRoll(false);
    });
  }

  /** Shows a token at one stop after the other. */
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

  /** The roll is played: `s` becomes the game's state, and the next turn begins after `ms`. */
  function endTurn(s: Game["s"], ms: number): void {
    play.G.s = s;
    play.G.roll = setup.noRoll;
    if (isOver()) finish();
    else {
      ctx.save();
      if (ms > 0) later(ms, startTurn);
      else startTurn();
    }
  }

  function finish(): void {
    const { winner } = play.G.s;
    const won = isSolo() ? winner === 0 : null;
    render();
    ctx.finishAfter(setup.waits().result, {
      ...setup.end(play.G, won),
      won,
      title: title(),
      timeMs: clock.played(),
      shareText: shareText(about.name.fa, day, name(winner)),
      onAgain: daily ? null : () => newGame(choice()),
    });
  }

  function draw(now: number): boolean {
    return view.board.isFitted() && view.draw(now);
  }

  function render(): void {
    const toMove = isOver() ? -1 : turn();
    const cards = seats().map((seat) => ({
      name: name(seat),
      isOn: seat === toMove,
      isThinking: seat === toMove && isBot(seat),
    }));
    screen.show(cards, isOver() ? play.G.s.winner : toMove, canRoll());
    kick();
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
    const life = { ...page, day };
    view = shown;
    screen = makeRaceScreen(view, t("roll"), () => canRoll() && doRoll());
    Tavrin.onPause(() => {
      isAway = true;
      timer.stop();
    });
    Tavrin.onResume(() => {
      isAway = false;
      if (isOver() || play.phase === "choose") kick();
      else replayTurn();
    });
    startPage(life, {
      ...view,
      view: screen.root,
      buttons: [{ icon: "refresh", label: t("newMatch"), onClick: askNew }],
      useKey,
      savedAs: "g",
      snapshot,
      resume,
      fresh: () => newGame(daily ?? preferred()),
      greet: greetNewGames(life, view.tutorial),
    });
  }

  return {
    start,
    play: () => play,
    isOver,
    isBot,
    isYou,
    name,
    /** Whether a person is to throw. */
    canRoll,
    whoseTurn: () => (turn() === 0 ? t("yourTurn") : t("turnOf", { n: name(turn()) })),
    whoWon,
    /** The title of the result. */
    title,
    later,
    walk,
    startTurn,
    endTurn,
    askNew,
    /** The badge that says what is played; a tap asks for a new game. */
    badge: (...words: (string | false)[]) =>
      Tavrin.el("button", {
        class: "tv-badge tv-tap",
        type: "button",
        text: words
          .filter((word) => word !== false)
          .map((word) => word.replace(/ /g, "\u00a0"))
          .join(" · "),
        onclick: askNew,
      }),
    /** Shows the rows beside the board anew, and the board with the next frame. */
    render,
    /** Draws frames for as long as something moves. */
    kick,
    /** Draws at once: the canvas has changed its size. */
    redraw(): void {
      if (draw(performance.now())) kick();
    },
  };
}
