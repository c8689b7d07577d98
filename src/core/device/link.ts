import type { Shell, Subscription, TransportEvent } from "./phone-shell";

/** Connects phones that are near each other, and sends texts between them. */
export interface Transport {
  start(options: TransportOptions, onEvent: (event: TransportEvent) => void): void;
  send(peer: string, text: string): void;
  stop(): void;
}

interface TransportOptions {
  role: LinkRole;
  service: string; // phones only find each other if it is the same on both
  name: string;
}

export type LinkRole = "host" | "guest";
export type LinkStatus =
  "idle" | "searching" | "connected" | "lost" | "error" | "mismatch" | "unavailable";

/** Details of a status: a restart, an error, or the other phone's game and version. */
export interface LinkInfo {
  restarted?: boolean;
  message?: string;
  reason?: string; // permission, bluetooth, other
  code?: string; // digits at the start of the message
  game?: unknown;
  v?: unknown;
}

export interface LinkOptions {
  role: LinkRole;
  game: string;
  version?: string; // must be the same on both phones
  name?: string;
  onStatus?(status: LinkStatus, info: LinkInfo | null): void;
  onMessage?(payload: unknown): void;
}

/** An open link, from `open` to `close`. */
interface Session {
  options: LinkOptions;
  transport: Transport;
  sid: string;
  peer: string | null; // the transport's id for the other phone
  peerSid: string; // the other phone's session id, empty before its first hello
  greeted: boolean; // whether we have sent this peer our hello
  outbox: { n: number; text: string }[]; // all payloads since either phone started its session
  sent: number; // number of the last payload sent
  got: number; // number of the last payload accepted
}

/**
 * Sends a game's payloads between two phones. Each arrives exactly once and in order, even if the
 * connection breaks in between: every hello says how many have arrived, and the rest is sent again.
 */
export function makeLink(findTransport: () => Transport | null) {
  let status: LinkStatus = "idle";
  let session: Session | null = null;

  function report(options: LinkOptions, next: LinkStatus, info: LinkInfo | null = null): void {
    status = next;
    guarded(() => options.onStatus?.(next, info));
  }

  /** Ends the session without reporting it to the page. */
  function shut(): void {
    const ended = session;
    session = null;
    quietly(() => ended?.transport.stop());
  }

  function close(): void {
    const options = session?.options;
    shut();
    if (options) report(options, "idle");
  }

  function open(options: LinkOptions): boolean {
    close();
    const transport = findTransport();
    if (!transport) {
      status = "unavailable";
      return false;
    }
    const opened: Session = {
      options,
      transport,
      sid: sessionId(),
      peer: null,
      peerSid: "",
      greeted: false,
      outbox: [],
      sent: 0,
      got: 0,
    };
    session = opened;
    report(options, "searching");
    const { role, game, name = "" } = options;
    transport.start({ role, service: `tavrin.${game}`, name }, (event) => {
      if (session === opened) onEvent(opened, event);
    });
    return true;
  }

  function send(payload: unknown): boolean {
    if (!session) return false;
    const n = ++session.sent;
    const text = JSON.stringify({ k: "data", n, d: payload });
    session.outbox.push({ n, text });
    if (session.peer !== null) session.transport.send(session.peer, text);
    return true;
  }

  function greet(link: Session, peer: string): void {
    link.greeted = true;
    const { options, got, sid, peerSid } = link;
    const hello = {
      k: "hello",
      game: options.game,
      v: options.version ?? "",
      got,
      sid,
      of: peerSid,
    };
    link.transport.send(peer, JSON.stringify(hello));
  }

  function onEvent(link: Session, event: TransportEvent): void {
    if (event.type === "error") {
      report(link.options, "error", errorInfo(event.message ?? ""));
    } else if (event.type === "message") {
      onText(link, event.id, event.data);
    } else if (event.type === "connected") {
      if (link.peer === event.id && link.greeted) return;
      link.peer = event.id;
      greet(link, event.id);
    } else if (event.type === "disconnected" && link.peer === event.id) {
      link.peer = null;
      link.greeted = false;
      report(link.options, "lost");
    }
  }

  function onText(link: Session, from: string, text: string): void {
    const message = parseRecord(text);
    if (!message) return;
    if (link.peer === null && message.k === "hello") {
      // the other phone's transport may have reported the connection earlier than ours
      link.peer = from;
      link.greeted = false;
    }
    if (link.peer !== from) return;
    if (message.k === "hello") onHello(link, from, message);
    else if (message.k === "data" && whole(message.n) === link.got + 1) {
      link.got++;
      guarded(() => link.options.onMessage?.(message.d));
    }
  }

  function onHello(link: Session, peer: string, hello: Record<string, unknown>): void {
    const { options } = link;
    if (hello.game !== options.game || (hello.v ?? "") !== (options.version ?? "")) {
      if (!link.greeted) greet(link, peer); // so that the other phone notices it, too
      shut();
      report(options, "mismatch", { game: hello.game, v: hello.v });
      return;
    }
    const peerSid = String(hello.sid);
    const restarted = link.peerSid !== "" && link.peerSid !== peerSid;
    if (restarted) {
      link.got = 0;
      link.sent = 0;
      link.outbox = [];
    }
    if (link.peerSid !== peerSid) {
      link.peerSid = peerSid;
      link.greeted = false; // greet again, with counts that fit the new session
    }
    if (!link.greeted) greet(link, peer);
    const arrived = hello.of === link.sid ? whole(hello.got) : 0;
    for (const { n, text } of link.outbox) if (n > arrived) link.transport.send(peer, text);
    report(options, "connected", { restarted });
  }

  return {
    available: () => findTransport() !== null,
    get status() {
      return status;
    },
    open,
    send,
    close,
  };
}

/** The native app's transport; null outside the store edition. */
export function nativeTransport(shell: Shell): Transport | null {
  const plugin = shell.plugin("TavrinNearby");
  if (!plugin) return null;
  let subscription: Subscription | null = null;
  let isStopped = false;

  return {
    async start(options, onEvent) {
      const subscribe = async () => {
        subscription = await plugin.addListener("link", onEvent);
        if (isStopped) subscription.remove(); // it came too late to be removed by stop
      };
      try {
        await Promise.all([subscribe(), plugin.start(options)]);
      } catch (error) {
        const message = (error as Error)?.message || String(error);
        onEvent({ type: "error", message });
      }
    },
    send: (id, data) => void quietly(() => plugin.send({ id, data })),
    stop() {
      isStopped = true;
      quietly(() => subscription?.remove());
      quietly(() => plugin.stop());
    },
  };
}

/** Calls the native app and ignores errors, since events tell the link about lost connections. */
async function quietly(call: () => unknown): Promise<void> {
  try {
    await call();
  } catch {
    // the connection is gone or never was
  }
}

/** Runs a callback of the page. If it throws, the link must still go on. */
function guarded(callback: () => void): void {
  try {
    callback();
  } catch (error) {
    console.error(error);
  }
}

const RADIX = 36;

function sessionId(): string {
  const digit = () => Math.floor(Math.random() * RADIX).toString(RADIX);
  return Date.now().toString(RADIX) + Array.from({ length: 6 }, digit).join("");
}

function parseRecord(text: string): Record<string, unknown> | null {
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === "object" ? (value as Record<string, unknown> | null) : null;
  } catch {
    return null;
  }
}

const whole = (value: unknown): number => Math.trunc(Number(value)) || 0;

function errorInfo(message: string): LinkInfo {
  const named = message === "permission" || message === "bluetooth";
  const code = /^\s*(\d+)/.exec(message)?.[1] ?? "";
  return { message, reason: named ? message : "other", code };
}
