/*
 * Turns the state of a darts game into what the players' cards show. `cardOf` reads the current
 * state from the flow, decides which visit belongs on the seat's card, and builds new elements on
 * each call without changing the game.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import type { PlayerCard } from "../../game-kit/panels/players";
import { SEAT_COLORS } from "./art";
import type { Hit } from "./board";
import type { DartsEngine } from "./engine";
import type { Flow } from "./game";
import type { texts } from "./texts";

type Text = TextOf<typeof texts>;

/** Names what a dart hit. */
export function dartText(t: Text, { n, m, label }: Hit): string {
  // Must come first, because a miss has no number or ring to name.
  if (m === 0) return t("miss");
  if (n === 25) return t(m === 2 ? "bull" : "outerBull");
  return label[0] + Tavrin.num(n);
}

/** A seat's card: its remaining score, and the darts of its current or latest visit. */
export function cardOf(t: Text, engine: DartsEngine, flow: Flow, seat: number): PlayerCard {
  const { el, num } = Tavrin;
  const { s, marks } = flow.play().G;
  const isUp = s.turn === seat && s.winner < 0;
  const isOnBoard = marks.length > 0 && s.darts.length === 0;
  // A finished visit stays on its seat's card while the other seat throws. If the same seat is up
  // again, as in a game for one, it stays only until the marks leave the board or a new dart
  // lands.
  const ended = s.last?.seat === seat && (!isUp || isOnBoard) ? s.last : null;
  const darts = ended?.darts ?? (isUp ? s.darts : []);

  function cell(label?: string): HTMLElement {
    // Fills the places of darts not yet thrown, so the card keeps three cells. A miss does have a
    // label and shows 0.
    if (!label) return el("span", { class: "dt-dart dt-dart--none", text: "·" });
    const bed = engine.bedOf(label);
    const title = dartText(t, bed);
    const text = num(bed.score);
    return el("span", { class: "dt-dart", role: "img", "aria-label": title, title, text });
  }

  const isOn = isUp && !flow.isOver();
  const total = ended && (ended.bust ? t("bustShort") : `= ${num(ended.total)}`);
  return {
    name: flow.seats.label(seat),
    color: SEAT_COLORS[seat],
    score: num(s.rem[seat]),
    isOn,
    isThinking: isOn && flow.seats.isBot(seat),
    mark: el("div", { class: ended ? "dt-visit dt-visit--ended" : "dt-visit" }, [
      ...[0, 1, 2].map((i) => cell(darts[i])),
      el("b", { class: "dt-total" }, ended?.bust ? el("bdi", { text: total }) : total),
    ]),
  };
}
