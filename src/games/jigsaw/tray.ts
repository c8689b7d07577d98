import { Tavrin } from "../../core/tavrin";
import { gliding } from "../../game-kit/boards/glide";
import { makeScrollFrame } from "../../game-kit/boards/scroll-frame";
import type { Cutter } from "./pieces";
import type { Layout } from "./sizes";

/** The height of the row below the frame, and the width reserved for a column beside it, in px. */
export const TRAY_H = 96;
export const TRAY_W = 232;

/** How many pieces are painted immediately. The others follow when this close to being visible. */
const FIRST_PAINTED = 28;
const PAINT_MARGIN = "100%";

/** The piece in a slot; -1 for any other element. */
const pieceOf = (slot: Element) => Number(slot.getAttribute("data-piece") ?? -1);

/** The scale of a loose piece. */
export const trayScale = ({ ch, m }: Layout) => Math.min(1, (TRAY_H - 8) / (ch + 2 * m));

/** The loose pieces: one line that scrolls sideways, or a column of lines that scrolls up and down. */
export function makeTray(label: string, nameOf: (piece: number) => string) {
  const { el } = Tavrin;
  const root = el("div", {
    class: "jg-tray",
    role: "list",
    "aria-label": label,
    dir: "ltr",
    tabindex: "0",
  });
  const { root: frame, markEdges } = makeScrollFrame(root, "jg-trayframe");
  const slots = new Map<number, HTMLElement>();
  let watch: IntersectionObserver | null = null;

  /** Canvases are expensive, so pieces far along the tray get theirs only when they come near. */
  function buildTray(cutter: Cutter, pieces: number[]): void {
    const { cw, ch, m } = cutter.layout;
    const scale = trayScale(cutter.layout);
    const style = { width: `${(cw + 2 * m) * scale}px`, height: `${(ch + 2 * m) * scale}px` };

    function paint(slot: Element): void {
      watch?.unobserve(slot);
      slot.append(cutter.pieceCanvas(pieceOf(slot), scale));
    }

    function paintNear(entries: IntersectionObserverEntry[]): void {
      for (const { isIntersecting, target } of entries) {
        if (isIntersecting && target.parentNode && !target.firstChild) paint(target);
      }
    }

    watch?.disconnect();
    if (typeof IntersectionObserver === "function") {
      watch = new IntersectionObserver(paintNear, { root, rootMargin: PAINT_MARGIN });
    }
    root.textContent = "";
    slots.clear();
    pieces.forEach((piece, i) => {
      const slot = el("div", {
        class: "jg-slot",
        role: "listitem",
        "aria-label": nameOf(piece),
        "data-piece": piece,
        style,
      });
      slots.set(piece, root.appendChild(slot));
      if (watch && i >= FIRST_PAINTED) watch.observe(slot);
      else paint(slot);
    });
    markEdges();
  }

  /** Marks the piece picked with the keys, and scrolls it into view; -1 marks none. */
  function markSel(picked: number): void {
    for (const [piece, slot] of slots) {
      slot.classList.toggle("jg-slot--sel", piece === picked);
      slot.setAttribute("aria-current", String(piece === picked));
    }
    slots.get(picked)?.scrollIntoView({ block: "nearest", inline: "nearest" });
  }

  /** How many pieces are in a line. */
  function trayCols(): number {
    const tops = [...slots.values()].map((slot) => slot.offsetTop);
    return Math.max(1, tops.filter((top) => top === tops[0]).length);
  }

  return {
    root,
    /** The element around the tray. */
    frame,
    buildTray,
    pieceAt: ({ target }: Event) => (target instanceof Element ? pieceOf(target) : -1),
    markSel,
    trayCols,
    boxOf: (piece: number) => slots.get(piece)?.getBoundingClientRect(),
    /** Hides a piece while the player holds it. Its place stays empty: the others don't move up. */
    setAway: (piece: number, isAway: boolean) =>
      slots.get(piece)?.classList.toggle("jg-slot--away", isAway),
    shake: (piece: number) => Tavrin.ui.shake(slots.get(piece)),
    remove(piece: number): void {
      const gone = slots.get(piece);
      slots.delete(piece);
      gliding([...slots.values()], () => gone?.remove());
      markEdges();
    },
  };
}

export type Tray = ReturnType<typeof makeTray>;
