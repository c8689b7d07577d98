import type { CardLine } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import { refill } from "../../input/focus";
import type { GamePage } from "../../page/page";
import { type DailyResult, dayLine, recordDaily, shareText } from "../../page/results";
import { dailyBadge, middleRow } from "../../panels/elements";
import { levelDone, readStock, type Stock } from "../../rules/hint-stock";
import type { ladderTexts } from "./ladder-texts";
import type { Ending } from "./puzzle";

/** What a game reports about a cleared board. */
export interface Cleared extends Pick<Ending, "stars" | "paint" | "delay"> {
  level: number;
  /** Coins, without the bonus for a clean board; the points are four times as many. */
  base: number;
  isClean: boolean;
  daily: DailyResult;
  /** Lines of the result sheet below the level or day. `hints` is the number now in stock. */
  lines(hints: number): CardLine[];
  /** Lines of the shared text below the level or day. */
  shareLines: string[];
}

const CLEAN_BONUS = 3; // coins

/**
 * An endless ladder of levels for a puzzle: the player's current level, the stock of hints with its
 * button, the badges, and the end of a level. The stock is read from storage for every use, because
 * another page of the game may be open.
 */
export function makeLadder(
  { about, ctx, t, day }: GamePage<keyof typeof ladderTexts.en>,
  options: { dailyText: string; onHint(): void },
) {
  const { el, num, stats } = Tavrin;
  const badges = middleRow();
  const count = el("span", { class: "tv-badge" });
  const button = el(
    "button",
    { class: "tv-btn tv-btn--soft", type: "button", onclick: options.onHint },
    [Tavrin.icon("bulb", 18), t("hint"), count],
  );
  const stock = () => readStock(ctx.store.get("progress"));

  function showCount(): void {
    count.textContent = num(stock().hints);
  }

  function change<T>(edit: (stock: Stock) => T): T {
    const changed = stock();
    const result = edit(changed);
    ctx.store.set("progress", changed);
    showCount();
    return result;
  }

  /** Shows the badges; `more` holds the texts of further ones. */
  function show(level: number, ...more: string[]): void {
    const name =
      day === null
        ? el("span", { class: "tv-badge tv-badge--accent", text: t("levelN", { n: num(level) }) })
        : dailyBadge(options.dailyText, day);
    refill(badges, [name, ...more.map((text) => el("span", { class: "tv-badge", text }))]);
    showCount();
  }

  /**
   * Gives a hint, if there is one in stock. Returns whether it did. `use` takes the hint from the stock
   * and returns what it points at, or -1.
   */
  function spendHint(use: (stock: Stock) => number): boolean {
    const isEmpty = stock().hints === 0;
    const isGiven = !isEmpty && change(use) >= 0;
    Tavrin.feedback(isGiven ? "select" : "bad");
    if (isEmpty) Tavrin.ui.toast({ icon: "bulb", title: t("noHints"), sub: t("hintSoon") });
    return isGiven;
  }

  /** Counts a cleared level, or a daily's first result. Returns whether that earned a hint. */
  function climb(level: number): boolean {
    if (day === null) {
      stats.best(about.id, "level", level, false);
      return change((stock) => levelDone(stock, level) > 0);
    }
    if (stats.dailyDone(about.id, day)) return false;
    change((stock) => stock.hints++);
    return true;
  }

  /** Records a cleared board, and returns its result. */
  function ending({ level, base, isClean, daily, lines, shareLines, ...result }: Cleared): Ending {
    const isGift = climb(level);
    const pay = { coins: base + (isClean ? CLEAN_BONUS : 0), points: 4 * base };
    const shared = day === null ? `مرحله‌ی ${num(level)}` : "";
    return {
      ...result,
      won: true,
      title: t("levelClear"),
      privateNote: isGift ? t("giftHint") : null,
      ...recordDaily(about.id, day, pay, daily),
      lines: [dayLine(day) ?? { label: t("level"), value: num(level) }, ...lines(stock().hints)],
      shareText: shareText(about.name.fa, day, shared, ...shareLines),
      againLabel: t("nextLevel"),
    };
  }

  badges.classList.add("tv-above");
  Tavrin.onResume(showCount);
  return {
    badges,
    hintRow: middleRow(button),
    /** The next level to play. */
    level: () => stock().level,
    /** Returns a saved board, or null if another page has cleared its level in the meantime. */
    ifCurrent: <B extends { level: number }>(board: B | null): B | null =>
      day !== null || board?.level === stock().level ? board : null,
    show,
    allowHint(isAllowed: boolean): void {
      button.disabled = !isAllowed;
    },
    spendHint,
    ending,
  };
}

export type Ladder = ReturnType<typeof makeLadder>;
