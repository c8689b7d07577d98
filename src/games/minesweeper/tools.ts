import { Tavrin } from "../../core/tavrin";
import { middleRow } from "../../game-kit/page";
import type { Text } from "./board";

export interface ToolActions {
  flagMode(isOn: boolean): void;
  hint(): void;
}

/** The row of tools: what a tap does, a hint for coins, and the buttons that zoom. */
export function makeTools(
  t: Text,
  hintPrice: number,
  zoom: HTMLElement[],
  actions: ToolActions,
): HTMLElement {
  const { el, icon, num } = Tavrin;
  const tool = (name: "flag" | "bulb", label: string, look: string, onclick: () => void) =>
    el("button", { class: `tv-btn ${look}`, type: "button", onclick }, [icon(name, 20), label]);

  const flags = tool("flag", t("flagMode"), "ms-flagmode", () => setFlagMode(!isFlagging));
  let isFlagging = false;

  function setFlagMode(isOn: boolean): void {
    isFlagging = isOn;
    flags.setAttribute("aria-pressed", String(isOn));
    flags.classList.toggle("tv-btn--primary", isOn);
    flags.classList.toggle("tv-btn--soft", !isOn);
    actions.flagMode(isOn);
  }
  setFlagMode(false);

  const hint = tool("bulb", t("hint"), "", actions.hint);
  hint.append(el("span", { class: "tv-badge tv-badge--gold", text: num(hintPrice) }));
  const tools = middleRow(flags, hint, ...zoom);
  tools.classList.add("ms-tools");
  return tools;
}
