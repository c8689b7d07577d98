import assert from "node:assert/strict";
import { test } from "node:test";
import { type Rng, rng } from "../random";
import { type LinkInfo, type LinkOptions, makeLink, nativeTransport, type Transport } from "./link";
import type { NearbyPlugin, Shell, Subscription, TransportEvent } from "./phone-shell";

type Side = 0 | 1;

/**
 * The air between two phones. What happens is put in line for each phone and reaches it some steps
 * later; a connection that breaks loses what was under way, and the next one has other ids.
 */
function makeAir(random: Rng) {
  const listeners: (((event: TransportEvent) => void) | null)[] = [null, null];
  const lines: TransportEvent[][] = [[], []];
  let connection = 0;
  let connected = false;

  const transport = (side: Side): Transport => ({
    start(_, onEvent) {
      this.stop(); // an app that was ended said nothing
      lines[side] = [];
      listeners[side] = onEvent;
    },
    send(peer, data) {
      if (!connected || peer !== String(connection)) return;
      const message: TransportEvent = { type: "message", id: peer, data };
      lines[1 - side].push(message);
      if (random() < 0.1) lines[1 - side].push(message);
    },
    stop() {
      listeners[side] = null;
      if (connected) turn();
    },
  });

  /** Breaks the connection, or makes a new one, which one phone may notice later than the other. */
  function turn(): void {
    connected = !connected;
    if (connected) connection++;
    const id = String(connection);
    for (const side of [0, 1]) {
      if (!connected) lines[side] = lines[side].filter(({ type }) => type !== "message");
      lines[side].push({ type: connected ? "connected" : "disconnected", id });
    }
  }

  /** Lets one phone learn of the next thing; false when there is nothing. */
  function step(): boolean {
    const side = random.int(2);
    const line = lines[side].length ? lines[side] : lines[1 - side];
    if (!line.length) return false;
    // a message may overtake the news that there is a connection
    const early = line[0].type === "connected" && line[1]?.type === "message" && random() < 0.5;
    const [event] = line.splice(early ? 1 : 0, 1);
    listeners[lines.indexOf(line)]?.(event);
    return true;
  }

  /** Connects the phones and lets everything arrive. */
  function calm(): void {
    if (!connected) turn();
    while (step());
  }

  return { transport, turn, step, calm };
}

const LINK: LinkOptions = { role: "host", game: "reversi", version: "1" };

test("every payload arrives once and in order, however often the connection breaks", () => {
  for (let seed = 1; seed <= 300; seed++) {
    const random = rng(seed);
    const air = makeAir(random);
    const got: unknown[][] = [[], []];
    const sent: unknown[][] = [[], []];
    const links = ([0, 1] as const).map((side) => {
      const link = makeLink(() => air.transport(side));
      link.open({ ...LINK, onMessage: (payload) => got[side].push(payload) });
      return link;
    });
    for (let i = 0; i < 120; i++) {
      const side = random.int(2);
      if (random() < 0.15) air.turn();
      else if (random() < 0.7) air.step();
      else if (links[side].send(i)) sent[1 - side].push(i);
    }
    air.calm();
    assert.deepEqual(got, sent, `seed ${seed}`);
  }
});

test("two games agree in the end, also when the system has ended one of the apps", () => {
  for (let seed = 1; seed <= 300; seed++) {
    const random = rng(seed);
    const air = makeAir(random);
    const moves = [0, 0]; // of each player
    const seen = [0, 0]; // what each knows of the other
    const start = (side: Side) => {
      const link = makeLink(() => air.transport(side));
      link.open({
        ...LINK,
        // as the games do: whoever connects hears the whole state
        onStatus: (status) => void (status === "connected" && link.send(moves[side])),
        onMessage(payload) {
          seen[side] = payload as number;
        },
      });
      return link;
    };
    const links = [start(0), start(1)];
    for (let i = 0; i < 120; i++) {
      const side = random.int(2) as Side;
      if (random() < 0.1) air.turn();
      else if (random() < 0.05) {
        if (random() < 0.5) links[side].close();
        links[side] = start(side);
      } else if (random() < 0.7) air.step();
      else links[side].send(++moves[side]);
    }
    air.calm();
    assert.deepEqual(seen, [moves[1], moves[0]], `seed ${seed}`);
  }
});

