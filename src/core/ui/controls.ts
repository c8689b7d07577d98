import { el } from "../dom";

interface ControlsNeeds {
  feedback(kind: "select"): void;
}

export interface SegmentOption<Value> {
  value: Value;
  label?: string;
  /** Shown instead of the label, for options that are clearer as a drawing. */
  node?: Node;
  /** Names an option that is shown as a `node`. */
  title?: string;
}

const DIRECTIONS = ["up", "left", "right", "down"] as const;
export type Direction = (typeof DIRECTIONS)[number];

const ARROW =
  '<svg viewBox="0 0 24 24" width="26" height="26" fill="none" stroke="currentColor" stroke-width="2.4" ' +
  'stroke-linecap="round" stroke-linejoin="round" aria-hidden="true"><path d="M12 19V5m-6 6 6-6 6 6"/></svg>';

export function makeControls(core: ControlsNeeds) {
  /** An on/off switch. `label` names it for screen readers. */
  function toggle(
    checked: boolean,
    onChange: (checked: boolean) => void,
    label?: string,
  ): HTMLButtonElement {
    const button = el("button", {
      class: "tv-switch",
      type: "button",
      role: "switch",
      "aria-checked": String(Boolean(checked)),
      "aria-label": label,
    });
    button.addEventListener("click", () => {
      const now = button.getAttribute("aria-checked") !== "true";
      button.setAttribute("aria-checked", String(now));
      core.feedback("select");
      onChange(now);
    });
    return button;
  }

  /**
   * A row of options, one of which is chosen. Tapping the chosen option calls `onChange` too.
   * `label` names the row for screen readers.
   */
  function segmented<Value>(
    options: SegmentOption<Value>[],
    value: Value,
    onChange: (value: Value) => void,
    label?: string,
  ): HTMLElement {
    const buttons = options.map((option) => {
      const name = option.node ? option.title : undefined;
      const button = el(
        "button",
        {
          type: "button",
          role: "tab",
          "aria-selected": String(option.value === value),
          "aria-label": name,
          title: name,
        },
        option.node ?? option.label,
      );
      button.addEventListener("click", () => {
        for (const other of buttons) other.setAttribute("aria-selected", String(other === button));
        core.feedback("select");
        onChange(option.value);
      });
      return button;
    });
    // "left" stays on the left in right-to-left languages, too
    const dir = options[0]?.value === "left" && "ltr";
    return el("div", { class: "tv-seg", role: "tablist", "aria-label": label, dir }, buttons);
  }

  /** Four arrow buttons for the mouse. The style hides them on touch screens: there one swipes. */
  function arrowPad(
    labels: Record<Direction, string>,
    onDir: (direction: Direction) => void,
  ): HTMLElement {
    const buttons = DIRECTIONS.map((direction) =>
      el("button", {
        class: `tv-pad__btn tv-pad__btn--${direction}`,
        type: "button",
        "aria-label": labels[direction],
        html: ARROW,
        onclick: () => onDir(direction),
      }),
    );
    return el("div", { class: "tv-pad" }, buttons);
  }

  return { switch: toggle, segmented, arrowPad };
}
