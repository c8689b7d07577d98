/*
 * Builds the game's elements and keeps them in step with the game, which it reads but never
 * changes; taps go out through `Controls`. `show` must come first, since it sets the level that
 * the rows are built from. After that, `draw` rebuilds the board only when the number of guesses
 * has changed, and otherwise updates just the slots of the row being composed. The variables
 * `current`, `slots` and `shown` describe what is on the page now.
 */
import { Tavrin } from "../../core/tavrin";
import { dropPointerFocus, refill } from "../../game-kit/input/focus";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import type { CodeGame, GuessRow, Level } from "./engine";
import { face, HIDDEN, PEG, pinColumns, pinsOf } from "./pegs";
import type { texts } from "./texts";

export interface Controls {
  tapSlot(slot: number): void;
  putColor(color: number): void;
  erase(): void;
  submit(): void;
}

/**
 * Covers both halves of a turn: the hidden side takes the first 150 ms and the colour the rest.
 */
const TURN_MS = 300;

/** When a peg of the secret code starts to turn over, in ms. */
const turnsAt = (slot: number): number => 200 + 130 * slot;
/** How long a code with this many pegs takes to turn over, in ms. */
export const revealMs = (pegs: number): number => turnsAt(pegs - 1) + TURN_MS;

const drawing = (peg: string): string =>
  `<svg class="cb-peg" viewBox="0 0 24 24" aria-hidden="true">${peg}</svg>`;

