import { Tavrin } from "../../core/tavrin";
import { middleRow } from "../../game-kit/panels/elements";
import type { Text } from "./board";

interface ToolsOptions {
  hintPrice: number;
  onHint(): void;
  /** The zoom buttons. */
  zoom: HTMLElement[];
}

/** The row of tools: a switch between opening and flagging, a hint for coins, and the zoom buttons. */
export function makeTools(t: Text, { hintPrice, onHint, zoom }: ToolsOptions) {
  const { el, icon, num } = Tavrin;
  let isFlagging = false;

  const tool = (name: "flag" | "bulb", label: string, onclick: () => void) =>
    el("button", { class: "tv-btn", type: "button", onclick }, [icon(name, 20), label]);

  const flags = tool("flag", t("flagMode"), () => {
    isFlagging = !isFlagging;
    drawFlags();
    Tavrin.feedback("select");
  });
  flags.classList.add("ms-flagmode");

  function drawFlags(): void {
    flags.setAttribute("aria-pressed", String(isFlagging));
    flags.classList.toggle("tv-btn--primary", isFlagging);
    flags.classList.toggle("tv-btn--soft", !isFlagging);
  }
  drawFlags();

  const hint = tool("bulb", t("hint"), onHint);
  hint.toggleAttribute("data-once", true); // a double tap must not pay twice
  hint.append(el("span", { class: "tv-badge tv-badge--gold", text: num(hintPrice) }));
  const root = middleRow(flags, hint, el("div", { class: "tv-row" }, zoom));
  root.classList.add("ms-tools");

  return {
    root,
    /** Whether a tap sets a flag. */
    isFlagging: () => isFlagging,
  };
}
