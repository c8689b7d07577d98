/*
 * Builds the game's four rows of buildings once and afterwards only updates their classes, labels
 * and disabled states. Each render works from the state it is given and keeps nothing between
 * calls. Clicks go out through the two callbacks, and the page calls back to render and to animate
 * a new building. The engine decides what is full, payable or locked, so no rule is repeated here.
 */
import { Tavrin } from "../../core/tavrin";
import { svgElement } from "../../game-kit/boards/svg";
import type { TextOf } from "../../game-kit/page/page";
import { setText } from "../../game-kit/panels/elements";
import type { Building, Hamlet, HamletEngine, Kind } from "./engine";
import { BUILDINGS, symbol } from "./pictures";
import type { texts } from "./texts";

const NAMES = { path: "hmPath", hut: "hmHut", well: "hmWell", field: "hmField" } as const;

type RowState = "full" | "can" | "lock" | "idle";

/**
 * Hidden from screen readers because the row's button carries a spoken label for the whole row.
 */
const picture = (markup: string) =>
  svgElement("svg", { viewBox: "0 0 100 100", "aria-hidden": "true" }, markup);

/** The four rows of plots, the button that ends a round, and the chip for the balance bonus. */
export function makePlots(
  engine: HamletEngine,
  t: TextOf<typeof texts>,
  on: { build(kind: Kind): void; end(): void },
) {
  const { el, num, ui } = Tavrin;
  const { KINDS, PLAN } = engine;
  // makeRow is hoisted, but it reads el, num and PLAN, so this has to come after they are set. The
  // result keeps the order of KINDS, which row relies on.
  const rows = KINDS.map(makeRow);
  const root = el(
    "div",
    { class: "hm-plots" },
    rows.map(({ button }) => button),
  );
  const end = el("button", { class: "tv-btn hm-end", type: "button", text: t("hmEnd") });
  const chip = el("span", { class: "tv-badge" });
  end.addEventListener("click", on.end);

  function makeRow(kind: Kind) {
    const { cost, pts, bonus } = PLAN[kind];
    const faces = el("span", { class: "hm-faces" });
    faces.append(...cost.map((face) => picture(symbol(face))));
    // The drawing is kept apart from its cell, because raise scales only the building while the
    // points stay still.
    const slots = pts.map((points) => {
      const cell = el("span", { class: "hm-slot" });
      const building = picture(BUILDINGS[kind]);
      cell.append(building, el("span", { class: "hm-pts", text: num(points) }));
      return { cell, building };
    });
    const button = el("button", { class: "hm-row", type: "button", tabindex: "0" }, [
      el("span", { class: "hm-cost" }, [
        faces,
        el("span", { class: "hm-bon" }, [`★ +${num(bonus)}`, Tavrin.icon("lock", 14)]),
      ]),
      el(
        "span",
        { class: "hm-slots" },
        slots.map(({ cell }) => cell),
      ),
    ]);
    button.addEventListener("click", () => on.build(kind));
    return { kind, button, slots };
  }

  function stateOf(S: Hamlet, kind: Kind): RowState {
    // Full has to be tested first: with four paths and four huts the hut row is complete, yet
    // unlocked is false and it would show as locked.
    if (engine.rowDone(S, kind)) return "full";
    if (engine.canBuild(S, kind)) return "can";
    return engine.unlocked(S, kind) ? "idle" : "lock";
  }

  function spoken(kind: Kind, state: RowState, n: number): string {
    // n buildings stand, so pts[n] is what the next one earns. For a full row it is undefined.
    const { pts } = PLAN[kind];
    const can = pts[n] === 1 ? "hmRowCanOne" : "hmRowCan";
    const keys = { full: "hmRowFull", can, lock: "hmRowLock", idle: "hmRowNo" } as const;
    return t(keys[state], { b: t(NAMES[kind]), p: pts[n], n, m: pts.length });
  }

  /** Whether no building can be paid for any more, so that all that is left is to end the round. */
  function isDeadEnd(S: Hamlet): boolean {
    // one building leaves too few dice for another
    const isSpent = S.rolls === engine.ROLLS || S.used.includes(true);
    // Until the rolls run out or a building has been paid for, another roll may still help, so a
    // round isn't called dead before that.
    return isSpent && !KINDS.some((kind) => engine.canBuild(S, kind));
  }

  function render(S: Hamlet): void {
    for (const { kind, button, slots } of rows) {
      const state = stateOf(S, kind);
      const built = S.built[kind];
      // An idle row gets none of these classes.
      for (const look of ["full", "can", "lock"]) {
        button.classList.toggle(`hm-${look}`, look === state);
      }
      button.disabled = state !== "can";
      button.setAttribute("aria-label", spoken(kind, state, built));
      slots.forEach(({ cell }, i) => {
        cell.classList.toggle("hm-built", i < built);
        cell.classList.toggle("hm-ghost", i >= built);
        // The count is also the index of the next free slot; in a full row it matches no cell.
        cell.classList.toggle("hm-next", i === built);
      });
    }
    // The same condition under which endRound refuses.
    end.disabled = S.rolls === 0;
    // Counts the kinds that have reached the balance level: 2, 2, 1 and 0 buildings give 2.
    const pairs = KINDS.filter((kind) => S.built[kind] >= engine.BALANCE_AT).length;
    setText(chip, engine.balanced(S) ? t("hmBalDone") : t("hmBal", { n: num(pairs) }));
    chip.classList.toggle("tv-badge--accent", engine.balanced(S));
  }

  const row = (kind: Kind) => rows[KINDS.indexOf(kind)];

  /** Makes a new building fly in from a die that paid for it, and grow. */
  function raise({ kind, slot }: Building, die: Element): void {
    // The building is already in place from render, so skipping the motion loses nothing but the
    // effect.
    if (ui.reduceMotion()) return;
    const { cell, building } = row(kind).slots[slot];
    ui.fly(cell, die, { ms: 360 });
    // The size peaks at 70% of 420 ms, about 294 ms in, and then settles back to normal.
    building.animate(
      [
        { transform: "scale(.4)" },
        { transform: "scale(1.15)", offset: 0.7 },
        { transform: "scale(1)" },
      ],
      { duration: 420, easing: "ease-out" },
    );
  }

  return { root, end, chip, render, row, raise, isDeadEnd };
}
