import type { Page } from "playwright-core";
import type { Visit } from "./browser";

const PAGE = `<!doctype html><html lang="en"><head><meta charset="utf-8"><title>-</title>
<link rel="icon" href="data:,"><link rel="stylesheet" href="lib/tavrin.css"></head>
<body><script src="lib/tavrin.js"></script></body></html>`;

/** Adds a page with nothing but the core to the site. */
export const serveBlank = (page: Page) =>
  page.route("**/blank.html", (route) => route.fulfill({ contentType: "text/html", body: PAGE }));

/** Opens that page. */
export async function openBlank({ page, open }: Visit): Promise<void> {
  await serveBlank(page);
  await open("blank.html");
}
