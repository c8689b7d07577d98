import { fieldsOf } from "../../game-kit/rules/checks";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import { aiShot, knowledge } from "./bot";
import { type Ship, validFleet } from "./fleet";
import { allSunk, type Board, canFire, fire, makeBoard, type Result } from "./sea";

export type Side = "me" | "ai"; // "ai" is the rival, even if that is a person on another phone

/** The part that all battles share. */
export interface Seas {
  me: Board; // the player's own sea
  foe: Board; // the rival's
  again: boolean; // whether a side that hits may fire again
  shots: Record<Side, number>;
  winner: Side | null;
}

/** A battle against the bot. */
export interface Battle extends Seas {
  net?: undefined;
  level: Level;
  turn: Side;
  log: { by: Side; i: number; r: Result }[];
}

export interface Report {
  i: number; // the cell
  result: Result;
  ship: number;
}

export const otherSide = (side: Side): Side => (side === "me" ? "ai" : "me");

export const keepsTurn = ({ again }: Pick<Seas, "again">, result: Result): boolean =>
  again && result !== "miss";

export const newGame = (
  myShips: Ship[],
  foeShips: Ship[],
  level: Level,
  again: unknown,
): Battle => ({
  me: makeBoard(myShips),
  foe: makeBoard(foeShips),
  level,
  again: Boolean(again),
  turn: "me",
  shots: { me: 0, ai: 0 },
  log: [],
  winner: null,
});

/** Fires a shot for the side whose turn it is; null if it isn't allowed. */
function shoot(battle: Battle, cell: unknown): Report | null {
  const by = battle.turn;
  const board = by === "me" ? battle.foe : battle.me;
  if (battle.winner || !canFire(board, cell)) return null;
  const { result, ship } = fire(board, cell);
  if (result === "repeat") return null;
  battle.shots[by]++;
  battle.log.push({ by, i: cell, r: result });
  if (allSunk(board)) battle.winner = by;
  else if (!keepsTurn(battle, result)) battle.turn = otherSide(by);
  return { i: cell, result, ship };
}

export const playerFire = (battle: Battle, cell: number): Report | null =>
  battle.turn === "me" ? shoot(battle, cell) : null;

export const aiFire = (battle: Battle, random?: () => number): Report | null =>
  battle.turn === "ai" ? shoot(battle, aiShot(knowledge(battle.me), battle.level, random)) : null;

/** Restores a stored battle by replaying its shots; null if it is damaged or over. */
export function readBattle(stored: unknown): Battle | null {
  const { me, foe, level, again, log } = fieldsOf(stored) ?? {};
  const [mine, theirs] = [me, foe].map((board) => fieldsOf(board)?.ships);
  const known = LEVELS.find((one) => one === level);
  if (!validFleet(mine) || !validFleet(theirs) || !known || !Array.isArray(log)) return null;
  const battle = newGame(mine, theirs, known, again);
  return log.every((shot) => shoot(battle, fieldsOf(shot)?.i)) && !battle.winner ? battle : null;
}
