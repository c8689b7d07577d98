import { el } from "../dom";

/** Enough for the largest card on a sharp screen. */
const WIDTH = 240;
const HEIGHT = 336;

export const svgAddress = (svg: string): string => `data:image/svg+xml,${encodeURIComponent(svg)}`;

/**
 * Turns a drawing of a card's shape into pixels and gives their address, ready to be shown; null
 * where the browser refuses. A drawing is drawn line by line for every card that shows it, and again
 * whenever something moves near one.
 */
export async function toPixels(svg: string): Promise<string | null> {
  try {
    const drawing = await load(
      svgAddress(svg.replace("<svg", `<svg width="${WIDTH}" height="${HEIGHT}"`)),
    );
    const canvas = el("canvas", { width: WIDTH, height: HEIGHT });
    canvas.getContext("2d")?.drawImage(drawing, 0, 0, WIDTH, HEIGHT);
    const address = canvas.toDataURL();
    await load(address);
    return address;
  } catch {
    return null;
  }
}

function load(address: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve(image);
    image.onerror = reject;
    image.src = address;
  });
}
