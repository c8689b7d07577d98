import { Tavrin } from "../../../core/tavrin";
import type { Run, Shot } from "../../../cue/records";
import { isPress } from "../../input/press-key";
import { greetNewGames, startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import { unlockAll } from "../../page/results";
import { type Fields, fieldsOf } from "../../rules/checks";
import type { Judged, PoolFrame } from "../../rules/shots/pool-frame";
import { type FrameTime, makeFrameLoop } from "../../time/timing";
import { type BotShot, makeBotShot } from "./bot-shot";
import { makeCueControls } from "./cue-controls";
import type { CueHand } from "./cue-hand";
import { cueKeyRows, makeCueKeys } from "./cue-keys";
import { makePoolChoices, type PoolChoice } from "./pool-choice";
import type { CueState, Message, PoolGame } from "./pool-parts";
import { recordFrame } from "./pool-result";
import { makePoolScreen } from "./pool-screen";
import { isBot } from "./pool-seats";
import type { PoolText } from "./pool-texts";
import { makeTableDrags } from "./table-drags";
import { makeTableView } from "./table-view";

const RESULT_MS = 650; // from the last ball coming to rest to the result sheet
const HIT_GAP_MS = 60; // minimum time between two hit sounds

/** A shot that has been judged and is now being shown. */
interface Replay<Frame, Verdict> {
  judged: Judged<Frame, Verdict>;
  run: Run;
  onRest?(): void;
}

/**
 * Starts the page of a game on a pool table. The moment a shot is played, it is simulated to its end,
 * judged, saved, and counted if it ends the frame. Then the very same steps are run again to show it.
 */
export function startPool<Frame extends PoolFrame, Verdict, More extends object>(
  page: GamePage<PoolText>,
  game: PoolGame<Frame, Verdict, More>,
): void {
  const { about, ctx, t, day } = page;
  const { engine } = game;
  const { Cue, T } = engine;

  let F: Frame; // at rest; during a shot, the frame before it
  let replay: Replay<Frame, Verdict> | null = null;
  let bot: BotShot | null = null;
  let hitAt = 0;
  let told: Message | null = null; // about the last shot
  const cue: CueState = { aimA: 0, power: 0, kbPower: game.handling.kbPower, kbOn: false };

  const isStill = () => !replay && !F.over;
  const humanTurn = () => isStill() && !isBot(F, F.turn);
  const latestFrame = () => replay?.judged.F ?? F;
  const atStake = () => latestFrame().shots > 0 && !latestFrame().over;

  const choices = makePoolChoices(page, game.more);
  const view = makeTableView({ ...game, redraw: draw });
  const hand: CueHand<Frame> = { cue, frame: () => F, humanTurn, shoot, redraw };
  const controls = makeCueControls(t, Cue, hand, choices.showSettings);
  const screen = makePoolScreen(t, game, view.box, controls.root);
  const drags = makeTableDrags(game, {
    hand,
    view,
    aiming: choices.aiming,
    onTouch: () => say(null),
    onPlaced: ctx.save,
  });
  const loop = makeFrameLoop({ step: Cue.DT, runsUnderDialogs: true, frame });

  function newFrame(choice: PoolChoice & More): void {
    begin(engine.newFrame({ ...choice, first: choices.begin(choice) }), null);
  }

  function newDaily(key: string): void {
    begin(engine.newDaily(Tavrin.daily(about.id, key).rng, key), { text: t("dailyGoal") });
  }

  function begin(fresh: Frame, opening: Message | null): void {
    giveAwards();
    page.begin();
    setFrame(fresh, opening);
    ctx.save();
  }

  function resume({ f: stored }: Fields): boolean {
    if (!engine.isFrame(stored) || (stored.mode === "daily") !== (day !== null)) return false;
    setFrame(stored, null);
    return true;
  }

  /** Puts a frame at rest on the table, and starts its turn. */
  function setFrame(next: Frame, said: Message | null): void {
    F = next;
    replay = null;
    putCueDown();
    if (!F.over) cue.aimA = F.isBreak ? 0 : engine.aimDefault(F);
    if (!F.over && isBot(F, F.turn)) {
      bot = makeBotShot({
        planner: engine.planner(F, F.level, Math.random),
        triesPerFrame: game.triesPerFrame,
        cue,
        ball: F.balls[0],
        place: ({ x, y }) => engine.placeCue(F, x, y),
      });
      loop.start();
    }
    screen.drawPlayers(F, bot !== null);
    say(said);
    redraw();
  }

  /** Ends drags and the bot's turn: none of them may outlast a shot or a frame. */
  function putCueDown(): void {
    bot = null;
    drags.drop();
    controls.drop();
    cue.power = 0;
    cue.kbOn = false;
  }

  function shoot(shot: Shot): void {
    if (!isStill() || !F.balls[0].inPlay) return;
    replay = { judged: engine.shoot(F, shot), run: Cue.start(T, F.balls, shot, 0) };
    putCueDown();
    Tavrin.audio.sfx("shoot");
    Tavrin.haptic("tap");
    ctx.save();
    if (replay.judged.F.over) finish(replay);
    screen.drawPlayers(F, false);
    // the message about a person's shot stays until the bot's shot has come to rest
    say(isBot(F, F.turn) ? told : null);
    controls.drawPower();
    loop.start();
  }

  function finish(last: Replay<Frame, Verdict>): void {
    const ended = last.judged.F;
    const shown = new Promise((resolve) => {
      last.onRest = () => setTimeout(resolve, RESULT_MS);
    });
    const result = {
      ...recordFrame(page, game, ended),
      paint: view.cardPaint(ended.balls),
      onAgain: () => newFrame(choices.choiceIn(ended)),
    };
    void page.finish(result, shown);
  }

  /**
   * Unlocks the awards of the shot being shown. They would give away how it ends, so this is called
   * when the balls have come to rest, or when the player leaves before that.
   */
  function giveAwards(): void {
    if (replay) unlockAll(game.awards(replay.judged.F));
  }

  function frame({ steps, now }: FrameTime): boolean {
    const shot = bot?.advance(now);
    if (shot) shoot(shot);
    else if (replay) roll(replay, steps, now);
    else controls.drawPower();
    if (!bot || bot.isAiming() || view.isSinking()) draw(now);
    return bot !== null || replay !== null || view.isSinking();
  }

  function roll({ run, judged, onRest }: Replay<Frame, Verdict>, steps: number, now: number): void {
    for (let i = 0; i < steps && run.moving; i++) {
      Cue.tick(run);
      if (run.hits > 0 && now - hitAt > HIT_GAP_MS) {
        hitAt = now;
        Tavrin.audio.sfx("hit");
      }
      if (run.pots.length > 0) {
        Tavrin.audio.sfx("pop");
        Tavrin.haptic("tap");
        view.sink(run, now);
      }
    }
    if (run.moving) return;

    const { feedback, message } = game.tell(judged.F, judged.res);
    if (feedback) Tavrin.feedback(feedback);
    giveAwards();
    setFrame(judged.F, message);
    onRest?.();
  }

  /** Shows a message. Null shows a hint, or nothing while balls are moving. */
  function say(message: Message | null): void {
    told = message;
    screen.say(message ?? { text: isStill() ? game.hint(F) : "" });
  }

  function draw(now = performance.now()): void {
    const isAimed = humanTurn() || bot?.isAiming();
    const isPlacing = humanTurn() && F.inHand;
    const shown = bot ? { ...F, balls: bot.show(F.balls) } : F;
    const run = replay?.run ?? null;
    view.draw({ F: shown, run, cue: isAimed ? cue : null, isPlacing }, now);
  }

  function redraw(): void {
    controls.drawPower();
    draw();
  }

  function askNew(): void {
    if (day === null) choices.ask(F, atStake(), newFrame);
    else askFirst(atStake(), t("newFrame"), () => newDaily(day));
  }

  Tavrin.onPause(giveAwards);
  startPage(page, {
    view: screen.root,
    tutorial: game.tutorial,
    help: () => ({ rules: t("rules"), keys: cueKeyRows(t) }),
    buttons: [{ icon: "refresh", label: t("newFrame"), onClick: askNew }],
    useKey: makeCueKeys(game, hand, view),
    keyOptions: { repeats: (event) => !isPress(event) },
    snapshot: () => atStake() && { f: latestFrame() },
    dayOf: ({ f }) => fieldsOf(f)?.daily,
    resume,
    fresh: () => (day === null ? newFrame(choices.last()) : newDaily(day)),
    greet: greetNewGames(page, game.tutorial),
  });
}