/** A link whose transport does what the test says. */
function openLink(options: Partial<LinkOptions> = {}) {
  const statuses: [string, LinkInfo | null][] = [];
  const sent: Record<string, unknown>[] = [];
  let emit = (_: TransportEvent) => {};
  const link = makeLink(() => ({
    start(_, onEvent) {
      emit = onEvent;
    },
    send: (_, text) => void sent.push(JSON.parse(text)),
    stop() {},
  }));
  link.open({ ...LINK, ...options, onStatus: (...status) => void statuses.push(status) });
  const hear = (message: object) =>
    emit({ type: "message", id: "p", data: JSON.stringify(message) });
  return { link, statuses, sent, hear, emit: (event: TransportEvent) => emit(event) };
}

test("a phone that started anew is greeted anew", () => {
  const { link, statuses, sent, hear } = openLink();
  for (const sid of ["first", "first", "second"]) {
    hear({ k: "hello", game: "reversi", v: "1", got: 0, sid, of: "" });
    link.send(sid);
  }
  const restarts = statuses.slice(1).map(([, info]) => info?.restarted);
  assert.deepEqual(restarts, [false, false, true]);
  const told = sent.map(({ k, of, n }) => (k === "hello" ? of : n));
  assert.deepEqual(told, ["first", 1, 1, 2, "second", 1]);
});

test("phones with another game or version part, and both know why", () => {
  for (const other of [{ v: "2" }, { game: "tanks" }, { v: undefined }]) {
    const { link, statuses, sent, hear, emit } = openLink();
    const hello = { k: "hello", game: "reversi", v: "1", got: 0, sid: "s", of: "", ...other };
    hear(hello);
    assert.deepEqual(
      sent.map(({ k, v }) => [k, v]),
      [["hello", "1"]],
    );
    emit({ type: "disconnected", id: "p" });
    assert.deepEqual(statuses.slice(1), [["mismatch", { game: hello.game, v: hello.v }]]);
    assert.deepEqual([link.status, link.send(1)], ["mismatch", false]);
  }
});

test("an error names what the player can do", () => {
  const { statuses, emit } = openLink();
  const cases = [
    ["bluetooth", "bluetooth", ""],
    ["permission", "permission", ""],
    [" 8029: missing permission", "other", "8029"],
    ["", "other", ""],
  ];
  for (const [message] of cases) emit({ type: "error", message });
  const infos = cases.map(([message, reason, code]) => ["error", { message, reason, code }]);
  assert.deepEqual(statuses.slice(1), infos);
});

test("a fault in the page does not stop the link", (t) => {
  const shown = t.mock.method(console, "error", () => {});
  const got: unknown[] = [];
  const { hear } = openLink({
    onMessage(payload) {
      got.push(payload);
      throw new Error("the page's");
    },
  });
  hear({ k: "hello", game: "reversi", v: "1", got: 0, sid: "s", of: "" });
  for (const n of [1, 3, 1, 2, 3]) hear({ k: "data", n, d: n });
  assert.deepEqual([got, shown.mock.callCount()], [[1, 2, 3], 3]);
});

test("the native transport lets go of a subscription that comes after the stop", async () => {
  const calls: string[] = [];
  const subscribed = Promise.resolve<Subscription>({ remove: () => calls.push("removed") });
  const plugin: NearbyPlugin = {
    addListener: () => subscribed,
    start: async ({ service }) => {
      calls.push(service);
      throw new Error("bluetooth");
    },
    send: async () => {},
    stop: async () => calls.push("stopped"),
  };
  const shell = { plugin: () => plugin } as unknown as Shell;
  const link = makeLink(() => nativeTransport(shell));
  const statuses: (string | undefined)[] = [];
  link.open({ ...LINK, onStatus: (status, info) => void statuses.push(status, info?.reason) });
  link.close();
  await new Promise(setImmediate);
  assert.deepEqual(calls, ["tavrin.reversi", "stopped", "removed"]);
  link.open({ ...LINK, onStatus: (status, info) => void statuses.push(status, info?.reason) });
  await new Promise(setImmediate);
  assert.deepEqual(statuses.filter(Boolean), [
    "searching",
    "idle",
    "searching",
    "error",
    "bluetooth",
  ]);
});
