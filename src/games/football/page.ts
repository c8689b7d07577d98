/*
 * Plugs the football engine, the settings and the pitch view into the shared flick-game page and
 * starts it. A chosen shot becomes a flick through `shoot`, `step` advances it, and `resolve`
 * judges it; the resulting outcome then supplies the message and the feedback. The rules, the
 * badges and the settings dialog work on the same match object, which `resolve` updates in place.
 * Team 0 is the bottom team and, against the bot, the player.
 */
import { Tavrin } from "../../core/tavrin";
import { TavrinCue } from "../../cue/cue";
import type { Ball } from "../../cue/records";
import { makeFlickPage } from "../../game-kit/frames/flick/flick";
import type { Feedback, Flicking } from "../../game-kit/frames/flick/flick-parts";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { settingsButton } from "../../game-kit/panels/settings";
import { isWhole } from "../../game-kit/rules/checks";
import { angleTo, nearestFirst } from "../../game-kit/rules/shots/points";
import { about } from "./about";
import { TEAM } from "./art";
import { FootballEngineFactory } from "./engine";
import type { Flick } from "./flick";
import type { Match, Outcome } from "./match";
import { makeSettings } from "./settings";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makePitchView } from "./view";

interface Played extends Match {
  flicks: number; // made by team 0
}

const engine = FootballEngineFactory(TavrinCue);
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { el, num } = Tavrin;
const { RD } = engine;
const settings = makeSettings(page);
/**
 * False on a daily, which has fixed options. The arrow function delays the read of `football`, a
 * constant that is declared further down.
 */
const gear = day === null && settingsButton((): void => settings.showGear(football));

const onTurn = (M: Match) => engine.discs(M, M.turn);
const atBall = (M: Match, disc: Ball) => ({ id: disc.id, angle: angleTo(disc, M.b[0]) });
const badge = (text: string, look = "") => el("span", { class: `tv-badge ${look}`, text });

function messageOf(play: Flicking<Match>, { goal, own, disallowed, golden }: Outcome): string {
  // Each key has a second text with the suffix "You", for a team that is the player's own.
  const naming = (key: "fbKickoffNoGoal" | "fbOwnGoal" | "fbGoalOf", team: number) =>
    football.seats.isYou(team) ? t(`${key}You`) : t(key, { n: football.seats.name(team) });
  // Comes first because a goal can also start golden goal time: if the 40th flick makes it 2-2,
  // this note replaces the goal message.
  if (golden) return t("fbGoldenNote");
  // Has to be tested before `goal`, which is -1 for a disallowed goal too. By now `resolve` has
  // passed the turn on, so `turn` is the team that kicks off next.
  if (disallowed) return naming("fbKickoffNoGoal", play.M.turn);
  return goal < 0 ? "" : naming(own ? "fbOwnGoal" : "fbGoalOf", goal);
}

function feedbackOf({ mode }: Flicking<Match>, { goal }: Outcome): Feedback | null {
  if (goal < 0) return null;
  if (mode === "people") return "thud";
  // Judged by who gets the goal, not by who shot, so an own goal by team 1 is good for the player.
  return goal === 0 ? "good" : "bad";
}

const football = makeFlickPage<Played, Flick, Outcome>(page, {
  prefix: "fb",
  rules: {
    DT: engine.Cue.DT,
    // A daily passes no options and so gets the defaults: 3 goals to win, both teams in 2-2, and
    // team 0 kicking off.
    fresh: (sides) => ({ ...engine.match(day === null ? settings.options(sides) : {}), flicks: 0 }),
    snapshot: (M) => ({ m: engine.snapshot(M), flicks: M.flicks }),
    restore({ m, flicks }) {
      // Null for a snapshot that fails the checks, and passed on as null. A bad flick count alone
      // doesn't lose the match; it becomes 0.
      const M = engine.restore(m);
      return M && { ...M, flicks: isWhole(flicks, 0) ? flicks : 0 };
    },
    played: (M) => M.turns,
    isOver: (M) => M.winner >= 0,
    shoot: (M, { id, angle, power }) => engine.flick(M, id, angle, power),
    step: engine.step,
    resolve(M, flick) {
      if (flick.by === 0) M.flicks++;
      return engine.resolve(M, flick);
    },
    choose: engine.choose,
  },
  handling: {
    pieces: onTurn,
    reach: { units: 1.5 * RD, pixels: 24 },
    // The first 2.75 units of a pull give no power. A pull of 23.75 leaves 21 of 42, which is half
    // power; 44.75 gives full power, matching `fullPull`.
    powerAt: (distance) => engine.powerOf(distance - RD / 2),
    fullPull: engine.PULL + RD / 2,
    // At a kick-off this picks the disc placed 14.5 units from the ball.
    firstAim: (M) => atBall(M, nearestFirst(onTurn(M), M.b[0])[0]),
    keyTurn: 0.06,
    useKey(M, { key }, aim) {
      if (key !== "Tab") return false;
      const discs = onTurn(M);
      // A disc that isn't found gives -1 + 1 = 0, the first one; after the last of five, 5 % 5
      // wraps to 0 again.
      const next = discs.findIndex(({ id }) => id === aim.id) + 1;
      Object.assign(aim, atBall(M, discs[next % discs.length]));
      return true;
    },
  },
  keyOptions: { takesTab: page.clock.isOn },
  view: makePitchView({ label: t("fbPitch"), goal: t("fbGoalBanner") }, (): void =>
    football.redraw(),
  ),
  sounds: { shot: "tap", hit: "tap" },
  botPace: { shows: 0, grows: 500, shoots: [650, 150] },
  resultWait: [1300, 300],
  text: { newGame: t("fbNew"), daily: t("fbDaily") },
  help: {
    rules: t("fbRules"),
    keys: [
      ["Tab", t("fbKPick")],
      ["← →", t("kAim")],
      ["↑ ↓", t("power")],
      ["Space / Enter", t("fbKShoot")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  badges: ({ winTo, golden, turns, maxTurns, winner }) => {
    // `turns` counts finished flicks, so 12 of them show as turn 13 during play, but as 12 once
    // there is a winner.
    const turn = winner < 0 ? Math.min(turns + 1, maxTurns) : turns;
    return [
      badge(t("fbFirstTo", { n: num(winTo) })),
      golden
        ? badge(t("fbGolden"), "tv-badge--accent")
        : badge(t("fbTurnOf", { n: num(turn), m: num(maxTurns) })),
      gear,
    ];
  },
  card: (M, team) => ({
    color: TEAM[team].fill,
    score: num(M.score[team]),
    scoreLabel: t("fbScore"),
  }),
  status: (message, prompt) => message || prompt,
  tell: (play, outcome) => ({
    message: messageOf(play, outcome),
    feedback: feedbackOf(play, outcome),
  }),
  score: (M) => M.score,
  lines: (M, score) => [
    { label: t("fbScore"), value: score },
    { label: t("fbFlicks"), value: num(M.turns) },
  ],
  awards: ({ level, M }) => [
    "fb-win",
    level === "hard" && "fb-hard",
    M.score[1] === 0 && "fb-shut",
  ],
});
football.start();
