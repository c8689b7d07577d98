/*
 * Builds the score sheet once and afterwards only updates its texts, classes and labels from the
 * game state. The engine supplies both the written scores and what each open row would give.
 * render also disables the rows that can't be picked, and moveFocus relies on this to find its
 * targets. Clicks go out through `pick`; the sheet never changes the state itself.
 */
import { Tavrin } from "../../core/tavrin";
import { svgPips } from "../../game-kit/boards/pips";
import { arrowStep } from "../../game-kit/input/arrows";
import { dropFocus } from "../../game-kit/input/focus";
import type { TextOf } from "../../game-kit/page/page";
import { setText } from "../../game-kit/panels/elements";
import type { Cat, FiveDice, FiveDiceEngine, Sheet } from "./engine";
import type { texts } from "./texts";

const NAMES = {
  ones: "fdOnes",
  twos: "fdTwos",
  threes: "fdThrees",
  fours: "fdFours",
  fives: "fdFives",
  sixes: "fdSixes",
  three: "fdThree",
  four: "fdFour",
  full: "fdFull",
  small: "fdSmall",
  large: "fdLarge",
  yacht: "fdYacht",
  chance: "fdChance",
} as const;

export const symbol = (face: number): string =>
  `<g class="fd-pip">${svgPips(face, { x: 50, y: 50, step: 23, radius: 9 })}</g>`;

/** The score sheet: one column for the upper rows with their bonus, one for the lower rows. */
export function makeSheet(
  engine: FiveDiceEngine,
  t: TextOf<typeof texts>,
  pick: (cat: Cat) => void,
) {
  const { el, num } = Tavrin;

  // The type parameter keeps the exact element type, so that `disabled` is available on the row
  // buttons later.
  function makeRow<Node extends HTMLElement>(node: Node, name: string) {
    const value = el("span", { class: "fd-val", dir: "ltr" });
    node.append(el("span", { class: "fd-name", text: name }), value);
    return { node, value, name };
  }

  // Stays in the order of CATS, because `row` and moveFocus work with the index.
  const rows = engine.CATS.map((cat) => {
    const button = el("button", { class: "fd-row", type: "button", tabindex: "0" });
    button.addEventListener("click", () => pick(cat));
    return { cat, ...makeRow(button, t(NAMES[cat])) };
  });
  const bonus = makeRow(el("div", { class: "fd-row fd-sum" }), t("fdBonus"));
  const total = makeRow(el("div", { class: "fd-row fd-total" }), t("fdTotal"));
  // The bonus follows the six upper rows, and the total comes last.
  const nodes = [...rows.slice(0, engine.UPPER), bonus, ...rows.slice(engine.UPPER), total];
  const root = el(
    "div",
    { class: "fd-sheet" },
    nodes.map(({ node }) => node),
  );

  /** The bonus if it has been earned, otherwise the progress towards it. */
  const bonusText = (sheet: Sheet): string =>
    engine.bonus(sheet) > 0
      ? `+${num(engine.BONUS)}`
      : `${num(engine.upper(sheet))}/${num(engine.BONUS_AT)}`;

  // The written score wins over the offered one, and a score of exactly 1 has its own text for the
  // singular.
  function spoken(c: string, written: number | null, offered: number | null): string {
    if (written !== null) return t(written === 1 ? "fdRowDoneOne" : "fdRowDone", { c, v: written });
    if (offered === null) return t("fdRowEmpty", { c });
    return t(offered === 1 ? "fdRowOpenOne" : "fdRowOpen", { c, v: offered });
  }

  function render(S: FiveDice): void {
    const potentials = engine.potentials(S);
    for (const { cat, node, value, name } of rows) {
      // Null for a row already written, and for every row before the first roll.
      const offered = potentials[cat];
      const shown = S.sheet[cat] ?? offered;
      setText(value, shown === null ? "–" : num(shown));
      node.classList.toggle("fd-open", shown === null);
      // Boolean treats 0 like null, so this class marks offers above 0 and `fd-zero` marks an
      // offer of 0.
      node.classList.toggle("fd-can", Boolean(offered));
      node.classList.toggle("fd-zero", offered === 0);
      // An offer of 0 stays enabled, because a player may have to give up a row.
      node.disabled = offered === null;
      node.setAttribute("aria-label", spoken(name, S.sheet[cat], offered));
    }
    setText(bonus.value, bonusText(S.sheet));
    bonus.value.classList.toggle("fd-got", engine.bonus(S.sheet) > 0);
    setText(total.value, num(engine.total(S.sheet)));
  }

  const row = (cat: Cat) => rows[engine.CATS.indexOf(cat)];

  /**
   * Moves the focus with an arrow key to the next row that can be picked, or sideways to the other
   * column. Up from the first row the focus leaves the sheet, so that Space rolls the dice again.
   * Returns whether any row can be picked.
   */
  function moveFocus(event: KeyboardEvent): boolean {
    const [across, down] = arrowStep(event);
    const open = rows
      .map(({ node }, i) => ({
        node,
        isLower: i >= engine.UPPER,
        line: i < engine.UPPER ? i : i - engine.UPPER,
      }))
      .filter(({ node }) => !node.disabled);
    const from = open.find(({ node }) => node === document.activeElement);
    // Without a focused row the distance is measured from the first line.
    const away = ({ line }: { line: number }) => Math.abs(line - (from?.line ?? 0));
    // With no focused row every open row qualifies. Sideways, any row of the other column does; up
    // or down, only rows of the same column on that side.
    const ahead = open.filter(
      ({ isLower, line }) =>
        !from ||
        (across
          ? isLower !== from.isLower
          : isLower === from.isLower && Math.sign(line - from.line) === down),
    );
    const next = ahead.sort((a, b) => away(a) - away(b))[0];
    if (next) next.node.focus({ preventScroll: true });
    else if (down < 0) dropFocus();
    // This is true even if the focus didn't move, for example at the end of a column.
    return open.length > 0;
  }

  return { root, render, moveFocus, row, bonusText, bonusRow: bonus.node };
}
