import { Tavrin } from "../../core/tavrin";

let family = "";

/** The page's font, as `pen.font` takes it. */
export function pageFont(size: number, weight = 800): string {
  family ||= getComputedStyle(document.body).fontFamily || "sans-serif";
  return `${weight} ${size}px ${family}`;
}

/** The look of a word that stands out from any background. */
export interface WordLook {
  size: number;
  fill: string;
  outline: string;
  /** The outline's width; a fifth of the size by default. */
  edge?: number;
}

/** Writes outlined words centred on x, y, in the direction of the page's language. */
export function writeWord(
  pen: CanvasRenderingContext2D,
  text: string,
  x: number,
  y: number,
  { size, fill, outline, edge = size / 5 }: WordLook,
  opacity = 1,
): void {
  pen.save();
  pen.globalAlpha *= Tavrin.clamp(opacity, 0, 1);
  pen.font = pageFont(size);
  pen.direction = Tavrin.isRtl() ? "rtl" : "ltr";
  pen.textAlign = "center";
  pen.textBaseline = "middle";
  pen.lineJoin = "round";
  pen.lineWidth = edge;
  pen.strokeStyle = outline;
  pen.strokeText(text, x, y);
  pen.fillStyle = fill;
  pen.fillText(text, x, y);
  pen.restore();
}

export interface PlainLook {
  size: number;
  weight: number;
  fill: string;
  /** Which end of the words is at x; by default their middle is. */
  align?: CanvasTextAlign;
}

/** Writes words without an outline, for a calm background. x, y is the middle of their top edge. */
export function writePlain(
  pen: CanvasRenderingContext2D,
  text: string,
  x: number,
  y: number,
  { size, weight, fill, align = "center" }: PlainLook,
): void {
  pen.font = pageFont(size, weight);
  pen.direction = Tavrin.isRtl() ? "rtl" : "ltr";
  pen.textAlign = align;
  pen.textBaseline = "top";
  pen.fillStyle = fill;
  pen.fillText(text, x, y);
}

/** Writes on a band across the board what a tap does: without it, a waiting game looks frozen. */
export function writeBand(
  pen: CanvasRenderingContext2D,
  { width, height }: { width: number; height: number },
  text: string,
): void {
  pen.fillStyle = "rgba(0,0,0,.35)";
  pen.fillRect(0, height / 2 - 26, width, 52);
  writeWord(pen, text, width / 2, height / 2, {
    size: 17,
    fill: "#FFF",
    outline: "rgba(0,0,0,.25)",
  });
}

/**
 * A word that floats up from x, y. It rises while `life` falls from 1 to 0, and fades below 0.5.
 */
export interface FloatingWord {
  text: string;
  x: number;
  y: number;
  rise: number; // how far it rises
  size: number;
  life: number;
}

/** The words that float over a board. Each loses `fade` of its life per second. */
export function makeFloatingWords(fade = 1) {
  const words: FloatingWord[] = [];

  return {
    add: (word: FloatingWord) => void words.push(word),
    clear: () => void words.splice(0),
    isEmpty: () => words.length === 0,
    age(seconds: number): void {
      for (let i = words.length - 1; i >= 0; i--) {
        words[i].life -= fade * seconds;
        if (words[i].life <= 0) words.splice(i, 1);
      }
    },
    draw(pen: CanvasRenderingContext2D, ink: Omit<WordLook, "size">): void {
      for (const { text, x, y, rise, size, life } of words) {
        writeWord(pen, text, x, y - (1 - Math.min(1, life)) * rise, { ...ink, size }, 2 * life);
      }
    },
  };
}
