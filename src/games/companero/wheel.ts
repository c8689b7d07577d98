import { Tavrin } from "../../core/tavrin";

/**
 * Lets the mouse wheel scroll the row of cards under the pointer. At the row's end, and over anything
 * else, the wheel scrolls the page.
 */
export function turnRows(page: HTMLElement): void {
  let turned = { row: null as Element | null, by: 0 }; // distance turned that hasn't moved the row yet

  function onWheel(event: WheelEvent): void {
    const { deltaX, deltaY, ctrlKey, target } = event;
    const row = target instanceof Element ? target.closest(".cp-fila") : null;
    if (!row || ctrlKey || Math.abs(deltaX) >= Math.abs(deltaY)) return;
    const forward = Tavrin.isRtl() ? -deltaY : deltaY;
    if (!canScroll(row, forward)) return;
    event.preventDefault();

    // the row snaps to whole cards, so small turns add up until they reach the next card
    const by = row === turned.row && turned.by * forward > 0 ? turned.by + forward : forward;
    const before = row.scrollLeft;
    row.scrollLeft = before + by;
    turned = { row, by: row.scrollLeft === before ? by : 0 };
  }

  page.addEventListener("wheel", onWheel, { passive: false });
}

/** Whether a row has more cards to the right, or to the left when `by` is negative. */
function canScroll(row: Element, by: number): boolean {
  const room = row.scrollWidth - row.clientWidth;
  const left = Tavrin.isRtl() ? room + row.scrollLeft : row.scrollLeft;
  return by > 0 ? left < room - 1 : left > 1;
}
