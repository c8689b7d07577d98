import type { Browser, CDPSession } from "playwright-core";
import { SIZE, storedRecords, type Visitor } from "../browser";

/**
 * A tab that nobody listens to. The test tool follows every request, script and log line of its own
 * pages and gives each a second script world, all on the page's thread: with the processor slowed,
 * that was a third of what a page took to start.
 */
export interface BareTab {
  /** Opens a page of the site, and waits until it has loaded. */
  goto(path: string): Promise<void>;
  /** Runs on every later page before its own scripts. */
  prepare<Arg>(script: (arg: Arg) => void, arg: Arg): Promise<void>;
  evaluate<Result, Arg>(script: (arg: Arg) => Result, arg?: Arg): Promise<Awaited<Result>>;
  /** Makes the processor so many times slower. */
  slowDown(rate: number): Promise<void>;
  close(): Promise<void>;
}

const PATIENCE = 30_000; // ms for any answer of the browser

/**
 * A browser profile for bare tabs, with the app installed as players have it. The test tool leaves alone
 * a profile that it did not make.
 */
export async function bareProfile(browser: Browser, url: string, visitor: Visitor = {}) {
  const root = await browser.newBrowserCDPSession();
  const { browserContextId } = await root.send("Target.createBrowserContext");

  async function open(): Promise<BareTab> {
    const { targetId } = await root.send("Target.createTarget", {
      url: "about:blank",
      browserContextId,
    });
    const { send, next } = await talkTo(root, targetId);
    const { width = SIZE.width, height = SIZE.height, scale = 1, touch = false } = visitor;
    const motion = visitor.motion ? "no-preference" : "reduce";
    await send("Page.enable");
    await send("Emulation.setDeviceMetricsOverride", {
      width,
      height,
      deviceScaleFactor: scale,
      mobile: touch,
    });
    await send("Emulation.setEmulatedMedia", {
      features: [{ name: "prefers-reduced-motion", value: motion }],
    });
    return {
      async goto(path) {
        await Promise.all([
          next("Page.loadEventFired"),
          send("Page.navigate", { url: new URL(path, url).href }),
        ]);
      },
      async prepare(script, arg) {
        await send("Page.addScriptToEvaluateOnNewDocument", { source: call(script, arg) });
      },
      async evaluate(script, arg) {
        const { result, exceptionDetails } = await send("Runtime.evaluate", {
          expression: call(script, arg),
          awaitPromise: true,
          returnByValue: true,
        });
        if (exceptionDetails) throw new Error(result?.description);
        return result?.value as never;
      },
      slowDown: async (rate) => void (await send("Emulation.setCPUThrottlingRate", { rate })),
      close: async () => void (await root.send("Target.closeTarget", { targetId })),
    };
  }

  /** A tab in which the storage is as the visitor brings it, whatever earlier tabs have stored. */
  async function openAnew(): Promise<BareTab> {
    const before = await open();
    await before.goto("empty.html");
    await before.evaluate(
      (records) => {
        localStorage.clear();
        for (const { name, value } of records) localStorage.setItem(name, value);
      },
      await storedRecords(url, visitor),
    );
    await before.close();
    return open();
  }

  // the home page installs the app, and from then on the worker answers
  const first = await open();
  await first.goto("index.html");
  await first.evaluate(async () => void (await navigator.serviceWorker.ready));
  await first.close();

  async function close(): Promise<void> {
    await root.send("Target.disposeBrowserContext", { browserContextId });
    await root.detach();
  }

  return { open: openAnew, close };
}

/** The source of a call. The tools' own compiler wraps functions in `__name`. */
const call = (script: (arg: never) => unknown, arg: unknown): string =>
  `((__name) => (${script})(${JSON.stringify(arg)}))((named) => named)`;

/** An answer, by the number of its question, or news, by its name. */
interface Message {
  id?: number;
  method?: string;
  error?: { message: string };
  result?: { result?: { value?: unknown; description?: string }; exceptionDetails?: object };
}

/** The browser's own protocol, spoken with one tab. */
async function talkTo(root: CDPSession, targetId: string) {
  const { sessionId } = await root.send("Target.attachToTarget", { targetId });
  let asked = 0;

  function next(wanted: number | string, what = wanted): Promise<Message> {
    return new Promise((resolve, reject) => {
      const timer = setTimeout(() => reject(new Error(`Waited in vain for ${what}`)), PATIENCE);
      root.on("Target.receivedMessageFromTarget", function hear(heard) {
        const message = JSON.parse(heard.message) as Message;
        if (heard.sessionId !== sessionId || (message.id ?? message.method) !== wanted) return;
        root.off("Target.receivedMessageFromTarget", hear);
        clearTimeout(timer);
        resolve(message);
      });
    });
  }

  async function send(method: string, params: object = {}) {
    const id = ++asked;
    const message = JSON.stringify({ id, method, params });
    const [{ error, result = {} }] = await Promise.all([
      next(id, method),
      root.send("Target.sendMessageToTarget", { sessionId, message }),
    ]);
    if (error) throw new Error(`${method}: ${error.message}`);
    return result;
  }

  return { send, next };
}
