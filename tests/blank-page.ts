import type { Page } from "playwright-core";
import type { Visit } from "./browser";

const PAGE = `<!doctype html><html lang="en"><head><meta charset="utf-8"><title>-</title>
<link rel="icon" href="data:,"><link rel="stylesheet" href="lib/tavrin.css"></head>
<body><script src="lib/tavrin.js"></script></body></html>`;

/** Adds a page to the site that contains only the core. */
export const serveBlank = (page: Page) =>
  page.route("**/blank.html", (route) => route.fulfill({ contentType: "text/html", body: PAGE }));

/** Opens that page. */
export async function openBlank({ page, open }: Visit): Promise<void> {
  await serveBlank(page);
  await open("blank.html");
}
