import { Tavrin } from "../../core/tavrin";
import { makePhoneLink, type Payload } from "../../game-kit/link/phone-link";
import { dayDraws, type GamePage } from "../../game-kit/page/page";
import type { Sitter } from "../../game-kit/panels/seats";
import type { Aim } from "../../game-kit/rules/ballistics";
import { type Fields, isWhole } from "../../game-kit/rules/checks";
import type { TanksEngine } from "./engine";
import { type Flow, gameOf, type Shot } from "./game";
import { makeLiveAim } from "./live-aim";
import type { Match } from "./match";
import { type Aiming, readAiming, readSync, readTurn, type Sync, type Turn } from "./payloads";
import type { texts } from "./texts";

const ROLES = ["host", "guest"] as const; // by seat
const ADOPTED_END_MS = 300;

/** A match between two phones. */
interface Linked {
  g: number; // number of the match; a later one replaces an earlier one
  seed: string; // for the field and every wind
  M0: Match; // as it was after the last shot
  steps: number[]; // taken since then
  sent: Turn | null;
  inbox: Turn | null; // held back until the previous shot has been shown
  held: Sync | null; // held back until all shots have landed, or it would seem ahead
}

export interface PhonesParts {
  flow(): Flow;
  /** Starts another match between the phones. */
  newMatch(): void;
  /** The current aim of this phone's player. */
  aim(): Aim;
}

const clone = (M: Match): Match => JSON.parse(JSON.stringify(M));

function linked(g: number, seed: string, M: Match, sent: Turn | null = null): Linked {
  const isDue = sent?.g === g && sent.n >= M.n;
  return { g, seed, M0: clone(M), steps: [], sent: isDue ? sent : null, inbox: null, held: null };
}

/**
 * Keeps two phones in lockstep. Each has the whole match and simulates every shot itself. For a turn,
 * they send only its input, with a digest that shows when the two matches differ. The whole match is
 * sent at its start, when the phones connect, and to settle a difference.
 */
