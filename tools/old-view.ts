/*
 * Runs an old Chromium and controls it through its debugging protocol, without a test library.
 * `launchOldView` gets the program from a cache or the npm registry, starts it with two extra
 * pipes and returns functions for opening pages and ending it. Commands get a number and wait in a
 * map until the reply with that number arrives. Messages for a page travel inside messages to the
 * browser, so `send` wraps them and `receive` unwraps them. All pages share one process, one
 * counter and one map.
 */
import { execFile, spawn } from "node:child_process";
import { chmodSync, existsSync, mkdirSync, mkdtempSync, renameSync, rmSync } from "node:fs";
import { readdir, readFile, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Readable, Writable } from "node:stream";
import { promisify } from "node:util";
import { brotliDecompressSync } from "node:zlib";
import { ROOT } from "./build/paths";

/** The oldest web view that the games support, and the package that contains it for Linux. */
const VERSION = 70;
/**
 * Change it together with `VERSION`, which names the cache folder: with the same number, a browser
 * that is already there would still be used.
 */
const PACKAGE = "chrome-aws-lambda@1.7.0";

type Values = Record<string, unknown>;

/**
 * A reply has an `id` with a `result` or an `error`; an event has a `method` and no `id`.
 */
interface Message {
  id?: number;
  method?: string;
  params?: Values;
  result?: Values;
  error?: { message: string };
}

/**
 * The two ends of a promise that `send` has returned.
 */
interface Waiting {
  done(result: Values): void;
  fail(error: Error): void;
}

/** A page in the old browser, controlled through the browser's debugging protocol. */
export interface OldPage {
  send(method: string, params?: Values): Promise<Values>;
  /** Evaluates an expression on the page. If it is a promise, waits for its value. */
  run(expression: string): Promise<unknown>;
  /** Changes the size of the window, as turning a phone does. */
  resize(width: number, height: number): Promise<unknown>;
  /** What the page's scripts have thrown so far. */
  errors: string[];
  /**
   * Discards the page and its storage; the browser keeps running.
   */
  close(): Promise<unknown>;
}

/** Returns the path of the browser, which is downloaded the first time. */
async function program(): Promise<string> {
  const home = join(ROOT, "node_modules/.cache/old-views", `${VERSION}`);
  const file = join(home, "chromium");
  // The file gets this name only when it is complete, so its existence is enough.
  if (existsSync(file)) return file;
  mkdirSync(home, { recursive: true });
  // A folder of its own keeps simultaneous downloads apart. It lies within `home`, so the final
  // rename stays on one file system.
  const folder = mkdtempSync(join(home, "new-"));
  const run = promisify(execFile);
  try {
    await run("npm", ["pack", PACKAGE], { cwd: folder });
    // The folder was empty before, so the packed file is its only entry.
    const [packed = ""] = await readdir(folder);
    await run("tar", ["xzf", packed], { cwd: folder });
    const bin = join(folder, "package/bin");
    const name = (await readdir(bin)).find((each) => /^chromium.*\.br$/.test(each)) ?? "chromium";
    const part = join(folder, "chromium");
    await writeFile(part, brotliDecompressSync(await readFile(join(bin, name))));
    chmodSync(part, 0o755);
    // Last, when the file is unpacked and executable: an interrupted run leaves nothing under the
    // final name.
    renameSync(part, file);
  } catch (error) {
    throw new Error(`No Chromium ${VERSION}: ${PACKAGE} could not be downloaded. ${error}`);
  } finally {
    rmSync(folder, { recursive: true });
  }
  return file;
}

/**
 * For a thrown Error, the description includes the stack; `text` is the fallback for values
 * without one.
 */
function toText(exceptionDetails: unknown): string {
  const { exception, text } = exceptionDetails as {
    exception?: { description?: string };
    text: string;
  };
  return exception?.description ?? text;
}

