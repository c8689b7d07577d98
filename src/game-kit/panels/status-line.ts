import { Tavrin } from "../../core/tavrin";

/**
 * A line beside a board that moves; a screen reader reads it out when it changes. Its style is
 * `status-line.css`.
 */
export function makeStatusLine(prefix: string) {
  const { el } = Tavrin;
  const message = el("span");
  const root = el("p", { class: `tv-statusline ${prefix}-status`, role: "status" }, message);

  return {
    root,
    /** `longest` is a text that there has to be room for. */
    say(text: string, longest = text): void {
      if (message.textContent !== text) message.textContent = text;
      if (root.dataset.room !== longest) root.dataset.room = longest;
    },
  };
}
