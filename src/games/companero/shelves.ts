/*
 * Builds the cards for care, food, animals, coats and garments, and keeps them in step with the
 * economy. Each card adds a redraw function to a shared list when it is created, and `draw` reads
 * the worn outfit once and passes it to all of them. Taps only reach the callbacks that the caller
 * supplies; nothing here buys or equips. Cards come into being while `fill` runs its steps, so a
 * `draw` before that has nothing to update.
 */
import { Tavrin } from "../../core/tavrin";
import { CompaneroArte } from "./arte";
import { type CardLook, makeCard } from "./card";
import { CompaneroCuidado } from "./cuidado";
import { ANIMALS, bare, DESIGNS, dressed, garmentsOf, SLOTS, shown } from "./dress";
import { CompaneroEconomia, type Economy, type Outfit, type Slot } from "./economia";
import { entry } from "./markup";
import type { CompanionText } from "./stage";

const { CATALOGO } = CompaneroEconomia;
const CONSUMABLES = CATALOGO.filter(({ tipo }) => tipo === "consumible").map(({ id }) => id);

/** The app's mascots. They are unlocked on the home page; the companion's shop never sells them. */
export const MASCOTS = ["fox", "owl", "cat", "bear"];
/**
 * An id without a catalogue row gets 0, so a price of 0 does not prove that something is on sale.
 */
export const priceOf = (id: string): number => CATALOGO.find((row) => row.id === id)?.precio ?? 0;

interface ShelfNeeds {
  t: CompanionText;
  economy: Economy;
  /** Called for a tap on a card. */
  onCare(action: string, card: HTMLElement): void;
  onFood(id: string, card: HTMLElement): void;
  onItem(id: string, card: HTMLElement): void;
  onNone(slot: Slot, card: HTMLElement): void;
}

