import { makePhoneLink, type Payload } from "../../game-kit/link/phone-link";
import type { GamePage } from "../../game-kit/page/page";
import { type Fields, isWhole } from "../../game-kit/rules/checks";
import type { Side } from "./battle";
import { isCell } from "./fleet";
import { engine, type Match } from "./match";
import type { NetBattle } from "./net-battle";
import {
  isForeign,
  isShot,
  isShotNumber,
  readLists,
  type ShotLists,
  type ShotMessage,
} from "./net-shots";
import type { Result } from "./sea";
import type { texts } from "./texts";

const FLEET_WAIT_MS = 2500; // longest time that the loser waits for the winner's fleet
const NO_SHOTS: ShotLists = { out: [], inn: [] };

export interface PhonesHost {
  match(): Match;
  /** Starts a new game in which the fleet can be placed again, beginning with the current one. */
  replace(): void;
  begin(battle: NetBattle): void;
  /** Called when the result of a shot is known. */
  landed(by: Side, cell: number, result: Result): void;
  /** Saves and shows the match. */
  changed(): void;
  render(): void;
}

const ruleOf = (value: unknown) => (typeof value === "boolean" ? value : null);

/**
 * Battleship between two phones. Each answers the other's shots from its own sea. Whenever they
 * reconnect, they compare their lists of shots. The host sets the rule and fires first.
 */
