import { Tavrin } from "../../../core/tavrin";
import type { Box } from "../../../core/ui/flights";
import { afterFlights, makeCardRow } from "../../cards/card-row";
import { refill } from "../../input/focus";
import { ownName } from "../../panels/seats";
import type { ClosedTrick, TrickEntry } from "../../rules/tricks";

/** What a bot's seat shows. */
export interface SeatSight {
  backs: number;
  isOn: boolean; // it is to move
  /** Description of its crown; false for a seat without one. */
  crown?: string | false;
  /** Its last bid or call. */
  call?: string;
}

const PLACES = ["right", "partner", "left"]; // of the bots
const FLIGHT_MS = 260;
const SWEEP_GAP_MS = 30;

export const seatName = (seat: number): string =>
  seat === 0 ? ownName() : Tavrin.t(PLACES[seat - 1]);

/**
 * Shows `count` card backs in an element. `--place` is each one's offset from the middle. Others slide
 * to `taker`, if there is one.
 */
function showBacks(root: HTMLElement, count: number, taker?: Element): void {
  const backs = Tavrin.$$(".tv-pback:not(.tv-tricks__taken)", root);
  for (const back of backs.splice(count)) {
    back.classList.add("tv-tricks__taken");
    afterFlights([Tavrin.ui.sendTo(back, taker)], () => back.remove());
  }
  while (backs.length < count) backs.push(root.appendChild(Tavrin.cards.back()));
  backs.forEach((back, i) => {
    back.style.setProperty("--place", String(i - (count - 1) / 2));
  });
}

function makeSeat(seat: number) {
  const { el, icon } = Tavrin;
  const name = el("div", { class: "tv-seat__name" });
  const fan = el("div", { class: "tv-seat__fan" });
  const said = el("div", { class: "tv-seat__call" });
  const root = el("div", { class: "tv-seat", dataset: { p: seat } }, [name, fan, said]);

  function show({ backs, isOn, crown, call = "" }: SeatSight): void {
    const sign =
      crown && el("i", { role: "img", "aria-label": crown, title: crown }, icon("crown", 16));
    refill(name, [el("span", { text: seatName(seat) }), sign || null]);
    root.classList.toggle("tv-seat--on", isOn);
    said.textContent = call;
    showBacks(fan, backs);
  }

  return { root, fan, show };
}

/** The cloth with the three bots around it and the trick in the middle. It is never mirrored. */
export function makeTable() {
  const { el, t, ui } = Tavrin;
  const seats = [1, 2, 3].map(makeSeat);
  const trick = makeCardRow("tv-trick__cards", t("table"));
  const centre = el("div", { class: "tv-trick__centre" });
  const root = el("div", { class: "tv-felt tv-felt--plain tv-tricks__table" }, [
    ...seats.map((seat) => seat.root),
    el("div", { class: "tv-trick" }, [centre, trick.root]),
  ]);

  // the cloth's patterns come after the first frame: the browser loads each as a separate document
  ui.afterStart(() => root.classList.remove("tv-felt--plain"));

  const fanOf = (seat: number): HTMLElement => seats[seat - 1].fan;

  function showMiddle(entries: TrickEntry[], faceDown: number, taker?: Element): void {
    showBacks(centre, faceDown, taker);
    trick.show(
      entries.map(({ c }) => c),
      (node, _, i) => {
        node.dataset.p = String(entries[i].p);
      },
    );
  }

  function markWinner({ cards, winner }: ClosedTrick): void {
    const best = cards.find(({ p }) => p === winner);
    if (best) trick.nodeOf(best.c)?.classList.add("tv-trick__winner");
  }

  function sweep({ cards }: ClosedTrick, to: Element | undefined, onDone: () => void): void {
    const slides = cards.map(({ c }, i) =>
      ui.sendTo(trick.nodeOf(c), to, { delay: i * SWEEP_GAP_MS }),
    );
    afterFlights(slides, onDone);
  }

  return {
    root,
    /** The place that cards are dealt from. */
    centre,
    fanOf,
    showMiddle,
    markWinner,
    sweep,
    showSeats(sightOf: (seat: number) => SeatSight): void {
      for (const [i, seat] of seats.entries()) seat.show(sightOf(i + 1));
    },
    placeOf: (seat: number) => fanOf(seat).lastElementChild?.getBoundingClientRect(),
    flyIn(card: number, from: Box | undefined, flip: boolean): void {
      ui.fly(trick.nodeOf(card), from, { ms: FLIGHT_MS, flip });
    },
    /** Makes the face-down cards in the middle fly in from these places. */
    flyDown(from: (Box | undefined)[]): void {
      Tavrin.$$(".tv-pback", centre).forEach((back, i) => {
        ui.fly(back, from[i], { ms: FLIGHT_MS });
      });
    },
  };
}
