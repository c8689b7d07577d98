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

/** The browser's question whether to install the app, held back until the player asks for it. */
interface InstallPrompt extends Event {
  prompt(): Promise<unknown>;
  userChoice: Promise<unknown>;
}

const CHECK_EVERY = 300_000; // ms between two looks for a new version, at least
const RELOAD_BY = 2500; // ms after which the page loads anew, whoever is in charge

/**
 * How often the page has loaded anew while the version that the player took was still waiting. A
 * browser lets the old worker finish its work first, and such a load is the old version's again.
 */
const EARLY_LOADS = "tavrin.updating";
const MOST_EARLY_LOADS = 4; // then the player is asked anew

/** What a browser gives the home page: the app can be installed, and its files are kept offline. */
export function makeWebApp(core: WebAppNeeds, app: AppStore, shell: Shell) {
  /** Shows the browser's offer to install the app as a bar of our own. */
  function installOffer(win?: Window | null): void {
    if (!win?.addEventListener || shell.native) return;
    win.addEventListener("beforeinstallprompt", (event) => {
      if (app.store.get("installNo") === true) return;
      event.preventDefault(); // else the browser would show a bar too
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
   * Registers the worker that keeps every file offline, and watches for new versions. One that has
   * arrived waits until the player takes it; then the page loads anew.
   */
  function keepOffline(win: Window): void {
    const workers = win.navigator.serviceWorker;
    if (shell.native || !workers || !isSecure(win.location)) return;
    const { updates } = core;
    const firstInstall = !workers.controller;
    let earlyLoads = 0;
    let offered = false;
    let reloading = false;
    let lastCheck = 0;

    function reload(): void {
      if (reloading) return;
      reloading = true;
      win.location.reload();
    }

    function apply(worker: ServiceWorker): void {
      core.ui.updateWait();
      // whoever goes back meanwhile may return to this page as they left it
      win.addEventListener("pageshow", () => win.location.reload());
      worker.postMessage({ type: "skipWaiting" });
      setTimeout(() => {
        const newest = updates.worker ?? worker; // one may have replaced it since the tap
        if (newest.state === "installed") writeTab(EARLY_LOADS, String(earlyLoads + 1));
        reload();
      }, RELOAD_BY);
    }

    /** Sees an update through, if the page before this one began one. */
    function finishUpdate({ waiting }: ServiceWorkerRegistration): void {
      const loads = Number(readTab(EARLY_LOADS));
      writeTab(EARLY_LOADS, null);
      if (!loads || (waiting && loads >= MOST_EARLY_LOADS)) return;
      earlyLoads = loads;
      offered = true;
      if (waiting) apply(waiting);
      else reload(); // it took over while this page was loading, before anybody listened
    }

    function offer(): void {
      if (offered) return;
      offered = true;
      core.ui.updateBar(updates.apply); // by the tap, a newer version may be the one that waits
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
      awaitInstall(); // the browser may have found one before this page listened
      registration.addEventListener("updatefound", awaitInstall);
      win.document.addEventListener("visibilitychange", () => {
        if (win.document.hidden || offered || Date.now() - lastCheck < CHECK_EVERY) return;
        check();
      });
      check();
    }

    workers.addEventListener("controllerchange", () => {
      if (!firstInstall) reload();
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

/** Browsers give workers to these origins only. */
const isSecure = ({ protocol, hostname }: Location): boolean =>
  protocol === "https:" || hostname === "localhost" || hostname === "127.0.0.1";

/** Settles behind the frame that the page draws when it has loaded. */
const loaded = (win: Window): Promise<unknown> =>
  win.document.readyState === "complete"
    ? Promise.resolve()
    : new Promise((done) => win.addEventListener("load", () => setTimeout(done), { once: true }));

function ignore(): void {
  // the app runs on without the worker
}
