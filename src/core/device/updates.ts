/** `new`: installed and waiting to take over; `downloading`: still installing at the time limit. */
export type UpdateResult = "new" | "latest" | "failed" | "downloading";

/**
 * The update check that the player starts by hand. The home page fills in the fields that this
 * check shares with the automatic one. On all other pages, `supported` stays false.
 */
export interface Updates {
  supported: boolean;
  /** The registration of the service worker that keeps the app's files offline. */
  ready: Promise<ServiceWorkerRegistration> | null;
  sw: ServiceWorkerContainer | null;
  /** The new worker that is waiting to take over. */
  worker: ServiceWorker | null;
  onFound: ((worker: ServiceWorker) => void) | null;
  onApply: ((worker: ServiceWorker) => void) | null;
  updateLimitMs: number;
  installLimitMs: number;
  /** Offers an installed worker as an update. Returns false if it is the first one ever installed. */
  found(worker: ServiceWorker | null): boolean;
  check(): Promise<UpdateResult>;
  /** Waits for a worker to finish installing. */
  settle(worker: ServiceWorker): Promise<UpdateResult>;
  apply(): void;
}

export function makeUpdates(): Updates {
  const updates: Updates = {
    supported: false,
    ready: null,
    sw: null,
    worker: null,
    onFound: null,
    onApply: null,
    updateLimitMs: 20_000,
    installLimitMs: 120_000,
    found,
    check,
    settle,
    apply,
  };

  function found(worker: ServiceWorker | null): boolean {
    if (!worker || !updates.sw?.controller) return false;
    updates.worker = worker;
    updates.onFound?.(worker);
    return true;
  }

  async function check(): Promise<UpdateResult> {
    if (!updates.supported || !updates.ready) return "failed";
    if (updates.worker) return "new";
    try {
      const registration = await updates.ready;
      await within(updates.updateLimitMs, registration.update());
      const worker = registration.waiting ?? registration.installing;
      return worker ? await settle(worker) : "latest";
    } catch {
      return "failed";
    }
  }

  async function settle(worker: ServiceWorker): Promise<UpdateResult> {
    const result = await installed(worker, updates.installLimitMs);
    return result === "new" && !found(worker) ? "latest" : result;
  }

  function apply(): void {
    if (updates.worker) updates.onApply?.(updates.worker);
  }

  return updates;
}

const INSTALLED = ["installed", "activating", "activated"];

/** Waits until a worker has been installed or discarded, or until the time limit. */
function installed(worker: ServiceWorker, limitMs: number): Promise<UpdateResult> {
  return new Promise((resolve) => {
    const look = () => {
      if (INSTALLED.includes(worker.state)) resolve("new");
      else if (worker.state === "redundant") resolve("failed");
    };
    worker.addEventListener("statechange", look);
    setTimeout(() => resolve(worker.state === "installing" ? "downloading" : "failed"), limitMs);
    look();
  });
}

function within<T>(ms: number, work: Promise<T>): Promise<T> {
  const late = new Promise<never>((_, reject) => setTimeout(reject, ms));
  return Promise.race([work, late]);
}