/** The four sections of cards. Cards are created once; a redraw updates only what has changed. */
export function makeShelves({ t, economy, onCare, onFood, onItem, onNone }: ShelfNeeds) {
  const { el, num } = Tavrin;
  const redraws: ((outfit: Outfit) => void)[] = [];

  /** The name of an animal (a), coat (d), garment (p), slot (e) or consumable (c). */
  const nameOf = (kind: "a" | "d" | "p" | "e" | "c", id: string) => t(`${kind}_${id}` as "a_fox");
  const priceText = (id: string) => t("precio", { n: num(priceOf(id)) });

  // `look` is not called here, so a new card gets its content at the next `draw`. It must read the
  // economy afresh each time, since the same function serves every later redraw.
  function card(
    marks: Record<string, string>,
    onTap: (node: HTMLElement) => void,
    look: (outfit: Outfit) => CardLook,
  ): HTMLElement {
    const { node, show } = makeCard(marks, onTap);
    redraws.push((outfit) => show(look(outfit)));
    return node;
  }

  /** What the card of an animal, a coat or a garment says. */
  function goods(id: string, nombre: string, worn: boolean): CardLook {
    // The order of the cases matters: worn comes before owned, and a mascot that is not owned
    // points to the profile before a price is looked up.
    const owned = economy.poseido(id);
    const look = { name: nombre, worn, owned };
    if (worn) return { ...look, note: t("equipado"), label: t("ariaEnUso", { nombre }) };
    if (owned) return { ...look, label: t("ariaTuyo", { nombre }) };
    if (MASCOTS.includes(id)) {
      return { ...look, note: t("enPerfil"), label: t("ariaPerfil", { nombre }) };
    }
    const precio = priceText(id);
    const label = t("ariaPrecio", { nombre, precio });
    return { ...look, note: precio, price: priceOf(id), label };
  }

  const actionCard = (action: string) => {
    const node = card(
      { "data-accion": action },
      (node) => onCare(action, node),
      () => ({ name: t(action as "jugar") }),
    );
    node.classList.add("cp-accion");
    return node;
  };

  const foodCard = (id: string) =>
    card(
      { "data-consumible": id },
      (node) => onFood(id, node),
      () => {
        // With units in stock the note is their number and the card has no price; at 0 the note is
        // the price of buying one.
        const units = economy.cantidad(id);
        const name = nameOf("c", id);
        const note = units ? t("cantidad", { n: num(units) }) : priceText(id);
        return {
          name,
          note,
          price: units ? undefined : priceOf(id),
          label: t("ariaPrecio", { nombre: name, precio: note }),
          art: { key: id, draw: () => entry(CompaneroArte.escenas.comidas, id) ?? "" },
        };
      },
    );

  function animalCard(id: string): HTMLElement {
    const node = card(
      { "data-animal": id },
      (node) => onItem(id, node),
      ({ animal }) => {
        const look = goods(id, nameOf("a", id), animal === id);
        // The card outlives the redraw, so the mark has to be removed again once the mascot is
        // owned.
        if (MASCOTS.includes(id) && !look.owned) node.dataset.bloqueado = "perfil";
        else delete node.dataset.bloqueado;
        return { ...look, art: { key: id, draw: () => bare(id) } };
      },
    );
    return node;
  }

  // Shows the coat on the current animal without garments. Changing the animal therefore changes
  // these pictures, while changing clothes does not.
  const coatCard = (id: string) =>
    card(
      { "data-diseno": id },
      (node) => onItem(id, node),
      ({ animal, diseno }) => ({
        ...goods(id, nameOf("d", id), diseno === id),
        art: drawingOf({ animal, diseno: id, prendas: {} }),
      }),
    );

  // Previews the garment together with the rest of the current outfit, replacing only what is in
  // its slot. The spreads make copies, so the outfit shared by all the cards stays as it is.
  const garmentCard = (id: string, slot: Slot) =>
    card(
      { "data-prenda-item": id },
      (node) => onItem(id, node),
      (outfit) => ({
        ...goods(id, nameOf("p", id), outfit.prendas[slot] === id),
        art: drawingOf({ ...outfit, prendas: { ...outfit.prendas, [slot]: id } }),
      }),
    );

  // Counts as worn while the slot is empty, and its picture is the current outfit without that
  // slot's garment.
  const noneCard = (slot: Slot) =>
    card(
      { "data-ninguna": slot },
      (node) => onNone(slot, node),
      (outfit) => ({
        name: t("ninguna"),
        worn: !outfit.prendas[slot],
        art: drawingOf({ ...outfit, prendas: { ...outfit.prendas, [slot]: undefined } }),
      }),
    );

  const row = (cards: HTMLElement[], marks = {}) =>
    el("div", { class: "cp-fila", ...marks }, cards);

  function slotRow(slot: Slot): HTMLElement[] {
    const name = nameOf("e", slot);
    const garments = garmentsOf(slot).map((id) => garmentCard(id, slot));
    return [
      el("h3", { class: "cp-subtitulo", text: name }),
      row([noneCard(slot), ...garments], {
        role: "group",
        "aria-label": name,
        "data-espacio": slot,
      }),
    ];
  }

  function section(id: "cuidado" | "animales" | "colores" | "ropa", content: HTMLElement) {
    const title = el("h2", { id: `cp-${id}`, text: t(id) });
    const marks = { "data-seccion": id, "aria-labelledby": title.id };
    return el("section", { class: "cp-seccion", ...marks }, [title, content]);
  }

  // A function rather than a list, so that the cards are created when their step runs and not
  // together with the shelves.
  const careCards = () => [
    ...CompaneroCuidado.ACCIONES.map(actionCard),
    ...CONSUMABLES.map(foodCard),
  ];

  /** The sections follow the page's first frame, which shows only the companion: one step per frame. */
  const steps = [
    () => [section("cuidado", row(careCards())), section("animales", row(ANIMALS.map(animalCard)))],
    () => [
      section("colores", row(DESIGNS.map(coatCard))),
      section("ropa", el("div", { class: "cp-ropa" }, SLOTS.flatMap(slotRow))),
    ],
  ];

  function draw(): void {
    const outfit = shown(economy.equipado());
    for (const redraw of redraws) redraw(outfit);
  }

  return {
    draw,

    /** Appends the sections to the page, over several frames. */
    fill(page: HTMLElement): void {
      // Taking the step off the list means that no section is added twice, even if `fill` is
      // called again. With two steps, the third call finds none and ends the chain. The next frame
      // goes through `this`, so `fill` has to be called as a method of the returned object.
      const step = steps.shift();
      if (!step) return;
      page.append(...step());
      draw();
      requestAnimationFrame(() => this.fill(page));
    },
  };
}

/**
 * An empty slot still adds an empty string to the key, so the same id in another slot gives a
 * different key. The drawing itself is made only when `draw` is called.
 */
const drawingOf = (outfit: Outfit) => {
  const { animal, diseno, prendas } = outfit;
  const key = [animal, diseno, ...SLOTS.map((slot) => prendas[slot] ?? "")].join();
  return { key, draw: () => dressed(outfit) };
};
