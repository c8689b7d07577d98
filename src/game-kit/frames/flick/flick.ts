/*
 * Runs one game from its start to its result sheet. A turn begins in `nextTurn`, which readies the
 * person's aim and plans the automatic move; both the hand and the bot's aim then lead to `shoot`.
 * The frame loop steps the resulting move until it rests, and `endShot` has it judged, saves or
 * finishes the game, and begins the next turn. These functions share `play`, `move`, `botAim` and
 * `forfeit`, from which whose turn it is and what is awaited are worked out afresh each time.
 */
import { Tavrin } from "../../../core/tavrin";
import type { Ball, Run } from "../../../cue/records";
import { isPress } from "../../input/press-key";
import { startPage } from "../../page/life";
import { askFirst, dayDraws, type GamePage } from "../../page/page";
import {
  askSides,
  makeSidesChoice,
  type Sides,
  sidesSeats,
  USUAL_SIDES,
} from "../../panels/two-sides";
import type { Fields } from "../../rules/checks";
import { byMotion, makeBotTurn } from "../../time/bot-turn";
import { type FrameTime, makeFrameLoop } from "../../time/timing";
import { makeGlide } from "./flick-glide";
import { makeFlickGlow } from "./flick-glow";
import { makeFlickHand } from "./flick-hand";
import type { Aimed, BotAim, FlickGame, Flicking, FlickScene, FlickState } from "./flick-parts";
import { recordGame } from "./flick-result";
import { makeFlickScreen } from "./flick-screen";
import type { FlickText } from "./flick-texts";
import { makeKnocks } from "./knocks";

const FORFEIT_MS = 1500; // time to read what the last shot did

/**
 * The page of a game in which pieces are shot by pulling back and letting go. A shot is simulated
 * while it is shown, and judged once everything is at rest. Until then the game's state, and so the
 * saved game, is the one before the shot.
 */
