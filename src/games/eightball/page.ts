/*
 * Sets up the 8-ball page by giving the shared pool frame an engine, a look and callbacks. The
 * callbacks read a frame or a verdict and return what to show: hints, messages, player cards,
 * awards and the final figures. Only `end` also stores something, the shots of a win over the bot.
 */
import { Tavrin } from "../../core/tavrin";
import { TavrinCue } from "../../cue/cue";
import { startPool } from "../../game-kit/frames/pool/pool";
import type { Message } from "../../game-kit/frames/pool/pool-parts";
import {
  bothSeats,
  hasBeatenBot,
  isBot,
  playsForAwards,
  seatsOf,
  turnText,
} from "../../game-kit/frames/pool/pool-seats";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { OPPONENT } from "../../game-kit/page/words";
import { facts } from "../../game-kit/panels/facts";
import { about } from "./about";
import { chip, makeLook } from "./art";
import { EightBallEngineFactory } from "./engine";
import type { Frame, Group, Verdict } from "./frame";
import { texts } from "./texts";
import { drawings } from "./tutorial";

const FOULS = { scratch: "foulScratch", noHit: "foulNoHit", wrongFirst: "foulWrong" } as const;

const engine = EightBallEngineFactory(TavrinCue);
const page = openPage(about, texts, { mood: "menu" });
Tavrin.strings(OPPONENT);
const { t } = page;
const { clamp, num } = Tavrin;
const { T, R, HEAD } = engine;

/**
 * The seat that played the last shot. `F.turn` may already have passed to the other seat when the
 * verdict is told. Before the first shot it is seat 0.
 */
const shooter = (F: Frame) => F.last?.by ?? 0;
const groupName = (group: Group) => t(group === "solid" ? "solids" : "stripes");
const ballsLeft = (count: number) => t(count === 1 ? "ballLeft" : "ballsLeft", { n: num(count) });

/**
 * The order matters: the bot's turn hides the hints meant for a person, and the break has its own
 * hint even if the cue ball is in hand.
 */
function hint(F: Frame): string {
  if (isBot(F, F.turn)) return t("thinking");
  if (F.isBreak) return t("breakHint");
  if (F.inHand) return t("inHand");
  if (F.mode === "daily") return ballsLeft(engine.targets(F, 0).length);
  return F.mode === "ai" ? t("yourTurn") : turnText(t, F);
}

/**
 * The first match wins, from the end of the frame down to a plain pot. A lost 8 with a foul
 * therefore gets the text for that, not the usual foul message.
 */
function messageOf(F: Frame, verdict: Verdict): Message | null {
  const { win, lose, foul, assigned } = verdict;
  if (win || lose) {
    const text = t(win ? "eightWin" : foul ? "eightFoul" : "eightEarly");
    // A person's win is good news even for a loser at the same device; only a win of the bot is
    // bad.
    return { text, kind: isBot(F, F.winner ?? 0) ? "bad" : "good" };
  }
  if (foul) return { text: t(FOULS[foul]), kind: "bad" };
  if (verdict.respot) return { text: t("respot") };
  if (assigned) {
    const text = t("groupFor", { g: groupName(assigned), n: seatsOf(t, F).label(shooter(F)) });
    return { text, kind: "good" };
  }
  // A shot without an own ball needs no message, and neither do the bot's pots.
  if (verdict.own === 0 || F.over || isBot(F, shooter(F))) return null;
  return { text: F.mode === "daily" ? hint(F) : t("potMore"), kind: "good" };
}

/**
 * Shows the cue ball while the table is open, then a ball of the seat's group with the number
 * left, and the 8 once the group is cleared.
 */
function card(F: Frame, seat: number) {
  const group = F.groups[seat];
  if (!group) return { piece: chip(0), note: t("openTable") };
  const left = engine.onTable(F, group).length;
  if (left === 0) return { piece: chip(8), note: facts(groupName(group), num(8)) };
  // Balls 3 and 11 have the same colour, so the two cards differ only in the stripe.
  const piece = chip(group === "solid" ? 3 : 11);
  return { piece, note: facts(groupName(group), ballsLeft(left)) };
}

startPool(page, {
  prefix: "eb",
  engine,
  look: makeLook(engine, t("tableLabel")),
  handling: {
    kbPower: 0.55,
    grab: { units: 2.2 * R, pixels: 26 },
    keyStep: 2,
    // Keeps the whole ball inside the cushions. In the kitchen its centre may go no further than
    // the head string.
    dragged: (F, { x, y }) => ({
      x: clamp(x, R, F.kitchen ? HEAD : T.L - R),
      y: clamp(y, R, T.W - R),
    }),
    stepped: (_, wanted) => wanted,
  },
  triesPerFrame: 6,
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  hint,
  tell(F, verdict: Verdict) {
    const message = messageOf(F, verdict);
    // A foul that loses the frame gets no sound of its own here, only the message.
    if (verdict.foul) return { message, feedback: verdict.lose ? null : "bad" };
    return { message, feedback: verdict.own > 0 ? "good" : null };
  },
  card,
  dailyCard: () => ({ piece: chip(8) }),
  awards: (F) => [
    F.visit >= 5 && playsForAwards(F, shooter(F)) && "eb-run",
    hasBeatenBot(F) && "eb-win",
    hasBeatenBot(F) && F.level === "hard" && "eb-hard",
  ],
  end(F) {
    if (hasBeatenBot(F)) Tavrin.stats.best(about.id, "shots", F.shots, true);
    const lines = [
      { label: t("shots"), value: num(F.shots) },
      { label: t("potted"), value: bothSeats(F.potted) },
    ];
    return { lines, shared: [], worth: 1 };
  },
  daily: { par: 20, lines: () => [] },
});
