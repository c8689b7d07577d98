import { Tavrin } from "../../core/tavrin";
import { BALL_COLORS } from "./art";
import type { BowlingEngine } from "./engine";
import type { Flow } from "./game";

/** Creates a seat's score card with its name, total and ten frames. */
export function cardOf(engine: BowlingEngine, flow: Flow, seat: number): HTMLElement {
  const { el, num } = Tavrin;
  const { s } = flow.play().G;
  const frames = s.frames[seat];
  const isOn = !s.done && s.turn === seat;

  function cell(total: number | null, i: number): HTMLElement {
    const marks = (i < 9 ? [0, 1] : [0, 1, 2]).map((k) =>
      el("span", { text: num(engine.mark(frames[i] ?? [], i, k)) }),
    );
    return el("div", { class: isOn && i === s.frame ? "bw-f bw-f--now" : "bw-f" }, [
      el("div", { class: "bw-f__r" }, marks),
      el("div", { class: "bw-f__t", text: total === null ? "" : num(total) }),
    ]);
  }

  const look = ["bw-card", isOn && "bw-card--on", isOn && flow.seats.isBot(seat) && "tv-thinking"];
  const style = { "--seat": BALL_COLORS[seat] };
  return el("div", { class: look.filter(Boolean).join(" "), style }, [
    el("div", { class: "bw-card__who" }, [
      el("bdi", { text: flow.seats.label(seat) }),
      el("b", { text: num(engine.total(frames)) }),
    ]),
    ...engine.score(frames).map(cell),
  ]);
}
