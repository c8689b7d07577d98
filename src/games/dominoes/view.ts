/*
 * Builds the game screen and brings it up to date with a match. `makeView` creates the elements
 * once and wires taps on the rack, the table and the buttons to the callbacks in `moves`; it
 * changes no match state itself. After a change, the caller passes the match and the screen notes
 * to `show`, which updates the scores, the bot's tiles, the rack, the draw button, the status line
 * and the table together.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { settingsButton } from "../../game-kit/panels/settings";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import type { DominoesEngine } from "./engine";
import type { Arm } from "./hand";
import type { Match } from "./match";
import { makeRack } from "./rack";
import { type Lifted, makeTable } from "./table";
import type { texts } from "./texts";

export type Text = TextOf<typeof texts>;

/** What the screen shows besides the match. Never saved. */
export interface ScreenNotes {
  lifted: number; // index of the lifted tile in the player's hand, or -1
  news: string; // replaces the usual status
  isScore: boolean; // the news says that the player scored
}

interface Moves {
  tap(place: number): void;
  pick(side: Arm): void;
  drawOrPass(): void;
  askNew(): void;
}

/**
 * Seat 0 is the person and seat 1 the bot. Once the hand or the match is over, both this and
 * `isBotsTurn` are false, whatever `turn` still says.
 */
export const isPersonsTurn = ({ done, H }: Match): boolean => !done && !H.over && H.turn === 0;

export const isBotsTurn = ({ done, H }: Match): boolean => !done && !H.over && H.turn === 1;

export function makeView(engine: DominoesEngine, t: Text, day: string | null, moves: Moves) {
  const { el, num } = Tavrin;
  const part = (name: string) => el("span", { class: `dm-score__${name}` });
  const [mine, goal, theirs] = ["me", "goal", "bot"].map(part);
  const score = el("div", { class: "dm-score", "aria-live": "polite" }, [mine, goal, theirs]);
  const backs = el("div", { class: "dm-backs" });
  const yard = el("span", { class: "tv-badge dm-yard" });
  const table = makeTable(engine, t("board"), moves.pick);
  const status = makeStatusLine("dm");
  const rack = makeRack(t("you"), ([a, b]) => t("tileN", { a: num(a), b: num(b) }), moves.tap);
  const draw = el("button", {
    class: "tv-btn tv-btn--primary tv-btn--sm",
    type: "button",
    "data-once": true, // a double tap would draw another tile, or pass
    onclick: moves.drawOrPass,
  });
  const root = el("div", { class: "dm-wrap" }, [
    el("div", { class: "dm-side" }, [
      el("div", { class: "dm-top" }, [
        day !== null && dailyBadge(t("dailyDm"), day),
        score,
        day === null && settingsButton(moves.askNew),
      ]),
      el("div", { class: "dm-opp", "aria-hidden": "true" }, [backs, yard]),
      status.root,
      rack.root,
      el("div", { class: "dm-bar tv-ingame" }, draw),
    ]),
    table.root,
  ]);

  /** `lifted` is the tile whose ghosts are shown. With `dealt`, the player's new tiles fly in. */
  function show(match: Match, screen: ScreenNotes, lifted: Lifted | null, dealt: boolean): void {
    const { H } = match;
    const isMine = isPersonsTurn(match);
    // Stuck means that it is the person's turn and no tile fits. This one flag shows the draw
    // button, silences the news and selects the prompt.
    const isStuck = isMine && engine.legal(H, 0).length === 0;
    root.classList.toggle("dm-thinking", isBotsTurn(match));
    mine.textContent = `${t("you")} ${num(match.score[0])}`;
    goal.textContent = t("goalN", { n: num(match.goal) });
    theirs.textContent = `${t("bot")} ${num(match.score[1])}`;
    // Only the difference is added or removed, so backs that stay keep their elements.
    while (backs.childElementCount > H.hands[1].length) backs.lastChild?.remove();
    while (backs.childElementCount < H.hands[1].length) {
      backs.append(el("span", { class: "dm-back" }));
    }
    yard.textContent = t("yardN", { n: num(H.yard.length) });
    // The hand's own array is passed, not a copy: the rack takes a different array for a new hand
    // and would rebuild all its buttons.
    rack.show(
      H.hands[0],
      (tile, place) => ({
        isLifted: place === screen.lifted,
        isDead: isMine && engine.moves(H, tile).length === 0,
      }),
      dealt ? yard : undefined,
    );
    draw.hidden = !isStuck;
    // An empty boneyard turns the same button from drawing into passing.
    draw.textContent = t(H.yard.length ? "drawT" : "passTurn");
    // a player who can't move or has lifted a tile needs to know what to do more than any news
    const news = isStuck || lifted ? "" : screen.news;
    status.say(news || prompt(match, isStuck, lifted !== null), t("mustPass"));
    status.root.classList.toggle("dm-status--pts", screen.isScore);
    table.show(H, lifted, nameOfTable(match));
  }

  // The order matters: the first two checks leave only the person's turn for the rest, and a
  // finished hand or match gets an empty prompt. Being stuck comes before a lifted tile.
  function prompt(match: Match, isStuck: boolean, isLifted: boolean): string {
    if (isBotsTurn(match)) return t("botTurn");
    if (!isPersonsTurn(match)) return "";
    if (isStuck) return t(match.H.yard.length ? "mustDraw" : "mustPass");
    return t(isLifted ? "pickEnd" : "yourTurn");
  }

  // The table's spoken name, since a canvas has no readable content. Before the first tile there
  // are no ends to report, so it is just the board's label; later it adds the number at each open
  // side and the current count.
  function nameOfTable({ H }: Match): string {
    if (!H.root) return t("board");
    const open = engine.sides(H).map((side) => num(engine.open(H, side)));
    const ends = t("endsN", { s: facts(...open), c: num(engine.count(H)) });
    return facts(t("board"), ends);
  }

  return { root, table: table.root, rack, show };
}
