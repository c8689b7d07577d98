import type { Haptic } from "../device/haptics";
import { $, el } from "../dom";
import { type IconName, icon } from "../look/icons";
import type { BoardPainter, CardLine } from "../look/share-card";
import type { Play } from "../player/stats";
import type { DialogHandle } from "../ui/dialogs";
import type { ToastOptions } from "../ui/notices";

/** What a page reports about a finished game. */
export interface GameResult {
  /** Null if the player neither won nor lost, as when two people play on one phone. */
  won: boolean | null;
  /** Continues a game that was counted before: only what came after is paid, no new play or win. */
  continued?: boolean;
  timeMs?: number;
  /** League points of the week. */
  points?: number;
  /** Coins that the player earns: a whole number, never negative. */
  coins?: number;
  /** "You won" or "Finished" by default. */
  title?: string;
  /** A short line under the stars, such as a new best. */
  note?: string | null;
  /** Another short line, only for the player: it isn't on the share card. */
  privateNote?: string | null;
  /** 0 to 3. Without it, the sheet shows no stars. */
  stars?: number | null;
  /** Rows such as "Moves 12", as texts ready to be shown. `gold` colours one on the share card. */
  lines?: CardLine[];
  /** The text that is shared with the share card. Without it, the result can't be shared. */
  shareText?: string;
  /** Draws the finished board on the share card, in a box of w by h. */
  paint?: BoardPainter | null;
  /** The label of the button for `onAgain`, such as "Next level"; "Play again" by default. */
  againLabel?: string;
  /** Starts the next game, or another try at a daily. */
  onAgain?: (() => void) | null;
}

/** A result that has been paid and recorded. */
export interface CountedResult {
  result: GameResult;
  title: string;
  /** What was actually paid. */
  coins: number;
  points: number;
}

/** The parts of the game's page that its results need. */
export interface ResultPage {
  id: string;
  bar: HTMLElement;
  /** The whole page, including the bar. */
  root: HTMLElement;
  sheet: {
    open(counted: CountedResult, onBoard: () => void, unasked: boolean): DialogHandle;
    againLabel(counted: CountedResult): string;
  };
  /** There is no home page to go back to. */
  standalone: boolean;
  /** Whether there is an unfinished game, which the page would save. */
  playing(): boolean;
  clearSave(): void;
  button(options: { icon: IconName; label: string; onClick(): void }): HTMLButtonElement;
}

interface FinishNeeds {
  t(key: string, values?: Record<string, string>): string;
  num(value: number): string;
  feedback(kind: "tap"): void;
  back(): void;
  stats: { record(play: Play): { points: number; coins: number } };
  audio: { sfx(name: "win" | "lose"): void };
  haptic(type: Haptic): void;
  ui: {
    toast(options: ToastOptions): unknown;
    confetti(): void;
    closeQuestions(): void;
    whenNoDialog(open: () => void): void;
  };
}

/** After a return to the page: time to look at the finished board before its result covers it. */
const LAST_LOOK_MS = 700;

/** From this window width on, in pixels, the bar has room for two more buttons. */
const ROOMY_WIDTH = 640;

