/*
 * Builds the table of a card game and returns its elements with the functions that update them.
 * Data goes one way: draw repaints everything from a Game, and input goes out through the Moves
 * callbacks. animate only adds flights to a state that is already painted, so draw has to run
 * before it. The two share the list of faces in flight: ghost adds to it, and drawOut leaves those
 * faces out of the discards until they land.
 */
import { Tavrin } from "../../core/tavrin";
import type { Box } from "../../core/ui/flights";
import { afterFlights } from "../../game-kit/cards/card-row";
import { makeHand } from "../../game-kit/cards/hand";
import { makeDiscards, makeStack, makeStill } from "../../game-kit/cards/piles";
import { thinkingText } from "../../game-kit/frames/card-match/seats";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import { takeOut } from "../../game-kit/rules/pack";
import { cardEl } from "./card";
import type { PeakEngine } from "./engine";
import type { Game, Happening, Preview } from "./rules";
import { makeSeat, type SeatSight } from "./seats";
import type { texts } from "./texts";

interface Moves {
  tap(face: number, index: number): void;
  choose(face: number): void;
  playChosen(): void;
}

const DEAL_MS = 50;
/** Leaves a small gap between the cards in the hand, as their numbers are in the middle. */
const HAND_STRIP = 1.07;

export function makeView(engine: PeakEngine, t: TextOf<typeof texts>, moves: Moves) {
  const { el, num, ui } = Tavrin;
  // The index is the seat number in the game. Seat 0 is the player and is placed in the table
  // below; rival seats are added by setRivals on the first draw.
  const seats = [makeSeat(0)];
  const rivals = el("div", { class: "pk-seats" });
  const pile = makeStack("pk-slot");
  const out = makeDiscards("pk-slot pk-out", cardEl);
  const [pileLabel, outLabel] = [0, 1].map(() => el("div", { class: "pk-label", dir: "auto" }));
  const table = el("div", { class: "pk-mid" }, [
    el("div", { class: "pk-heap pk-pile" }, [pile.root, pileLabel]),
    seats[0].root,
    el("div", { class: "pk-heap" }, [out.root, outLabel]),
  ]);
  const hand = makeHand({
    className: "pk-hand",
    label: t("yourHand"),
    face: cardEl,
    strip: HAND_STRIP,
    onTap: moves.tap,
    onCursor: moves.choose,
  });
  const play = el("button", {
    class: "tv-btn tv-btn--primary",
    type: "button",
    text: t("playBtn"),
    onclick: moves.playChosen,
  });

  // Kept from the last draw, so that drawOut can run again when a flight lands and no Game is at
  // hand.
  let discard: number[] = [];
  const leaving: number[] = []; // cards on their way to the discards

  /** `chosen` is the face that the player is trying out; 0 for none. */
  function draw(game: Game, chosen: number): void {
    // With -1, no seat is marked as being on turn and the whole hand is disabled.
    const turn = engine.over(game) ? -1 : game.turn;
    const preview = chosen ? engine.preview(game, chosen) : null;
    // The table as it would be with the chosen card in seat 0. With [2, 5, 5] and 5 chosen it is
    // [5, 5, 5]; with 0 chosen, the || falls back to the real face. Only seat 0 is counted on this
    // table, while the rivals are counted on the real one.
    const tried = { table: game.table.map((face, seat) => (seat === 0 && chosen) || face) };
    // Has to come before the loop, which only visits seats that exist.
    setRivals(game.n - 1);
    seats.forEach((box, seat) => {
      const face = tried.table[seat];
      box.show({
        face,
        twins: engine.count(seat === 0 ? tried : game, face),
        held: game.hands[seat].length,
        isOn: seat === turn,
        preview: preview && markOf(preview, seat),
      });
    });
    pile.show(game.pile.length);
    pileLabel.textContent = facts(t("pile"), num(game.pile.length));
    discard = game.discard;
    drawOut();
    drawHand(game.hands[0], chosen, turn === 0);
    play.hidden = !preview;
  }

  /** Shows the discards that have arrived. */
  function drawOut(): void {
    // A copy, because the splice below would otherwise take cards out of the game's own discards.
    // With discards [4, 7, 4] and one 4 in flight, the later 4 is left out and [4, 7] is shown.
    const there = [...discard];
    for (const face of leaving) {
      const place = there.lastIndexOf(face); // -1 if the discards have become the pile
      if (place >= 0) there.splice(place, 1);
    }
    out.show(there);
    outLabel.textContent = facts(t("discard"), num(there.length));
  }

  function markOf({ beaten, partners }: Preview, seat: number): SeatSight["preview"] {
    if (seat === 0) return "try";
    // Comes before the partner check, so a seat in both lists is shown as falling.
    if (beaten.includes(seat)) return "fall";
    return partners.includes(seat) ? "pair" : null;
  }

  function setRivals(count: number): void {
    // splice both shortens the list and hands back the surplus seats for removal. With 2 rivals,
    // seats 0 to 2 stay and keep their elements, and the loop below adds only what is lacking.
    for (const { root } of seats.splice(count + 1)) root.remove();
    for (let seat = seats.length; seat <= count; seat++) {
      seats[seat] = makeSeat(seat);
      rivals.append(seats[seat].root);
    }
    // Until the rivals are placed in a parent there is nothing to mark, and the count is set by a
    // later draw.
    rivals.parentElement?.setAttribute("data-rivals", String(count));
  }

  function drawHand(held: number[], chosen: number, isMine: boolean): void {
    // Copied first, since sort works in place and would reorder the hand in the game.
    const faces = [...held].sort((a, b) => a - b);
    const picked = chosen ? hand.cursor() : -1; // which of two equal cards was chosen
    hand.show(faces, (_, i) => [i === picked && "pk-sel", !isMine && "pk-no"]);
    hand.setPicked(picked);
    for (const node of hand.nodes()) node.disabled = !isMine;
  }

  function prompt(game: Game, chosen: number): string {
    if (!chosen) return game.turn === 0 ? t("yourTurn") : thinkingText(game.turn);
    const { v, beaten } = engine.preview(game, chosen);
    // Indexed by the number of beaten seats: 0 and 1 have their own texts, and from 2 on the
    // lookup gives undefined, so previewFall is used.
    const key = (["previewNone", "previewOne"] as const)[beaten.length] ?? "previewFall";
    return t(key, { v: num(v), k: num(beaten.length) });
  }

  /** Shows a card that has left its spot on its way to the discards. */
  function ghost(face: number, seat: number, delay: number): void {
    const { left, top, width } = seats[seat].spot.getBoundingClientRect();
    const card = makeStill(cardEl(face, "pk-ghost"));
    card.style.cssText = `left:${left}px;top:${top}px;--pw:${width}px`;
    card.setAttribute("aria-hidden", "true");
    document.body.append(card);
    // Shrinks or grows the card to the width of the discards: from 90px to 60px, the scale is 2/3.
    const scale = out.root.clientWidth / width;
    const flight = ui.sendTo(card, out.root, { ms: 340, scale, fade: false, delay });
    // Listed before drawOut, so the card vanishes from the discards at once. On landing the face
    // is taken off the list again, and the next drawOut shows it there.
    leaving.push(face);
    drawOut();
    afterFlights([flight], () => {
      card.remove();
      takeOut(leaving, face);
      drawOut();
    });
  }

  /** Animates events that the table already shows. `from` is where a card was played from. */
  function animate(events: Happening[], from?: Element | Box): void {
    // Staggers the cards that leave: beaten ones start after 220, 300 and 380 ms, cleared ones
    // after 0, 80 and 160 ms. Both kinds share this counter.
    let ghosts = 0;
    for (const event of events) {
      if (event.t === "play") seats[event.p].flyIn(from);
      else if (event.t === "beat") ghost(event.face, event.p, 220 + 80 * ghosts++);
      else if (event.t === "clear") ghost(event.face, event.p, 80 * ghosts++);
      else if (event.t === "reshuffle") {
        ui.fly(pile.back.hidden ? pile.root : pile.back, out.root, { ms: 320, delay: 200 });
      } else if (event.t === "draw" && event.p === 0) {
        // Only the player's own draw is animated here. The card's node is looked up in the hand,
        // so the hand must already have been drawn with it.
        ui.fly(hand.nodeOf(event.face), pile.root, { ms: 240, delay: 420, flip: true });
      }
    }
  }

  // me can be handed out once, because setRivals never removes seat 0.
  return {
    rivals,
    table,
    actions: el("div", { class: "pk-actions" }, play),
    hand,
    draw,
    prompt,
    animate,
    me: seats[0].root,
    dealIn: () => hand.dealIn(pile.root, DEAL_MS),
    /** Where a seat's card flies from. */
    placeOf: (seat: number, face: number) => (seat === 0 ? hand.placeOf(face) : seats[seat].backs),
  };
}
