import type { LinkInfo, LinkRole, LinkStatus } from "../../core/device/link";
import { Tavrin } from "../../core/tavrin";
import { askFirst, type GamePage } from "../page/page";
import { NAME_LENGTH } from "../panels/ask-name";
import type { LinkText } from "./link-texts";

/** What the other phone sent; `t` names its kind. No other field can be trusted. */
export type Payload = Record<string, unknown>;

export interface PhoneLinkOptions {
  /** Whether another role would throw something away. Then the player is asked first. */
  isUnderWay(): boolean;
  /** The player takes another role: nothing of the last match may stand. The link opens after it. */
  onRole(): void;
  /** The phones have found each other, perhaps once more: bring the other one up to date. */
  onConnected(): void;
  onMessage(payload: Payload): void;
  /** What the player sees of the connection has changed. */
  onChange(): void;
}

/**
 * The least wait for a result, in ms. Phones that meet may begin the next match in the same breath: it
 * leaves a notice of a result that is still to be shown, but closes one that has just opened.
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
/** The link is closed or stuck, and does not look for the other phone by itself. */
const ENDED: LinkStatus[] = ["idle", "error", "mismatch"];

/**
 * Joins this phone with another one for a game. One of them hosts it, the other joins; each learns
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

  /** Phones that are apart say nothing: they compare all they have when they meet. */
  function send(payload: Payload): void {
    if (status === "connected") link.send(payload);
  }

  function ending(): Payload[] {
    const stored = ctx.store.get("ending");
    return Array.isArray(stored) ? stored : [];
  }

  function onStatus(next: LinkStatus, nextInfo: LinkInfo | null): void {
    if (!role) return; // the player plays something else by now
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

  /** Opens a link again that has ended. The match stands: the phones compare theirs when they meet. */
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

  // Another app in front leaves the phones connected; only leaving the page parts them.
  window.addEventListener("pagehide", () => role && link.close());
  Tavrin.onResume(tryAgain);

  return {
    isAvailable: link.available,
    open,
    close,
    send,
    ending,
    /**
     * Keeps the messages that ended a match, until the other phone has moved in the next one. They go
     * out again before all else whenever the phones meet: the link may have broken as they left, and
     * whoever has them drops them.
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
    /** How the connection stands. A tap on what has gone wrong tries again. */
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
