import type { Store } from "../../core/player/storage";
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { sizeText } from "../../game-kit/panels/elements";
import type { Picture } from "./pictures";
import type { texts } from "./texts";

const THUMB_CELL = 4; // px per cell of a thumbnail

export const pictureName = ({ name }: Picture): string =>
  name[Tavrin.state.settings.lang] ?? name.en;

/** The hand-drawn pictures and which of them the player has solved. */
export function makeGallery(pictures: Picture[], store: Store, t: TextOf<typeof texts>) {
  const { el, num } = Tavrin;

  /** The best time for each solved picture, in ms, keyed by id. */
  function times(): Record<string, number> {
    const stored = store.get("pics");
    return typeof stored === "object" && stored !== null ? { ...stored } : {};
  }

  const find = (id: string | null) => pictures.find((picture) => picture.id === id);

  /** The picture to offer after another one: the next unsolved one or, if there is none, the next. */
  function nextUnsolved(after: string | null): string {
    const solved = times();
    const start = pictures.findIndex(({ id }) => id === after) + 1;
    const order = [...pictures.slice(start), ...pictures.slice(0, start)];
    return (order.find(({ id }) => !(id in solved)) ?? order[0]).id;
  }

  function record(id: string, ms: number): void {
    const solved = times();
    store.set("pics", { ...solved, [id]: Math.min(ms, solved[id] ?? ms) });
  }

  function thumbnail({ rows, col }: Picture): HTMLElement {
    const side = rows.length * THUMB_CELL;
    const canvas = el("canvas", { width: side, height: side });
    const pen = canvas.getContext("2d");
    rows.forEach((row, r) => {
      Array.from(row).forEach((letter, c) => {
        if (!pen || letter === ".") return;
        pen.fillStyle = col[letter];
        pen.fillRect(c * THUMB_CELL, r * THUMB_CELL, THUMB_CELL, THUMB_CELL);
      });
    });
    return canvas;
  }

  function tile(picture: Picture, isSolved: boolean, onPick: () => void): HTMLElement {
    const label = isSolved ? pictureName(picture) : sizeText(picture.rows.length);
    return el(
      "button",
      {
        class: `ng-tile${isSolved ? " ng-tile--solved" : ""}`,
        type: "button",
        "aria-label": label,
        title: label,
        onclick: onPick,
      },
      isSolved ? thumbnail(picture) : label,
    );
  }

  /** Lets the player choose a picture. `onPick` receives a function that closes the dialog. */
  function ask(onPick: (id: string, close: () => void) => void): void {
    const solved = times();
    const count = pictures.filter(({ id }) => id in solved).length;
    const tiles = pictures.map((picture) =>
      tile(picture, picture.id in solved, () => onPick(picture.id, () => dialog.close("pick"))),
    );
    const dialog = Tavrin.ui.modal({
      title: t("pickPicture"),
      body: [
        t("picsDone", { n: num(count), t: num(pictures.length) }),
        el("div", { class: "ng-tiles" }, tiles),
      ],
      actions: [{ label: t("cancel") }],
    });
    // shows the first unsolved picture, however far down the list it is
    tiles.find((_, i) => !(pictures[i].id in solved))?.scrollIntoView({ block: "nearest" });
  }

  return { isEmpty: pictures.length === 0, find, nextUnsolved, record, ask };
}