export function makeFlickPage<State extends FlickState, Move extends Run, Outcome>(
  page: GamePage<FlickText>,
  game: FlickGame<State, Move, Outcome>,
) {
  const { ctx, t, day } = page;
  const { rules, view, botPace } = game;

  // Has no value until `reset` first runs. The helpers below get functions that read it when
  // called, so they follow along when another game replaces it.
  let play: Flicking<State>;
  let move: Move | null = null;
  let botAim: (BotAim & { at: number }) | null = null;
  let told = ""; // message about the last shot
  let forfeit: { move: Move; why: string } | null = null; // for a turn in which no shot can be played

  const isOver = () => rules.isOver(play.M);
  const atStake = () => !isOver() && rules.played(play.M) > 0;
  // A turn that must be forfeited is not awaited, so neither a person nor the bot can shoot in it.
  const isAwaited = () => !isOver() && !move && !forfeit;
  const isBots = () => seats.isBot(play.M.turn);
  const humanTurn = () => isAwaited() && !isBots();

  const choices = makeSidesChoice(ctx);
  const seats = sidesSeats(t, () => play);
  const screen = makeFlickScreen(page, game, seats, askNew);
  const glow = makeFlickGlow(view.board, view.origin, view.glow);
  const glide = makeGlide();
  const loop = makeFrameLoop({ step: rules.DT, frame });
  const knock = makeKnocks(game.sounds.hit);
  const hand = makeFlickHand(game.handling, {
    view,
    onTurn: () => (humanTurn() ? play.M : null),
    shoot,
    onTouch: () => say(""),
    onChange: loop.start,
  });
  // Serves two cases: a forfeited turn of either seat, and the bot's turn. Checking `botAim` keeps
  // the bot from choosing a second shot while it is still aiming the first.
  const autoPlay = makeBotTurn({
    delay: () => (forfeit ? FORFEIT_MS : byMotion(650, 250)),
    isDue: () => forfeit !== null || (isAwaited() && isBots() && !botAim),
    move: () => (forfeit ? endShot(forfeit.move, forfeit.why) : botMove()),
  });

  function newGame({ mode, level }: Sides): void {
    // A daily is played with the usual sides, so it must not replace the player's own last choice.
    if (day === null) choices.keep({ mode, level });
    page.begin();
    reset({ mode, level, M: rules.fresh({ mode, level }) });
    ctx.save();
  }

  function resume(saved: Fields): boolean {
    const sides = choices.read(saved);
    const M = rules.restore(saved);
    // Both parts are checked before `reset`, so an unusable save leaves the current game
    // untouched.
    if (!sides || !M) return false;
    reset({ ...sides, M });
    return true;
  }

  function snapshot() {
    const { mode, level, M } = play;
    // Gives false instead of a record before the first shot and after the end, when there is
    // nothing to resume.
    return atStake() && { mode, level, ...rules.snapshot(M) };
  }

  function reset(next: Flicking<State>): void {
    // Must come first: `nextTurn` and the functions it calls read the new game through `play`.
    play = next;
    botAim = null;
    hand.drop();
    hand.hideKeys();
    glide.drop();
    view.onNewGame?.();
    nextTurn("");
  }

  function nextTurn(said: string): void {
    // `move` and `forfeit` are both settled before `humanTurn` and `autoPlay.plan`, which depend
    // on them. With the old move still set, nobody would be due to shoot.
    move = null;
    view.onRest?.();
    forfeit = isOver() ? null : (rules.forfeit?.(play.M) ?? null);
    if (humanTurn()) hand.beginTurn(play.M);
    autoPlay.plan();
    screen.showRows(play);
    say(said);
    loop.start();
  }

  /** In a daily, each turn of the bot has its own random draws, the same for everyone. */
  function botMove(): void {
    const { M, level } = play;
    // The key holds the number of shots so far, for example "t4" after four, so it differs from
    // turn to turn.
    const random = dayDraws(page, `t${rules.played(M)}`);
    botAim = { ...rules.choose(M, level, random), at: performance.now() };
    loop.start();
  }

  function shoot(shot: Aimed): void {
    // Null means the shot was refused: `move` stays null and the turn is still awaited.
    move = rules.shoot(play.M, shot);
    if (move) {
      botAim = null;
      hand.drop();
      Tavrin.audio.sfx(game.sounds.shot);
    } else Tavrin.feedback("bad");
    // the message about a person's shot stays until the bot's shot has come to rest
    say(move ? (isBots() ? told : "") : (game.text.refused ?? ""));
    loop.start();
  }

  function frame({ steps, now, isHeld }: FrameTime): boolean {
    if (move) roll(move, steps, now);
    else if (botAim && !isHeld) {
      botAim.approach?.(now - botAim.at);
      if (now - botAim.at > byMotion(...botPace.shoots)) shoot(botAim);
    }
    draw(now);
    // True while something changes by itself. A person's aim isn't counted, because the hand
    // starts the loop again on each change.
    return move !== null || botAim !== null || glide.isOn(now) || Boolean(view.isBusy?.(now));
  }

  function roll(shot: Move, steps: number, now: number): void {
    // Copied before stepping, since `knock` compares them with the counts afterwards. If contacts
    // go from 2 to 5 within one frame, that is at most one hit sound.
    const { contacts, cushions } = shot.ev;
    let isMoving = true;
    for (let i = 0; i < steps && isMoving; i++) {
      isMoving = rules.step(shot);
      view.onStep(shot, now);
    }
    knock(shot, contacts, cushions, now);
    if (!isMoving) endShot(shot);
  }

  // A forfeited turn also ends here, with a move that was never rolled. The shot is resolved
  // before `isOver` is asked and the game saved, so both see its outcome.
  function endShot(shot: Move, why = ""): void {
    const { feedback, message } = game.tell(play, rules.resolve(play.M, shot));
    if (feedback) Tavrin.feedback(feedback);
    if (isOver()) finish();
    else ctx.save();
    // The glide starts from where the shot left the pieces, and `draw` then leads them to their
    // places in the judged state.
    glide.start(seen(shot.balls));
    nextTurn(`${why} ${message}`.trim());
  }

  function finish(): void {
    // Keeps hold of this game, so that playing again uses its mode and level.
    const ended = play;
    const result = { ...recordGame(page, game, ended, seats), onAgain: () => newGame(ended) };
    void page.finish(result, byMotion(...game.resultWait));
  }

  function say(message: string): void {
    // Kept so that `shoot` can show it again while the bot's shot rolls.
    told = message;
    screen.say(play, message, isAwaited());
  }

  function botGuide(now: number): Aimed | null {
    if (!botAim || now - botAim.at < botPace.shows) return null;
    // With `shows` 300 and `grows` 400, at 500 ms the guide has half its length: a power of 0.8 is
    // drawn as 0.4. The shot itself keeps its full power.
    const grown = Math.min(1, (now - botAim.at - botPace.shows) / botPace.grows);
    return { ...botAim, power: botAim.power * grown };
  }

  const seen = (bodies: Ball[]) => view.seen?.(bodies) ?? bodies;

  function draw(now = performance.now()): void {
    if (!view.board.isFitted()) return;
    // The hand still offers its key aim after a shot, so it is ignored outside a person's turn.
    const aimed = humanTurn() ? hand.aimed() : null;
    const pen = view.board.begin();
    pen.translate(view.origin.x, view.origin.y);
    const scene: FlickScene<State> = {
      M: play.M,
      bodies: move ? seen(move.balls) : glide.show(seen(play.M.b), now),
      now,
      isMoving: move !== null,
      isTouched: hand.isTouching(),
      held: aimed?.id ?? null,
      guide: aimed?.power ? aimed : botGuide(now),
    };
    view.draw(pen, scene);
    glow(humanTurn() && !glide.isOn(now) ? view.glowing(scene) : []);
  }

  function askNew(): void {
    const title = game.text.newGame;
    const { mode, level } = play;
    if (day !== null) askFirst(atStake(), title, () => newGame(USUAL_SIDES));
    else askSides(t, { title, choice: { mode, level }, atStake: atStake(), onStart: newGame });
  }

  function start(): void {
    // A pause cancels a pull, so it can't turn into a shot later.
    Tavrin.onPause(hand.drop);
    startPage(page, {
      view: screen.root,
      tutorial: game.tutorial,
      help: () => game.help,
      buttons: [{ icon: "refresh", label: game.text.newGame, onClick: askNew }],
      useKey: hand.useKey,
      keyOptions: { repeats: (event) => !isPress(event), ...game.keyOptions },
      savedAs: "g",
      snapshot,
      resume,
      fresh: () => newGame(day === null ? choices.last() : USUAL_SIDES),
    });
  }

  return {
    start,
    seats,
    redraw: () => draw(),
    /** The game in play. */
    current: () => play,
    /** Whether no shot is moving or being aimed, by a finger or by the bot. */
    isAtRest: () => !move && !botAim && !hand.isTouching(),
    /** Saves and shows the game in play, after a setting has changed it. */
    changed(): void {
      ctx.save();
      // The setting may have changed the state, so the keys' aim is taken from it anew.
      if (humanTurn()) hand.beginTurn(play.M);
      screen.showRows(play);
      loop.start();
    },
  };
}
