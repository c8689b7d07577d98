import { Tavrin } from "../../core/tavrin";

export interface NameQuestion {
  title: string;
  name: string;
  /** Shown in the empty field: what the player is called without a name. */
  placeholder: string;
  /** Called with the new name, which may be empty. */
  onName(name: string): void;
}

export const NAME_LENGTH = 16;

/** Asks for the name of a player who has no profile. */
export function askName({ title, name, placeholder, onName }: NameQuestion): void {
  const { el, t, ui } = Tavrin;
  const field = el("input", {
    class: "tv-field",
    type: "text",
    maxlength: NAME_LENGTH,
    autocomplete: "off",
    spellcheck: "false",
    enterkeyhint: "done",
    placeholder,
    "aria-label": title,
    value: name,
  });
  const take = () => onName(field.value.trim().slice(0, NAME_LENGTH));
  const dialog = ui.modal({
    title,
    body: field,
    actions: [{ label: t("cancel") }, { label: t("done"), kind: "primary", onClick: take }],
  });
  field.addEventListener("keydown", (event) => {
    if (event.key !== "Enter") return;
    event.preventDefault();
    dialog.close();
    take();
  });
  field.focus();
}