/** One column: the top row, the secret code above the guesses, the colours, and two buttons. */
export function makeView(t: TextOf<typeof texts>, top: HTMLElement, controls: Controls) {
  const { el, icon, num, ui } = Tavrin;
  const board = el("div", { class: "cb-board" });
  const palette = el("div", { class: "cb-palette" });
  const erase = el(
    "button",
    { class: "tv-btn tv-btn--soft", type: "button", onclick: controls.erase },
    [icon("eraser", 18), t("erase")],
  );
  const submit = el(
    "button",
    {
      class: "tv-btn tv-btn--primary cb-submit",
      type: "button",
      "data-once": true, // a double tap would submit the next row, which is empty
      onclick: controls.submit,
    },
    [icon("check", 18), t("submit")],
  );
  const actions = el("div", { class: "cb-actions" }, [erase, submit]);
  const root = el("div", { class: "cb-column" }, [top, board, palette, actions]);
  dropPointerFocus(root); // or else Space would place the last colour again, or clear its slot
  let level: Level;
  let current: HTMLElement | null = null; // the row being composed
  let slots: HTMLElement[] = []; // its buttons
  // What was drawn last. `draw` compares the game with it, and `guessRow` uses it to tell new
  // guesses from old ones.
  let shown = { guesses: 0, colors: [] as number[] };

  const colorName = (color: number) => t(color < 0 ? "empty" : PEG[color].name);
  const holder = (peg: string) => el("span", { class: "cb-hole", html: drawing(peg) });

  function pins(row?: GuessRow): HTMLElement {
    const style = { "--columns": pinColumns(level.pegs) };
    // Without a row, all pins are of the kind "none" and the group gets no role or label. The
    // delays make the pins appear one after another, 60 ms apart.
    const dots = pinsOf(level.pegs, row?.b ?? 0, row?.w ?? 0).map((pin, i) =>
      el("i", { class: `cb-pin cb-pin--${pin}`, style: { "animation-delay": `${60 * i}ms` } }),
    );
    const name = row && facts(`${t("exactPin")} ${num(row.b)}`, `${t("nearPin")} ${num(row.w)}`);
    return el("span", { class: "cb-pins", style, role: row && "img", "aria-label": name }, dots);
  }

  // With a name, the pegs are announced as a single picture. The row being composed has none,
  // because its slots are buttons that need their own labels.
  const line = (
    look: string,
    head: Node | string,
    pegs: HTMLElement[],
    tail: HTMLElement,
    name?: string,
  ) =>
    el("div", { class: `cb-row ${look}` }, [
      el("span", { class: "cb-number" }, head),
      el("span", { class: "cb-pegs", role: name && "img", "aria-label": name }, pegs),
      tail,
    ]);

  /** A peg that turns over: the hidden side away, then the colour in. */
  function turning(color: number, slot: number): string {
    const half = TURN_MS / 2;
    const side = (peg: string, turn: string, at: number) =>
      `<g style="animation:${turn} ${half}ms ${at}ms both">${peg}</g>`;
    const at = turnsAt(slot);
    // Slot 2 starts at 460 ms: its hidden side is gone at 610 ms, when the colour starts to come
    // in, and the turn ends at 760 ms.
    return side(HIDDEN, "cb-away", at) + side(face(color), "cb-in", at + half);
  }

  function codeRow({ secret, done }: CodeGame): HTMLElement {
    const revealed = ui.reduceMotion() ? face : turning;
    // While the game goes on, each peg gets the same drawing, so the markup doesn't give the
    // secret away.
    const pegs = secret.map(done ? revealed : () => HIDDEN).map(holder);
    const name = done ? `${t("secret")}: ${facts(...secret.map(colorName))}` : t("secret");
    const lock = icon(done ? "check" : "lock", 16);
    return line("cb-row--code", lock, pegs, el("span", { class: "cb-pins" }), name);
  }

  // Returns one of three kinds of row: a guess already made, a later row that only takes up space,
  // or the row being composed. The last kind also sets `slots` and `current`.
  function guessRow({ rows, cur, done }: CodeGame, r: number): HTMLElement {
    const row = rows[r];
    const head = num(r + 1);
    if (row) {
      const isLast = done && r === rows.length - 1; // keeps its height, or the board would shrink
      // `shown.guesses` still holds the count from before this rebuild, so only a guess added
      // since then is marked as fresh.
      const look = `${r >= shown.guesses ? "cb-row--fresh" : ""} ${isLast ? "cb-row--current" : ""}`;
      const name = facts(...row.g.map(colorName));
      return line(look, head, row.g.map(face).map(holder), pins(row), name);
    }
    if (done || r > rows.length) {
      // these rows are most of the board: drawing pegs here would take a third of the page's start-up
      const pegs = cur.map(() => el("span", { class: "cb-hole" }));
      return line("cb-row--later", head, pegs, pins());
    }
    // The buttons start without a drawing or label; `draw` adds both.
    slots = cur.map((_, slot) =>
      el("button", {
        class: "cb-slot",
        type: "button",
        tabindex: "0",
        onclick: () => controls.tapSlot(slot),
      }),
    );
    current = line("cb-row--current", head, slots, pins());
    current.id = "cb-cur";
    return current;
  }

  function buildBoard(game: CodeGame): void {
    // A finished game has no row being composed, so the old buttons would otherwise stay in use
    // after leaving the page.
    slots = [];
    current = null;
    const rows = Array.from({ length: level.rows }, (_, r) => guessRow(game, r));
    refill(board, [codeRow(game), ...rows]);
    // Only after the rows are built, as they need the old count. The empty list of colours makes
    // the next `draw` fill in every slot.
    shown = { guesses: game.rows.length, colors: [] };
  }

  function show(game: CodeGame, played: Level): void {
    level = played;
    // Set before the board is built, so that the guesses of a resumed game don't appear as fresh
    // ones.
    shown.guesses = game.rows.length;
    root.dataset.pegs = String(level.pegs);
    const buttons = PEG.slice(0, level.colors).map(({ name }, color) =>
      el("button", {
        class: "cb-color",
        type: "button",
        tabindex: "0",
        "aria-label": t(name),
        html: drawing(face(color)),
        onclick: () => controls.putColor(color),
      }),
    );
    // Eight colours make two lines of four; six fit on one line.
    palette.style.setProperty("--columns", String(level.colors > 6 ? 4 : 6));
    refill(palette, buttons);
    buildBoard(game);
  }

  function draw(game: CodeGame, selected: number): void {
    // Skipped while a row is being filled, so its buttons stay in place and keep the focus.
    if (game.rows.length !== shown.guesses) buildBoard(game);
    slots.forEach((button, slot) => {
      const color = game.cur[slot];
      // After a rebuild the old colour is undefined, which differs even from -1, so empty slots
      // get their drawing too.
      if (color !== shown.colors[slot]) button.innerHTML = drawing(face(color));
      button.classList.toggle("cb-slot--filled", color >= 0);
      button.setAttribute("aria-pressed", String(slot === selected));
      button.setAttribute("aria-label", `${t("slot", { n: num(slot + 1) })}: ${colorName(color)}`);
    });
    shown.colors = game.cur.slice();
    for (const button of [erase, submit, ...palette.querySelectorAll("button")]) {
      button.disabled = game.done;
    }
    // Only marked as disabled: a press on an incomplete row must still reach `submit`, which
    // shakes the row and explains why it was refused.
    submit.setAttribute("aria-disabled", String(game.cur.includes(-1)));
  }

  return {
    root,
    show,
    draw,
    shakeRow: () => ui.shake(current),
    scrollToRow: () => current?.scrollIntoView({ block: "nearest" }),
  };
}
