import type { AppStore } from "../player/state";
import type { Shell } from "./phone-shell";
import { readTab, writeTab } from "./tab";

interface WebAppNeeds {
  ui: {
    updateBar(onGo: () => void): unknown;
    updateWait(): void;
    installBar: { (onGo: () => unknown, onNo: () => void): unknown; close(): void };
  };
  updates: {
    supported: boolean;
    sw: ServiceWorkerContainer | null;
    ready: Promise<ServiceWorkerRegistration> | null;
    onFound: ((worker: ServiceWorker) => void) | null;
    onApply: ((worker: ServiceWorker) => void) | null;
    worker: ServiceWorker | null;
    found(worker: ServiceWorker): boolean;
    apply(): void;
  };
}

/** The browser's offer to install the app, held back until the player asks for it. */
interface InstallPrompt extends Event {
  prompt(): Promise<unknown>;
  userChoice: Promise<unknown>;
}

const CHECK_PAUSE_MS = 300_000; // at least, between two checks for a new version
const RELOAD_AFTER_MS = 2500; // then the page reloads, even if the new version hasn't taken over

/**
 * Session storage key: how often the page has reloaded while the version that the player accepted
 * was still waiting. Browsers let the old worker finish its work first, so that the old version
 * served those pages again.
 */
const EARLY_LOADS = "tavrin.updating";
const MAX_EARLY_LOADS = 4; // then the player is asked again

/** For the home page: offers to install the app, and keeps its files for offline use. */
export function makeWebApp(core: WebAppNeeds, app: AppStore, shell: Shell) {
  /** Shows our own bar in place of the browser's offer to install the app. */
  function installOffer(win?: Window | null): void {
    if (!win?.addEventListener || shell.native) return;
    win.addEventListener("beforeinstallprompt", (event) => {
      if (app.store.get("installNo") === true) return;
      event.preventDefault(); // or else the browser would show its own bar, too
      core.ui.installBar(
        async () => {
          const question = event as InstallPrompt;
          await question.prompt();
          await question.userChoice;
        },
        () => app.store.set("installNo", true),
      );
    });
    win.addEventListener("appinstalled", () => core.ui.installBar.close());
  }

  /**
   * Registers the service worker that keeps all files offline, and checks for new versions. A new
   * version waits until the player accepts it; then the page reloads.
   */
  function keepOffline(win: Window): void {
    const workers = win.navigator.serviceWorker;
    if (shell.native || !workers || !isSecure(win.location)) return;
    const { updates } = core;
    const isFirstInstall = !workers.controller;
    let earlyLoads = 0;
    let hasOffered = false;
    let isReloading = false;
    let lastCheck = 0;

    function reload(): void {
      if (isReloading) return;
      isReloading = true;
      win.location.reload();
    }

    function apply(worker: ServiceWorker): void {
      core.ui.updateWait();
      // if the player goes back in history now, the browser may later restore this page as it was
      win.addEventListener("pageshow", () => win.location.reload());
      worker.postMessage({ type: "skipWaiting" });
      setTimeout(() => {
        const newest = updates.worker ?? worker; // a newer one may have replaced it since the tap
        if (newest.state === "installed") writeTab(EARLY_LOADS, String(earlyLoads + 1));
        reload();
      }, RELOAD_AFTER_MS);
    }

    /** Completes an update that the player accepted on the page before this one. */
    function finishUpdate({ waiting }: ServiceWorkerRegistration): void {
      const loads = Number(readTab(EARLY_LOADS));
      writeTab(EARLY_LOADS, null);
      if (!loads || (waiting && loads >= MAX_EARLY_LOADS)) return;
      earlyLoads = loads;
      hasOffered = true;
      if (waiting) apply(waiting);
      else reload(); // it took over while this page was loading, before there was a listener
    }

    function offer(): void {
      if (hasOffered) return;
      hasOffered = true;
      core.ui.updateBar(updates.apply); // when the player taps, a newer version may be waiting
    }

    function watch(registration: ServiceWorkerRegistration): void {
      const awaitInstall = () => {
        const worker = registration.installing;
        worker?.addEventListener("statechange", () => {
          if (worker.state === "installed") updates.found(worker);
        });
      };
      const check = () => {
        lastCheck = Date.now();
        registration.update().catch(ignore);
      };
      finishUpdate(registration);
      if (registration.waiting) updates.found(registration.waiting);
      awaitInstall(); // the browser may have found one before the listener was added
      registration.addEventListener("updatefound", awaitInstall);
      win.document.addEventListener("visibilitychange", () => {
        if (win.document.hidden || hasOffered || Date.now() - lastCheck < CHECK_PAUSE_MS) return;
        check();
      });
      check();
    }

    workers.addEventListener("controllerchange", () => {
      if (!isFirstInstall) reload();
    });
    updates.supported = true;
    updates.sw = workers;
    updates.onFound = offer;
    updates.onApply = apply;
    updates.ready = loaded(win).then(() =>
      workers.register("sw.js", { scope: "./", updateViaCache: "none" }),
    );
    updates.ready.then(watch).catch(ignore);
  }

  return { installOffer, keepOffline };
}

/** Whether the page has an origin on which browsers allow service workers. */
const isSecure = ({ protocol, hostname }: Location): boolean =>
  protocol === "https:" || hostname === "localhost" || hostname === "127.0.0.1";

/** Resolves in a later task than the page's `load` event, so that the page can draw first. */
const loaded = (win: Window): Promise<unknown> =>
  win.document.readyState === "complete"
    ? Promise.resolve()
    : new Promise((done) => win.addEventListener("load", () => setTimeout(done), { once: true }));

function ignore(): void {
  // the app also works without the service worker
}
