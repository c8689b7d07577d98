/*
 * Tests the link at three levels. Two links first talk over a simulated radio that breaks, delays
 * and duplicates at random, with seeds that make each run repeatable. Then a single link is fed
 * handmade messages through `openLink`, to pin down its greetings, mismatches, errors and message
 * order. The last test runs the native transport on a fake plugin, where the timing of promises
 * matters.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { type Rng, rng } from "../random";
import { type LinkInfo, type LinkOptions, makeLink, nativeTransport, type Transport } from "./link";
import type { NearbyPlugin, Shell, Subscription, TransportEvent } from "./phone-shell";

type Side = 0 | 1;

/**
 * A simulated connection between two phones. Events are queued for each phone and arrive some steps
 * later. When the connection breaks, messages on their way are lost; the next connection has a new
 * id.
 */
function makeRadio(random: Rng) {
  const listeners: (((event: TransportEvent) => void) | null)[] = [null, null];
  const queues: TransportEvent[][] = [[], []];
  let connection = 0;
  let connected = false;

  const transport = (side: Side): Transport => ({
    start(_, onEvent) {
      // If the radio is still connected, this breaks the connection, which queues a "disconnected"
      // event for this side as well. The queue is therefore emptied afterwards, so that the new
      // listener gets no events meant for the old one.
      this.stop(); // an app that the system has ended didn't do so
      queues[side] = [];
      listeners[side] = onEvent;
    },
    send(peer, data) {
      // A link that hasn't noticed a break yet still sends to the old id. Such a message is lost
      // here and must come again from the link's outbox after the next hello.
      if (!connected || peer !== String(connection)) return;
      const message: TransportEvent = { type: "message", id: peer, data };
      queues[1 - side].push(message);
      // One message in ten arrives twice, so the link has to drop repeated numbers.
      if (random() < 0.1) queues[1 - side].push(message);
    },
    stop() {
      listeners[side] = null;
      if (connected) toggle();
    },
  });

  /** Breaks the connection or makes a new one. One phone may notice it later than the other. */
  function toggle(): void {
    connected = !connected;
    if (connected) connection++;
    const id = String(connection);
    for (const side of [0, 1]) {
      // Connection events stay in the queue, so a slow phone still sees each break and
      // reconnection in order, such as "disconnected" 1 and then "connected" 2.
      if (!connected) queues[side] = queues[side].filter(({ type }) => type !== "message");
      queues[side].push({ type: connected ? "connected" : "disconnected", id });
    }
  }

  /** Delivers the next event to one of the phones. Returns false if there is none. */
  function step(): boolean {
    const side = random.int(2);
    const queue = queues[side].length ? queues[side] : queues[1 - side];
    if (!queue.length) return false;
    // a message may arrive before the event that reports its connection
    const early = queue[0].type === "connected" && queue[1]?.type === "message" && random() < 0.5;
    // Index 1 takes the message and leaves "connected" at the front for a later step.
    const [event] = queue.splice(early ? 1 : 0, 1);
    // The queue may be the other side's, if the chosen one was empty, so the listener is looked up
    // by the queue. A stopped side has no listener, and its event is dropped.
    listeners[queues.indexOf(queue)]?.(event);
    return true;
  }

  /** Connects the phones and delivers all events. */
  function deliverAll(): void {
    if (!connected) toggle();
    // Listeners may send while an event is delivered, so this runs until both queues are empty,
    // replies included.
    while (step());
  }

  return { transport, toggle, step, deliverAll };
}

/**
 * Both simulated phones can share the role "host", because the radio ignores the start options.
 */
const LINK: LinkOptions = { role: "host", game: "reversi", version: "1" };

test("every payload arrives once and in order, however often the connection breaks", () => {
  for (let seed = 1; seed <= 300; seed++) {
    const random = rng(seed);
    const radio = makeRadio(random);
    const got: unknown[][] = [[], []];
    const sent: unknown[][] = [[], []];
    const links = ([0, 1] as const).map((side) => {
      const link = makeLink(() => radio.transport(side));
      link.open({ ...LINK, onMessage: (payload) => got[side].push(payload) });
      return link;
    });
    for (let i = 0; i < 120; i++) {
      const side = random.int(2);
      if (random() < 0.15) radio.toggle();
      else if (random() < 0.7) radio.step();
      else if (links[side].send(i)) sent[1 - side].push(i);
    }
    radio.deliverAll();
    assert.deepEqual(got, sent, `seed ${seed}`);
  }
});

