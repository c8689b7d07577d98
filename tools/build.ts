/*
 * Turns the command line into options, has all files of the site made in memory, and only then
 * writes them to the output folder. If making them fails, `writeSite` is never reached.
 */
import { resolve } from "node:path";
import { parseArgs } from "node:util";
import { newDeployment } from "./build/deployment";
import { faultText } from "./build/fault";
import { ROOT } from "./build/paths";
import { makeSite, writeSite } from "./build/site";

/**
 * Parsing is strict by default, so an unknown option throws here, before anything is built.
 */
const { values } = parseArgs({
  options: {
    out: { type: "string", default: "public" },
    game: { type: "string", multiple: true },
    readable: { type: "boolean", default: false },
    dev: { type: "boolean", default: false },
    publish: { type: "boolean", default: false },
    help: { type: "boolean", default: false },
  },
});

if (values.help) {
  console.log(`npm run build -- [options]
  --out DIR    where to write it (public); the folder is replaced
  --game ID    only this game; repeat it for more
  --readable   not minified, with source maps
  --dev        with the pages of src/dev
  --publish    marked with its commit and time, to be put on the web`);
} else {
  const started = performance.now();
  // Without `--game`, `values.game` is undefined, not an empty list.
  const site = makeSite({
    games: values.game,
    minify: !values.readable,
    dev: values.dev,
    deployment: values.publish ? newDeployment() : undefined,
  });
  try {
    const files = await site.all();
    await writeSite(files, resolve(ROOT, values.out));
    const seconds = ((performance.now() - started) / 1000).toFixed(1);
    console.log(`${files.size} files in ${values.out} (${seconds} s)`);
  } catch (error) {
    console.error(faultText(error));
    // Setting the code instead of calling `process.exit` lets pending output finish, and npm still
    // sees the failure.
    process.exitCode = 1;
  }
}
