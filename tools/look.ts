/*
 * Photographs pages of the site in a real browser, from the command line. Each page is combined
 * with each chosen size, theme and language into a list of shots, which four workers take from a
 * shared queue while a local server delivers the site. Each picture is saved as soon as it is
 * taken, and several are finally joined on a sheet. The top-level code runs in order, and the
 * functions below it read its `values`, `tokens`, `server` and `out`, so these must be set before
 * the workers start.
 */
import { existsSync } from "node:fs";
import { mkdir, readFile, writeFile } from "node:fs/promises";
import { join, relative, resolve } from "node:path";
import { parseArgs } from "node:util";
import type { Browser, Page } from "playwright-core";
import { launchBrowser, settled, type Visitor, visit, watchFaults } from "./browser";
import { ROOT, SOURCE } from "./build/paths";
import { makeSite } from "./build/site";
import { answer, listen } from "./server";

/**
 * Width and height in page pixels, in the same form that `--size` accepts directly. The names also
 * appear in the help and make up the sizes of `--all`.
 */
const SIZES: Record<string, string> = {
  small: "360x640",
  phone: "390x844",
  side: "844x390",
  wide: "1280x800",
};

/**
 * `values` groups repeated options by name, which loses the order between, say, a tap and a key.
 * `tokens` keeps the order of the command line, and `take` replays the actions from it.
 */
const { values, positionals, tokens } = parseArgs({
  allowPositionals: true,
  tokens: true,
  options: {
    size: { type: "string", default: "phone" },
    theme: { type: "string", default: "light" },
    lang: { type: "string", default: "fa" },
    all: { type: "boolean", default: false },
    tap: { type: "string", multiple: true },
    key: { type: "string", multiple: true },
    run: { type: "string", multiple: true },
    wait: { type: "string", multiple: true },
    state: { type: "string" },
    newcomer: { type: "boolean", default: false },
    motion: { type: "boolean", default: false },
    full: { type: "boolean", default: false },
    scale: { type: "string", default: "1" },
    out: { type: "string", default: "out/look" },
    help: { type: "boolean", default: false },
  },
});

if (values.help || !positionals.length) {
  console.log(`npm run look -- PAGE... [options]

Takes pictures of pages. If there are several, it also puts them together on one sheet. A page is
"home", a game's id or a path, and can have a query: lights, "lights?daily=2026-11-01",
dev/components.html

  --size LIST     ${Object.keys(SIZES).join(", ")} or WIDTHxHEIGHT (phone)
  --theme LIST    light, dark (light)
  --lang LIST     fa, en, zh, de, es, pl, fr, ar, hi (fa)
  --all           every named size, both themes, Persian and English

  Before the picture is taken, in the given order:
  --tap WHERE     a selector, 'text="Exactly this"' or X,Y
  --key KEY       such as ArrowLeft or Control+z
  --run SCRIPT    JavaScript on the page
  --wait MS

  --state JSON    stored records, or a file with them: {"app.coins": 500, "lights.session": {...}}
  --newcomer      with the welcome or the tutorial
  --motion        with animations
  --full          the whole page, not only its visible part
  --scale N       device pixels per page pixel (1)
  --out DIR       (out/look)`);
  process.exit(values.help ? 0 : 1);
}

const list = (text: string) => text.split(",").filter(Boolean);
/**
 * `--all` takes precedence over the three lists.
 */
const sizes = values.all ? Object.keys(SIZES) : list(values.size);
const themes = values.all ? ["light", "dark"] : list(values.theme);
const langs = values.all ? ["fa", "en"] : list(values.lang);

interface Shot {
  name: string;
  path: string;
  visitor: Visitor;
}

/**
 * Read once, before anything starts; all shots share the same records.
 */
const stored = await readState(values.state);
const shots: Shot[] = positionals.flatMap((page) =>
  sizes.flatMap((size) =>
    themes.flatMap((theme) =>
      langs.map((lang) => {
        // "390x844" gives 390 and 844. An unknown name gives NaN, which stops the run before the
        // server or browser is started.
        const [width, height] = (SIZES[size] ?? size).split("x").map(Number);
        if (!width || !height) throw new Error(`No such size: ${size}`);
        // Also the file name, so characters such as slashes and question marks must go:
        // dev/components.html becomes dev-components-html-phone-light-fa.
        const name = [page.replace(/[^\w-]+/g, "-"), size, theme, lang].join("-");
        // Below a width of 1000 the visitor has a touch screen, so of the named sizes only `wide`
        // has none. The seed is the same for all shots.
        const visitor: Visitor = {
          lang,
          theme: theme === "dark" ? "dark" : "light",
          width,
          height,
          scale: Number(values.scale),
          touch: width < 1000,
          motion: values.motion,
          newcomer: values.newcomer,
          seed: 1,
          stored,
        };
        return { name, path: pagePath(page), visitor };
      }),
    ),
  ),
);

/**
 * Relative to the project's root, not to the current folder.
 */
const out = resolve(ROOT, values.out);
await mkdir(out, { recursive: true });
/**
 * Without a port, `listen` takes any free one, so this can run beside `npm start`.
 */
