import type { BrowserContext, Locator, Page } from "playwright-core";

/** Where a test's clock starts by default: a Friday at noon, local time. */
export const NOON = "2026-11-20T12:00";

const FRAME = 1000 / 60;
/** How often `until` checks, in ms of the page's time. */
const CHECK_MS = 100;
/**
 * `until` gives up when both have passed: this much of the page's time, and of real time, which
 * workers need.
 */
const TIMEOUT_MS = { page: 120_000, real: 30_000 };

/**
 * A page's time, controlled by the test: timers, animation frames, `Date`, `performance.now()` and
 * the timestamps of events stand still until the test moves them. Workers and CSS animations run in
 * real time.
 *
 * The test tool's own clock isn't used: it draws every frame of a long stretch, and a search that
 * runs until its time is up would never end.
 */
export interface Clock {
  /** Lets `ms` pass. Longer `frames`, in ms, let minutes of a real-time game pass quickly. */
  run(ms: number, frames?: number): Promise<void>;
  /**
   * Lets time pass until a check is true or an element is visible. An element of a sheet must also
   * accept presses.
   */
  until(goal: Locator | (() => unknown), frames?: number): Promise<void>;
  /** Sets the device's date, such as "2026-11-21T08:00". No timer runs. */
  setDate(date: string): Promise<void>;
}

interface Works {
  run(ms: number, frames: number): Promise<void>;
  setDate(date: string): void;
}

declare const testClock: Works;

/** Takes control of the time on a profile's pages. A tab keeps its date from page to page. */
export async function installClock(context: BrowserContext, date: string): Promise<void> {
  await context.addInitScript(replaceTime, date);
}

export function clockOf(page: Page): Clock {
  async function run(ms: number, frames = FRAME): Promise<void> {
    try {
      await Promise.all(
        page
          .frames()
          .map((part) => part.evaluate((by) => testClock.run(...by), [ms, frames] as const)),
      );
    } catch (error) {
      if (!/context was destroyed/.test(String(error))) throw error;
      await page.waitForLoadState(); // a timer has opened another page
    }
  }

  async function until(goal: Locator | (() => unknown), frames = FRAME): Promise<void> {
    const isReached = typeof goal === "function" ? goal : () => isReady(goal.first());
    const startedAt = Date.now();
    for (let passed = 0; !(await isReached()); passed += CHECK_MS) {
      if (passed > TIMEOUT_MS.page && Date.now() - startedAt > TIMEOUT_MS.real) {
        throw new Error(`Not within ${passed / 1000} s of the page's time: ${goal}`);
      }
      await run(CHECK_MS, frames);
    }
  }

  return { run, until, setDate: (date) => page.evaluate((to) => testClock.setDate(to), date) };
}

/**
 * Whether an element is visible and, in a dialog that opened by itself, already accepts presses.
 */
async function isReady(goal: Locator): Promise<boolean> {
  return (await goal.isVisible()) && !(await goal.evaluate(isUnseen).catch(() => true));
}

const isUnseen = (node: Element) => node.closest(".tv-scrim--unseen") !== null;

/** Runs on the page before its scripts. */
function replaceTime(firstDate: string): void {
  /**
   * A script that reads the time more often than this without a break is waiting for time to pass,
   * as a search does. From then on, each read moves the time by 1 ms.
   */
  const FREE_READS = 256;
  const KEPT = "test-clock";
  const RealDate = Date;
  const realFrame = requestAnimationFrame.bind(window);
  const tab = location.protocol === "about:" ? null : sessionStorage;

  const timers = new Map<number, { at: number; every?: number; call(): void }>();
  const frames = new Map<number, FrameRequestCallback>();
  let lastId = 0;
  let now = 100; // ms since the page began
  let drawnAt = now;
  let origin = Number(tab?.getItem(KEPT) ?? new RealDate(firstDate)) - now;
  let reads = 0; // by the running script

  function read(): number {
    if (reads++ === 0) queueMicrotask(() => (reads = 0));
    return reads > FREE_READS ? ++now : now;
  }
  const date = () => Math.round(origin + read());
  const keep = () => tab?.setItem(KEPT, String(date()));

  const plan =
    (repeats: boolean) =>
    (handler: (...values: unknown[]) => void, delay?: number, ...values: unknown[]) => {
      const ms = Math.max(1, Number(delay) || 0);
      const every = repeats ? ms : undefined;
      timers.set(++lastId, { at: now + ms, every, call: () => handler(...values) });
      return lastId;
    };

  const channel = new MessageChannel();
  /**
   * Calls a function as the browser does: errors are reported, and promises settle before the next
   * call.
   */
  function task(call: () => void): Promise<unknown> {
    try {
      call();
    } catch (error) {
      reportError(error);
    }
    return new Promise((done) => {
      channel.port1.onmessage = done;
      channel.port2.postMessage(null);
    });
  }

  async function runTimers(end: number): Promise<void> {
    for (;;) {
      const [due] = [...timers]
        .filter(([, { at }]) => at <= end)
        .sort(([, a], [, b]) => a.at - b.at);
      if (!due) break;
      const [id, timer] = due;
      now = Math.max(now, timer.at);
      if (timer.every) timer.at = now + timer.every;
      else timers.delete(id);
      await task(timer.call);
    }
    now = Math.max(now, end);
  }

  async function run(ms: number, frameLength: number): Promise<void> {
    const end = now + ms;
    const nextFrame = () => Math.max(now, drawnAt + frameLength);
    while (nextFrame() <= end + 1e-6) {
      await runTimers(nextFrame());
      drawnAt = now;
      for (const [id, draw] of [...frames]) if (frames.delete(id)) await task(() => draw(drawnAt));
    }
    await runTimers(end);
    keep();
  }

  function setDate(to: string): void {
    origin = Number(new RealDate(to)) - now;
    keep();
  }

  performance.now = read;
  RealDate.now = date;
  const { presses = { ahead: 0 } } = window as { presses?: { ahead: number } };
  const stamps = new WeakMap<Event, number>(); // an event keeps the timestamp of its first read
  Object.defineProperty(Event.prototype, "timeStamp", {
    get() {
      const at = stamps.get(this) ?? now + presses.ahead;
      stamps.set(this, at);
      return at;
    },
  });
  Object.assign(window, {
    testClock: { run, setDate } satisfies Works,
    realFrame,
    Date: new Proxy(RealDate, {
      construct: (real, values) => Reflect.construct(real, values.length ? values : [date()]),
    }),
    setTimeout: plan(false),
    setInterval: plan(true),
    clearTimeout: (id: number) => timers.delete(id),
    clearInterval: (id: number) => timers.delete(id),
    requestAnimationFrame: (draw: FrameRequestCallback) => frames.set(++lastId, draw) && lastId,
    cancelAnimationFrame: (id: number) => frames.delete(id),
  });
}
