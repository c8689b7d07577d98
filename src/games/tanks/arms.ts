/*
 * Builds the buttons for choosing a weapon and moving the tank, and offers the same actions by
 * keyboard. Weapon, ammunition and moves are read from the flow's current play instead of being
 * stored here, so show rebuilds the row from them. A pick redraws only this row, while a step
 * changes the match and goes through flow.render.
 */
import { Tavrin } from "../../core/tavrin";
import { refill } from "../../game-kit/input/focus";
import type { GamePage } from "../../game-kit/page/page";
import type { TanksEngine } from "./engine";
import type { Flow } from "./game";
import type { Arm } from "./match";
import type { texts } from "./texts";

/** The row where the player on turn picks a weapon and moves the tank. */
export function makeArmsRow(
  { ctx, t }: GamePage<keyof typeof texts.en>,
  engine: TanksEngine,
  flow: Flow,
  onStep: (way: number) => void,
) {
  const { el, num, feedback } = Tavrin;
  const root = el("div", { class: "tk-arms" });
  const left = (arm: Arm) => engine.left(flow.play().G.M, flow.turn(), arm);

  function pick(arm: Arm): void {
    flow.play().G.arm = arm;
    show();
  }

  function step(way: number): void {
    // Keys reach this function even while the row is hidden, so the buttons' own state isn't
    // enough.
    if (!flow.canAim()) return;
    const { G } = flow.play();
    const moved = engine.move(G.M, G.M.turn, way);
    feedback(moved ? "tap" : "bad");
    // Written after each attempt, so a successful move clears an earlier block.
    G.isBlocked = !moved;
    if (moved) onStep(way);
    ctx.save();
    flow.render();
  }

  function armButton(arm: Arm): HTMLElement {
    const isOn = flow.play().G.arm === arm;
    const look = isOn ? "tk-arm tk-arm--on" : "tk-arm";
    const state = { "aria-pressed": String(isOn), disabled: left(arm) === 0 };
    return el("button", { class: look, type: "button", ...state, onclick: () => pick(arm) }, [
      t(arm),
      arm !== "shell" && el("b", { text: num(left(arm)) }),
    ]);
  }

  function show(): void {
    const moves = flow.play().G.M.moves[flow.turn()];
    const stepButton = (way: number, title: string) =>
      el("button", {
        class: way < 0 ? "tk-step tk-step--left" : "tk-step",
        type: "button",
        "aria-label": title,
        title,
        disabled: moves === 0,
        onclick: () => step(way),
      });
    refill(root, [
      el("div", { class: "tk-weapons" }, engine.ORDER.map(armButton)),
      el("span", { class: "tk-moves", text: t("movesLeft", { n: num(moves) }) }),
      el("div", { class: "tk-steps" }, [stepButton(-1, t("moveL")), stepButton(1, t("moveR"))]),
    ]);
    // Hiding by visibility keeps the row's space, so the layout around it doesn't jump.
    root.style.visibility = flow.isAiming() ? "" : "hidden";
  }

  function pickNext(): void {
    const { ORDER } = engine;
    // The search runs from the weapon after the current one to the end of the order, skipping
    // those used up. If it finds none, it returns to the shell without checking its count.
    const after = ORDER.indexOf(flow.play().G.arm) + 1;
    pick(ORDER.slice(after).find((arm) => left(arm) > 0) ?? "shell");
  }

  function useKey({ key }: KeyboardEvent): boolean {
    if (key === "Tab") pickNext();
    else if (key === "," || key === ".") step(key === "," ? -1 : 1);
    else return false;
    return true;
  }

  return { root, show, useKey };
}
