import { Tavrin } from "../core/tavrin";

/** Directions on the screen, the same in both reading directions. */
const ARROWS: Record<string, readonly [number, number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/** The cards that arrow keys move through. */
const cards = (): HTMLElement[] => Tavrin.$$("#app .tv-kbnav");

const centre = (card: HTMLElement): [number, number] => {
  const { left, top, width, height } = card.getBoundingClientRect();
  return [left + width / 2, top + height / 2];
};

/** The nearest card in an arrow key's direction, however the cards are laid out. */
function nearestCard(from: HTMLElement, key: string): HTMLElement | null {
  const [vx, vy] = ARROWS[key] ?? [0, 0];
  const [x, y] = centre(from);
  let nearest: HTMLElement | null = null;
  let least = Number.POSITIVE_INFINITY;
  for (const card of cards()) {
    if (card === from) continue;
    const [cx, cy] = centre(card);
    const ahead = (cx - x) * vx + (cy - y) * vy;
    if (ahead < 2) continue; // behind or beside it; 2 allows for rounding
    const score = ahead + 2 * Math.abs((cx - x) * vy + (cy - y) * vx);
    if (score < least) {
      least = score;
      nearest = card;
    }
  }
  return nearest;
}

/** The first card in view. Players who come back from a game may be far down the list. */
const firstInSight = (): HTMLElement | undefined =>
  cards().find((card) => card.getBoundingClientRect().top >= 0) ?? cards()[0];

/** Lets players find and open games with the keyboard alone. */
export function listenForKeys(): void {
  document.addEventListener("keydown", (event) => {
    if (event.ctrlKey || event.metaKey || event.altKey) return;
    if (Tavrin.$(".tv-scrim, .tv-welcome")) return;
    const focused = document.activeElement;
    const card = cards().find((item) => item === focused);
    if (card && (event.key === "Enter" || event.key === " ") && card.tagName !== "BUTTON") {
      event.preventDefault();
      if (!event.repeat) card.click();
    } else if (event.key in ARROWS) {
      moveFocus(event, card);
    }
  });
}

function moveFocus(event: KeyboardEvent, card: HTMLElement | undefined): void {
  const isElsewhere = document.activeElement && document.activeElement !== document.body;
  if (!card && isElsewhere) return; // the arrows belong to a field or a button
  const target = card ? nearestCard(card, event.key) : firstInSight();
  if (card || target) event.preventDefault();
  if (!target) return;
  target.focus({ preventScroll: true });
  target.scrollIntoView({ block: "nearest", inline: "nearest" });
}
