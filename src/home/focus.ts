import { Tavrin } from "../core/tavrin";

const CONTROLS = "button, a[href], input, select, [tabindex]";

/** The page's controls in order, without those of a dialog. */
const controls = (): HTMLElement[] =>
  Tavrin.$$("#app, #nav").flatMap((part) => Tavrin.$$(CONTROLS, part));

let last: HTMLElement | null = null; // the page's control that had the focus most recently

/** When a dialog closes, nothing has the focus: keyboard players get it back where they were. */
export function listenForFocus(): void {
  document.addEventListener("focusin", ({ target }) => {
    if (target instanceof HTMLElement && target.closest("#app, #nav")) last = target;
  });
  const isDialog = (node: Node) => node instanceof HTMLElement && node.matches(".tv-scrim");
  new MutationObserver((changes) => {
    if (changes.some(({ removedNodes }) => Array.from(removedNodes).some(isDialog))) focusLast();
  }).observe(document.body, { childList: true });
}

function focusLast(): void {
  const isFree = document.activeElement === document.body && !Tavrin.$(".tv-scrim, .tv-welcome");
  if (isFree && Tavrin.ui.usesKeys()) last?.focus();
}

/**
 * Runs `draw`, which replaces the page's controls, and restores the focus. It goes to the control at
 * the same distance from the end, because what comes and goes, such as a pinned game, is at the top.
 */
export function keepFocus(draw: () => void): void {
  const before = controls();
  const fromEnd = last && before.includes(last) ? before.length - before.indexOf(last) : 0;
  draw();
  const after = controls();
  last = after[after.length - fromEnd] ?? null;
  focusLast();
}
