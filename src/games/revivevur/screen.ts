/*
 * Builds the match screen around the map and the dialog that asks who plays next. `makeScreen`
 * creates the status area and the end button once; `showTop` then replaces the top row, and `show`
 * brings the player cards, the status and the button in line with a scene. Nothing here changes
 * the match: taps go out through `on`, and the caller has to show the new state afterwards. The
 * text or roll last shown is the only state kept between calls.
 */
import { Tavrin } from "../../core/tavrin";
import { refill } from "../../game-kit/input/focus";
import { askChoice } from "../../game-kit/panels/choice-dialog";
import { captionedRow, levelOptions } from "../../game-kit/panels/choice-rows";
import { choiceBadge, dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import type { PlayerCard } from "../../game-kit/panels/players";
import type { Seats } from "../../game-kit/panels/seats";
import { settingsButton } from "../../game-kit/panels/settings";
import {
  BOTS,
  type Choice,
  isBotsTurn,
  isOver,
  isUnderWay,
  type Match,
  mayAct,
  type Scene,
} from "./match";
import { type Attack, alive, diceOf, regionsOf } from "./rules";
import { shownRoll, statusText, type Text } from "./sayings";

/** Asks who plays the next game. */
export function askPlayers(
  t: Text,
  match: Match,
  choice: Choice,
  onStart: (choice: Choice) => void,
): void {
  const { num, cards } = Tavrin;
  const modes: { value: Choice["mode"]; label: string }[] = [
    { value: "bot", label: t("vsBots") },
    { value: "two", label: t("twoPlayers") },
  ];
  const counts = BOTS.map((value) => ({ value, label: num(value) }));
  askChoice<Choice>({
    title: t("newMatch"),
    choice,
    atStake: isUnderWay(match),
    onStart,
    rows(next, rebuild) {
      const botRows = [
        ...captionedRow(t("botsT"), next, "bots", counts),
        ...captionedRow(t("levelT"), next, "level", levelOptions()),
      ];
      // The mode row alone gets `rebuild`, since changing the mode decides whether the bot rows
      // are there at all.
      return [
        ...captionedRow(t("modeT"), next, "mode", modes, rebuild),
        ...(next.mode === "bot" ? botRows : []),
        cards.speedRow(),
      ];
    },
  });
}

/** The map with the top row, the sides, the status and the button that ends a turn. */
export function makeScreen(
  t: Text,
  sides: Seats,
  map: HTMLElement,
  on: { choose(): void; endTurn(): void },
) {
  const { el, num } = Tavrin;
  // The status role makes this a live region, so the same element has to stay in place while its
  // contents change.
  const status = el("div", { class: "dl-status", role: "status" });
  const endButton = el("button", {
    class: "tv-btn tv-btn--primary",
    type: "button",
    text: t("endTurn"),
    "data-once": true, // a double tap would end the next player's turn too
    onclick: on.endTurn,
  });
  const actions = el("div", { class: "dl-actions tv-ingame" }, endButton);
  const screen = makeMatchScreen("dl", map, status, actions);

  function topRow(match: Match): HTMLElement[] {
    // A daily match gets a fixed badge and no way to open the choice of players, so its settings
    // can't be changed from here.
    if (match.daily !== null) {
      return [
        el("div", { class: "dl-badges" }, [
          dailyBadge(t("dailyDl"), match.daily),
          el("span", { class: "tv-badge", text: t("vsMedium") }),
        ]),
        Tavrin.cards.speedGear(),
      ];
    }
    // The number of bots is one less than the number of sides: a match of four sides shows 3.
    const text =
      match.mode === "two"
        ? t("twoPlayers")
        : facts(t("vsBots"), num(match.S.sides - 1), t(match.level));
    const onclick = () => {
      Tavrin.feedback("tap");
      on.choose();
    };
    return [choiceBadge(text, onclick), settingsButton(on.choose)];
  }

  /** A side's regions and dice, as numbers only: words would need a second line on a phone. */
  function standing({ S }: Match, side: number): HTMLElement {
    const r = num(regionsOf(S, side).length);
    const d = num(diceOf(S, side));
    // An empty reserve gives an empty string, which also stops the last span below from being
    // made. With 5 dice in reserve it reads +5.
    const kept = S.reserve[side] > 0 ? `+${num(S.reserve[side])}` : "";
    const label = facts(t("sideInfo", { r, d }), kept);
    // The image role lets the label stand for the whole group, so a screen reader gets the full
    // wording instead of bare numbers.
    return el("span", { class: "dl-standing", role: "img", "aria-label": label, title: label }, [
      el("span", { class: "dl-regions", text: r }),
      el("span", { class: "dl-dice", text: d }),
      kept && el("span", { class: "dl-kept", dir: "ltr", text: kept }),
    ]);
  }

  function card(match: Match, side: number): PlayerCard {
    const isOut = !alive(match.S, side);
    // After the game `S.turn` still names a side, so the check for the end keeps its card from
    // being marked.
    const isOn = !isOver(match) && match.S.turn === side;
    return {
      name: sides.cardName(side),
      piece: el("i", { class: `dl-sw dl-sw--${side}`, text: num(side + 1) }),
      note: isOut ? t("out") : standing(match, side),
      isOn,
      isThinking: isOn && isBotsTurn(match),
      isOut,
    };
  }

  const rollRow = (faces: number[], side: number) =>
    el(
      "span",
      { class: "dl-roll", dir: "ltr" },
      faces.map((face) => el("i", { class: `dl-die dl-die--${side}`, text: num(face) })),
    );

  const sum = (total: number, isHigher: boolean) =>
    el("b", { class: isHigher ? "dl-sum dl-sum--win" : "dl-sum", text: num(total) });

  // The target may have changed hands by now, so the defender's dice take their colour from `was`,
  // not from the map. Exactly one sum is marked as higher; at 9 to 9 it is the defender's, because
  // an attack wins only with a larger sum.
  const rollNodes = ({ a, d, sa, sd, win, side, was }: Attack): HTMLElement[] => [
    rollRow(a, side),
    sum(sa, win),
    el("span", { text: t(win ? "took" : "held") }),
    sum(sd, !win),
    rollRow(d, was),
  ];

  let said: unknown = null; // the current status; screen readers read it out whenever it is replaced

  function showStatus(scene: Scene): void {
    const roll = shownRoll(scene);
    const text = roll ?? statusText(t, scene, sides);
    // An attack is compared as an object and a text by its value. Showing the same scene again
    // leaves the status alone, while a new attack with identical dice still counts as news.
    if (text === said) return;
    said = text;
    refill(status, roll ? rollNodes(roll) : [el("span", { text: String(text) })]);
  }

  return {
    root: screen.root,
    showTop: (match: Match) => screen.showTop(topRow(match)),
    show(scene: Scene): void {
      const { match } = scene;
      // This list of side numbers hides the outer `sides` within `show` only; `card` and
      // `showStatus` still use the seats.
      const sides = Array.from({ length: match.S.sides }, (_, side) => side);
      screen.showPlayers(sides.map((side) => card(match, side)));
      showStatus(scene);
      endButton.disabled = !mayAct(scene);
    },
  };
}
