import type { LinkInfo, LinkRole, LinkStatus } from "../../core/device/link";
import { Tavrin } from "../../core/tavrin";
import { askFirst, type GamePage } from "../page/page";
import { NAME_LENGTH } from "../panels/ask-name";
import type { LinkText } from "./link-texts";

/** A message between the phones; `t` names its kind. Check every field received. */
export type Payload = Record<string, unknown>;

export interface PhoneLinkOptions {
  /** Whether changing the role would lose a match. The player is asked first then. */
  isUnderWay(): boolean;
  /** The player has chosen another role: clears the last match, before the link opens. */
  onRole(): void;
  /** The phones have connected, perhaps again: brings the other one up to date. */
  onConnected(): void;
  onMessage(payload: Payload): void;
  /** Something that the player sees of the connection has changed. */
  onChange(): void;
}

/**
 * The shortest delay before a result. Phones that reconnect may start the next match right away.
 * That turns a result that is still to come into a notice, but closes one that has just opened.
 */
export const MEETING_MS = 500;

const STATUS_TEXTS: Partial<Record<LinkStatus, LinkText>> = {
  searching: "linkSearching",
  connected: "linkConnected",
  lost: "linkLost",
  mismatch: "linkMismatch",
  error: "linkError",
};
const ERROR_TEXTS: Record<string, LinkText | undefined> = {
  permission: "linkPermission",
  bluetooth: "linkBluetooth",
};
/** In these states the link is closed or stuck, and doesn't look for the other phone by itself. */
const ENDED: LinkStatus[] = ["idle", "error", "mismatch"];

/**
 * Connects this phone to another one for a game. One of them hosts, the other joins; each receives
 * the other player's name.
 */
export function makePhoneLink(
  { about, ctx, t }: GamePage<LinkText | "linkPick">,
  options: PhoneLinkOptions,
) {
  const { el, ui, link } = Tavrin;
  let role: LinkRole | null = null;
  let status: LinkStatus = "idle";
  let info: LinkInfo | null = null;
  let peerName = "";

  const playerName = () => Tavrin.state.profile.name;

  /** Sends nothing while disconnected: the phones compare everything when they reconnect. */
  function send(payload: Payload): void {
    if (status === "connected") link.send(payload);
  }

  function ending(): Payload[] {
    const stored = ctx.store.get("ending");
    return Array.isArray(stored) ? stored : [];
  }

  function onStatus(next: LinkStatus, nextInfo: LinkInfo | null): void {
    if (!role) return; // the player has moved on to something else
    status = next;
    info = nextInfo;
    if (status === "connected") {
      send({ t: "name", name: playerName() });
      ending().forEach(send);
      options.onConnected();
    }
    options.onChange();
  }

  function onMessage(payload: unknown): void {
    const message = (payload ?? {}) as Payload;
    if (message.t !== "name") options.onMessage(message);
    else {
      setPeerName(message.name);
      options.onChange();
    }
  }

  function setPeerName(name: unknown): void {
    peerName = typeof name === "string" ? Array.from(name).slice(0, NAME_LENGTH).join("") : "";
  }

  function open(next: LinkRole): void {
    role = next;
    const { version } = Tavrin;
    link.open({ role, game: about.id, version, name: playerName(), onStatus, onMessage });
  }

  function close(): void {
    role = null;
    status = "idle";
    peerName = "";
    link.close();
  }

  /** Reopens a link that has ended. The match is kept: the phones compare theirs once connected. */
  function tryAgain(): void {
    if (role && ENDED.includes(status)) open(role);
  }

  function pickRole(next: LinkRole): void {
    if (next === role) {
      tryAgain();
      return;
    }
    askFirst(options.isUnderWay(), t("newMatch"), () => {
      options.onRole();
      open(next);
    });
    options.onChange(); // shows the old role as long as the question is open
  }

  function statusText(): string {
    if (!role) return t("linkPick");
    const remedy = status === "error" && ERROR_TEXTS[info?.reason ?? ""];
    if (remedy) return t(remedy);
    const code = status === "error" && info?.code ? ` (${info.code})` : "";
    return t(STATUS_TEXTS[status] ?? "linkPick") + code;
  }

  // The phones stay connected behind another app; only leaving the page disconnects them.
  window.addEventListener("pagehide", () => role && link.close());
  Tavrin.onResume(tryAgain);

  return {
    isAvailable: link.available,
    open,
    close,
    send,
    ending,
    /**
     * Stores the messages that ended a match, until the other phone has moved in the next one.
     * Whenever the phones connect, they are sent again before the new match's: the link may have
     * broken before they arrived. A phone that already has them ignores them.
     */
    keepEnding: (payloads: Payload[]): void => void ctx.store.set("ending", payloads),
    role: () => role,
    isConnected: () => status === "connected",
    peerName: () => peerName,
    setPeerName,
    rolePicker: (): HTMLElement =>
      ui.segmented<LinkRole | null>(
        [
          { value: "host", label: t("hostGame") },
          { value: "guest", label: t("joinGame") },
        ],
        role,
        (next) => next && pickRole(next),
      ),
    /** Shows the state of the connection. If it has failed, a tap tries again. */
    statusBadge(): HTMLElement {
      if (!role || !ENDED.includes(status)) {
        return el("span", { class: "tv-badge tv-linkstatus", text: statusText() });
      }
      const onclick = () => {
        Tavrin.feedback("tap");
        tryAgain();
      };
      const look = { class: "tv-badge tv-linkstatus tv-tap", type: "button", onclick };
      return el("button", look, [Tavrin.icon("refresh", 14), statusText()]);
    },
  };
}
