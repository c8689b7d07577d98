import { Tavrin } from "../../../core/tavrin";
import { followSize } from "../../boards/follow-size";
import { dropPointerFocus } from "../../input/focus";
import type { GamePage } from "../../page/page";
import { dailyBadge, middleRow, setText } from "../../panels/elements";
import { scoreCard } from "../../panels/score-card";
import { makeStatusLine } from "../../panels/status-line";
import { type DiceRounds, ROLLS } from "../../rules/dice-rounds";
import { makeTimer } from "../../time/timer";
import { type DiceLook, makeDiceRow } from "./dice-row";
import type { diceTexts } from "./dice-texts";

export type DiceKey =
  keyof typeof diceTexts.en | "dailyL" | "doneT" | "hintHold" | "hintLast" | "rules";

export interface DiceScreenParts extends DiceLook {
  /** Prefix of the game's CSS classes. */
  prefix: string;
  /** What the dice are entered in or spent on. */
  sheet: HTMLElement;
  /** Another button beside the Roll button, for when the dice are of no more use. */
  next?: HTMLElement;
  /** Shown above the status line. */
  chip?: HTMLElement;
  /** Label of the Roll button when no throw is left; the usual one by default. */
  lastLabel?: string;
}

/** The figures on the cards beside the board. */
export interface Standing {
  rounds: number;
  total: number;
  best: number;
}

/** Dice, Roll button and a game's sheet on one board. Its style is `dice.css`. */
export function makeDiceScreen(
  { t, day }: GamePage<DiceKey>,
  parts: DiceScreenParts,
  on: { roll(): void; hold(i: number): void },
) {
  const { el, num } = Tavrin;
  const { prefix, sheet } = parts;
  const dice = makeDiceRow(parts, on.hold);
  const landing = makeTimer();
  let told: string | null = null; // the dead end that the player knows about
  const label = el("span");
  const left = el("small");
  const roll = el("button", { class: "tv-btn tv-dice__roll" }, [label, left]);
  const round = el("b", { dir: "ltr" });
  const score = el("b");
  const best = el("b");
  const status = makeStatusLine(prefix);
  const top = day !== null && middleRow(dailyBadge(t("dailyL"), day));
  const column = el("div", { class: "tv-dice__column" }, [
    dice.root,
    el("div", { class: "tv-dice__buttons" }, [roll, parts.next]),
    sheet,
  ]);
  const board = el("div", { class: `tv-dice__table ${prefix}-table` });
  const root = el("div", { class: `tv-split tv-dice ${prefix}-wrap` }, [
    el("div", { class: "tv-fit" }, board),
    el("div", { class: "tv-side" }, [
      top,
      el("div", { class: "tv-score__cards tv-above" }, [
        scoreCard(t("roundL"), round),
        scoreCard(t("score"), score),
        scoreCard(t("best"), best),
      ]),
      parts.chip && middleRow(parts.chip),
      status.root,
    ]),
  ]);

  if (top) top.classList.add("tv-above");
  sheet.tabIndex = -1;
  sheet.classList.add("tv-dice__sheet");
  roll.addEventListener("click", on.roll);
  dropPointerFocus(board); // so that Space throws next
  // holding Enter would press the button again and again
  board.addEventListener("keydown", (event) => {
    if (event.repeat && event.key === "Enter") event.preventDefault();
  });
  followSize(board, () => {
    const width = board.clientWidth;
    const units = Number(getComputedStyle(board).getPropertyValue("--units"));
    if (width) board.style.setProperty("--u", `${(width / units).toFixed(2)}px`);
    if (!column.parentElement) board.append(column); // any earlier, all of it would be laid out twice
  });

  /** `deadEnd` is the status once the dice are of no more use, which isn't told before they land. */
  function render(S: DiceRounds, standing: Standing, deadEnd: string | null): void {
    const isOver = S.round >= standing.rounds;
    if (!isOver && (deadEnd === null || !landing.isPending())) told = deadEnd;
    const canRoll = S.rolls < ROLLS;
    const hint = S.rolls === 0 ? "hintRoll" : canRoll ? "hintHold" : "hintLast";
    dice.render(S);
    setText(label, (!canRoll && parts.lastLabel) || t("roll"));
    setText(left, canRoll && !isOver ? t("rollsLeft", { n: num(ROLLS - S.rolls) }) : "");
    roll.disabled = !canRoll || isOver;
    roll.classList.toggle("tv-btn--primary", told === null);
    parts.next?.classList.toggle("tv-btn--primary", told !== null);
    setText(round, `${num(Math.min(S.round + 1, standing.rounds))}/${num(standing.rounds)}`);
    setText(score, num(standing.total));
    setText(best, num(standing.best));
    status.say(isOver ? "" : (told ?? t(hint)), t("hintHold"));
  }

  /**
   * Shows a throw, and returns how long its flight takes, in ms. Until the dice can be read, nothing
   * tells what they are worth. `landed` is called then, to render again.
   */
  function tumble(thrown: number[], landed: () => void): number {
    const ms = dice.tumble(thrown, roll);
    if (ms === 0) return 0;
    board.classList.add("is-rolling");
    landing.after(0.75 * ms, () => {
      board.classList.remove("is-rolling");
      landed();
    });
    return ms;
  }

  /** Ends what is still flying. Web views of 2020 let it land in the next game. */
  function clearAir(): void {
    for (const flight of board.getAnimations?.({ subtree: true }) ?? []) flight.finish();
  }

  /** Redraws. If that disables the focused button, the focus moves to the sheet, before its rows. */
  function redraw(draw: () => void): void {
    const focused = document.activeElement;
    draw();
    if (board.contains(focused) && focused?.matches(":disabled")) {
      Tavrin.ui.focus(sheet);
    }
  }

  return { root, dice, roll, tumble, clearAir, render, redraw };
}
