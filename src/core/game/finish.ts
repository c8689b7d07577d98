import type { Haptic } from "../device/haptics";
import { $, el } from "../dom";
import { type IconName, icon } from "../look/icons";
import type { BoardPainter, CardLine } from "../look/share-card";
import type { Play } from "../player/stats";
import type { DialogHandle } from "../ui/dialogs";
import type { ToastOptions } from "../ui/notices";

/** What a page tells of a game that is over. */
export interface GameResult {
  /** Null when nobody won or lost for the player: two people on one phone. */
  won: boolean | null;
  /** Goes on from a game that was finished already: no new play or win, and pay only for what came after. */
  continued?: boolean;
  timeMs?: number;
  /** League points of the week. */
  points?: number;
  /** Coins for the wallet: whole, never negative. */
  coins?: number;
  /** "You won" or "Finished" when not given. */
  title?: string;
  /** A short line under the stars, such as a new best. */
  note?: string | null;
  /** Another one, for the player alone: the share card leaves it out. */
  privateNote?: string | null;
  /** 0 to 3; none are shown when not given. */
  stars?: number | null;
  /** "Moves 12": both texts as they are shown. A gold one is gold on the share card. */
  lines?: CardLine[];
  /** Goes out with the share card. Without it the result can't be shared. */
  shareText?: string;
  /** Draws the finished board on the share card, in a box of w by h. */
  paint?: BoardPainter | null;
  /** Says what `onAgain` does, such as "Next level"; "Play again" when not given. */
  againLabel?: string;
  /** Starts the next game. A daily has none. */
  onAgain?: (() => void) | null;
}

/** A result that is paid and recorded. */
export interface CountedResult {
  result: GameResult;
  title: string;
  /** What it really paid. */
  coins: number;
  points: number;
}

/** The game's page, as far as its results need it. */
export interface ResultPage {
  id: string;
  /** The bar, and the whole page with it. */
  bar: HTMLElement;
  root: HTMLElement;
  sheet: {
    open(counted: CountedResult, onBoard: () => void, unasked: boolean): DialogHandle;
    againLabel(counted: CountedResult): string;
  };
  /** There is no home page to go back to. */
  standalone: boolean;
  /** Whether a game is under way, one that the page would save. */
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
    whenFree(open: () => void): void;
  };
}

/** From this width on, in pixels, the bar has room for two buttons more. */
const ROOMY = 640;

/** Ends the games of a page: counts them, shows their results and keeps the last one at hand. */
export function makeResults(core: FinishNeeds, page: ResultPage) {
  const { sheet } = page;
  let last: CountedResult | null = null;
  let opened: DialogHandle | null = null; // the sheet that was shown last
  /** A result whose sheet waits for the page's last animation. */
  let waiting: { counted: CountedResult; goesOn: boolean } | null = null;
  let resultButton: HTMLButtonElement | null = null; // in the game bar, made when first needed
  let afterBar: HTMLElement | null = null; // beside the finished board
  addEventListener("resize", placeAfterBar);

  /** Pays and records a game. From here on nothing of it can be lost. */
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
    const goesOn = page.playing();
    const mine = { counted: count(result), goesOn };
    waiting = mine;
    return new Promise((resolve) => {
      function show(): void {
        if (waiting !== mine) return;
        if (document.hidden) {
          document.addEventListener("visibilitychange", showFreely, { once: true });
          return;
        }
        waiting = null;
        resolve(announce(mine.counted));
      }
      const showFreely = () => core.ui.whenFree(show);
      if (typeof wait === "number") setTimeout(showFreely, wait);
      else wait.then(showFreely, showFreely);
    });
  }

  /** A new game begins. The other one of two phones may begin it while the sheet is still open. */
  function begin(): void {
    opened?.close();
    clear();
  }

  /** Takes away what speaks of the last game. Of a sheet that was still to come, a notice is left. */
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

  /** A game under way was saved: a new one, unless the last one goes on after its goal. */
  function onSaved(): void {
    if (!waiting?.goesOn) clear();
  }

  /** The player closed the sheet to see the board: keeps a way back to it, and a way on. */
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
    const next = wayOn();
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

  /** It covers nothing: it stands in the bar, or in a row of its own under the game. */
  function placeAfterBar(): void {
    const row = innerWidth < ROOMY ? page.root : page.bar;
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

  /** What comes after a finished board, which may have nothing left on it to tap. */
  function wayOn(): { label: string; go(): void } | null {
    const again = last?.result.onAgain;
    if (last && again) return { label: sheet.againLabel(last), go: again };
    return page.standalone ? null : { label: core.t("menu"), go: () => core.back() };
  }

  return { finish, finishAfter, begin, onSaved, lastResult: () => last?.result ?? null };
}
