import { el } from "../dom";

/** The size of large cards, in page pixels. A few are slightly larger. */
const WIDTH = 120;
const HEIGHT = 168;

export const svgAddress = (svg: string): string => `data:image/svg+xml,${encodeURIComponent(svg)}`;

/**
 * Turns an SVG with the shape of a card into a bitmap and returns its address, or null if the
 * browser refuses. An SVG would be rendered again for every card that shows it, and whenever
 * something moves near such a card.
 */
export async function toPixels(svg: string): Promise<string | null> {
  const ratio = Math.min(devicePixelRatio || 1, 2);
  const width = WIDTH * ratio;
  const height = HEIGHT * ratio;
  try {
    const drawing = await load(
      svgAddress(svg.replace("<svg", `<svg width="${width}" height="${height}"`)),
    );
    const canvas = el("canvas", { width, height });
    canvas.getContext("2d")?.drawImage(drawing, 0, 0, width, height);
    const picture = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve));
    const address = URL.createObjectURL(picture as Blob);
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
