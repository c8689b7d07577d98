/*
 * Every jigsaw picture is painted inside the page on a small canvas and reduced to a checksum.
 * Comparing the checksums shows whether pictures differ, repeat exactly and hide what was under
 * them, and the pen's settings are compared after each repeat. The results go back to the test as
 * plain data, where they are asserted.
 */
import assert from "node:assert/strict";
import { PICS } from "../../../src/games/jigsaw/fits";
import type { JigsawPictures as Pictures } from "../../../src/games/jigsaw/pictures";
import { pageTest } from "../../browser";

declare const JigsawPictures: typeof Pictures; // a global of the page's picture script

pageTest(
  "each picture is its own, covers the frame, repeats and leaves the pen as it was",
  {},
  async ({ page, open }) => {
    await open("games/jigsaw/index.html");
    const { ids, prints, faults } = await page.evaluate(() => {
      const { ids, draw } = JigsawPictures();
      const canvas = Object.assign(document.createElement("canvas"), { width: 126, height: 168 });
      const g = canvas.getContext("2d", { willReadFrequently: true }) as CanvasRenderingContext2D;
      const settings = () =>
        String([g.getTransform(), g.fillStyle, g.globalAlpha, g.lineJoin, g.getLineDash()]);
      const before = settings();
      /** Returns a checksum of a picture painted over a colour. */
      function print(id: string, under: string): number {
        // The background's colour is set between save and restore, so that a changed setting found
        // later can only come from `draw`.
        g.save();
        g.fillStyle = under;
        g.fillRect(0, 0, canvas.width, canvas.height);
        g.restore();
        draw(id, g, canvas.width, canvas.height);
        return g
          .getImageData(0, 0, canvas.width, canvas.height)
          .data.reduce((sum, byte) => (Math.imul(sum, 31) + byte) | 0);
      }
      // "constructor" is a name that every plain object inherits, so a careless lookup would find
      // something for it. It must give the first picture instead.
      const prints = [...ids, "constructor"].map((id) => print(id, "black"));
      // The second painting is over white, the first was over black: a pixel left bare or half
      // transparent changes the checksum, and so does a picture that isn't painted the same twice.
      const faults = ids.filter(
        (id, i) => print(id, "white") !== prints[i] || settings() !== before,
      );
      return { ids, prints, faults };
    });
    assert.deepEqual(ids, PICS);
    assert.deepEqual(faults, []);
    // `pop` also takes the extra print away, so that the set below counts the real pictures alone.
    assert.equal(prints.pop(), prints[0], "an unknown picture is the first");
    assert.equal(new Set(prints).size, 100);
  },
);
