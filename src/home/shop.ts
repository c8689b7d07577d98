import { Tavrin } from "../core/tavrin";
import { render } from "./frame";
import { saveSettings } from "./settings";
import {
  applyPalette,
  chosenMascot,
  chosenPalette,
  MASCOTS,
  owns,
  PALETTES,
  type Unlock,
  unlock,
} from "./unlocks";

type Kind = "mascot" | "palette";

/** Characters and menu palettes. Players can choose those they own, and buy the others with coins. */
export function unlockShop(): HTMLElement {
  const { el, t } = Tavrin;
  const label = (key: string) => el("div", { class: "tv-xs tv-dim", text: t(key) });
  const drawing = ({ key }: Unlock) => el("span", { html: Tavrin.mascot(key, 52) });
  const disc = (color: string) =>
    el("span", { class: "tv-char__disc", style: { background: color } });
  return el("div", { class: "tv-card tv-col" }, [
    label("mascot"),
    el(
      "div",
      { class: "tv-chars" },
      MASCOTS.map((item) => tile("mascot", item, drawing(item), chosenMascot())),
    ),
    label("palette"),
    el(
      "div",
      { class: "tv-chars" },
      PALETTES.map((item) => tile("palette", item, disc(item.color), chosenPalette())),
    ),
  ]);
}

function tile(kind: Kind, item: Unlock, art: HTMLElement, chosen: string): HTMLElement {
  const { el, t, num, icon } = Tavrin;
  const owned = owns(`${kind}.${item.key}`, item);
  const isCurrent = item.key === chosen;
  const props = {
    class: owned ? "tv-char" : "tv-char tv-char--locked",
    "aria-pressed": String(isCurrent),
    onclick: () => pickUnlock(kind, item, owned),
  };
  const status = owned
    ? el("span", { class: "tv-char__status", text: t(isCurrent ? "apply" : "owned") })
    : el("span", { class: "tv-char__price" }, [icon("coin", 13), num(item.price)]);
  return el("button", props, [art, el("b", { text: t(item.name) }), status]);
}

/** Chooses an item that the player owns, or offers it for coins. */
function pickUnlock(kind: Kind, item: Unlock, owned: boolean): void {
  const { t, coins } = Tavrin;
  if (owned) {
    choose(kind, item.key, "select");
  } else if (!coins.can(item.price)) {
    Tavrin.ui.toast({ icon: "coin", title: t("notEnoughCoins"), sub: t("playToEarn") });
    Tavrin.feedback("bad");
  } else {
    Tavrin.ui.confirm({
      title: t("unlockAsk", { n: Tavrin.num(item.price) }),
      okLabel: t("unlockCost"),
      onOk: () => buy(kind, item),
    });
  }
}

function buy(kind: Kind, item: Unlock): void {
  const { key, price } = item;
  if (owns(`${kind}.${key}`, item)) {
    choose(kind, key, "select"); // another tab has bought it while this one asked
    return;
  }
  if (!Tavrin.coins.spend(price)) return; // another page has spent them in the meantime
  // a gift can be taken back, but not once it was paid for
  if (kind === "mascot" && Tavrin.store.get("mascotGift") === key) {
    Tavrin.store.remove("mascotGift");
  }
  unlock(`${kind}.${key}`);
  choose(kind, key, "coin");
}

function choose(kind: Kind, key: string, feedback: "select" | "coin"): void {
  saveSettings({ [kind]: key });
  applyPalette();
  Tavrin.feedback(feedback);
  render();
}