test("both games agree in the end, even if the system has ended one of the apps", () => {
  for (let seed = 1; seed <= 300; seed++) {
    const random = rng(seed);
    const radio = makeRadio(random);
    // These counts live outside the links and survive a restart, as a game's saved state would. A
    // restart empties the outboxes on both sides, so what was lost with them has to be made up by
    // the state sent on "connected".
    const moves = [0, 0]; // of each player
    const seen = [0, 0]; // what each knows of the other
    const start = (side: Side) => {
      const link = makeLink(() => radio.transport(side));
      link.open({
        ...LINK,
        // as the games do: after connecting, each phone sends its whole state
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
      if (random() < 0.1) radio.toggle();
      else if (random() < 0.05) {
        // Half of the restarts close the link first. The others just replace it, as when the
        // system ends the app, and leave the cleanup to the radio's `start`.
        if (random() < 0.5) links[side].close();
        links[side] = start(side);
      } else if (random() < 0.7) radio.step();
      else links[side].send(++moves[side]);
    }
    radio.deliverAll();
    assert.deepEqual(seen, [moves[1], moves[0]], `seed ${seed}`);
  }
});

/** Opens a link whose transport is controlled by the test. */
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
  const receive = (message: object) =>
    emit({ type: "message", id: "p", data: JSON.stringify(message) });
  return { link, statuses, sent, receive, emit: (event: TransportEvent) => emit(event) };
}

test("a phone that has restarted is greeted again", () => {
  const { link, statuses, sent, receive } = openLink();
  for (const sid of ["first", "first", "second"]) {
    receive({ k: "hello", game: "reversi", v: "1", got: 0, sid, of: "" });
    link.send(sid);
  }
  const restarts = statuses.slice(1).map(([, info]) => info?.restarted);
  assert.deepEqual(restarts, [false, false, true]);
  const told = sent.map(({ k, of, n }) => (k === "hello" ? of : n));
  // The first hello is answered, and payload 1 goes out. The repeated hello gets no new greeting,
  // but its empty `of` doesn't match our session, so payload 1 is sent again before 2. The new
  // `sid` brings another greeting, clears the outbox and restarts the numbers at 1.
  assert.deepEqual(told, ["first", 1, 1, 2, "second", 1]);
});

test("phones with different games or versions disconnect, and both know why", () => {
  // `JSON.stringify` leaves out an undefined `v`, so the third case is a phone that sends no
  // version. It counts as "", which differs from "1".
  for (const other of [{ v: "2" }, { game: "tanks" }, { v: undefined }]) {
    const { link, statuses, sent, receive, emit } = openLink();
    const hello = { k: "hello", game: "reversi", v: "1", got: 0, sid: "s", of: "", ...other };
    receive(hello);
    assert.deepEqual(
      sent.map(({ k, v }) => [k, v]),
      [["hello", "1"]],
    );
    // The mismatch has already ended the session, so this event must not turn the status into
    // "lost".
    emit({ type: "disconnected", id: "p" });
    assert.deepEqual(statuses.slice(1), [["mismatch", { game: hello.game, v: hello.v }]]);
    assert.deepEqual([link.status, link.send(1)], ["mismatch", false]);
  }
});

test("an error comes with its reason and code", () => {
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

test("an error in the page's callback doesn't stop the link", (t) => {
  const shown = t.mock.method(console, "error", () => {});
  const got: unknown[] = [];
  const { receive } = openLink({
    onMessage(payload) {
      got.push(payload);
      throw new Error("the page's");
    },
  });
  receive({ k: "hello", game: "reversi", v: "1", got: 0, sid: "s", of: "" });
  // After 1 the link expects 2, so it drops 3 and the repeated 1, then accepts 2 and 3. The count
  // goes up before the callback runs, so a payload whose callback throws still counts as accepted.
  for (const n of [1, 3, 1, 2, 3]) receive({ k: "data", n, d: n });
  assert.deepEqual([got, shown.mock.callCount()], [[1, 2, 3], 3]);
});

test("the native transport removes a subscription that arrives after `stop`", async () => {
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
  // Closing in the same tick means that `stop` finds no subscription to remove yet. The rejected
  // `start` also comes too late, and its error isn't reported because the session is over.
  link.close();
  // `setImmediate` fires after the pending promise callbacks, so the late subscription has been
  // removed by then.
  await new Promise(setImmediate);
  assert.deepEqual(calls, ["tavrin.reversi", "stopped", "removed"]);
  // Each `open` gets a fresh native transport, so the earlier stop has no effect on it. This time
  // the session stays open, and the failed start is reported.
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
