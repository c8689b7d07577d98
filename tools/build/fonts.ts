import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { ROOT } from "./scripts";
import type { Files } from "./site";

export async function fonts(): Promise<Files> {
  const vazirmatn = join(ROOT, "node_modules/vazirmatn");
  return new Map<string, string | Uint8Array>([
    [
      "fonts/vazirmatn-variable.woff2",
      await readFile(join(vazirmatn, "fonts/webfonts/Vazirmatn[wght].woff2")),
    ],
    ["fonts/vazirmatn-OFL.txt", await readFile(join(vazirmatn, "OFL.txt"))],
  ]);
}
