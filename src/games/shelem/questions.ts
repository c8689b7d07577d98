/*
 * Builds the panels for bidding and for putting cards back, and turns clicks and keys into
 * answers. The amount proposed and the cards chosen live here, outside the match, until the player
 * confirms them. A change asks for a redraw, and question then brings the panel's texts and
 * buttons up to date. The page applies the answers, and onDeal clears both values for the next
 * hand.
 */
import { Tavrin } from "../../core/tavrin";
import { seatName } from "../../game-kit/frames/tricks/trick-table";
import type { TextOf } from "../../game-kit/page/page";
import { takeOut } from "../../game-kit/rules/pack";
import type { ShelemEngine } from "./engine";
import type { Shelem } from "./rules";
import type { texts } from "./texts";

/**
 * The page supplies these. They return nothing, so a refused answer leaves the panel's own values
 * as they are.
 */
export interface Answers {
  /** A bid of 0 passes. */
  bid(value: number): void;
  bury(cards: number[]): void;
  /** Called when the player has changed an answer without giving it yet. */
  redraw(): void;
}

/**
 * Has to equal the count that bury in the rules demands.
 */
const PUT_BACK = 4;

/**
 * Seat 0 is the player at this page.
 */
export const isBidding = ({ phase, turn }: Shelem): boolean => phase === "bid" && turn === 0;

export const isBurying = ({ phase, turn }: Shelem): boolean => phase === "widow" && turn === 0;

/** What Shelem asks the player besides trump: a bid, and the cards to put back. */
export function makeQuestions(engine: ShelemEngine, t: TextOf<typeof texts>, answers: Answers) {
  const { el, feedback, num } = Tavrin;
  const { MAX_BID, STEP } = engine;
  let myBid = 0; // the panel keeps it within the bids allowed
  // The array itself goes to answers.bury, so the receiver must copy it if it wants to keep it.
  let chosen: number[] = [];

  const button = (look: string, onclick: () => void, text = "", label?: string) =>
    el("button", { class: look, type: "button", "aria-label": label, text, onclick });
  const highest = el("p", { class: "tv-tricks__question" });
  const less = button("tv-iconbtn", () => raise(-STEP), "−", `−${num(STEP)}`);
  const more = button("tv-iconbtn", () => raise(STEP), "+", `+${num(STEP)}`);
  // A screen reader announces the new amount when it changes.
  const proposed = el("b", { "aria-live": "polite" });
  // Reads myBid at the click, so the button gives the amount shown last.
  const bid = button("tv-btn tv-btn--primary", () => answers.bid(myBid));
  const pass = button("tv-btn", () => answers.bid(0), t("passTurn"));
  const bidPanel = el("div", {}, [
    highest,
    el("div", { class: "sh-bid" }, [
      el("div", { class: "sh-steps" }, [less, proposed, more]),
      bid,
      pass,
    ]),
  ]);
  const bury = button("tv-btn tv-btn--primary", () => answers.bury(chosen));
  const buryPanel = el("div", { class: "sh-bury" }, [
    el("p", { class: "tv-tricks__question", text: t("buryTitle") }),
    bury,
  ]);

  // May step past the limits for a moment; the redraw brings the value back through askBid.
  function raise(by: number): void {
    myBid += by;
    feedback("tap");
    answers.redraw();
  }

  function askBid(match: Shelem): HTMLElement {
    const { high, declarer } = match;
    // Also lifts a proposal that others have overtaken: 0 becomes 100 at the start, and 110
    // becomes 125 after a bid of 120.
    myBid = Tavrin.clamp(myBid, engine.minBid(match), MAX_BID);
    highest.textContent = high ? t("highBid", { v: num(high), n: seatName(declarer) }) : t("noBid");
    proposed.textContent = num(myBid);
    bid.textContent = t("bidBtn", { v: num(myBid) });
    less.disabled = myBid === engine.minBid(match);
    more.disabled = myBid === MAX_BID;
    return bidPanel;
  }

  function askBury(): HTMLElement {
    bury.textContent = `${t("buryBtn")} (${num(chosen.length)}/${num(PUT_BACK)})`;
    // Fewer than four can't be sent, and toggle refuses a fifth.
    bury.disabled = chosen.length < PUT_BACK;
    return buryPanel;
  }

  function toggle(card: number): void {
    // A second press on a card takes it back, even when four are chosen.
    if (chosen.includes(card)) takeOut(chosen, card);
    else if (chosen.length < PUT_BACK) chosen.push(card);
    else {
      feedback("bad");
      return;
    }
    feedback("select");
    answers.redraw();
  }

  /** The button that a key presses at the moment. */
  function buttonOf(event: KeyboardEvent, match: Shelem): HTMLButtonElement | undefined {
    // Enter with too few cards counts as unused, and useKey returns false.
    if (isBurying(match)) return event.key === "Enter" && !bury.disabled ? bury : undefined;
    if (!isBidding(match)) return undefined;
    return Tavrin.keyIs(event, "p")
      ? pass
      : { ArrowUp: more, ArrowDown: less, Enter: bid }[event.key];
  }

  return {
    question(match: Shelem): HTMLElement | null {
      if (isBidding(match)) return askBid(match);
      return isBurying(match) ? askBury() : null;
    },
    picking: { isOn: isBurying, has: (card: number) => chosen.includes(card), toggle },
    useKey(event: KeyboardEvent, match: Shelem): boolean {
      const pressed = buttonOf(event, match);
      if (!pressed) return false;
      // Goes through the button so that its disabled state holds: at the lowest bid the down arrow
      // does nothing, yet it counts as used.
      pressed.click();
      return true;
    },
    // Without this, cards from the last hand would still count as chosen. The zero rises to the
    // lowest bid when the panel is next shown.
    onDeal(): void {
      myBid = 0;
      chosen = [];
    },
  };
}
