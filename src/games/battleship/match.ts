import type { Level } from "../../game-kit/rules/levels";
import type { Battle, Side } from "./battle";
import { BattleshipEngineFactory } from "./engine";
import { FLEET, type Slots } from "./fleet";
import type { NetBattle } from "./net-battle";
import type { Board, Result } from "./sea";

export type Mode = "ai" | "net";

/** One game, from placing the fleet to its end. */
export interface Match {
  mode: Mode;
  level: Level;
  ships: Slots;
  sel: number; // the slot of the selected ship; -1 for none
  vert: boolean; // whether the next ship is placed vertically
  G: Battle | NetBattle | null; // null while the fleet is being placed
  told: Record<Side, Result | null>; // each side's last result, as shown in the status line
  // between two phones:
  ready: boolean; // the fleet has been announced and can't change any more
  peerReady: boolean;
  again: boolean | null; // the rule that this phone announced; only the host announces one
  peerAgain: boolean | null;
}

export const engine = BattleshipEngineFactory();

/** Creates a match whose fleet is still to be placed. Starts with `fleet` if that is complete. */
export function newMatch(mode: Mode, level: Level, fleet?: unknown): Match {
  const isKept = engine.validFleet(fleet);
  return {
    mode,
    level,
    ships: isKept ? fleet.slice() : FLEET.map(() => null),
    sel: isKept ? -1 : 0,
    vert: false,
    G: null,
    told: { me: null, ai: null },
    ready: false,
    peerReady: false,
    again: null,
    peerAgain: null,
  };
}

/** Returns the cell of a side's last shot; -1 for none. */
export function lastShot(battle: Match["G"], side: Side): number {
  if (!battle) return -1;
  const shots = battle.net
    ? battle[side === "me" ? "out" : "inn"]
    : battle.log.filter(({ by }) => by === side);
  return shots[shots.length - 1]?.i ?? -1;
}

/** Returns the rival's sea, including another phone's whole fleet once that has been revealed. */
export function foeView(battle: Battle | NetBattle): Board {
  if (!battle.net || !battle.reveal) return battle.foe;
  const { shots } = battle.foe;
  return {
    ships: battle.reveal,
    shots,
    sunk: battle.reveal.map((ship) => engine.isAllHit(shots, ship)),
  };
}
