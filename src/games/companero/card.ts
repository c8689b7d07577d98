import { Tavrin } from "../../core/tavrin";
import { setText } from "../../game-kit/panels/elements";

/** What a card shows. */
export interface CardLook {
  name: string;
  note?: string;
  /** In coins, if the note is a price. */
  price?: number;
  /** What a screen reader says, if not just the name. */
  label?: string;
  /** Whether the companion is wearing it; missing on care cards. */
  worn?: boolean;
  /** Missing on cards for things that can't be owned. */
  owned?: boolean;
  art?: Art;
}

/** A drawing that is composed again only when `key` changes. */
export interface Art {
  key: string;
  draw(): string;
}

/** A card of the shop. Its button is never replaced; only the content changes. */
export function makeCard(marks: Record<string, string>, onTap: (card: HTMLElement) => void) {
  const { el } = Tavrin;
  const picture = el("span", { class: "cp-item__dibujo", "aria-hidden": "true" });
  const name = el("span", { class: "cp-item__nombre" });
  const note = el("span", { class: "cp-nota" });
  const node = el("button", { class: "cp-item", type: "button", ...marks }, [picture, name, note]);
  node.addEventListener("click", () => onTap(node));
  let drawn = "";

  function show(look: CardLook): void {
    setText(name, look.name);
    setText(note, look.note ?? "");
    note.hidden = !look.note;
    note.classList.toggle("cp-precio", look.price !== undefined);
    mark(note, "data-precio", look.price);
    mark(node, "aria-label", look.label);
    mark(node, "aria-pressed", look.worn);
    mark(node, "data-tiene", look.owned === undefined ? undefined : Number(look.owned));
    node.classList.toggle("cp-item--falta", look.owned === false);
    picture.hidden = !look.art;
    if (!look.art || look.art.key === drawn) return;
    drawn = look.art.key;
    picture.innerHTML = look.art.draw();
  }

  return { node, show };
}

export type Card = ReturnType<typeof makeCard>;

function mark(node: Element, name: string, value: string | number | boolean | undefined): void {
  if (value === undefined) node.removeAttribute(name);
  else if (node.getAttribute(name) !== String(value)) node.setAttribute(name, String(value));
}
