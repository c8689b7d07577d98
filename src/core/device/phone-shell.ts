/**
 * The native app around the web view. Only this file knows the global names of the app's bridges.
 * In a browser, none of them exists.
 *
 * Older apps may lack a bridge or some of its functions, and any call may fail. Callers must handle
 * that, and do without the feature.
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

/** The platform's games service. Its answers are checked where they are used. */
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

/** What the native app adds to the page's global object, and the browser's name. */
export interface ShellGlobals {
  /** Exists if, and only if, the page runs inside the native app. */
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
