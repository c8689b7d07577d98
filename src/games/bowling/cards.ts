import { Tavrin } from "../../core/tavrin";
import { refill } from "../../game-kit/input/focus";
import { BALL_COLORS } from "./art";
import type { BowlingEngine } from "./engine";
import type { Flow } from "./game";

/**
 * Fills a seat's score card with its name, total and ten frames. The element stays the same, so that
 * its ring fades and its blinking isn't interrupted.
 */
export function fillCard(
  card: HTMLElement,
  engine: BowlingEngine,
  flow: Flow,
  seat: number,
): HTMLElement {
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
  card.className = look.filter(Boolean).join(" ");
  card.style.setProperty("--seat", BALL_COLORS[seat]);
  refill(card, [
    el("div", { class: "bw-card__who" }, [
      el("bdi", { text: flow.seats.label(seat) }),
      el("b", { text: num(engine.total(frames)) }),
    ]),
    ...engine.score(frames).map(cell),
  ]);
  return card;
}
