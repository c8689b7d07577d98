import { Tavrin } from "../../core/tavrin";
import type { Size } from "../../game-kit/boards/canvas";
import { gliding } from "../../game-kit/boards/glide";
import { arrowStep } from "../../game-kit/input/arrows";
import { refill } from "../../game-kit/input/focus";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import { makeTimer } from "../../game-kit/time/timer";
import { CELL_HEIGHT, CELL_WIDTH, rowsFor } from "./layout";
import type { texts } from "./texts";
import { FLOW_MS, makeTube } from "./tube";
import type { Tube } from "./tubes";

/** The places of the marked tubes; -1 for none. */
export interface Marks {
  lifted: number;
  hinted: number; // where a hint says to pour
  focusAt: number; // the only tab stop on the board
}

/** The rows of tubes. */
export function makeView(t: TextOf<typeof texts>, marks: Marks, onTap: (place: number) => void) {
  const { el, num, ui } = Tavrin;
  const root = el("div", {
    class: "ws-board",
    role: "group",
    "aria-label": t("board"),
    dir: "ltr",
  });
  const flow = makeTimer();
  let glasses: ReturnType<typeof makeTube>[] = [];
  let rows = 0; // as currently laid out; 0 before that
  let waiting: number[] = []; // tubes that keep their old layers until the colour flows

  const cols = () => Math.ceil(glasses.length / (rows || 1));

  /** Makes `count` empty tubes. Must be followed by `layout` and `draw`. */
  function build(count: number): void {
    settle();
    glasses = Array.from({ length: count }, (_, place) => makeTube(() => onTap(place)));
    rows = 0;
  }

  /** Adds an empty tube. The others make room for it. */
  function add(room: Size): void {
    settle();
    const place = glasses.length;
    const cells = glasses.map(({ cell }) => cell);
    glasses.push(makeTube(() => onTap(place)));
    rows = 0;
    gliding(cells, () => layout(room));
    glasses[place].button.classList.add("ws-tube--new");
  }

  function layout(room: Size): void {
    const best = rowsFor(glasses.length, room);
    if (best === rows || glasses.length === 0) return;
    rows = best;
    for (const { button, land } of glasses) {
      land(); // its target has moved
      button.classList.remove("ws-tube--filling", "ws-tube--new"); // or they would play again
    }
    const cells = glasses.map(({ cell }) => cell);
    const makeRow = (_: unknown, row: number) =>
      el("div", { class: "ws-row" }, cells.splice(0, Math.ceil(cells.length / (rows - row))));
    refill(root, Array.from({ length: rows }, makeRow));
    root.parentElement?.style.setProperty(
      "--fit-ar",
      ((cols() * CELL_WIDTH) / (rows * CELL_HEIGHT)).toFixed(4),
    );
    root.style.setProperty("--cols", String(cols()));
  }

  function label(tube: Tube, place: number): string {
    const colors = tube.map((color) => Tavrin.t(`c${color}`)).join(Tavrin.isRtl() ? "، " : ", ");
    const parts = [t("tubeN", { n: num(place + 1) }), colors || t("tubeEmpty")];
    return facts(...parts, place === marks.lifted && t("lifted"));
  }

  function draw(tubes: Tube[], isOver: boolean): void {
    root.classList.toggle("ws-board--done", isOver);
    glasses.forEach(({ button, fill }, place) => {
      if (!waiting.includes(place)) fill(tubes[place]);
      button.classList.toggle("ws-tube--up", place === marks.lifted);
      button.classList.toggle("ws-tube--hint", place === marks.hinted);
      button.setAttribute("aria-pressed", String(place === marks.lifted));
      button.setAttribute("aria-label", label(tubes[place], place));
      button.tabIndex = place === marks.focusAt ? 0 : -1;
    });
  }

  /** Ends a pour, so that the next `draw` shows every tube as it is. */
  function settle(): void {
    flow.stop();
    waiting = [];
    for (const { land } of glasses) land();
  }

  /** Animates a pour that was made but not drawn yet. Calls `onFlow` when its colour arrives. */
  function showPour(
    tubes: Tube[],
    from: number,
    to: number,
    layers: number,
    onFlow: () => void,
  ): void {
    if (ui.reduceMotion() || !root.animate) {
      onFlow();
      return;
    }
    for (const place of waiting) {
      const before = tubes[place].slice();
      if (place === to) before.length -= layers;
      if (place === from) before.push(...tubes[to].slice(-layers));
      glasses[place].fill(before);
    }
    waiting = [from, to];
    glasses[to].land();
    glasses[from].flyTo(glasses[to].cell);
    flow.after(FLOW_MS, () => {
      waiting = [];
      glasses[from].fill(tubes[from]);
      glasses[to].fill(tubes[to], layers);
      onFlow();
    });
  }

  function focusTube(place: number): void {
    if (!glasses[place]) return;
    glasses[marks.focusAt].button.tabIndex = -1;
    marks.focusAt = place;
    glasses[place].button.tabIndex = 0;
    glasses[place].button.focus();
  }

  /** The first arrow key only moves the focus to the board. */
  function useArrow(event: KeyboardEvent): void {
    const [across, down] = arrowStep(event);
    const at = glasses.findIndex(({ button }) => button === document.activeElement);
    focusTube(at < 0 ? marks.focusAt : at + across + down * cols());
  }

  function refuse(place: number): void {
    Tavrin.feedback("bad");
    ui.shake(glasses[place].cell);
  }

  return { root, build, add, layout, draw, settle, showPour, focusTube, useArrow, refuse };
}
