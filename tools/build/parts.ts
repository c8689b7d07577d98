import { createHash } from "node:crypto";
import type { Files } from "./site";

type Content = string | Uint8Array;

/** Addresses of the site's scripts and styles: in a page's tags, and where a worker is started. */
const PART_ADDRESS =
  /(<(?:script|link)\b[^>]* (?:src|href)="|new URL\(")([^":?]+\.(?:js|css))(?:\?\w+)?"/g;

/**
 * Adds a hash of the content to the address of each script and style in a file. Browsers can keep a
 * file past an update, as long as its address is the same, but a page must run with the files of
 * its version.
 */
export async function markParts(
  path: string,
  content: Content,
  read: (path: string) => Promise<Content | undefined>,
): Promise<Content> {
  if (typeof content !== "string" || !/\.(html|js)$/.test(path)) return content;
  const marks = new Map<string, string>();
  for (const [, , address = ""] of content.matchAll(PART_ADDRESS)) {
    const part = await read(new URL(address, `http://localhost/${path}`).pathname.slice(1));
    if (part === undefined) continue;
    marks.set(address, `?${createHash("sha1").update(part).digest("hex").slice(0, 8)}`);
  }
  return content.replace(
    PART_ADDRESS,
    (_, start: string, address: string) => `${start}${address}${marks.get(address) ?? ""}"`,
  );
}

/** Does the same for all files of the site. */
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
