import type { Browser, CDPSession } from "playwright-core";
import { SIZE, storedRecords, type Visitor } from "../browser";

/**
 * A tab that the test tool doesn't observe. In its own pages, the tool follows every request,
 * script and log line and adds a second script context, all on the page's thread. With a slowed
 * processor, that was a third of the time that a page took to start.
 */
export interface BareTab {
  /** Opens a page of the site, and waits until it has loaded. */
  goto(path: string): Promise<void>;
  /** Makes a script run on every later page, before the page's own scripts. */
  prepare<Arg>(script: (arg: Arg) => void, arg: Arg): Promise<void>;
  evaluate<Result, Arg>(script: (arg: Arg) => Result, arg?: Arg): Promise<Awaited<Result>>;
  /** Makes the processor `rate` times slower. */
  slowDown(rate: number): Promise<void>;
  close(): Promise<void>;
}

const ANSWER_LIMIT_MS = 30_000;

/**
 * Creates a browser profile for bare tabs, with the app installed as players have it. The test tool
 * doesn't observe profiles that it hasn't created itself.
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

  /** Opens a tab after resetting the storage to the visitor's records. */
  async function openReset(): Promise<BareTab> {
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

  // the home page installs the service worker, which then serves all later pages
  const first = await open();
  await first.goto("index.html");
  await first.evaluate(async () => void (await navigator.serviceWorker.ready));
  await first.close();

  async function close(): Promise<void> {
    await root.send("Target.disposeBrowserContext", { browserContextId });
    await root.detach();
  }

  return { open: openReset, close };
}

/** The source code that calls a script. The tools' compiler wraps functions in `__name`. */
const call = (script: (arg: never) => unknown, arg: unknown): string =>
  `((__name) => (${script})(${JSON.stringify(arg)}))((named) => named)`;

/** An answer, with the id of its request, or an event, with its name in `method`. */
interface Message {
  id?: number;
  method?: string;
  error?: { message: string };
  result?: { result?: { value?: unknown; description?: string }; exceptionDetails?: object };
}

/** Connects to one tab through the browser's debugging protocol. */
async function talkTo(root: CDPSession, targetId: string) {
  const { sessionId } = await root.send("Target.attachToTarget", { targetId });
  let asked = 0;

  function next(wanted: number | string, what = wanted): Promise<Message> {
    return new Promise((resolve, reject) => {
      const timer = setTimeout(
        () => reject(new Error(`The browser didn't answer: ${what}`)),
        ANSWER_LIMIT_MS,
      );
      root.on("Target.receivedMessageFromTarget", function onReceived(received) {
        const message = JSON.parse(received.message) as Message;
        if (received.sessionId !== sessionId || (message.id ?? message.method) !== wanted) return;
        root.off("Target.receivedMessageFromTarget", onReceived);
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
