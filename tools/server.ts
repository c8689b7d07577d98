import { createServer, type RequestListener } from "node:http";
import type { AddressInfo } from "node:net";
import { extname } from "node:path";
import { faultText } from "./build/fault";
import { escapeHtml } from "./build/page";
import type { Site } from "./build/site";

const TYPES: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".txt": "text/plain; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".woff2": "font/woff2",
};

interface Answers {
  /** Can change a file before it is sent. */
  change?(path: string, content: string | Uint8Array): string | Uint8Array;
  /** The site never changes, so browsers may cache its files. */
  isFixed?: boolean;
}

/** Answers requests with the files of a site. */
export function answer(
  site: Pick<Site, "read">,
  { change = (_path, content) => content, isFixed = false }: Answers = {},
): RequestListener {
  const caching = isFixed ? "max-age=86400" : "no-cache";
  return async (request, response) => {
    const path = filePath(request.url ?? "/");
    if (path === "favicon.ico") return void response.writeHead(204).end(); // always requested
    try {
      const content = path === null ? undefined : await site.read(path);
      if (path === null || content === undefined) {
        response.writeHead(404, { "content-type": TYPES[".txt"] }).end("Not found\n");
        return;
      }
      const type = TYPES[extname(path)] ?? "application/octet-stream";
      response.writeHead(200, { "content-type": type, "cache-control": caching });
      response.end(change(path, content));
    } catch (error) {
      const text = faultText(error);
      console.error(text);
      const isPage = path?.endsWith(".html") ?? false;
      response.writeHead(500, { "content-type": TYPES[isPage ? ".html" : ".txt"] });
      response.end(path && isPage ? change(path, `<pre>${escapeHtml(text)}</pre>`) : text);
    }
  };
}

/** The path of the file at an address (`index.html` for folders); null if it is malformed. */
export function filePath(url: string): string | null {
  try {
    const path = decodeURIComponent(new URL(url, "http://localhost").pathname).slice(1);
    return path === "" || path.endsWith("/") ? `${path}index.html` : path;
  } catch {
    return null;
  }
}

export interface Listening {
  url: string;
  close(): void;
}

/** Listens for requests from this machine only, on `port` or the next free one (0: any). */
export function listen(handler: RequestListener, port = 0): Promise<Listening> {
  return new Promise((resolve, reject) => {
    const server = createServer(handler);
    server.on("error", (error: NodeJS.ErrnoException) => {
      if (error.code !== "EADDRINUSE" || port >= 65535) return reject(error);
      port++;
      server.listen(port, "127.0.0.1");
    });
    server.on("listening", () => {
      const { port } = server.address() as AddressInfo;
      const close = () => {
        server.close();
        server.closeAllConnections();
      };
      resolve({ url: `http://localhost:${port}/`, close });
    });
    server.listen(port, "127.0.0.1");
  });
}
