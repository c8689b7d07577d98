import { Tavrin } from "../../core/tavrin";
import type { Box } from "../../core/ui/flights";
import { makeStill } from "../../game-kit/cards/piles";
import { cardsText, seatName } from "../../game-kit/frames/card-match/seats";
import { cardEl } from "./card";

/** What is shown in front of a seat. */
export interface SeatSight {
  face: number; // 0 for no card
  twins: number; // cards of that face on the table, including this one
  held: number; // cards in the hand
  isOn: boolean;
  /** `try`: it is only being tried out. `fall`, `pair`: the card tried out would beat or join it. */
  preview: "try" | "fall" | "pair" | null;
}

/** A seat's box: its name, its card and what that is worth. A rival's also shows its hand's size. */
export function makeSeat(seat: number) {
  const { cards, el, num } = Tavrin;
  const held = el("span");
  const backs = el("div", { class: "pk-count pk-backs", role: "img" }, [cards.back(), held]);
  const spot = el("div", { class: "pk-spot", dataset: { spot: seat } });
  const worth = el("div", { class: "pk-val", dir: "ltr" });
  const root = el("div", { class: seat === 0 ? "pk-me" : "pk-seat", dataset: { p: seat } }, [
    el("div", { class: "pk-who", text: seatName(seat) }),
    seat > 0 && backs,
    spot,
    worth,
  ]);
  let standing = { face: 0, card: null as HTMLElement | null };

  function show({ face, twins, held: count, isOn, preview }: SeatSight): void {
    if (face !== standing.face) {
      standing.card?.remove();
      standing = { face, card: face ? spot.appendChild(makeStill(cardEl(face))) : null };
    }
    standing.card?.classList.toggle("pk-try", preview === "try");
    spot.classList.toggle("pk-spot--full", face > 0);
    spot.classList.toggle("pk-spot--fall", preview === "fall");
    spot.classList.toggle("pk-spot--pair", preview === "pair");
    const hasTwins = face > 0 && twins > 1;
    worth.textContent = num(hasTwins ? `${face}×${twins} = ${face * twins}` : face || "");
    worth.classList.toggle("pk-val--on", hasTwins);
    held.textContent = num(count);
    backs.setAttribute("aria-label", cardsText(count));
    root.classList.toggle("pk-seat--on", isOn);
  }

  /** Makes the card just played fly in. What a rival's card is worth shows once it has landed. */
  function flyIn(from: Element | Box | undefined): void {
    const isRival = seat > 0;
    const onDone = () => worth.classList.remove("pk-val--unseen");
    worth.classList.toggle("pk-val--unseen", isRival);
    if (!Tavrin.ui.fly(standing.card, from, { ms: 260, flip: isRival, onDone })) onDone();
  }

  return { root, backs, spot, show, flyIn };
}
