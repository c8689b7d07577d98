import { Tavrin } from "../../core/tavrin";
import { plainDigits } from "../../game-kit/input/keys";
import type { TextOf } from "../../game-kit/page/page";
import { MAX_DEAL, pickDeal, validDeal } from "./deals";
import type { texts } from "./texts";

/** Reads a number typed with the digits of any language. NaN if it contains letters, as in 1e3. */
const typedNumber = (text: string): number => Number(plainDigits(text).replace(/[a-z]/gi, "?"));

/** Asks which deal to play: a random one, or one by its number. */
export function askDeal(
  t: TextOf<typeof texts>,
  atStake: boolean,
  start: (deal: number) => void,
): void {
  const { el, num, ui } = Tavrin;
  const field = el("input", {
    class: "tv-field fc-input",
    type: "text",
    inputmode: "numeric",
    enterkeyhint: "go",
    autocomplete: "off",
    maxlength: 5,
    dir: "ltr",
    placeholder: `${num(1)}–${num(MAX_DEAL)}`,
    "aria-label": t("dealNumber"),
  });

  function playTyped(): void {
    const deal = typedNumber(field.value);
    if (validDeal(deal)) start(deal);
    else ui.toast({ icon: "info", title: t("badDeal") });
  }

  const dialog = ui.modal({
    title: t("newDeal"),
    body: [atStake && t("resetWarn"), t("dealHint"), field],
    actions: [
      { label: t("cancel") },
      { label: t("randomDeal"), onClick: () => start(pickDeal(Math.random)) },
      { label: t("playDeal"), kind: "primary", onClick: playTyped },
    ],
  });
  dialog.box.classList.add("fc-ask");
  field.addEventListener("keydown", (event) => {
    if (event.key !== "Enter") return;
    event.preventDefault();
    dialog.close();
    playTyped();
  });
  field.focus();
}
