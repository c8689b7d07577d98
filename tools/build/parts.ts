import { createHash } from "node:crypto";
import type { Files } from "./site";

type Content = string | Uint8Array;

/** Where a page names a script or a style of the site, and where its script names one for a worker. */
const PART = /(<(?:script|link)\b[^>]* (?:src|href)="|new URL\(")([^":?]+\.(?:js|css))(?:\?\w+)?"/g;

/**
 * A file in which the address of each script and style has a mark of what that one holds. Browsers know
 * files by their address and may keep them past an update, and a page must run with its own version's.
 */
export async function markParts(
  path: string,
  content: Content,
  read: (path: string) => Promise<Content | undefined>,
): Promise<Content> {
  if (typeof content !== "string" || !/\.(html|js)$/.test(path)) return content;
  const marks = new Map<string, string>();
  for (const [, , address = ""] of content.matchAll(PART)) {
    const part = await read(new URL(address, `http://localhost/${path}`).pathname.slice(1));
    if (part === undefined) continue;
    marks.set(address, `?${createHash("sha1").update(part).digest("hex").slice(0, 8)}`);
  }
  return content.replace(
    PART,
    (_, start: string, address: string) => `${start}${address}${marks.get(address) ?? ""}"`,
  );
}

/** The same files with marks of what they hold now. */
export async function markAll(files: Files): Promise<Files> {
  const marked: Files = new Map();
  async function read(path: string): Promise<Content | undefined> {
    const content = marked.get(path) ?? files.get(path);
    if (content === undefined || marked.has(path)) return content;
    marked.set(path, await markParts(path, content, read));
    return marked.get(path);
  }
  for (const path of files.keys()) await read(path);
  return marked;
}