const server = await listen(answer(makeSite({ minify: true, dev: true })));
const browser = await launchBrowser();
try {
  const pictures: { name: string; png: Buffer }[] = [];
  // A copy, because the workers empty it while `shots` must keep its order for `indexOf`.
  const waiting = [...shots];
  const worker = async () => {
    // `shift` runs without a pause between looking and taking, so no two workers get the same
    // shot.
    for (let shot = waiting.shift(); shot; shot = waiting.shift()) {
      const png = await take(browser, shot);
      // Stored by the shot's position, as the workers finish in any order but the sheet should
      // follow the command line.
      pictures[shots.indexOf(shot)] = { name: shot.name, png };
      await save(shot.name, png);
    }
  };
  // The first failure rejects this at once, and the `finally` block then closes the browser under
  // the other workers.
  await Promise.all([worker(), worker(), worker(), worker()]);
  if (pictures.length > 1) await save("sheet", await contactSheet(browser, pictures));
} finally {
  await browser.close();
  server.close();
}

function pagePath(page: string): string {
  // The lookahead splits before the mark and keeps it: "lights?daily" gives "lights" and "?daily",
  // so the query can simply be appended again.
  const [base = "", query] = page.split(/(?=[?#])/, 2);
  // A folder with a page.ts makes it a game; anything else is used as a path.
  const isGame = existsSync(join(SOURCE, "games", base, "page.ts"));
  const path = base === "home" ? "" : isGame ? `games/${base}/index.html` : base;
  return path + (query ?? "");
}

async function readState(state: string | undefined): Promise<Record<string, unknown>> {
  // Text that starts with a brace is the JSON itself; other text is the name of a file.
  if (!state) return {};
  return JSON.parse(state.startsWith("{") ? state : await readFile(state, "utf8"));
}

async function take(browser: Browser, { name, path, visitor }: Shot): Promise<Buffer> {
  const context = await visit(browser, server.url, visitor);
  const page = await context.newPage();
  page.setDefaultTimeout(15_000); // when looking for an element to tap
  page.setDefaultNavigationTimeout(90_000); // the first visit waits for the build
  // Must come before `goto`, or faults during loading would be missed.
  const faults = watchFaults(page);
  const response = await page.goto(path);
  if (response?.status() === 404) throw new Error(`There is no page ${path}`);
  await settled(page);
  // Goes through all options, including `--size` and the like; `act` does nothing for names that
  // aren't actions. Flags have no value and are skipped.
  for (const token of tokens) {
    if (token.kind === "option" && token.value) await act(page, token.name, token.value);
  }
  // The actions may have started changes of their own.
  await settled(page);
  if (values.full) await showUnseen(page);
  const png = await page.screenshot({ fullPage: values.full });
  await context.close();
  // The set drops repetitions of the same message.
  for (const fault of new Set(faults)) console.error(`${name}: ${fault}`);
  return png;
}

/** Shows what a page leaves out until the player scrolls to it. */
async function showUnseen(page: Page): Promise<void> {
  await page.addStyleTag({ content: "* { content-visibility: visible !important }" });
  // Lazy images outside the window might not have loaded yet. Waiting for `decode` ensures that
  // they are ready to be drawn; it rejects if an image is broken, and then the shot fails.
  await page.evaluate(() => {
    for (const image of document.images) image.loading = "eager";
    return Promise.all(Array.from(document.images, (image) => image.decode()));
  });
}

async function act(page: Page, action: string, value: string): Promise<void> {
  // "120,300" is a point. A selector gives NaN and goes to `locator` instead. Both numbers must be
  // other than 0 to count as a point.
  const [x, y] = value.split(",").map(Number);
  if (action === "tap" && x && y) await page.mouse.click(x, y);
  else if (action === "tap") await page.locator(value).first().click();
  else if (action === "key") await page.keyboard.press(value);
  else if (action === "run") await page.evaluate(value);
  else if (action === "wait") await page.waitForTimeout(Number(value));
}

/** Puts all pictures on one sheet, each below its name. The browser does the layout. */
async function contactSheet(
  browser: Browser,
  pictures: { name: string; png: Buffer }[],
): Promise<Buffer> {
  // Four pictures of the greatest width fit in a row: 4 * 418 + 3 * 8 between them + 2 * 8 of
  // padding = 1712. The height hardly matters, as the picture is taken of the whole element.
  const page = await browser.newPage({ viewport: { width: 1720, height: 100 } });
  // The pictures are embedded as data, so the sheet needs no server.
  const figures = pictures.map(
    ({ name, png }) =>
      `<figure>${name}<img src="data:image/png;base64,${png.toString("base64")}"></figure>`,
  );
  await page.setContent(`<style>
    main { display: inline-flex; flex-wrap: wrap; gap: 8px; padding: 8px; background: #888 }
    body { margin: 0 }
    figure { margin: 0; font: 12px sans-serif }
    img { display: block; max-height: 400px; max-width: 418px }
  </style><main>${figures.join("")}</main>`);
  return page.locator("main").screenshot();
}

async function save(name: string, png: Buffer): Promise<void> {
  const file = join(out, `${name}.png`);
  await writeFile(file, png);
  console.log(relative(process.cwd(), file));
}
