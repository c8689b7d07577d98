/*
 * Decides whether stored data is a Hokm match that can go on, checking the shared trick fields
 * first and then what each phase requires.
 */
import { type Fields, fieldsOf, isWhole, isWholes } from "../../game-kit/rules/checks";
import { isPile, isWholePack } from "../../game-kit/rules/pack";
import { holdsRestOf, isTrickState } from "../../game-kit/rules/tricks";
import { type Hokm, TRICKS_TO_WIN } from "./rules";

function isHandResult(stored: unknown): boolean {
  // Anything without fields gives undefined values, which fail the checks below.
  const { team, points, tricks, hakem } = fieldsOf(stored) ?? {};
  return (
    isWhole(team, 0, 1) && isWhole(points, 1, 3) && isWholes(tricks, 2, 0) && isWhole(hakem, 0, 3)
  );
}

/** Whether a stored match can be resumed. */
export function isSound(saved: Fields): saved is Fields & Hokm {
  if (!isTrickState(saved)) return false;
  const { hakem, rest, hands, phase, lastHand } = saved;
  if (!isWhole(hakem, 0, 3) || !isPile(rest) || !isWholes(saved.score, 2, 0)) return false;
  // Hands, undealt cards and played cards must make up one pack, with none missing or doubled.
  if (!isWholePack([...hands, rest, saved.played])) return false;
  if (phase === "handover") return isHandResult(lastHand);
  // Only a finished hand leaves a result, so this also turns away matches that are done.
  if (lastHand !== null) return false;
  if (phase === "play") return holdsRestOf(saved, 13) && Math.max(...saved.tricks) < TRICKS_TO_WIN;
  // Before trump is named, the hakem's 5 cards and the 47 undealt ones are the whole pack of 52.
  return (
    phase === "trump" && saved.turn === hakem && hands[hakem].length === 5 && rest.length === 47
  );
}
