/*
 * Builds the elements around a table and controls that the caller supplies, and returns the root
 * with two functions that update it. No frame is kept here, so the caller must call `drawPlayers`
 * and `say` whenever the turn or the message changes.
 */
import { Tavrin } from "../../../core/tavrin";
import type { PageText } from "../../page/page";
import { setText } from "../../panels/elements";
import { facts } from "../../panels/facts";
import { type PlayerCard, showPlayers } from "../../panels/players";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import type { Message, PoolGame } from "./pool-parts";
import { seatsOf } from "./pool-seats";
import type { PoolText } from "./pool-texts";

type Cards<Frame extends PoolFrame> = Pick<
  PoolGame<Frame, unknown, object>,
  "prefix" | "engine" | "card" | "dailyCard"
>;

/** The players, the message line, the table and the controls. Its style is `pool.css`. */
export function makePoolScreen<Frame extends PoolFrame>(
  t: PageText<PoolText>,
  game: Cards<Frame>,
  table: HTMLElement,
  controls: HTMLElement,
) {
  const { el, num } = Tavrin;
  const { prefix } = game;
  const players = el("div", { class: `tv-pool__players ${prefix}-players` });
  const line = el("p", { class: `tv-pool__message ${prefix}-msg`, role: "status" });
  const root = el("div", { class: `tv-pool ${prefix}-wrap` }, [players, line, table, controls]);

  // The game's own card is spread last, so its fields replace the defaults above it.
  function dailyCard(F: Frame): PlayerCard {
    const shots = `${t("shots")} ${Tavrin.pair([F.shots, game.engine.DAILY_MAX])}`;
    return {
      name: el("span", { class: "tv-pool__day" }, [
        `${t("dailyTable")} — `,
        Tavrin.figure(num(F.daily)),
      ]),
      note: facts(shots, `${t("fouls")} ${num(F.fouls[0])}`),
      isOn: true,
      ...game.dailyCard(F),
    };
  }

  // During a shot the caller passes the frame from before it, so the cards do not give away the
  // outcome.
  function drawPlayers(F: Frame, isBotBusy: boolean): void {
    const { cardName, isBot } = seatsOf(t, F);
    // Thinking needs both a busy bot and the bot's seat, so the person's card does not show it.
    const card = (seat: number): PlayerCard => ({
      name: cardName(seat),
      isOn: F.turn === seat && !F.over,
      isThinking: isBotBusy && isBot(seat),
      ...game.card(F, seat),
    });
    showPlayers(players, prefix, F.mode === "daily" ? [dailyCard(F)] : [0, 1].map(card));
  }

  function say({ text, kind }: Message): void {
    setText(line, text);
    // A message without a kind clears the attribute; otherwise the previous message's kind would
    // stay on the line.
    line.dataset.kind = kind ?? "";
  }

  return { root, drawPlayers, say };
}
