import { fieldsOf } from "../../game-kit/rules/checks";
import { keepsTurn, otherSide, type Seas, type Side } from "./battle";
import {
  cellsOf,
  copyFleet,
  FLEET,
  fits,
  isCell,
  N,
  rowOf,
  type Ship,
  slotAt,
  validFleet,
} from "./fleet";
import { readLists, type Shot, type ShotLists, type ShotMessage } from "./net-shots";
import { allSunk, type Board, canFire, fire, HIT, MISS, makeBoard } from "./sea";

/**
 * A battle between two phones. Each knows only its own fleet, and fills `foe` from the replies. The
 * turn is derived from the lists of shots and never sent.
 */
export interface NetBattle extends Seas, ShotLists {
  net: true;
  first: Side;
  turn: Side | "wait"; // "wait" until the other phone replies to a shot
  reveal?: Ship[]; // the rival's fleet, known only after the end
}

export function netGame(myShips: Ship[], again: boolean, isFirst: boolean): NetBattle {
  const first = isFirst ? "me" : "ai";
  return {
    net: true,
    me: makeBoard(myShips),
    foe: makeBoard([]),
    again,
    first,
    out: [],
    inn: [],
    shots: { me: 0, ai: 0 },
    winner: null,
    turn: first,
  };
}

export function netTurn(battle: NetBattle): NetBattle["turn"] {
  const left = { me: battle.out.slice(), ai: battle.inn.slice() };
  let side = battle.first;
  for (let shot = left[side].shift(); shot; shot = left[side].shift()) {
    if (!shot.r) return "wait";
    if (!keepsTurn(battle, shot.r)) side = otherSide(side);
  }
  return side;
}

/** Fires a shot and returns the message to send; null if it isn't allowed. */
export function netFire(battle: NetBattle, cell: number): ShotMessage | null {
  if (battle.winner || netTurn(battle) !== "me" || !canFire(battle.foe, cell)) return null;
  battle.out.push({ i: cell, r: null });
  battle.turn = netTurn(battle);
  return { t: "shot", n: battle.out.length - 1, i: cell };
}

/** Returns the reply to the other phone's shot `n`. The last reply reveals the loser's fleet. */
function reply({ inn, winner, me }: NetBattle, n: number): ShotMessage {
  const isLast = winner === "ai" && n === inn.length - 1;
  return { t: "reply", n, ...inn[n], ...(isLast && { fleet: me.ships }) };
}

/**
 * Handles the other phone's shot `n` and returns the reply; null out of turn. A shot that is sent
 * again gets the same reply.
 */
export function netAnswer(battle: NetBattle, n: number, cell: number): ShotMessage | null {
  const { inn, me } = battle;
  if (n !== inn.length) return inn[n]?.i === cell ? reply(battle, n) : null;
  if (battle.winner || netTurn(battle) !== "ai" || !isCell(cell)) return null;
  const { result, ship } = fire(me, cell);
  if (result === "repeat") return null;
  inn.push({ i: cell, r: result, ...(result === "sunk" && { cells: cellsOf(me.ships[ship]) }) });
  battle.shots.ai++;
  if (allSunk(me)) battle.winner = "ai";
  battle.turn = netTurn(battle);
  return reply(battle, n);
}

/** Returns the ship a shot reportedly sank; null unless it matches the hits and the ships left. */
function shipFromCells(foe: Board, { i, cells = [] }: Shot): Ship | null {
  const sorted = cells.slice().sort((a, b) => a - b);
  const [first, second] = sorted;
  const ship = { r: rowOf(first), c: first % N, len: sorted.length, v: second === first + N };
  const count = (lengths: number[]) => lengths.filter((len) => len === ship.len).length;
  const isSound =
    fits(ship) &&
    cellsOf(ship).join() === sorted.join() &&
    sorted.includes(i) &&
    sorted.every((cell) => cell === i || foe.shots[cell] === HIT) &&
    count(foe.ships.map(({ len }) => len)) < count(FLEET);
  return isSound ? ship : null;
}

/** Applies the reply to this phone's shot `n`; false if it isn't expected or can't be true. */
export function netReply(
  battle: NetBattle,
  n: number,
  answer: Shot & { fleet?: unknown },
): boolean {
  const { foe } = battle;
  const shot = battle.out[n];
  if (!shot || shot.r || shot.i !== answer.i || !answer.r) return false;
  if (answer.r === "sunk") {
    const ship = shipFromCells(foe, answer);
    if (!ship) return false;
    shot.cells = cellsOf(ship);
    foe.ships.push(ship);
    foe.sunk.push(true);
  }
  shot.r = answer.r;
  foe.shots[shot.i] = answer.r === "miss" ? MISS : HIT;
  battle.shots.me++;
  if (foe.ships.length === FLEET.length) {
    battle.winner = "me";
    takeFleet(battle, answer.fleet);
  }
  battle.turn = netTurn(battle);
  return true;
}

/** Stores the rival's fleet if it is consistent with every reply received. */
function takeFleet(battle: NetBattle, ships: unknown): boolean {
  if (!validFleet(ships)) return false;
  const places = ships.map((ship) => cellsOf(ship).join());
  const agrees =
    battle.out.every(({ i, r }) => !r || slotAt(ships, i) < 0 === (r === "miss")) &&
    battle.foe.ships.every((wreck) => places.includes(cellsOf(wreck).join()));
  if (agrees) battle.reveal = copyFleet(ships);
  return agrees;
}

export const netReveal = (battle: NetBattle, ships: unknown): boolean =>
  battle.winner === "ai" && takeFleet(battle, ships);

export const netState = ({ out, inn }: NetBattle): ShotLists => ({
  out: out.map(({ i, r }) => ({ i, r })),
  inn,
});

/** Applies what the other phone knows and returns the messages that it has missed. */
export function netSync(battle: NetBattle, theirs: ShotLists): ShotMessage[] {
  const missed: ShotMessage[] = [];
  theirs.inn.forEach((answer, n) => void netReply(battle, n, answer));
  for (const [n, { i, r }] of theirs.out.entries()) {
    if (r && n < battle.inn.length) continue;
    const answer = netAnswer(battle, n, i);
    if (!answer) break;
    missed.push(answer);
  }
  battle.out.forEach(({ i, r }, n) => {
    if (!r && n >= theirs.inn.length) missed.push({ t: "shot", n, i });
  });
  return missed;
}

/** Restores a stored battle by replaying its shots; null if it is damaged or over. */
export function readNetBattle(stored: unknown): NetBattle | null {
  const { net, me, again, first } = fieldsOf(stored) ?? {};
  const ships = fieldsOf(me)?.ships;
  const lists = readLists(stored);
  if (net !== true || !lists || !validFleet(ships) || typeof again !== "boolean") return null;
  const battle = netGame(ships, again, first === "me");

  function playNext({ out, inn }: ShotLists): boolean {
    const isMine = battle.turn === "me";
    const n = (isMine ? battle.out : battle.inn).length;
    const shot = (isMine ? out : inn)[n];
    if (!shot) return false;
    if (!isMine) return netAnswer(battle, n, shot.i) !== null;
    return netFire(battle, shot.i) !== null && (!shot.r || netReply(battle, n, shot));
  }

  for (let left = lists.out.length + lists.inn.length; left > 0; left--) {
    if (!playNext(lists)) return null;
  }
  return battle.winner ? null : battle;
}
