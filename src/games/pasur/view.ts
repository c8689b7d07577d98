import { Tavrin } from "../../core/tavrin";
import type { Box } from "../../core/ui/flights";
import { gliding } from "../../game-kit/boards/glide";
import { makeCardRow, setClasses } from "../../game-kit/cards/card-row";
import { dealFrom } from "../../game-kit/cards/first-deal";
import type { TextOf } from "../../game-kit/page/page";
import { levelPicker, makeCardTop } from "../../game-kit/panels/card-top";
import { dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { showPlayers } from "../../game-kit/panels/players";
import { makePromptRow } from "../../game-kit/panels/prompt-row";
import { ownName } from "../../game-kit/panels/seats";
import type { Level } from "../../game-kit/rules/levels";
import { about } from "./about";
import type { PasurEngine } from "./engine";
import type { Game } from "./game";
import { makeGonePanel } from "./gone";
import type { texts } from "./texts";

type Text = TextOf<typeof texts>;

/** The player's choice among several captures of one card. */
export interface Pick {
  card: number;
  opts: number[][];
  sel: number[]; // the table cards chosen so far
  cursor: number; // the table card under the keyboard cursor; -1 for none
}

/** What the screen shows besides the game. It is never saved. */
export interface Passing {
  pick: Pick | null;
  /** The bot's capture, which is shown before the cards leave the table. */
  reveal: { card: number; take: number[] } | null;
  lastRival: number; // the card that the bot has just laid down; -1 for none
  note: string; // shown instead of the usual status
  /** Set during the riffle animation and while taken cards are moving: nobody can play then. */
  busy: "dealing" | "sweeping" | null;
}

interface Moves {
  tapHand(card: number): void;
  toggleTable(card: number): void;
  cancelPick(): void;
  chooseLevel(level: Level): void;
}

const COLORS = [about.color, "#8C6BB1"];
const SUR_SPARKS = {
  count: 30,
  speed: 280,
  ring: 34,
  colors: ["#F2B84B", "#E07A5F", "#FFF1C9", "#7BAE7F"],
};
const FLIGHT_MS = 280;
const FLIGHT_GAP_MS = 50;

const cardsIn = (...rows: Element[]) => rows.flatMap((row) => Tavrin.$$(":scope > *", row));

export const playerName = (t: Text, { level }: Game, player: number): string =>
  player === 0 ? ownName() : facts(t("rival"), t(level));

export const canHumanMove = ({ done, turn }: Game, { busy }: Passing): boolean =>
  !done && turn === 0 && !busy;

/** The table cards that are part of any of the captures to choose from. */
export const pickable = ({ table }: Game, { opts }: Pick): number[] =>
  table.filter((card) => opts.some((set) => set.includes(card)));

export function makeView(engine: PasurEngine, t: Text, moves: Moves) {
  const { cards, el, num, ui } = Tavrin;
  const top = makeCardTop("ps-top", cards.speedGear());
  const boxes = ["you", "rival"].map((who) => el("div", { class: `ps-box ps-box--${who}` }));
  const fan = el("div", { class: "ps-fan", role: "img", "aria-label": t("rivalHand") });
  const table = makeCardRow("ps-table", t("table"), moves.toggleTable);
  const hand = makeCardRow("ps-hand", t("yourHand"), moves.tapHand);
  const centre = el("div", { class: "ps-centre" }); // shows the riffle; cards are dealt from here
  const prompt = makePromptRow("ps", [t("cancelPick")], moves.cancelPick, "soft");
  const gone = makeGonePanel(t);
  const root = el("div", { class: "ps-wrap" }, [
    top.root,
    boxes[1],
    el("div", { class: "tv-felt ps-felt" }, [fan, table.root, centre]),
    hand.root,
    boxes[0],
    prompt.root,
    gone.root,
  ]);

  function showTop({ daily, level }: Game): void {
    if (daily === null) top.show([levelPicker(level, moves.chooseLevel)]);
    else top.show([dailyBadge(t("dailyPs"), daily), t("vsHard")]);
  }

  /** Clears the table and the player's hand, with the cards on their way to whoever took them. */
  function clear(): void {
    table.show([]);
    hand.show([]);
  }

  function draw(game: Game, passing: Passing): void {
    const { pick, note, busy } = passing;
    const asked = pick ? "pickTake" : game.turn === 0 ? "yourTurn" : "thinking";
    setClasses(root, {
      "ps-wrap--dealing": busy === "dealing",
      "ps-wrap--easy": game.level === "easy",
    });
    drawPlayers(game);
    drawRiffle(busy === "dealing");
    gliding(cardsIn(fan, table.root, hand.root), () => drawCards(game, passing));
    prompt.say((!pick && note) || (game.done ? "" : t(asked)), pick !== null);
    gone.show(game);
  }

  function drawCards(game: Game, passing: Passing): void {
    const { pick, reveal } = passing;
    const backs = game.hands[1].length - Number(reveal !== null);
    while (fan.children.length > backs) fan.lastChild?.remove();
    while (fan.children.length < backs) fan.append(cards.back());
    drawTable(game, passing);
    hand.show(game.hands[0], (node, card, i) => {
      node.setAttribute("aria-label", `${t("playN")} ${num(i + 1)}: ${cards.label(card)}`);
      node.classList.toggle("ps-raised", card === pick?.card);
      node.setAttribute("aria-pressed", String(card === pick?.card));
      node.disabled = !canHumanMove(game, passing);
    });
  }

  function drawPlayers(game: Game): void {
    const count = (word: string, value: number) =>
      el("span", {}, [`${word} `, el("b", { text: num(value) })]);
    engine.score(game).forEach((score, player) => {
      const isOn = !game.done && game.turn === player;
      const counts = el("span", { class: "ps-counts" }, [
        count(t("taken"), score.cards),
        count(cards.GLYPH[0], score.clubs),
        count(t("surs"), score.surs),
      ]);
      const card = { name: playerName(t, game, player), color: COLORS[player], mark: counts };
      showPlayers(boxes[player], "ps", [{ ...card, isOn, isThinking: isOn && player === 1 }]);
    });
  }

  function drawTable(game: Game, { pick, reveal, lastRival }: Passing): void {
    const lying = reveal ? [...game.table, reveal.card] : game.table;
    const open = pick ? pickable(game, pick) : [];
    const rivals = reveal ? [reveal.card, ...reveal.take] : [lastRival];
    table.root.classList.toggle("ps-table--full", lying.length > 10);
    table.show(lying, (node, card) => {
      const isChosen = pick?.sel.includes(card) ?? false;
      node.disabled = !open.includes(card);
      if (node.disabled) node.removeAttribute("aria-pressed");
      else node.setAttribute("aria-pressed", String(isChosen));
      setClasses(node, {
        "ps-option": !node.disabled,
        "ps-raised": isChosen,
        "ps-dimmed": pick !== null && node.disabled,
        "ps-cursor": card === pick?.cursor,
        "ps-rivals": !pick && rivals.includes(card),
      });
    });
  }

  function drawRiffle(isOn: boolean): void {
    centre.textContent = "";
    centre.style.setProperty("--pace", String(cards.speed()));
    for (let i = 0; isOn && i < 8; i++) {
      const back = centre.appendChild(cards.back("ps-shuffle"));
      back.style.setProperty("--place", String(i));
      back.style.setProperty("--side", i % 2 ? "1" : "-1");
    }
  }

  /** Makes the hands fly in, the bot's face down; on the opening deal, the table cards too. */
  function dealIn(isOpening: boolean): void {
    const dealt = isOpening ? cardsIn(fan, table.root, hand.root) : cardsIn(fan, hand.root);
    dealFrom(centre, dealt, { ms: FLIGHT_MS, gap: FLIGHT_GAP_MS });
  }

  return {
    root,
    showTop,
    clear,
    draw,
    dealIn,
    /** Where a player's card flies from. Call it before the redraw. */
    placeOf: (player: number, card: number) =>
      player === 0 ? hand.placeOf(card) : fan.lastElementChild?.getBoundingClientRect(),
    /** Makes a played card fly to the table; the bot's card turns face up. */
    flyIn: (player: number, card: number, from: Box | undefined) =>
      ui.fly(table.nodeOf(card), from, { ms: FLIGHT_MS, flip: player === 1 }),
    /** Sends cards from the table and the hand to the player who takes them. */
    slide: (player: number, taken: number[]) =>
      taken.map((card, i) =>
        ui.sendTo(table.nodeOf(card) ?? hand.nodeOf(card), boxes[player], {
          ms: 340,
          delay: 40 * i,
        }),
      ),
    cheer: (player: number) => ui.burst(boxes[player], SUR_SPARKS),
  };
}
