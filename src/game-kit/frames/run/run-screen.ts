import { Tavrin } from "../../../core/tavrin";
import { refill } from "../../input/focus";
import { isOnButton } from "../../input/pointers";
import { middleRow } from "../../panels/elements";
import { boardWithSide } from "../../panels/side";
import { makeStatusLine } from "../../panels/status-line";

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

  function badge(text: string, place: number): HTMLElement {
    plain[place] ??= el("span", { class: "tv-badge" });
    if (plain[place].textContent !== text) plain[place].textContent = text;
    return plain[place];
  }

  /** A text becomes a plain badge, and false is left out. What stays the same is left alone. */
  function showBadges(badges: (string | HTMLElement | false)[]): void {
    const nodes = badges.flatMap((one, i) => (typeof one === "string" ? badge(one, i) : one || []));
    const isSame = nodes.every((node, i) => node === top.children[i]);
    if (!isSame || nodes.length !== top.children.length) refill(top, nodes);
  }

  return { root, showBadges, say: status.say };
}

/** Takes a press on the screen for the game, unless it is a button's or another mouse button's. */
export function takePress(event: PointerEvent): boolean {
  if (isOnButton(event) || event.button > 0) return false;
  event.preventDefault();
  Tavrin.audio.unlock();
  return true;
}
