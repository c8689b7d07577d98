import type { NearbyPlugin, TransportEvent } from "../core/device/phone-shell";

/** What the phones of this browser send each other. */
type Signal = { from: string } & (
  | { type: "looking"; service: string } // from a guest, to any host of the service
  | { type: "found" | "joined" | "gone"; to: string } // the host answers, the guest joins
  | { type: "message"; to: string; data: string }
);

/** Whether the phones of this browser can reach each other, or why not. */
export type Air = "in reach" | "out of reach" | "bluetooth" | "permission";

const KEY = "nearby";
const LOOK_MS = 500;

export const readAir = (storage = window.localStorage) =>
  (storage.getItem(KEY) ?? "in reach") as Air;

export const changeAir = (air: Air, storage = window.localStorage): void =>
  storage.setItem(KEY, air);

/** Connects windows of one browser as if they were phones close to each other. */
export function makeNearby(storage = window.localStorage): NearbyPlugin {
  const channel = new BroadcastChannel("nearby");
  const id = Math.random().toString(36).slice(2);
  const listeners = new Set<(event: TransportEvent) => void>();
  let hosted: string | null = null; // the service that this phone offers
  let peer: string | null = null;
  let looking = 0; // the timer of a guest that looks for a host

  const signal = (message: Signal) => channel.postMessage(message);
  const tell = (event: TransportEvent) => {
    for (const listener of listeners) listener(event);
  };
  const isStarted = () => hosted !== null || looking !== 0;

  function connect(other: string): void {
    peer = other;
    tell({ type: "connected", id: other });
  }

  function leave(): void {
    if (peer) signal({ type: "gone", from: id, to: peer });
    peer = null;
  }

  function part(): void {
    const left = peer;
    peer = null;
    if (left) tell({ type: "disconnected", id: left });
  }

  /** Stops hosting or looking for a host. */
  function rest(): void {
    hosted = null;
    clearInterval(looking);
    looking = 0;
  }

  channel.onmessage = ({ data: message }: MessageEvent<Signal>) => {
    const { from } = message;
    if (message.type === "looking") {
      if (!peer && message.service === hosted) signal({ type: "found", from: id, to: from });
    } else if (message.to !== id) {
      return;
    } else if (message.type === "found") {
      if (peer || !looking) return;
      signal({ type: "joined", from: id, to: from });
      connect(from);
    } else if (message.type === "joined") {
      if (peer || !hosted) signal({ type: "gone", from: id, to: from });
      else connect(from);
    } else if (from === peer && message.type === "message") {
      tell({ type: "message", id: from, data: message.data });
    } else if (from === peer) {
      part();
    }
  };
  window.addEventListener("pagehide", leave);
  window.addEventListener("storage", ({ key }) => {
    const air = readAir(storage);
    if (key !== KEY || air === "in reach") return;
    part();
    if (air === "out of reach" || !isStarted()) return;
    rest();
    tell({ type: "error", message: air });
  });

  return {
    async addListener(_, listener) {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
    async start({ role, service }) {
      const air = readAir(storage);
      if (air === "bluetooth" || air === "permission") throw new Error(air);
      if (role === "host") hosted = service;
      else {
        looking = window.setInterval(() => {
          if (!peer && readAir(storage) === "in reach") {
            signal({ type: "looking", from: id, service });
          }
        }, LOOK_MS);
      }
    },
    async send({ id: to, data }) {
      signal({ type: "message", from: id, to, data });
    },
    async stop() {
      leave();
      rest();
    },
  };
}