export function makeTwoPhones(game: GamePage<keyof typeof texts.en>, host: PhonesHost) {
  let g = 0; // number of the current game; messages about any other are ignored
  let onFleet = () => {};

  const link = makePhoneLink(game, {
    isUnderWay: () => host.match().ready,
    onRole: host.replace,
    onConnected: sendSync,
    onChange: host.render,
    onMessage,
  });

  const send = (payload: Payload | ShotMessage) => link.send({ ...payload, g });
  const isHost = () => link.role() === "host";

  function battleOf(): NetBattle | null {
    const { G } = host.match();
    return G?.net ? G : null;
  }

  function sendSync(): void {
    const { ready, again } = host.match();
    const battle = battleOf();
    const fleet = battle?.winner === "me" ? battle.me.ships : undefined;
    send({ t: "sync", ready, again, state: battle && engine.netState(battle), fleet });
  }

  function newGame(): void {
    g++;
    send({ t: "new" });
    host.replace();
  }

  /** Moves on to a later game. A fleet whose battle hasn't begun is kept and announced again. */
  function follow(number: number): void {
    g = number;
    if (battleOf()) host.replace();
    else setPeerReady(false, null);
    sendSync();
  }

  /** Makes the fleet final and tells the other phone. `again` is the rule this player has chosen. */
  function announce(again: boolean): void {
    const match = host.match();
    match.ready = true;
    match.sel = -1;
    match.again = isHost() ? again : null;
    send({ t: "ready", again: match.again });
    maybeBegin();
  }

  function maybeBegin(): void {
    const { G, ships, ready, peerReady, again, peerAgain } = host.match();
    const rule = isHost() ? again : peerAgain;
    if (G || !ready || !peerReady || rule === null || !engine.validFleet(ships)) host.changed();
    else host.begin(engine.netGame(ships, rule, isHost()));
  }

  function setPeerReady(isReady: boolean, again: unknown): void {
    Object.assign(host.match(), {
      peerReady: isReady,
      peerAgain: ruleOf(again),
    } satisfies Partial<Match>);
    maybeBegin();
  }

  function shoot(battle: NetBattle, cell: number): void {
    const shot = engine.netFire(battle, cell);
    if (!shot) return;
    host.match().told.me = null;
    host.changed();
    send(shot);
  }

  /** Sends a reply to a shot. The one that ends the game contains the loser's fleet. */
  function reply(answer: ShotMessage): void {
    link.keepEnding("fleet" in answer ? [{ ...answer, g }] : []);
    send(answer);
  }

  /** Applies a change from the other phone, then shows each side's last shot if it is new. */
  function merge(battle: NetBattle, change: () => (ShotMessage | null)[]): void {
    const before = { ...battle.shots };
    const answers = change();
    const isWon = battle.winner === "me" && battle.shots.me > before.me;
    for (const answer of answers) if (answer) reply(answer);
    if (isWon) send({ t: "fleet", ships: battle.me.ships });
    for (const side of ["me", "ai"] as const) {
      const count = battle.shots[side];
      const shot = (side === "me" ? battle.out : battle.inn)[count - 1];
      if (count > before[side] && shot.r) host.landed(side, shot.i, shot.r);
    }
  }

  function reveal(battle: NetBattle, ships: unknown): void {
    if (!engine.netReveal(battle, ships)) return;
    host.render();
    onFleet();
  }

  /** Whether the other phone is in a battle that this phone has no record of. */
  function isUnknownBattle(theirs: ShotLists): boolean {
    return !host.match().ready || isForeign(battleOf() ?? NO_SHOTS, theirs);
  }

  function onSync({ ready, again, state, fleet }: Payload): void {
    const theirs = state ? readLists(state) : NO_SHOTS;
    if (!theirs) return;
    // a host that has started over may have chosen the other rule
    const isOtherRule = ruleOf(again) !== null && battleOf()?.again === !again;
    if (isOtherRule || (state && isUnknownBattle(theirs))) {
      follow(g + 1);
      return;
    }
    setPeerReady(ready === true, again);
    const battle = battleOf();
    if (!battle) return;
    merge(battle, () => engine.netSync(battle, theirs));
    reveal(battle, fleet);
  }

  function onShots(battle: NetBattle, message: Payload): void {
    const { t, n, i, ships } = message;
    if (t === "fleet") reveal(battle, ships);
    if (!isShotNumber(n) || !isCell(i)) return;
    merge(battle, () => {
      if (t === "reply" && isShot(message)) engine.netReply(battle, n, message);
      return t === "shot" ? [engine.netAnswer(battle, n, i)] : [];
    });
  }

  function onMessage(message: Payload): void {
    const { t, g: theirs } = message;
    if (!isWhole(theirs, 0, Number.MAX_SAFE_INTEGER)) return;
    if (theirs > g && (t === "new" || t === "sync")) follow(theirs);
    if (theirs !== g) return;
    const battle = battleOf();
    if (t === "sync") onSync(message);
    else if (t === "ready") setPeerReady(true, message.again);
    else if (battle) onShots(battle, message);
  }

  /** Resolves `ms` after the winner's fleet has arrived, or after a timeout. */
  const fleetSeen = (ms: number) =>
    new Promise<void>((resolve) => {
      onFleet = () => setTimeout(resolve, ms);
      setTimeout(resolve, FLEET_WAIT_MS);
    });

  /** Returns what is saved of a game between two phones; null if there is nothing to lose yet. */
  function snapshot() {
    const { G, ships, ready, peerReady, again, peerAgain } = host.match();
    if (!link.role() || !ready) return null;
    const phase = G ? "battle" : "place";
    return {
      mode: "net",
      side: isHost() ? 1 : 2,
      g,
      peer: link.peerName(),
      phase,
      ships,
      ready,
      peerReady,
      again,
      peerAgain,
    };
  }

  /** Reads a saved game and returns what it adds to the match; null if it is damaged. */
  function read(saved: Fields): Partial<Match> | null {
    const isSound =
      isWhole(saved.side, 1, 2) && isWhole(saved.g, 0) && engine.validFleet(saved.ships);
    const G = saved.phase === "battle" ? engine.readNetBattle(saved.G) : null;
    if (!link.isAvailable() || !isSound || (!G && saved.phase !== "place")) return null;
    const again = saved.side === 1 ? (G?.again ?? ruleOf(saved.again)) : null;
    if (saved.side === 1 && again === null) return null;
    return {
      G,
      ready: true,
      peerReady: saved.peerReady === true,
      again,
      peerAgain: ruleOf(saved.peerAgain),
    };
  }

  /** Reconnects to the other phone after `read` has restored a saved game. */
  function rejoin(saved: Fields): void {
    g = Number(saved.g);
    link.setPeerName(saved.peer);
    link.open(saved.side === 1 ? "host" : "guest");
  }

  return { link, newGame, announce, shoot, fleetSeen, snapshot, read, rejoin };
}
