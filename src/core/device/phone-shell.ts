/**
 * The native app around the web view. This is the only file that knows the names under which the
 * app's bridges appear on the page; in a browser none of them exists.
 *
 * A bridge or an operation may be missing (older apps) and any call may fail, so callers use them
 * guarded and leave their feature off.
 */

/** The system bars. */
export interface BarsBridge {
  setDark?(dark: boolean): void;
  setImmersive?(on: boolean): void;
  isImmersive?(): boolean;
}

/** Sharing and saving pictures; a picture is a PNG as Base64 text. */
export interface ImageBridge {
  shareImage?(png: string, text: string): boolean;
  canSave?(): boolean;
  saveImage?(png: string): boolean;
}

export type TransportEvent =
  | { type: "connected" | "disconnected"; id: string }
  | { type: "error"; message?: string }
  | { type: "message"; id: string; data: string };

export interface Subscription {
  remove(): unknown;
}

/** Short-range connections between two phones. */
export interface NearbyPlugin {
  addListener(
    event: "link",
    listener: (event: TransportEvent) => void,
  ): Subscription | Promise<Subscription>;
  start(options: { role: "host" | "guest"; service: string; name: string }): Promise<unknown>;
  send(message: { id: string; data: string }): Promise<unknown>;
  stop(): Promise<unknown>;
}

/** The platform's games service. What it answers is checked where it is used. */
export interface GamesPlugin {
  status(): Promise<unknown>;
  signIn(): Promise<unknown>;
  load(save: { name: string }): Promise<unknown>;
  save(save: { name: string; data: string; description: string }): Promise<unknown>;
  submitScore?(entry: { score: number }): Promise<unknown>;
  loadScores?(range: { max: number }): Promise<unknown>;
  showLeaderboard?(options: object): Promise<unknown>;
}

export interface Plugins {
  TavrinNearby: NearbyPlugin;
  TavrinGames: GamesPlugin;
}

/** The page's global object, as far as the native app extends it. */
export interface ShellGlobals {
  /** Its presence alone says that the page runs inside the native app. */
  TavrinShell?: { plugins?: Partial<Plugins> };
  TavrinBars?: BarsBridge;
  TavrinAndroid?: ImageBridge;
  navigator?: { userAgent?: string };
}

export function makeShell(page: ShellGlobals) {
  return {
    native: Boolean(page.TavrinShell),
    /** The store edition, which has the games service and the two-phone link. */
    plus: /\bTavrinPlus\b/.test(page.navigator?.userAgent ?? ""),
    bars: page.TavrinBars ?? null,
    images: page.TavrinAndroid ?? null,
    plugin: <Name extends keyof Plugins>(name: Name): Plugins[Name] | null =>
      page.TavrinShell?.plugins?.[name] ?? null,
  };
}

export type Shell = ReturnType<typeof makeShell>;
