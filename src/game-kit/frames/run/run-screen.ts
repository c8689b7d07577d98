import { Tavrin } from "../../../core/tavrin";
import { refill } from "../../input/focus";
import { isOnButton } from "../../input/pointers";
import { middleRow, setText } from "../../panels/elements";
import { boardWithSide } from "../../panels/side";
import { makeStatusLine } from "../../panels/status-line";

/** The text of a plain badge. `longest` reserves room for the longest text it will have. */
type Badge = string | [text: string, longest: string];

/**
 * The screen of a run: the board, and beside it a row of badges, the status line and what the game
 * adds. Its style is `run.css`; the game's own sets the board's `--fit-ar`.
 */
export function makeRunScreen(prefix: string, board: HTMLElement, ...more: HTMLElement[]) {
  const { el } = Tavrin;
  const top = middleRow();
  top.classList.add(`${prefix}-top`, "tv-run__top", "tv-above");
  const status = makeStatusLine(prefix);
  const root = boardWithSide(board, [top, status.root, ...more], `tv-run ${prefix}-wrap`);
  root.addEventListener("contextmenu", (event) => event.preventDefault());
  const plain: HTMLElement[] = []; // badges made from texts, by position

  function plainBadge(badge: Badge, place: number): HTMLElement {
    const [text, longest = ""] = typeof badge === "string" ? [badge] : badge;
    plain[place] ??= el("span", { class: "tv-badge" });
    const node = plain[place];
    setText(node, text);
    if (node.dataset.room !== longest) node.dataset.room = longest;
    return node;
  }

  /** Skips false entries, and leaves badges alone that haven't changed. */
  function showBadges(badges: (Badge | HTMLElement | false)[]): void {
    const nodes = badges.flatMap((one, i) =>
      one instanceof HTMLElement ? one : one ? plainBadge(one, i) : [],
    );
    const isSame = nodes.every((node, i) => node === top.children[i]);
    if (!isSame || nodes.length !== top.children.length) refill(top, nodes);
  }

  /** Whether the rows are over the board, where the game's own style may place them. */
  const coversBoard = () => getComputedStyle(top.parentElement ?? top).position === "absolute";

  return { root, showBadges, say: status.say, coversBoard };
}

/** Claims a press on the screen for the game, unless it is on a button or by another mouse button. */
export function takePress(event: PointerEvent): boolean {
  if (isOnButton(event) || event.button > 0) return false;
  event.preventDefault();
  Tavrin.audio.unlock();
  return true;
}
