/*
 * Manages the settings of the next ride: mode, difficulty, scene and bike. makeRideChoice joins
 * two stores, the settings last chosen and the bikes owned, and offers them in one dialog. The
 * rows edit a draft, which is kept only when a ride is started, while a purchase counts at once.
 * On a daily ride the dialog merely describes the fixed conditions.
 */
import { Tavrin } from "../../core/tavrin";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import type { GamePage } from "../../game-kit/page/page";
import { coinsReach } from "../../game-kit/page/paid-hint";
import { askChoice, caption } from "../../game-kit/panels/choice-dialog";
import { captionedRow, levelOptions } from "../../game-kit/panels/choice-rows";
import type { Level } from "../../game-kit/rules/levels";
import { makeOwned } from "../../game-kit/rules/owned";
import { BIKE_IDS, BIKES, type BikeId, readBike, readScene, SCENE_IDS, type Scene } from "./road";
import type { texts } from "./texts";

export type Page = GamePage<keyof typeof texts.en>;

/** The settings of the next ride. */
export interface Choice {
  mode: "ride" | "race";
  diff: Level;
  scene: Scene;
  bike: BikeId;
}

export const SCENE_NAMES = {
  sunny: "sceneSunny",
  rainy: "sceneRainy",
  snowy: "sceneSnowy",
  night: "sceneNight",
} as const;

/**
 * Each key has a partner with a D at its end for the description, such as bkGaleD for bkGale, so a
 * new bike needs both texts.
 */
const BIKE_NAMES = {
  courier: "bkCourier",
  gale: "bkGale",
  thunder: "bkThunder",
  arrow: "bkArrow",
} as const;

/** What the player has chosen and bought, and the dialog for choosing and buying. */
export function makeRideChoice({ ctx, t, day }: Page) {
  const { el, icon, num, ui } = Tavrin;
  // Must exist before the choices below, whose reader for the bike asks it what is owned.
  const owned = makeOwned(ctx.store, "bikes", BIKE_IDS);
  const choices = makeChoices<Choice>(ctx, {
    mode: { allowed: ["ride", "race"], fallback: "ride" },
    diff: LEVEL_OPTION,
    scene: readScene,
    // A stored bike counts only if it is owned; otherwise the choice falls back to the courier.
    bike(stored) {
      const known = readBike(stored);
      return owned.has(known) ? known : "courier";
    },
  });

  const label = (text: string) => el("div", { class: "mr-label", text });

  /** The row of a bike. Its button picks the bike, after buying it if necessary. */
  function bikeRow(id: BikeId, next: Choice, rebuild: () => void): HTMLElement {
    const { price, color } = BIKES[id];
    const name = t(BIKE_NAMES[id]);
    const isOwned = owned.has(id);
    const isPicked = next.bike === id;
    const what = isOwned
      ? t(isPicked ? "bikeRiding" : "bikeRide")
      : t("bikePrice", { n: num(price) });
    // One press on a locked bike both buys and picks it. If the purchase fails, the draft and the
    // rows stay as they are.
    const onclick = () => {
      if (!isOwned && !buy(id, name)) return;
      // Uses the ownership from before the press, so a bike just bought has the coin sound from
      // `buy` instead.
      if (isOwned) Tavrin.feedback("select");
      next.bike = id;
      rebuild();
    };
    return el("div", { class: "tv-item" }, [
      el("span", { class: "mr-dot", style: { background: color } }),
      el("div", { class: "tv-item__label" }, [
        el("div", { text: name }),
        el("div", { class: "tv-xs tv-dim", text: t(`${BIKE_NAMES[id]}D`) }),
      ]),
      el(
        "button",
        {
          class: `tv-btn tv-btn--sm ${isPicked ? "tv-btn--primary" : "tv-btn--soft"}`,
          type: "button",
          "aria-label": `${name}: ${what}`,
          onclick,
        },
        [!isOwned && icon("lock", 16), what],
      ),
    ]);
  }

  // Returns whether the bike may now be picked: after a purchase, and also when the answer is that
  // it was owned already, which brings no sound or message. With too few coins it is false.
  function buy(id: BikeId, name: string): boolean {
    const { price } = BIKES[id];
    const answer = owned.buy(id, price, Tavrin.coins);
    if (answer === "short") coinsReach(price); // tells the player
    if (answer !== "bought") return answer === "owned";
    Tavrin.audio.sfx("coin");
    ui.toast({ icon: "check", title: t("bikeBought", { name }) });
    return true;
  }

  // Each rebuild makes the rows anew from the same draft, `next`, which the buttons change.
  function rows(next: Choice, rebuild: () => void): HTMLElement[] {
    return [
      ...captionedRow(t("mode"), next, "mode", [
        { value: "ride", label: t("modeRide") },
        { value: "race", label: t("modeRace") },
      ]),
      caption(t("raceHint")),
      ...captionedRow(t("difficulty"), next, "diff", levelOptions()),
      ...captionedRow(
        t("sceneL"),
        next,
        "scene",
        SCENE_IDS.map((value) => ({ value, label: t(SCENE_NAMES[value]) })),
      ),
      caption(t("sceneHint")),
      label(t("bikeL")),
      el(
        "div",
        { class: "mr-bikes" },
        BIKE_IDS.map((id) => bikeRow(id, next, rebuild)),
      ),
    ];
  }

  /** A daily ride has no choices: the sheet only describes it. */
  function showDaily(): void {
    ui.modal({
      title: t("settings"),
      closeButton: true,
      body: [
        label(t("difficulty")),
        ...(["dailyMed", "dailySunny", "dailyBike"] as const).map((key) =>
          el("p", { class: "tv-dim", text: t(key) }),
        ),
      ],
      actions: [{ label: t("done"), kind: "primary" }],
    });
  }

  /** Asks for the next ride's settings. Bikes bought there are kept, even if no ride is started. */
  function ask(atStake: boolean, begin: () => void): void {
    // A day other than null marks a daily ride; `begin` isn't called then.
    if (day !== null) {
      showDaily();
      return;
    }
    const onStart = (next: Choice) => {
      // The settings are kept before the ride begins, so that `current` already gives the new ones
      // when `begin` asks for them.
      choices.keep(next);
      begin();
    };
    askChoice({ title: t("settings"), choice: choices.last(), rows, atStake, onStart });
  }

  return { current: choices.last, ask };
}
