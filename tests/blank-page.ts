import type { Visit } from "./browser";

const PAGE = `<!doctype html><html lang="en"><head><meta charset="utf-8"><title>-</title>
<link rel="icon" href="data:,"><link rel="stylesheet" href="lib/tavrin.css"></head>
<body><script src="lib/tavrin.js"></script></body></html>`;

/** Opens a page of the site that holds the core and nothing else. */
export async function openBlank({ page, open }: Visit): Promise<void> {
  await page.route("**/blank.html", (route) =>
    route.fulfill({ contentType: "text/html", body: PAGE }),
  );
  await open("blank.html");
}
