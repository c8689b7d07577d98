/*
 * Builds the dialog that shows a counted result, together with the wording for playing again.
 * Opening it turns one result into a body of stars, notes and rows and a list of buttons, and
 * hands both to the modal. The share card is filled from the same result when its button is
 * pressed. Nothing is kept between openings, and the way the sheet closes decides whether the
 * board callback runs.
 */
import { el } from "../dom";
import { figure } from "../language/figure";
import { icon } from "../look/icons";
import type { ShareCardOptions } from "../look/share-card";
import type { DialogAction, DialogHandle, DialogOptions } from "../ui/dialogs";
import type { CountedResult } from "./finish";

export interface SheetNeeds {
  t(key: string): string;
  num(value: number): string;
  feedback(kind: "tap"): void;
  back(): void;
  shareCard(options: ShareCardOptions & { text: string }): unknown;
  achievements: { announceAwards(): boolean };
  ui: {
    modal(options: DialogOptions): DialogHandle;
    reduceMotion(): boolean;
    clearNotices(): void;
  };
}

/** The dialog that shows a result: stars, lines, earnings, and what to do next. */
export function makeResultSheet(core: SheetNeeds, page: { name(): string; standalone: boolean }) {
  // Callers test for zero first, so "+0" is not shown.
  const plus = (amount: number) => `+${core.num(amount)}`;

  /**
   * `onBoard` runs when the player closes the sheet to look at the board. `unasked` is true if the
   * sheet opens by itself at the end of a game, and false if the player has opened it.
   */
  function open(counted: CountedResult, onBoard: () => void, unasked: boolean): DialogHandle {
    const { result, title } = counted;
    // Stars are tested by type below, so a count of 0 still gives a row of three faint stars,
    // while a result without a count gives no row.
    const { stars, note, privateNote } = result;
    // Reads `sheet`, which is declared further down. This works because it runs on a click, after
    // the modal has been returned.
    const seeBoard = () => {
      core.feedback("tap");
      sheet.close("board");
    };
    core.ui.clearNotices(); // older ones, such as the text of a hint
    const sheet = core.ui.modal({
      title,
      body: [
        typeof stars === "number" && starsRow(stars),
        ...[note, privateNote].map((text) => text && el("p", { class: "tv-dim tv-center", text })),
        el("div", { class: "tv-list" }, rows(counted)),
        el(
          "button",
          { class: "tv-btn tv-btn--ghost tv-seeboard", type: "button", onclick: seeBoard },
          [icon("eye", 18), core.t("seeBoard")],
        ),
      ],
      actions: actions(counted),
      focusPrimary: true,
      dismissable: false,
      closeButton: true,
      unasked,
      onClose(via) {
        core.ui.clearNotices();
        // An action leads on to the menu or another game, so the board callback is skipped for it;
        // every other way of closing runs it.
        if (via !== "action") onBoard();
      },
    });
    sheet.box.classList.add("tv-result");
    // Must stay after the first `clearNotices`, which would otherwise wipe any notice raised here.
    if (core.achievements.announceAwards()) {
      sheet.box.parentElement?.classList.add("tv-scrim--told");
    }
    return sheet;
  }

  function starsRow(earned: number): HTMLElement {
    const isStill = core.ui.reduceMotion();
    // With 2 earned, stars 1 and 2 are gold and star 3 is faint.
    const stars = [1, 2, 3].map((i) => {
      const star = icon("star", 42);
      if (i > earned) {
        star.style.color = "var(--c-text-faint)";
        star.style.opacity = "0.35";
        return star;
      }
      star.style.color = "var(--c-gold)";
      star.style.fill = "currentColor";
      // The delays are 110, 220 and 330 ms, so the stars pop in from first to last; `both` applies
      // the first keyframe during the wait.
      if (!isStill) star.style.animation = `tv-pop 420ms var(--ease-back) ${i * 110}ms both`;
      return star;
    });
    // The row counts as one image, so a screen reader gets this text, such as 2 / 3, instead of
    // three icons.
    const label = `${core.t("stars")}: ${core.num(earned)} / ${core.num(3)}`;
    return el("div", { class: "tv-result__stars", role: "img", "aria-label": label }, stars);
  }

  function rows({ result, coins, points }: CountedResult): HTMLElement[] {
    const row = (label: string, value: HTMLElement) =>
      el("div", { class: "tv-item" }, [
        el("span", { class: "tv-item__label", text: label }),
        value,
      ]);

    const list = (result.lines ?? []).map(({ label, value }) =>
      row(label, el("b", { class: "tv-num" }, figure(value))),
    );
    // Zero coins get no row, and the same goes for points below.
    if (coins) {
      const amount = el("b", { class: "tv-coin" }, [icon("coin", 18), figure(plus(coins))]);
      list.push(row(core.t("coins"), amount));
    }
    if (points) {
      list.push(row(core.t("weeklyPoints"), el("b", { class: "tv-num" }, figure(plus(points)))));
    }
    return list;
  }

  function actions(counted: CountedResult): DialogAction[] {
    const { shareText, onAgain } = counted.result;
    const list: DialogAction[] = [];
    if (shareText) {
      // The sheet stays open, so the player can still choose the menu or another game after
      // sharing.
      list.push({ label: core.t("share"), keepOpen: true, onClick: () => share(counted) });
    }
    if (!page.standalone) list.push({ label: core.t("menu"), onClick: () => core.back() });
    if (onAgain) list.push({ label: againLabel(counted), kind: "primary", onClick: onAgain });
    return list;
  }

  // An empty label falls back to the general text too, because of `||`.
  const againLabel = ({ result }: CountedResult) => result.againLabel || core.t("again");

  function share({ result, title, coins }: CountedResult): void {
    // A copy, because the coins are pushed onto it: otherwise each share would add another coin
    // line to the result itself.
    const lines = [...(result.lines ?? [])];
    if (coins) lines.push({ label: core.t("coins"), value: plus(coins), gold: true });
    core.shareCard({
      game: page.name(),
      title,
      note: result.note ?? null,
      stars: result.stars ?? null,
      lines,
      paint: result.paint ?? null,
      text: result.shareText ?? "",
    });
  }

  return { open, againLabel };
}