export function makePhones(
  page: GamePage<keyof typeof texts.en>,
  engine: TanksEngine,
  { flow, newMatch, aim }: PhonesParts,
) {
  const { about, ctx, t } = page;
  let net: Linked | null = null;
  let savedSide: number | null = null; // from a resumed match, until its link opens
  let peerAim: Aiming | null = null;

  const link = makePhoneLink(page, {
    isUnderWay: () => !flow().isOver() && hasBegun(),
    // an untouched match is kept: a new one would count as later, and replace the other phone's
    onRole: () => void (hasBegun() && newMatch()),
    onConnected() {
      sendSync();
      liveAim.forget();
    },
    onMessage,
    onChange() {
      ctx.save();
      flow().render();
    },
  });
  const liveAim = makeLiveAim(
    () => (net && flow().isAiming() ? { g: net.g, n: net.M0.n, ...aim() } : null),
    (aiming) => link.send({ t: "aim", ...aiming }),
  );

  const isPaid = (seed: string) => ctx.store.get("paidSeed") === seed;
  const hasBegun = () => net !== null && (net.M0.n > 0 || net.steps.length > 0);

  function side(): number | null {
    const role = link.role();
    return role ? ROLES.indexOf(role) : savedSide;
  }

  const isRemote = (seat: number) => net !== null && side() === 1 - seat;
  const linkDraws = (seed: string, tag: string) => Tavrin.daily(about.id, `net|${seed}|${tag}`).rng;
  const seeded = (tag: string) => (net ? linkDraws(net.seed, tag) : dayDraws(page, tag));
  const standing = ({ g, seed, M0 }: Linked) => ({ g, seed, n: M0.n, sum: engine.digest(M0) });

  function sendSync(): void {
    if (net) link.send({ t: "sync", ...standing(net), M: net.M0, sent: net.sent });
  }

  function deal(): Match {
    const seed = Math.random().toString(36).slice(2, 10) + Date.now().toString(36);
    const M = engine.match(linkDraws(seed, "field"));
    net = linked(net ? net.g + 1 : 0, seed, M);
    if (link.isConnected()) sendSync();
    return M;
  }

  function onMessage(payload: Payload): void {
    if (!net) return;
    if (payload.t === "want" && side() === 0) sendSync();
    if (payload.t === "sync") net.held = readSync(engine, payload) ?? net.held;
    if (payload.t === "turn") receive(net, readTurn(engine, payload));
    if (payload.t === "aim") {
      peerAim = readAiming(payload) ?? peerAim;
      flow().kick();
    }
    pump();
  }

  function receive(to: Linked, turn: Turn | null): void {
    if (turn?.g === to.g) to.inbox = turn;
  }

  /** Plays the turn and then handles the sync that were held back, each as soon as possible. */
  function pump(): void {
    if (net?.inbox && !flow().isBusy() && !flow().isOver()) {
      const turn = net.inbox;
      net.inbox = null;
      if (turn.n > net.M0.n) sendSync();
      else if (turn.n === net.M0.n && isRemote(net.M0.turn)) applyTurn(net, turn);
    }
    if (!net?.held || flow().play().flight || (net.inbox && !flow().isOver())) return;
    const sync = net.held;
    net.held = null;
    onSync(net, sync);
  }

  function applyTurn({ M0 }: Linked, { m, arm, angle, power, sum }: Turn): void {
    const M = clone(M0);
    if (engine.left(M, M.turn, arm) === 0) return;
    for (const way of m) engine.move(M, M.turn, way);
    flow().play().G.M = M;
    flow().launch({ arm, angle, power, sum, sim: engine.simulate(M, M.turn, arm, angle, power) });
  }

  function onSync(mine: Linked, theirs: Sync): void {
    const pick = engine.syncPick(standing(mine), theirs, side() === 1);
    if (pick === "tell") sendSync();
    const now = pick === "take" ? adopt(mine, theirs) : mine;
    // their last turn may have been lost when the link restarted
    if (theirs.seed !== now.seed || theirs.sent?.n !== now.M0.n) return;
    receive(now, theirs.sent);
    pump();
  }

  function adopt(mine: Linked, { g, seed, M }: Sync): Linked {
    const { G } = flow().play();
    const isSame = seed === mine.seed;
    if (!isSame && isPaid(seed)) {
      // this phone has already left the finished match that the other one still shows
      net = { ...mine, g };
      newMatch();
      return net;
    }
    const adopted = linked(g, seed, M, isSame ? mine.sent : null);
    net = adopted;
    if (!isSame) page.begin();
    flow().takeUp(gameOf(G, clone(M), isSame ? G.best : 0));
    if (flow().isOver()) flow().finish(ADOPTED_END_MS);
    return adopted;
  }

  /** Sends this phone's shot before it flies, and returns the digest of the match after it. */
  function tell(M: Match, { arm, angle, power, sim }: Shot): string | undefined {
    if (!net) return undefined;
    const after = clone(M);
    engine.fire(after, M.turn, arm, angle, power, sim, seeded(`wind${M.n}`));
    const sum = engine.digest(after);
    net.sent = { t: "turn", g: net.g, n: M.n, m: [...net.steps], arm, angle, power, sum };
    ctx.save();
    if (M.n > 0) link.keepEnding(engine.over(after) ? [{ ...net.sent }] : []);
    link.send({ ...net.sent });
    return sum;
  }

  /** If the phones' matches differ after a shot, the host's counts. */
  function landed(M: Match, sum?: string): void {
    if (!net) return;
    net.M0 = clone(M);
    net.steps = [];
    if (!sum || sum === engine.digest(M)) return;
    if (side() === 0) sendSync();
    else link.send({ t: "want" });
  }

  function restore(saved: Fields, M: Match): boolean {
    const { side: seat, g, seed } = saved;
    if (!isWhole(seat, 0, 1) || typeof seed !== "string") return false;
    net = linked(isWhole(g, 0) ? g : 0, seed, M, readTurn(engine, saved.sent));
    savedSide = seat;
    link.setPeerName(saved.peerName);
    return true;
  }

  /** Reconnects a resumed match. A shot that was sent but never landed here is shown, not resent. */
  function reopen(): void {
    if (!net || savedSide === null) return;
    const seat = savedSide;
    savedSide = null;
    link.open(ROLES[seat]);
    if (net.sent?.n === net.M0.n && net.M0.turn === seat) applyTurn(net, net.sent);
  }

  function snapshot() {
    if (!net || side() === null) return false;
    const { g, seed, M0, sent } = net;
    return { side: side(), g, seed, M: M0, sent, peerName: link.peerName() };
  }

  /** Claims the pay for a match; returns false if this phone has already had it. */
  function claimPay(): boolean {
    if (!net) return true;
    if (isPaid(net.seed)) return false;
    ctx.store.set("paidSeed", net.seed);
    return true;
  }

  function sitter(seat: number): Sitter {
    if (side() === null) return "person";
    return isRemote(seat) ? { is: "afar", name: link.peerName() || t("rival") } : "owner";
  }

  /** The top row, with the gear. Before a match it offers the roles, with the long status last. */
  function around(gear: HTMLElement): HTMLElement[] {
    const isPaired = ["connected", "lost"].includes(Tavrin.link.status);
    const canPickRole = side() === null || (!isPaired && !hasBegun());
    return canPickRole ? [link.rolePicker(), gear, link.statusBadge()] : [link.statusBadge(), gear];
  }

  return {
    isAvailable: link.isAvailable,
    side,
    isRemote,
    /** Whether a seat's turn can't currently be played on this phone. */
    waits: (seat: number) => net !== null && (side() !== seat || !link.isConnected()),
    /** Random numbers for one event, the same on both phones, and for everyone who plays a daily. */
    seeded,
    deal,
    leave(): void {
      if (net) link.close();
      net = null;
    },
    stepped: (way: number) => net?.steps.push(way),
    passTurn(to: number): void {
      if (net) net.M0.turn = to;
    },
    tell,
    landed,
    pump,
    restore,
    reopen,
    snapshot,
    claimPay,
    sitter,
    /** The text for a turn on the other phone. It mentions aiming only while that is connected. */
    turnText: (seat: number) =>
      isRemote(seat) ? (link.isConnected() ? "botThinks" : "turnOf") : undefined,
    around,
    showAim: liveAim.update,
    /** The other phone's aim for the next shot. It is only for show, and not part of the match. */
    theirAim(): Aim | null {
      const isAwaited = net && !flow().play().flight && !flow().isOver() && isRemote(net.M0.turn);
      return isAwaited && peerAim?.g === net?.g && peerAim?.n === net?.M0.n ? peerAim : null;
    },
  };
}

export type Phones = ReturnType<typeof makePhones>;
