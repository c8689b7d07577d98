import type { NearbyPlugin, TransportEvent } from "../core/device/phone-shell";

/** What the phones of this browser send each other. */
type Signal = { from: string } & (
  | { type: "looking"; service: string } // a guest, to whoever hosts the service
  | { type: "found" | "gone"; to: string }
  | { type: "message"; to: string; data: string }
);

const LOOK_MS = 500;

/** Joins windows of one browser as if they were phones close to each other. */
export function makeNearby(): NearbyPlugin {
  const air = new BroadcastChannel("nearby");
  const id = Math.random().toString(36).slice(2);
  const listeners = new Set<(event: TransportEvent) => void>();
  let hosted: string | null = null; // the service that this phone offers
  let peer: string | null = null;
  let looking = 0; // the timer of a guest

  const signal = (message: Signal) => air.postMessage(message);
  const tell = (event: TransportEvent) => {
    for (const listener of listeners) listener(event);
  };

  function connect(other: string): void {
    peer = other;
    tell({ type: "connected", id: other });
  }

  function leave(): void {
    if (peer) signal({ type: "gone", from: id, to: peer });
    peer = null;
  }

  air.onmessage = ({ data: message }: MessageEvent<Signal>) => {
    const { from } = message;
    if (message.type === "looking") {
      if (peer || message.service !== hosted) return;
      signal({ type: "found", from: id, to: from });
      connect(from);
    } else if (message.to !== id) {
      return;
    } else if (message.type === "found") {
      if (peer || !looking) signal({ type: "gone", from: id, to: from });
      else connect(from);
    } else if (from === peer && message.type === "message") {
      tell({ type: "message", id: from, data: message.data });
    } else if (from === peer) {
      peer = null;
      tell({ type: "disconnected", id: from });
    }
  };
  window.addEventListener("pagehide", leave);

  return {
    async addListener(_, listener) {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
    async start({ role, service }) {
      if (role === "host") hosted = service;
      else {
        looking = window.setInterval(() => {
          if (!peer) signal({ type: "looking", from: id, service });
        }, LOOK_MS);
      }
    },
    async send({ id: to, data }) {
      signal({ type: "message", from: id, to, data });
    },
    async stop() {
      leave();
      hosted = null;
      clearInterval(looking);
      looking = 0;
    },
  };
}
