import { Tavrin } from "../../core/tavrin";

/**
 * A line of text beside a board. Screen readers read it out when it changes. Its style is
 * `status-line.css`.
 */
export function makeStatusLine(prefix: string) {
  const { el } = Tavrin;
  const message = el("span");
  const root = el("p", { class: `tv-statusline ${prefix}-status`, role: "status" }, message);

  return {
    root,
    /** `longest` is the longest text that the line must have room for. */
    say(text: string, longest = text): void {
      if (message.textContent !== text) message.textContent = text;
      if (root.dataset.room !== longest) root.dataset.room = longest;
    },
  };
}
