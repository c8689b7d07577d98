/** Delay before a search in the page itself, so that the browser first paints whose turn it is. */
const PAINT_DELAY_MS = 60;

type Search = (...question: never[]) => unknown;

/**
 * Runs one function of an engine in a background worker, so that a long search never blocks the
 * page. Its arguments and its answer are plain data. Where workers don't run, the search runs in
 * the page.
 *
 *     const bot = makeWorkerBot(ChessBotFactory, "think");
 *     bot.ask([fen, earlier, { level }], (answer) => play(answer));
 */
export function makeWorkerBot<Member extends string, Engine extends Record<Member, Search>>(
  factory: () => Engine,
  member: Member,
) {
  type Question = Parameters<Engine[Member]>;
  type Answer = ReturnType<Engine[Member]>;

  let worker: Worker | null | false = null; // null: not started yet; false: workers don't run here
  let localEngine: Engine | null = null;
  let lastId = 0;
  let awaited: { id: number; question: Question; take(answer: Answer): void } | null = null;

  function reply(id: number, answer: Answer): void {
    if (awaited?.id !== id) return;
    const { take } = awaited;
    awaited = null;
    take(answer);
  }

  function runLocal(id: number): void {
    setTimeout(() => {
      if (awaited?.id !== id) return;
      localEngine ??= factory();
      reply(id, localEngine[member](...awaited.question) as Answer);
    }, PAINT_DELAY_MS);
  }

  function startWorker(): Worker | false {
    try {
      const script = new Blob([workerText(factory, member)], { type: "text/javascript" });
      const started = new Worker(URL.createObjectURL(script));
      started.onmessage = ({ data }) => reply(data.id, data.r);
      started.onerror = (event) => {
        event.preventDefault();
        started.terminate();
        worker = false;
        if (awaited) runLocal(awaited.id);
      };
      return started;
    } catch {
      return false;
    }
  }

  return {
    /**
     * Passes the answer to `take`, later and once, unless another `ask` or `cancel` comes first.
     */
    ask(question: Question, take: (answer: Answer) => void): void {
      const id = ++lastId;
      awaited = { id, question, take };
      worker ??= startWorker();
      if (worker) worker.postMessage({ id, question });
      else runLocal(id);
    },
    /** Ignores the answer to come. The search itself runs on to its end. */
    cancel(): void {
      awaited = null;
    },
  };
}

/** The worker's script: it loads the game's engine script and answers questions. */
function workerText(factory: () => unknown, member: string): string {
  const isItsName = (key: string) =>
    key.endsWith("Factory") && Reflect.get(window, key) === factory;
  const name = Object.keys(window).find(isItsName);
  if (!name) throw new Error("The factory is not one of an engine script.");
  return `importScripts(${JSON.stringify(new URL("engine.js", location.href))});
(function (engine) {
  onmessage = function (event) {
    postMessage({ id: event.data.id, r: engine.${member}.apply(engine, event.data.question) });
  };
})(${name}());`;
}