/** Ends the games of a page: counts them, shows their results, and can reopen the last one. */
export function makeResults(core: FinishNeeds, page: ResultPage) {
  const { sheet } = page;
  let last: CountedResult | null = null;
  let opened: DialogHandle | null = null; // the last result sheet, which may be closed by now
  /** A result whose sheet will open after the game's last animation. */
  let waiting: { counted: CountedResult; canContinue: boolean } | null = null;
  let resultButton: HTMLButtonElement | null = null; // in the game bar, made when first needed
  let afterBar: HTMLElement | null = null; // the buttons shown with the finished board
  addEventListener("resize", placeAfterBar);

  /** Pays and records a game. After this call, nothing of it can be lost. */
  function count(result: GameResult): CountedResult {
    const { won, continued = false, timeMs = 0, points = 0, coins = 0 } = result;
    const play = { gameId: page.id, won: won === true, continued, timeMs, points, coins };
    const paid = core.stats.record(play);
    page.clearSave();
    core.ui.closeQuestions();
    clear();
    last = { ...paid, result, title: result.title || core.t(won ? "won" : "finished") };
    return last;
  }

  function announce(counted: CountedResult): DialogHandle {
    const won = counted.result.won === true;
    core.audio.sfx(won ? "win" : "lose");
    core.haptic(won ? "win" : "error");
    if (won) core.ui.confetti();
    return openSheet(counted, true);
  }

  function openSheet(counted: CountedResult, unasked: boolean): DialogHandle {
    opened = sheet.open(counted, keepAtHand, unasked);
    return opened;
  }

  const finish = (result: GameResult): DialogHandle => announce(count(result));

  function finishAfter(wait: number | Promise<unknown>, result: GameResult): Promise<DialogHandle> {
    const canContinue = page.playing();
    const mine = { counted: count(result), canContinue };
    waiting = mine;
    return new Promise((resolve) => {
      function show(): void {
        if (waiting !== mine) return;
        if (document.hidden) {
          const look = () => setTimeout(showFreely, LAST_LOOK_MS);
          document.addEventListener("visibilitychange", look, { once: true });
          return;
        }
        waiting = null;
        resolve(announce(mine.counted));
      }
      const showFreely = () => core.ui.whenNoDialog(show);
      if (typeof wait === "number") setTimeout(showFreely, wait);
      else wait.then(showFreely, showFreely);
    });
  }

  /** Called when a new game begins. The other phone can start it while the sheet is open here. */
  function begin(): void {
    opened?.close();
    clear();
  }

  /** Removes the last game's result. If its sheet hasn't opened yet, a notice replaces it. */
  function clear(): void {
    if (resultButton) resultButton.hidden = true;
    removeAfterBar();
    if (!waiting) return;
    const { title, coins } = waiting.counted;
    waiting = null;
    const sub = coins
      ? core.t("labelled", { label: core.t("coins"), value: core.num(coins) })
      : undefined;
    core.ui.toast({ icon: "trophy", title, sub });
  }

  /** Called when an unfinished game is saved: a new one, or the last one beyond its goal. */
  function onSaved(): void {
    if (!waiting?.canContinue) clear();
  }

  /** Called when the player closes the sheet to see the board. Adds buttons to return or go on. */
  function keepAtHand(): void {
    resultButton ??= makeResultButton();
    resultButton.hidden = false;
    showAfterBar();
  }

  function openLast(): void {
    if (last) openSheet(last, false);
  }

  function makeResultButton(): HTMLButtonElement {
    const button = page.button({ icon: "trophy", label: core.t("result"), onClick: openLast });
    button.classList.add("tv-iconbtn--gold");
    return button;
  }

  function removeAfterBar(): void {
    afterBar?.remove();
    afterBar = null;
  }

  function showAfterBar(): void {
    removeAfterBar();
    const next = nextStep();
    const goOn = () => {
      begin();
      next?.go();
    };
    afterBar = el("div", { class: "tv-afterbar" }, [
      barButton("tv-btn", [icon("trophy", 18), core.t("result")], openLast),
      next && barButton("tv-btn tv-btn--primary", [next.label], goOn),
    ]);
    placeAfterBar();
  }

  /** Puts the buttons in the bar, or below the game in narrow windows, so they cover nothing. */
  function placeAfterBar(): void {
    const row = innerWidth < ROOMY_WIDTH ? page.root : page.bar;
    if (!afterBar || afterBar.parentNode === row) return;
    if (row === page.root) row.append(afterBar);
    else $(".tv-gamebar__title", row)?.after(afterBar);
  }

  function barButton(look: string, label: (Node | string)[], go: () => void): HTMLElement {
    const onclick = () => {
      core.feedback("tap");
      removeAfterBar();
      go();
    };
    return el("button", { class: look, type: "button", onclick }, label);
  }

  /** What the player can do next, as there may be nothing left to tap on the finished board. */
  function nextStep(): { label: string; go(): void } | null {
    const again = last?.result.onAgain;
    if (last && again) return { label: sheet.againLabel(last), go: again };
    return page.standalone ? null : { label: core.t("menu"), go: () => core.back() };
  }

  return { finish, finishAfter, begin, onSaved, lastResult: () => last?.result ?? null };
}
