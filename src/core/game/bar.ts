import { el } from "../dom";
import { type IconName, icon } from "../look/icons";
import { keepWhole } from "../ui/fit";

interface BarNeeds {
  t(key: string): string;
  num(value: unknown): string;
  isRtl(): boolean;
  feedback(kind: "tap"): void;
  ui: { countUp(node: Element, target: number, options: { from: number; ms: number }): void };
}

export interface BarButtonOptions {
  icon: IconName;
  /** What the button does, for screen readers. */
  label: string;
  onClick?(button: HTMLButtonElement): void;
  /** Receives the button, for pages that disable it at times. */
  onMade?(button: HTMLButtonElement): void;
  /** Leaves out the button's background. */
  plain?: boolean;
}

/** A number in the bar, above a small label. */
interface Counter {
  node: HTMLElement; // holds the number
  value: number | string;
}

/** The row above a game: the back button, the game's name, and whatever the page adds. */
export function makeBar(core: BarNeeds, name: string, leave: (() => void) | null) {
  const title = el("span", { text: name });
  const bar = el("header", { class: "tv-gamebar" });
  const counters = new Map<string, Counter>();

  function button(options: BarButtonOptions): HTMLButtonElement {
    const onclick = () => {
      core.feedback("tap");
      options.onClick?.(node);
    };
    const node = el(
      "button",
      {
        class: `tv-iconbtn${options.plain ? " tv-iconbtn--plain" : ""}`,
        type: "button",
        "aria-label": options.label,
        onclick,
      },
      icon(options.icon, 22),
    );
    options.onMade?.(node);
    return bar.appendChild(node);
  }

  function stat(key: string, label: string): HTMLElement {
    const node = el("b", { text: core.num(0) });
    counters.set(key, { node, value: 0 });
    return bar.appendChild(
      el("div", { class: "tv-gamebar__stat" }, [node, el("span", { text: label })]),
    );
  }

  function setStat(key: string, value: number | string, animate = false): void {
    const counter = counters.get(key);
    if (!counter) return;
    const from = counter.value;
    counter.value = value;
    if (animate && typeof value === "number" && typeof from === "number") {
      core.ui.countUp(counter.node, value, { from, ms: 420 });
    } else {
      counter.node.textContent = typeof value === "number" ? core.num(value) : value;
    }
  }

  // the arrow points to the start of the line, which is on the right in Persian and Arabic
  const back =
    leave &&
    button({
      icon: core.isRtl() ? "forward" : "back",
      label: core.t("back"),
      plain: true,
      onClick: leave,
    });
  keepWhole(title, bar.appendChild(el("div", { class: "tv-gamebar__title tv-grow" }, title)));

  return {
    node: bar,
    /** The back button; null if there is no home page to go back to. */
    back,
    setTitle(text: string): void {
      title.textContent = text;
    },
    button,
    stat,
    setStat,
    statNode: (key: string): HTMLElement | null => counters.get(key)?.node ?? null,
  };
}