/** Starts the old browser. It is controlled over pipes, as the test tool needs a newer one. */
export async function launchOldView() {
  const file = await program();
  const data = mkdtempSync(join(tmpdir(), "old-view-"));
  const flags = [
    ...["--headless", "--no-sandbox", "--disable-gpu", "--disable-dev-shm-usage"],
    ...["--hide-scrollbars", "--remote-debugging-pipe", `--user-data-dir=${data}`],
    "--font-render-hinting=none", // as on phones; otherwise there are gaps between Persian letters
  ];
  // With `--remote-debugging-pipe`, Chromium reads commands from descriptor 3 and writes to
  // descriptor 4, hence the two pipes after the three ignored streams.
  const child = spawn(file, flags, { stdio: ["ignore", "ignore", "ignore", "pipe", "pipe"] });
  // Created right away, so that `close` also returns if the browser has ended long before.
  const ended = new Promise<void>((done) => child.once("close", () => done()));
  const [, , , input, output] = child.stdio as unknown as [null, null, null, Writable, Readable];
  // The keys are session and number, such as "ABC 7". The browser itself has an empty session, so
  // its keys start with the space.
  const waiting = new Map<string, Waiting>();
  const pages = new Map<unknown, (message: Message) => void>();
  let last = 0;

  // Otherwise callers would wait forever for replies that can't come.
  child.once("close", () => {
    for (const { fail } of waiting.values()) fail(new Error(`Chromium ${VERSION} has ended.`));
  });
  input.on("error", () => {}); // if the browser has ended, the listener above reports it
  // A chunk can end within a message or even within a character, so the bytes are kept undecoded
  // until the zero byte that ends a message. If a chunk has one and a half messages, the half
  // stays here for the next chunk.
  let received = Buffer.alloc(0);
  output.on("data", (bytes: Buffer) => {
    received = Buffer.concat([received, bytes]);
    for (let end = received.indexOf(0); end >= 0; end = received.indexOf(0)) {
      receive("", JSON.parse(received.toString("utf8", 0, end)));
      received = received.subarray(end + 1);
    }
  });

  function receive(session: string, message: Message): void {
    const { id, method, params, result, error } = message;
    // Events have no number, so their key ends in "undefined" and matches nothing.
    const asked = waiting.get(`${session} ${id}`);
    if (asked) {
      waiting.delete(`${session} ${id}`);
      if (error) asked.fail(new Error(error.message));
      else asked.done(result ?? {});
    } else if (method === "Target.receivedMessageFromTarget") {
      // The inner message is a reply or an event of the page, so it takes the same way again, now
      // with its session.
      receive(String(params?.sessionId), JSON.parse(String(params?.message)));
    } else {
      pages.get(session)?.(message);
    }
  }

  function send(method: string, params: Values = {}, session = ""): Promise<Values> {
    const id = ++last;
    const message = JSON.stringify({ id, method, params });
    // The entry is in the map before anything is written, so no reply can come too early.
    const answer = new Promise<Values>((done, fail) => {
      waiting.set(`${session} ${id}`, { done, fail });
    });
    // A page's command number 7 is packed into a browser command number 8. The reply to 8 only
    // concerns the delivery and is ignored, while `answer` waits for 7. The empty `catch` prevents
    // an unhandled rejection when the browser ends, as that fails both.
    if (!session) input.write(`${message}\0`);
    else void send("Target.sendMessageToTarget", { sessionId: session, message }).catch(() => {});
    return answer;
  }

  /** Opens an empty page with its own storage. */
  async function newPage(width: number, height: number): Promise<OldPage> {
    const { browserContextId } = await send("Target.createBrowserContext");
    const blank = { url: "about:blank", browserContextId, width, height };
    const { targetId } = await send("Target.createTarget", blank);
    const session = String((await send("Target.attachToTarget", { targetId })).sessionId);
    const errors: string[] = [];
    // Registered before `Runtime.enable`, which turns on the reports of exceptions, so none is
    // lost.
    pages.set(session, ({ method, params }) => {
      if (method === "Runtime.exceptionThrown") errors.push(toText(params?.exceptionDetails));
    });
    const ask = (method: string, params?: Values) => send(method, params, session);
    await ask("Page.enable");
    await ask("Runtime.enable");
    await ask("Emulation.setTouchEmulationEnabled", { enabled: true });
    return {
      errors,
      send: ask,
      async run(expression) {
        // `returnByValue` delivers the value itself instead of a reference to an object in the
        // page, so it must be serializable.
        const how = { expression, returnByValue: true, awaitPromise: true };
        const { result, exceptionDetails } = await ask("Runtime.evaluate", how);
        if (exceptionDetails) throw new Error(toText(exceptionDetails));
        return (result as { value: unknown }).value;
      },
      resize(width, height) {
        const metrics = { width, height, deviceScaleFactor: 1, mobile: false };
        return ask("Emulation.setDeviceMetricsOverride", metrics);
      },
      close: () => send("Target.disposeBrowserContext", { browserContextId }),
    };
  }

  async function close(): Promise<void> {
    child.kill();
    // The browser may write to its profile until it has ended, so the folder is removed only
    // afterwards.
    await ended;
    rmSync(data, { recursive: true, force: true });
  }

  return { newPage, close };
}
