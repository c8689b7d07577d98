/*
 * Connects the ping-pong engine and the table view to the shared frame for two-player games.
 * `duel` holds the match and calls back into this code: `step` turns the players' aims into paddle
 * targets and advances the engine, and the other callbacks read the match for its status, awards
 * and summary line.
 */
import { Tavrin } from "../../core/tavrin";
import { type Duel, makeDuel } from "../../game-kit/frames/duel/duel";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { about } from "./about";
import { PingPongEngineFactory } from "./engine";
import type { Match } from "./table";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeTableView } from "./view";

const LONG_RALLY = 20; // hits

const engine = PingPongEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;

/**
 * `duel` is declared further down, so this callback must not run before it has been assigned.
 */
const table = makeTableView(t("table"), () => duel.redraw());
/**
 * One array is reused for all steps, so `step` writes both seats each time; null leaves a paddle
 * where it is.
 */
const targets: (number | null)[] = [null, null];

const isHumanServing = (S: Match) => S.phase === "serve" && !S.bot[engine.server(S)];
const pointOf = (n: string, isYou = false) => (isYou ? t("yourPoint") : t("pointTo", { n }));

const callToServe = (match: Duel<Match>, seat: number) =>
  match.mode === "people"
    ? `${t("serveOf", { n: duel.seats.name(seat) })} — ${t("tapGo")}`
    : t("yourServe");

function status(match: Duel<Match>, message: string): string {
  const { state } = match;
  if (state.phase === "play") return "";
  if (isHumanServing(state)) return facts(message, callToServe(match, engine.server(state)));
  // Left over are a bot's serve and a finished match. Without a message the line stays empty; with
  // one, deuce is added at 10:10 or 11:11, but not at 11:10.
  const [a, b] = state.score;
  return message && facts(message, a === b && a >= engine.WIN - 1 && t("deuce"));
}

const duel = makeDuel<Match>(page, {
  ...engine,
  points: ["point0", "point1"],
  tag: "pt",
  piece: (S, seat) => ({ x: S.pad[seat].x, y: engine.faceY(seat) }),
  lastHitter: (S) => S.last,
  stride: 14,
  axes: ["x"],
  serve: {
    seat: engine.server,
    release(S) {
      // A `go` set during play would stay set and send off a later serve unasked. One given during
      // the pause is kept until the pause is over.
      if (isHumanServing(S)) S.go = true;
    },
  },
  // Replaces the engine's own `step` from the spread above, so it has to come after it.
  step(S, aims, random) {
    for (let seat = 0; seat < 2; seat++) targets[seat] = aims[seat]?.x ?? null;
    return engine.step(S, targets, random);
  },
  // A paddle can still be sliding while the ball waits for a serve, so that counts as moving too.
  isMoving: ({ phase, pad }) => phase === "play" || pad.some(({ vx }) => vx !== 0),
  awards: ({ level }) => (level === "hard" ? ["pp-win", "pp-hard"] : ["pp-win"]),
  matchAwards: ({ longest }) => (longest >= LONG_RALLY ? ["pp-rally"] : []),
});
duel.start({
  ...table,
  prefix: "pp",
  text: { daily: t("dailyPp"), pointOf, score: t("ppScore"), rules: t("rules") },
  status: {
    text: status,
    longest: (match) => facts(pointOf(duel.seats.name(1)), callToServe(match, 1)),
  },
  keys: [
    ["← →", t("kMove")],
    ["A D", t("kMove2")],
    ["Space / Enter", t("kServe")],
  ],
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  line: ({ longest }) => ({
    label: t("ppRally"),
    value: longest === 1 ? t("oneHit") : t("hitsN", { n: Tavrin.num(longest) }),
  }),
});
