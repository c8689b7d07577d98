/**
 * Shows Jigsaw's pictures side by side. The address says which, and how:
 *
 *   ids=owl,wave  only these           from=8&to=16  only this range
 *   width=150     of each, in px       shuffle=1     shuffled by this seed, with numbers for names
 *   cut=48        cut into 48 pieces; `cut=fit` cuts simple pictures into 24, others into 96
 */
import { rng } from "../core/random";
import { JigsawEngineFactory } from "../games/jigsaw/engine";
import { isPicture, type PictureId } from "../games/jigsaw/fits";
import { pictureTexts } from "../games/jigsaw/picture-names";
import { JigsawPictures } from "../games/jigsaw/pictures";
import { makeCutter, painted } from "../games/jigsaw/pieces";

const engine = JigsawEngineFactory();
const pictures = JigsawPictures();
const names = pictureTexts("en");

const query = new URLSearchParams(location.search);
const number = (key: string, usual: number) => Number(query.get(key) ?? usual);
const width = number("width", 300);
const height = Math.round(width * engine.ASPECT);

function inPieces(id: PictureId, count: number): HTMLElement {
  const layout = engine.layout(width, height, count);
  const cut = engine.cut(layout.cols, layout.rows, rng(id));
  const cutter = makeCutter(engine, painted(pictures, id, layout.w, layout.h), cut, layout);
  const frame = document.createElement("div");
  frame.style.cssText = `width:${width}px;height:${height}px`;
  for (let piece = 0; piece < count; piece++) frame.append(cutter.placedCanvas(piece));
  return frame;
}

function figure(id: PictureId, caption: string): HTMLElement {
  const fitting = engine.FITS[id] === "simple" ? 24 : 96;
  const count = query.get("cut") === "fit" ? fitting : number("cut", 0);
  const node = document.createElement("figure");
  node.dataset.id = id;
  node.append(
    caption,
    engine.COUNTS.includes(count)
      ? inPieces(id, count)
      : painted(pictures, id, width, height).canvas,
  );
  return node;
}

const chosen = query.get("ids")?.split(",").filter(isPicture) ?? engine.PICS;
const isBlind = query.has("shuffle");
const ids = isBlind ? rng(number("shuffle", 1)).shuffle(chosen) : chosen;
const from = number("from", 0);
ids.slice(from, number("to", ids.length)).forEach((id, i) => {
  const caption = isBlind ? String(from + i + 1) : `${id}: ${names[`pic_${id}`]}`;
  document.querySelector("main")?.append(figure(id, caption));
});
