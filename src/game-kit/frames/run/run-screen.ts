import { Tavrin } from "../../../core/tavrin";
import { refill } from "../../input/focus";
import { isOnButton } from "../../input/pointers";
import { middleRow } from "../../panels/elements";
import { boardWithSide } from "../../panels/side";
import { makeStatusLine } from "../../panels/status-line";

/** A text that becomes a plain badge. With a second, longest one it has room to grow to that. */
type Badge = string | [text: string, longest: string];

/**
 * The screen of a run: the board, and beside it a row of badges, a line that speaks and what the game
 * adds. Its style is `run.css`; the game's own gives `<prefix>-wrap` the board's `--fit-ar`.
 */
export function makeRunScreen(prefix: string, board: HTMLElement, ...more: HTMLElement[]) {
  const { el } = Tavrin;
  const top = middleRow();
  top.classList.add(`${prefix}-top`, "tv-run__top", "tv-above");
  const status = makeStatusLine(prefix);
  const root = boardWithSide(board, [top, status.root, ...more], `tv-run ${prefix}-wrap`);
  root.addEventListener("contextmenu", (event) => event.preventDefault());
  const plain: HTMLElement[] = []; // the badges made of texts, by their place

  function plainBadge(badge: Badge, place: number): HTMLElement {
    const [text, longest = ""] = typeof badge === "string" ? [badge] : badge;
    plain[place] ??= el("span", { class: "tv-badge" });
    const node = plain[place];
    if (node.textContent !== text) node.textContent = text;
    if (node.dataset.room !== longest) node.dataset.room = longest;
    return node;
  }

  /** False is left out. What stays the same is left alone. */
  function showBadges(badges: (Badge | HTMLElement | false)[]): void {
    const nodes = badges.flatMap((one, i) =>
      one instanceof HTMLElement ? one : one ? plainBadge(one, i) : [],
    );
    const isSame = nodes.every((node, i) => node === top.children[i]);
    if (!isSame || nodes.length !== top.children.length) refill(top, nodes);
  }

  /** Whether the rows lie over the board, where the game's own style may place them. */
  const liesOver = () => getComputedStyle(top.parentElement ?? top).position === "absolute";

  return { root, showBadges, say: status.say, liesOver };
}

/** Takes a press on the screen for the game, unless it is a button's or another mouse button's. */
export function takePress(event: PointerEvent): boolean {
  if (isOnButton(event) || event.button > 0) return false;
  event.preventDefault();
  Tavrin.audio.unlock();
  return true;
}
