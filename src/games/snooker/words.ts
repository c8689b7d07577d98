/*
 * Turns frames and verdicts into what the page says: the hint, the message after a shot and the
 * players' cards. `onValue` reduces the balls on to one number, which picks both the name and the
 * chip, so the two agree. The functions read the frame without changing it.
 */
import { Tavrin } from "../../core/tavrin";
import type { Message } from "../../game-kit/frames/pool/pool-parts";
import { isBot, seatsOf, turnText } from "../../game-kit/frames/pool/pool-seats";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import { BALL, chip } from "./art";
import type { SnookerEngine } from "./engine";
import type { Frame, Verdict } from "./frame";
import type { texts } from "./texts";

/** Text keys by value; 0 is any colour. */
const BALL_NAMES = [
  "cColour",
  "cRed",
  "cYellow",
  "cGreen",
  "cBrown",
  "cBlue",
  "cPink",
  "cBlack",
] as const;
const FOULS = {
  inOff: "foulInOff",
  noHit: "foulNoHit",
  wrongFirst: "foulWrong",
  wrongPot: "foulPot",
} as const;

/**
 * Phase "order" with the blue next gives 5, the index of its name; any colour gives 0.
 */
const onValue = ({ phase, next }: Frame) => ({ red: 1, colour: 0, order: next })[phase];
const onChip = (F: Frame) => chip(F.phase === "colour" ? BALL.slice(2) : [BALL[onValue(F)]]);

/** The page's texts about a frame: above the table and on the players' cards. */
export function makeWords(engine: SnookerEngine, t: TextOf<typeof texts>) {
  const { num } = Tavrin;
  const onName = (F: Frame) => t(BALL_NAMES[onValue(F)]);

  function hint(F: Frame): string {
    // The first case that fits wins: a thinking bot hides the other hints, and the break hint goes
    // before the one for a ball in hand.
    if (isBot(F, F.turn)) return t("thinking");
    if (F.isBreak) return t("breakHint");
    if (F.inHand) return t("inHand");
    const reds = engine.reds(F).length;
    return facts(
      F.mode === "2p" && turnText(t, F),
      t(({ red: "onRed", colour: "onColour", order: "onBall" } as const)[F.phase], {
        c: onName(F),
      }),
      reds > 0
        ? t(reds === 1 ? "redLeft" : "redsLeft", { n: num(reds) })
        : t("leftOnTable", { n: num(engine.remaining(F)) }),
    );
  }

  function messageOf(F: Frame, { foul, penalty, points, ends }: Verdict): Message | null {
    // Tested before the points, because the black that levels the scores also scores 7. `shootout`
    // stays set for the rest of the frame, so `ends` is needed to pick out the shot that caused
    // it.
    if (F.shootout && ends && !F.over) return { text: t("shootout") };
    if (points > 0) return { text: t("scored", { p: num(points), b: num(F.brk) }), kind: "good" };
    if (!foul) return null;
    // Taken from who played the shot, since the turn has usually passed on by now.
    const gainer = 1 - (F.last?.by ?? 0);
    const { isYou, label } = seatsOf(t, F);
    const gain = t(isYou(gainer) ? "penaltyToYou" : "penaltyTo", {
      p: num(penalty),
      n: label(gainer),
    });
    // In the daily game a penalty goes to nobody, so just the foul is named.
    return { text: facts(t(FOULS[foul]), F.mode !== "daily" && gain), kind: "bad" };
  }

  function visitText(F: Frame, seat: number, isOn: boolean): string | false {
    // Off turn, a card shows the player's highest break, or nothing while that is 0.
    if (!isOn) return F.best[seat] > 0 && t("subBest", { b: num(F.best[seat]) });
    return F.brk > 0 ? t("subBreak", { b: num(F.brk) }) : t("subOn", { c: onName(F) });
  }

  const scoreOf = (F: Frame, seat: number) => ({
    score: num(F.scores[seat]),
    scoreLabel: t("score"),
  });

  function card(F: Frame, seat: number) {
    // Once the frame is over neither player is on, so both cards show the highest break and the
    // cue ball.
    const isOn = F.turn === seat && !F.over;
    return {
      // the bot's level is on the second line, where there is room for it
      name: seatsOf(t, F).label(seat),
      note: facts(isBot(F, seat) && t(F.level), visitText(F, seat, isOn)),
      piece: isOn ? onChip(F) : chip([BALL[0]]),
      ...scoreOf(F, seat),
    };
  }

  const dailyCard = (F: Frame) => ({ piece: onChip(F), ...scoreOf(F, 0) });

  return { hint, messageOf, card, dailyCard };
}
