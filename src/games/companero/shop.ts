/*
 * Decides what a tap on a card leads to: putting on something owned, giving food, tending the
 * companion, clearing a slot or offering a purchase. Purchases go through `offer`, which checks
 * the coins first and runs the buying callback only after the player confirms. Afterwards either
 * `answers` takes over or `redraw` brings the page up to date.
 */
import { Tavrin } from "../../core/tavrin";
import type { Answers } from "./answers";
import type { CompanionCare } from "./cuidado";
import { CompaneroEconomia, type Economy, type Slot } from "./economia";
import { MASCOTS, priceOf } from "./shelves";
import type { CompanionText } from "./stage";

interface ShopNeeds {
  t: CompanionText;
  economy: Economy;
  care: CompanionCare;
  answers: Answers;
  redraw(): void;
}

/** What tapping a card of the shop does. The card has the focus afterwards. */
export function makeShop({ t, economy, care, answers, redraw }: ShopNeeds) {
  const { num } = Tavrin;
  const focus = (card: HTMLElement) => card.focus({ preventScroll: true });
  const isGarment = (id: string) =>
    CompaneroEconomia.CATALOGO.some((row) => row.id === id && row.tipo === "prenda");

  /** Asks the player to confirm a purchase, or says how many coins are missing. */
  function offer(price: number, card: HTMLElement, buy: () => void): void {
    // With a price of 30 and 29 coins, 1 is missing, which has its own singular text. No dialog
    // opens in this case.
    if (!Tavrin.coins.can(price)) {
      const missing = price - Tavrin.coins.get();
      const title = missing === 1 ? t("faltaUna") : t("faltan", { n: num(missing) });
      Tavrin.ui.toast({ icon: "coin", title, sub: t("jugarParaGanar") });
      Tavrin.feedback("bad");
      return;
    }
    Tavrin.ui.confirm({
      title: t("desbloquear", { n: num(price) }),
      okLabel: t("desbloquearBtn"),
      onOk: () => {
        buy();
        focus(card);
      },
      onCancel: () => focus(card),
    });
  }

  function wear(id: string): void {
    // A refused change ends here, without feedback or a redraw.
    if (!economy.equipar(id).ok) return;
    Tavrin.feedback("tap");
    if (isGarment(id)) answers.answer(care.hecho({ equipar: "prenda" }));
    else redraw();
  }

  function buy(id: string): void {
    if (!economy.comprar(id).ok) {
      redraw(); // another page of the app has spent the coins meanwhile
      return;
    }
    // Equipping waits for the purchase to succeed, and a new item is put on without a further tap.
    economy.equipar(id);
    Tavrin.feedback("coin");
    answers.unpack(isGarment(id));
  }

  return {
    tapItem(id: string, card: HTMLElement): void {
      // Ownership is checked before the mascot list, so an unlocked mascot can be worn like any
      // other animal.
      if (economy.poseido(id)) {
        wear(id);
        focus(card);
      } else if (MASCOTS.includes(id)) Tavrin.ui.toast({ title: t("enPerfil") });
      else offer(priceOf(id), card, () => buy(id));
    },

    tapFood(id: string, card: HTMLElement): void {
      // Food in stock is given without asking; otherwise the same `feed` call follows a confirmed
      // purchase.
      if (economy.cantidad(id) > 0) {
        answers.feed(id);
        focus(card);
        return;
      }
      offer(priceOf(id), card, () => {
        if (economy.comprar(id).ok) answers.feed(id);
        else redraw();
      });
    },

    tapCare(action: string, card: HTMLElement): void {
      answers.tend(action);
      focus(card);
    },

    takeOff(slot: Slot, card: HTMLElement): void {
      economy.quitar(slot);
      Tavrin.feedback("tap");
      redraw();
      focus(card);
    },
  };
}
