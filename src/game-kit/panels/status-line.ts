import { Tavrin } from "../../core/tavrin";
import { setText } from "./elements";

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
      setText(message, text);
      if (root.dataset.room !== longest) root.dataset.room = longest;
    },
  };
}
