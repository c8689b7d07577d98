/*
 * Checks in a browser what sharing a text and drawing a result card do when the clipboard or a
 * game's painter fails. The steps run inside the page and hand back plain values, which are
 * compared out here.
 */
import assert from "node:assert/strict";
import type { Tavrin as Core } from "../src/core/tavrin";
import { openBlank } from "./blank-page";
import { pageTest } from "./browser";

declare const Tavrin: Core;

pageTest("a copy is announced only if it worked, and leaves nothing behind", {}, async (visit) => {
  await openBlank(visit);
  const seen = await visit.page.evaluate(async () => {
    // `navigator.clipboard` has only a getter, so an assignment wouldn't replace it.
    // `configurable` lets `execCommand` be defined anew for each way.
    const set = (target: object, name: string, value: unknown) =>
      Object.defineProperty(target, name, { value, configurable: true });
    const results: unknown[] = [];
    set(navigator, "share", undefined);
    set(navigator, "clipboard", { writeText: () => Promise.reject(new Error("refused")) });
    // The command throws, refuses, or works if the focused field holds the text. Success comes
    // last, as its notice would still be counted after a later way.
    const ways = [
      () => {
        throw new Error("no such command");
      },
      () => false,
      () => (document.activeElement as HTMLTextAreaElement).value === "12 moves",
    ];
    for (const way of ways) {
      set(document, "execCommand", way);
      await Tavrin.share("12 moves");
      results.push([Tavrin.$$(".tv-toast").length, Tavrin.$$("textarea").length]);
    }
    return results;
  });
  assert.deepEqual(seen, [
    [0, 0],
    [0, 0],
    [1, 0],
  ]);
});

pageTest("the share card holds the board, and survives a painter that fails", {}, async (visit) => {
  await openBlank(visit);
  const seen = await visit.page.evaluate(async () => {
    const lines = ["Moves", "Time", "Coins"].map((label) => ({ label, value: "+12" }));
    const draw = (paint?: (g: CanvasRenderingContext2D, w: number, h: number) => void) =>
      Tavrin.card({ game: "Lamps", title: "Won", lines, paint });
    const pixel = (canvas: HTMLCanvasElement, x: number, y: number) =>
      Array.from(canvas.getContext("2d")?.getImageData(x, y, 1, 1).data ?? [])
        .slice(0, 3)
        .join();

    // Paints 50 px too far on each side, so a card that doesn't clip turns red outside the board.
    const red = await draw((g, w, h) => {
      g.fillStyle = "#f00";
      g.fillRect(-50, -50, w + 100, h + 100);
    });
    const empty = await draw(() => {});
    // Neither the square nor the scale may outlast the failure: the card has to equal the one with
    // an empty painter.
    const broken = await draw((g) => {
      g.fillRect(0, 0, 50, 50);
      g.scale(3, 3);
      throw new Error("no board");
    });
    return {
      // with a title and three lines, the board has the rows from 332 to 1110
      corners: [
        pixel(red, 84, 332),
        pixel(red, 995, 1109),
        pixel(red, 83, 700),
        pixel(red, 540, 1110),
      ],
      whole: empty.toDataURL() === broken.toDataURL(),
    };
  });
  const board = "255,0,0";
  const panel = "255,255,255";
  assert.deepEqual(seen, { corners: [board, board, panel, panel], whole: true });
});
