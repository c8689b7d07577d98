import { Tavrin } from "../../core/tavrin";
import { makeStatusLine } from "./status-line";

/**
 * A status line that sometimes offers a button. The board doesn't move when the button appears or
 * disappears. Its style is `prompt-row.css`.
 */
export function makePromptRow(
  prefix: string,
  label: (Node | string)[],
  onclick: () => void,
  look: "primary" | "soft" = "primary",
) {
  const { el } = Tavrin;
  const status = makeStatusLine(prefix);
  const button = el(
    "button",
    { class: `tv-btn tv-btn--${look} tv-btn--sm`, type: "button", onclick },
    label,
  );

  return {
    root: el("div", { class: `tv-prompt ${prefix}-prompt` }, [status.root, button]),
    say(text: string, isOffered = false): void {
      status.say(text);
      button.hidden = !isOffered;
    },
  };
}
