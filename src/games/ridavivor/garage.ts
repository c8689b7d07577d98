/*
 * Builds the list in which the player picks a car or buys one. The rows are made from `owned` and
 * `chosen()` each time and hold no state, so after a change the whole list is drawn again by
 * `show`. A purchase goes from `offer` through a confirmation in `ask` to `pick`, which also
 * serves cars already owned and reports the choice through `drive`.
 */
import { Tavrin } from "../../core/tavrin";
import { penOf } from "../../game-kit/boards/canvas";
import { refill } from "../../game-kit/input/focus";
import { coinsReach } from "../../game-kit/page/paid-hint";
import type { Owned } from "../../game-kit/rules/owned";
import { drawCar } from "./car-art";
import { carAbout, carName, type Text } from "./choice-names";
import { CAR_IDS, type CarId, car } from "./choices";
import { basePalette } from "./palette";
import type { Pose } from "./pose";

const PICTURE = { width: 76, height: 54 }; // in CSS pixels, 20 per metre
/** A car standing still on its springs. */
const PARKED: Pose = {
  x: 0,
  y: 0.95,
  a: 0,
  wh: [
    { x: -1.05, y: 0.42, rot: 0 },
    { x: 1.05, y: 0.42, rot: 0 },
  ],
};

export interface GarageOptions {
  t: Text;
  owned: Owned<CarId>;
  /** The car that is in use. */
  chosen(): CarId;
  drive(id: CarId): void;
  /** Shown above the cars. */
  note?: string;
}

/** The list of cars: those that the player owns and can choose, and those for sale. */
export function makeGarage({ t, owned, chosen, drive, note }: GarageOptions): HTMLElement {
  const { el, num } = Tavrin;
  const list = el("div", { class: "hr-garage" });

  // Runs once when the garage is made and again after each choice or attempted purchase.
  function show(): void {
    refill(list, [note ? el("p", { class: "hr-note", text: note }) : null, ...CAR_IDS.map(row)]);
  }

  function row(id: CarId): HTMLElement {
    const isOwned = owned.has(id);
    return el("div", { class: `hr-car${isOwned ? "" : " hr-car--locked"}` }, [
      picture(id),
      el("div", { class: "hr-car__text" }, [
        el("div", { class: "hr-car__name", text: carName(t, id) }),
        el("div", { class: "hr-car__about", text: carAbout(t, id) }),
      ]),
      isOwned ? choice(id) : offer(id),
    ]);
  }

  function choice(id: CarId): HTMLElement {
    if (id === chosen()) {
      return el("span", { class: "tv-badge tv-badge--accent", text: t("carOn") });
    }
    const onclick = () => {
      Tavrin.feedback("select");
      pick(id);
    };
    const label = `${carName(t, id)}: ${t("carPick")}`;
    return el(
      "button",
      { class: "tv-btn hr-car__button", type: "button", "aria-label": label, onclick },
      t("carPick"),
    );
  }

  function offer(id: CarId): HTMLElement {
    const { price } = car(id);
    const label = t("buyCarT", { car: carName(t, id) });
    // The question is only asked if `coinsReach` accepts the price. Nothing is paid yet at this
    // point.
    const onclick = () => coinsReach(price) && ask(id, price, label);
    return el(
      "button",
      { class: "tv-btn hr-car__button", type: "button", "aria-label": label, onclick },
      [Tavrin.icon("coin", 16), num(price)],
    );
  }

  // `drive` has to come first, as `show` calls `chosen()` to decide which row gets the badge
  // instead of a button.
  function pick(id: CarId): void {
    drive(id);
    show();
  }

  function ask(id: CarId, price: number, title: string): void {
    const buy = () => {
      // Only "bought" counts as success. With another answer the list is drawn again, and the car
      // in use stays the same.
      const isBought = owned.buy(id, price, Tavrin.coins) === "bought";
      if (!isBought) return show(); // it may have been bought in another tab
      Tavrin.feedback("good");
      Tavrin.ui.toast({ icon: "coin", title: t("carBought", { car: carName(t, id) }) });
      pick(id);
    };
    Tavrin.ui.modal({
      title,
      body: t("buyCarText", { n: num(price) }),
      actions: [{ label: t("cancel") }, { label: title, kind: "primary", onClick: buy }],
    });
  }

  show();
  return list;
}

function picture(id: CarId): HTMLElement {
  const { width, height } = PICTURE;
  // Sharp screens get more canvas pixels, up to twice as many per side. A missing or zero
  // `devicePixelRatio` counts as 1.
  const ratio = Math.min(2, devicePixelRatio || 1);
  const canvas = Tavrin.el("canvas", {
    class: "hr-car__pic",
    "aria-hidden": "true",
    width: Math.round(width * ratio),
    height: Math.round(height * ratio),
  });
  const pen = penOf(canvas);
  const metre = 20 * ratio;
  // Lets `drawCar` work in metres with y pointing up. The origin is in the middle, 6 CSS pixels
  // above the lower edge. With a ratio of 2, the canvas is 152 by 108, a metre is 40 pixels and
  // the origin lies at (76, 96).
  pen.setTransform(metre, 0, 0, -metre, (width / 2) * ratio, (height - 6) * ratio);
  drawCar(pen, basePalette(Tavrin.isDark()), id, PARKED, 0);
  return canvas;
}
