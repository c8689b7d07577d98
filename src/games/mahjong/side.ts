import type { IconName } from "../../core/look/icons";
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { middleRow, setText } from "../../game-kit/panels/elements";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import { makeTopRow } from "../../game-kit/panels/top-row";
import { LAYOUT_NAMES, type Layout } from "./layouts";
import type { Deal } from "./saved";
import type { texts } from "./texts";

/** The player's choices for the next deal. */
export interface Prefs {
  layout: Layout;
  timed: boolean;
}

interface Flow {
  choose(change: Partial<Prefs>): void;
  hint(): void;
  shuffle(): void;
  fit(): void;
}

/** Everything around the tiles: the pickers and the clock, three buttons, and the status line. */
export function makeSide(t: TextOf<typeof texts>, flow: Flow) {
  const { el, ui, num } = Tavrin;
  const button = (icon: IconName, onclick: () => void, ...words: (Node | string)[]) =>
    el("button", { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", onclick }, [
      Tavrin.icon(icon, 18),
      ...words,
    ]);

  const top = makeTopRow<Layout>({
    choices: LAYOUT_NAMES.map((value) => ({ value, label: t(value) })),
    label: t("board"),
    daily: t("dailyMj"),
    onChoose: (layout) => flow.choose({ layout }),
  });
  top.root.classList.add("mj-top");
  const clock = el("span", { class: "tv-badge mj-clock", role: "timer" });
  const shuffleText = el("span");
  const shuffle = button("refresh", flow.shuffle, shuffleText);
  const fit = button("expand", flow.fit);
  fit.title = t("fit");
  fit.setAttribute("aria-label", t("fit"));
  const hint = button("bulb", flow.hint, t("hint"));
  const actions = middleRow(hint, shuffle, fit);
  actions.classList.add("mj-actions");
  // a double tap must not use up two
  for (const aid of [hint, shuffle]) aid.toggleAttribute("data-once", true);
  const status = makeStatusLine("mj");

  function show(S: Deal, shufflesLeft: number): void {
    const modes = [
      { value: 0, label: t("untimed") },
      { value: 1, label: t("timed") },
    ];
    const choose = (mode: number) => {
      show(S, shufflesLeft); // puts the picker back, as the player may still cancel
      flow.choose({ timed: mode === 1 });
    };
    const pickers =
      S.daily === null ? [ui.segmented(modes, Number(S.timed), choose, t("time"))] : [];
    top.show(S.daily, S.layout, ...pickers, ...(S.timed ? [clock] : []));
    // in brackets, since a dot next to a Persian digit looks like a zero
    shuffleText.textContent = t("noted", { text: t("shuffle"), note: num(shufflesLeft) });
    shuffle.disabled = shufflesLeft === 0 || S.done;
    hint.disabled = S.done;
  }

  function showTime(left: number): void {
    setText(clock, Tavrin.time(left));
    clock.classList.toggle("is-out", left === 0);
  }

  return {
    show,
    showTime,
    root: el("div", { class: "tv-side" }, [top.root, actions, status.root]),
    say: status.say,
    /** Shows or hides the button. It keeps its place, so that the row never shifts during a gesture. */
    offerFit(isOffered: boolean): void {
      fit.style.visibility = isOffered ? "" : "hidden";
    },
  };
}
