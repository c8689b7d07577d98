import { newPack, rank, suit } from "../../core/cards/code";
import { withDraws } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import { minBy } from "../../game-kit/rules/pack";
import { isJ, isNum, options, pointsOf, val } from "./captures";
import { clubsOf, isSur, type Move, moves, type Position, SUR_POINTS, without } from "./rules";

const SAMPLES = 24;
const SUR_RISK = 3;
/** The cost of taking fewer than three cards with a jack, which wastes it. */
const JACK_WASTE = 1.2;

/** The cards in the rival's hand and the deck. The bot can't tell which are where. */
const unseen = ({ hands, turn, table, caps }: Position): number[] =>
  without(newPack(), [...hands[turn], ...table, ...caps.flat()]);

const tableAfter = (table: number[], { card, set }: Move): number[] =>
  set ? without(table, set) : [...table, card];

function gainOf(table: number[], card: number, set: number[]): number {
  const got = [card, ...set];
  const sur = isSur(table, card, set) ? SUR_POINTS : 0;
  return pointsOf(got) + 0.55 * clubsOf(got) + 0.12 * got.length + sur;
}

/** What a move is worth right away. Laying down a card that counts costs something, as it may be lost. */
const worthOf = (table: number[], { card, set }: Move): number =>
  set ? gainOf(table, card, set) : -(0.9 * pointsOf([card]) + (suit(card) === 0 ? 0.4 : 0));

const wasteOf = ({ card, set }: Move): number =>
  isJ(card) && (set?.length ?? 0) < 3 ? JACK_WASTE : 0;

/** A card's best capture, the first one on a tie. Without a capture it is laid down for no gain. */
function bestUse(table: number[], card: number): Move & { gain: number } {
  let best: Move & { gain: number } = { card, set: null, gain: 0 };
  for (const set of options(table, card)) {
    const gain = gainOf(table, card, set);
    if (gain > best.gain) best = { card, set, gain };
  }
  return best;
}

/** The cost of leaving a table that the rival might clear with one card. */
function surRisk(state: Position, table: number[]): number {
  if (!table.length || !state.hands[1 - state.turn].length) return 0;
  const clears = (card: number) => options(table, card).some((set) => isSur(table, card, set));
  return unseen(state).some(clears) ? SUR_RISK : 0;
}

function greedyWorth(state: Position, move: Move, isWary: boolean): number {
  const { card, set } = move;
  const worth = worthOf(state.table, move);
  const risk = isWary ? surRisk(state, tableAfter(state.table, move)) : 0;
  if (set) return worth - risk - wasteOf(move);
  return worth - (isJ(card) ? 1.5 : 0) - risk - (isNum(card) ? 0.02 * val(card) : 0);
}

/** Rates a move against random hands of the rival: its reply, then the bot's next capture. */
function sampledWorth(state: Position, move: Move, random: Random): number {
  const table = tableAfter(state.table, move);
  const mine = without(state.hands[state.turn], [move.card]);
  const hidden = unseen(state);
  const held = state.hands[1 - state.turn].length;
  const bestGain = (lying: number[]) =>
    Math.max(0, ...mine.map((card) => bestUse(lying, card).gain));
  // cached by card, as the same cards come up in many samples
  const uses: ReturnType<typeof bestUse>[] = [];
  const answers: number[] = [];
  const useOf = (card: number) => (uses[card] ??= bestUse(table, card));

  function sample(): number {
    if (!held) return 0.7 * bestGain(table);
    const pool = [...hidden];
    const hand = Array.from(
      { length: held },
      () => pool.splice(Math.floor(random() * pool.length), 1)[0],
    );
    const taking = minBy(hand, (card) => -useOf(card).gain);
    const card = useOf(taking).set
      ? taking
      : minBy(hand, (one) => 13 * pointsOf([one]) + rank(one));
    answers[card] ??= bestGain(tableAfter(table, useOf(card)));
    return -useOf(card).gain + 0.7 * answers[card];
  }

  let sum = 0;
  for (let i = 0; i < SAMPLES; i++) sum += sample();
  return worthOf(state.table, move) - wasteOf(move) + sum / SAMPLES;
}

export function aiMove(state: Position, level: Level, random: Random): Move | null {
  const all = moves(state);
  if (!all.length) return null;
  if (level === "easy" && random() < 0.5) return withDraws(random).pick(all);
  const worth = (move: Move) =>
    level === "hard"
      ? sampledWorth(state, move, random)
      : greedyWorth(state, move, level === "medium");
  const worths = all.map((move) => worth(move) + random() * 0.01);
  return all[worths.indexOf(Math.max(...worths))];
}
