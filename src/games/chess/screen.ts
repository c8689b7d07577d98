/*
 * Builds the elements around the board once and returns a function that refills them from the
 * current panel and scene. The containers stay in place between calls; only their contents,
 * classes and visibility change.
 */
import { Tavrin } from "../../core/tavrin";
import { refill } from "../../game-kit/input/focus";
import { scrollToEnd, setText } from "../../game-kit/panels/elements";
import { boardWithSide } from "../../game-kit/panels/side";
import type { Panel, Row, Scene } from "./play";

/** Writes moves as "1. e4 e5  2. Nf3". Lines can break only between the pairs. */
const moveList = (sans: string[]) =>
  sans.flatMap((_, ply) => {
    // An even ply takes the reply after it along, so odd plies add nothing. Ply 2 starts pair 2
    // and stands alone until black has answered.
    if (ply % 2) return [];
    const text = `${ply / 2 + 1}. ${sans.slice(ply, ply + 2).join(" ")}`;
    return [ply > 0 && "  ", Tavrin.el("span", { text })];
  });

/** The board and the rows around it. */
export function makeScreen(board: HTMLElement) {
  const { el, t } = Tavrin;
  const top = el("div", { class: "cs-top tv-above" });
  const upper = el("div", { class: "cs-player tv-above" });
  const lower = el("div", { class: "cs-player" });
  const status = el("div", { class: "cs-status", "aria-live": "polite" });
  const actions = el("div", { class: "cs-actions" });
  const moves = el("div", {
    class: "cs-moves",
    role: "group",
    "aria-label": t("moves"),
    dir: "ltr",
  });
  const root = boardWithSide(board, [top, upper, lower, status, actions, moves], "cs-wrap");

  function showRow(box: HTMLElement, row: Row | null): void {
    // Without a row the box is hidden and also emptied, so nothing of an earlier row remains.
    box.hidden = !row;
    box.classList.toggle("cs-player--on", row?.isOn === true);
    refill(box, row?.parts ?? []);
  }

  function show(picker: HTMLElement | null, panel: Panel, { sans, faceToFace }: Scene): void {
    refill(top, [picker, panel.top]);
    showRow(upper, panel.upper);
    showRow(lower, panel.lower);
    upper.classList.toggle("cs-player--face", faceToFace);
    setText(status, panel.status);
    status.classList.toggle("cs-thinking", panel.isThinking);
    refill(actions, panel.actions);
    refill(moves, moveList(sans));
    // This has to follow the refill, because the end to scroll to depends on the moves just added.
    scrollToEnd(moves);
  }

  return { root, show };
}
