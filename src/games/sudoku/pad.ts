import type { IconName } from "../../core/look/icons";
import { Tavrin } from "../../core/tavrin";
import { dropPointerFocus } from "../../game-kit/input/focus";
import type { Text } from "./board";
import type { SudokuGame } from "./game";

export interface PadActions {
  enter(digit: number): void; // 0 erases
  undo(): void;
  hint(): void;
  settings(): void;
  notes(): void;
}

/** The tools and the nine digit keys below the board. */
export function makePad(t: Text, hintPrice: number, actions: PadActions) {
  const { el, icon, num } = Tavrin;

  function tool(name: IconName, label: string, onclick: () => void): HTMLButtonElement {
    const look = label.length > 11 ? "sd-tool__label sd-tool__label--long" : "sd-tool__label";
    return el("button", { class: "sd-tool", type: "button", onclick }, [
      icon(name, 22),
      el("span", { class: look, text: label }),
    ]);
  }

  const notes = tool("pencil", t("notes"), actions.notes);
  const hint = tool("bulb", t("hint"), actions.hint);
  hint.toggleAttribute("data-once", true); // a second tap would pay for another hint
  hint.appendChild(el("span", { class: "sd-price" }, [icon("coin", 12), num(hintPrice)]));
  const tools = el("div", { class: "sd-tools" }, [
    notes,
    tool("eraser", t("erase"), () => actions.enter(0)),
    tool("undo", t("undo"), actions.undo),
    hint,
    tool("gear", t("settings"), actions.settings),
  ]);

  const keys = Array.from({ length: 9 }, (_, i) => {
    const left = el("small", { class: "sd-key__left" });
    const onclick = () => actions.enter(i + 1);
    const node = el("button", { class: "sd-key", type: "button", tabindex: "0", onclick }, [
      num(i + 1),
      left,
    ]);
    return { node, left };
  });
  const digits = el(
    "div",
    { class: "sd-keys tv-ingame" },
    keys.map(({ node }) => node),
  );
  dropPointerFocus(digits); // with the focus on a key, Enter would write its digit again

  /** Shows how many of each digit are left. Wrong digits count too, so the count reveals nothing. */
  function paint({ grid, solution }: SudokuGame, notesMode: boolean): void {
    notes.setAttribute("aria-pressed", String(notesMode));
    digits.classList.toggle("sd-keys--notes", notesMode);
    digits.toggleAttribute("data-once", notesMode); // a second tap would remove the note
    keys.forEach(({ node, left }, i) => {
      const digit = i + 1;
      const remain = 9 - grid.filter((held) => held === digit).length;
      const isPlaced = grid.every((held, cell) => solution[cell] !== digit || held === digit);
      left.textContent = remain > 0 ? num(remain) : "";
      node.disabled = isPlaced && !notesMode;
    });
  }

  return { tools, digits, paint };
}
