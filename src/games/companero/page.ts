/*
 * Many names in this folder are Spanish, because the records that players have stored and the modules
 * that the page publishes use them.
 */

import { Tavrin } from "../../core/tavrin";
import { openPage } from "../../game-kit/page/page";
import { about } from "./about";
import { makeAnswers } from "./answers";
import { CompaneroCuidado } from "./cuidado";
import { CompaneroEconomia } from "./economia";
import { type Moment, makeMoods } from "./moods";
import { makeShelves } from "./shelves";
import { makeShop } from "./shop";
import { CompaneroSonidos } from "./sonidos";
import { makeStage } from "./stage";
import { texts } from "./texts";
import { followTouches } from "./touches";
import { turnRows } from "./wheel";

const { ctx, t } = openPage(about, texts, { mood: "menu", scroll: true });
const { el, num, coins, state } = Tavrin;

const economy = CompaneroEconomia.crear({
  store: ctx.store,
  coins,
  nucleo: () => ({ unlocks: state.unlocks, mascot: state.settings.mascot }),
});
const care = CompaneroCuidado.crear({
  store: ctx.store,
  economia: economy,
  partidas: () => Tavrin.stats.get()?.plays,
});
const sounds = CompaneroSonidos.crear({ activo: () => state.settings.sfx });

const stage = makeStage(t, economy, care);
const moods = makeMoods({
  card: stage.card,
  usualFace: care.expresionAlAbrir,
  draw,
  yawn: () => sounds.tocar("bostezo", true),
});
const answers = makeAnswers({ care, moods, stage, sounds });
const shop = makeShop({ t, economy, care, answers, redraw: moods.redraw });
const shelves = makeShelves({
  t,
  economy,
  onCare: shop.tapCare,
  onFood: shop.tapFood,
  onItem: shop.tapItem,
  onNone: shop.takeOff,
});
const noCoins = el("div", {
  class: "cp-aviso",
  "data-estado": "sin-monedas",
  hidden: true,
  text: t("sinMonedas"),
});

const column = el("div", { class: "cp" }, [stage.node, noCoins]);

function draw(moment: Moment | null): void {
  stage.draw(moment);
  shelves.draw();
  ctx.setStat("monedas", num(coins.get()));
  noCoins.hidden = coins.get() > 0;
}

/** Loads what other pages of the app have changed: coins, finished games, unlocked mascots. */
function takeUp(): void {
  economy.takeUp();
  care.takeUp();
  moods.redraw();
}
Tavrin.onRestore = takeUp;
window.addEventListener("storage", ({ key }) => {
  if (key?.startsWith(ctx.store.prefix)) takeUp(); // another window changed the companion
});

ctx.stat("monedas", t("monedas"));
ctx.main.append(column);
ctx.mount();

care.visitar(); // each time the page opens counts as one visit
moods.start();
followTouches({ stage, care, moods, sounds, answers });
turnRows(ctx.main);
moods.redraw();
stage.ready();
stage.speak();
Tavrin.ui.afterStart(() => shelves.fill(column));
