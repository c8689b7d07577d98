import { watch } from "node:fs";
import type { ServerResponse } from "node:http";
import { resolve } from "node:path";
import { parseArgs } from "node:util";
import { faultText } from "./build/fault";
import { ROOT, SOURCE } from "./build/paths";
import { makeSite, writeSite } from "./build/site";
import { answer, filePath, listen } from "./server";

const { values } = parseArgs({
  options: {
    port: { type: "string", default: "8087" },
    game: { type: "string", multiple: true },
    out: { type: "string" },
    offline: { type: "boolean", default: false },
    help: { type: "boolean", default: false },
  },
});

if (values.help) {
  console.log(`npm start -- [options]
  --port N     the port, or the next free one (8087)
  --game ID    only this game; repeat it for more
  --out DIR    also write the site to this folder after each change
  --offline    with the real service worker, which keeps old files until you update`);
  process.exit();
}

const site = makeSite({ games: values.game, minify: false, dev: true });

/** The pages that are open in a browser, each with the fingerprint of what it has loaded. */
const open = new Map<ServerResponse, { path: string; made: string }>();

/** Makes a page reload when anything that it has loaded changes. */
const RELOAD = `<script>
  new EventSource("/changes?of=" + location.pathname).onmessage = () => location.reload();
</script>`;

/** Simulates the phone around a page, in the windows that `dev/phones.html` opens. */
const PHONE = `<head>\n<script src="/dev/phone.js"></script>`;

/** Replaces the app's service worker, whose cache would hide changes, and removes itself. */
const NO_WORKER = `
  self.addEventListener("install", () => self.skipWaiting());
  self.addEventListener("activate", () => self.registration.unregister());
`;

const files = answer(site, {
  change(path, content) {
    if (path === "sw.js" && !values.offline) return NO_WORKER;
    return path.endsWith(".html") ? String(content).replace("<head>", PHONE) + RELOAD : content;
  },
});

const { url } = await listen((request, response) => {
  const [asked, page] = request.url?.split("?of=") ?? [];
  if (asked !== "/changes" || !page) return files(request, response);
  response.writeHead(200, { "content-type": "text/event-stream", "cache-control": "no-store" });
  response.write(":\n\n");
  const path = filePath(page) ?? "index.html";
  fingerprint(path).then((made) => open.set(response, { path, made }));
  response.on("close", () => open.delete(response));
}, Number(values.port));
console.log(`\n  ${url}\n`);

let planned: NodeJS.Timeout | undefined;
watch(SOURCE, { recursive: true }, () => {
  clearTimeout(planned);
  planned = setTimeout(update, 80);
});
await update();

async function update(): Promise<void> {
  for (const [response, page] of open) {
    const made = await fingerprint(page.path);
    if (made === page.made) continue;
    page.made = made;
    response.write("data: changed\n\n");
  }
  try {
    if (values.out) await writeSite(await site.all(), resolve(ROOT, values.out));
  } catch (error) {
    console.error(faultText(error));
  }
}

/** Changes with anything that the page loads, as its markup has hashes of scripts and styles. */
async function fingerprint(path: string): Promise<string> {
  const parts = [path, "games.json"].map((part) => site.read(part).catch(faultText));
  return (await Promise.all(parts)).join();
}
