import type { LinkInfo, LinkRole, LinkStatus } from "../../core/device/link";
import { Tavrin } from "../../core/tavrin";
import type { GamePage } from "../page/page";
import { NAME_LENGTH } from "../panels/ask-name";
import type { LinkText } from "./link-texts";

/** What the other phone sent; `t` names its kind. No other field can be trusted. */
export type Payload = Record<string, unknown>;

export interface PhoneLinkOptions {
  /** The player takes a role, or tries again: begin a new match. The link opens after it. */
  onRole(): void;
  /** The phones have found each other, perhaps once more: bring the other one up to date. */
  onConnected(): void;
  onMessage(payload: Payload): void;
  /** What the player sees of the connection has changed. */
  onChange(): void;
}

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
/** The link is closed or stuck; taking the same role again tries anew. */
const ENDED: LinkStatus[] = ["idle", "error", "mismatch"];

/**
 * Joins this phone with another one for a game. One of them hosts it, the other joins; each learns
 * the other player's name.
 */
export function makePhoneLink(
  { about, t }: GamePage<LinkText | "linkPick">,
  options: PhoneLinkOptions,
) {
  const { el, ui, link } = Tavrin;
  let role: LinkRole | null = null;
  let status: LinkStatus = "idle";
  let info: LinkInfo | null = null;
  let peerName = "";

  const playerName = () => Tavrin.state.profile.name;

  function onStatus(next: LinkStatus, nextInfo: LinkInfo | null): void {
    if (!role) return; // the player plays something else by now
    status = next;
    info = nextInfo;
    if (status === "connected") {
      link.send({ t: "name", name: playerName() });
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

  function pickRole(next: LinkRole): void {
    if (next === role && !ENDED.includes(status)) return;
    options.onRole();
    open(next);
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
  Tavrin.onResume(() => role && link.status === "idle" && open(role));

  return {
    isAvailable: link.available,
    open,
    close,
    send: (payload: Payload): void => void link.send(payload),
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
    statusBadge: (): HTMLElement =>
      el("p", { class: "tv-badge tv-linkstatus", text: statusText() }),
  };
}
