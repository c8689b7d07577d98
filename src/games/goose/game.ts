/*
 * Adapts the goose engine to the shared race page by building its RaceSetup. A Choice with four
 * seats becomes a Game with only the seats that play, and this Game is what gets stored and later
 * restored. The rules stay in the engine; the Game adds the last throw and two counters for seat
 * 0. These counters are raised during play, here for throws and in page.ts for geese, and shown
 * with the pay at the end.
 */
import { Tavrin } from "../../core/tavrin";
import { boardColors } from "../../game-kit/frames/race/race-art";
import { PLAYERS_OPTION, playersRow, readCount } from "../../game-kit/frames/race/race-choice";
import type { RaceSetup } from "../../game-kit/frames/race/race-parts";
import type { PageText } from "../../game-kit/page/page";
import type { Pay } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { type Fields, isList, isWholes } from "../../game-kit/rules/checks";
import { byPace } from "../../game-kit/time/bot-turn";
import { paintBoard, paintPawns, SIZE } from "./board";
import type { GooseEngine, GooseState } from "./engine";
import type { Text } from "./texts";

const SEATS = ["person", "bot"] as const;
type Seat = (typeof SEATS)[number];

export interface Choice {
  players: number;
  seats: Seat[]; // all four, including those that don't play; the first is a person
}

export interface Game {
  players: number;
  seats: Seat[]; // only those that play
  s: GooseState;
  roll: number[] | null;
  myThrows: number; // throws by seat 0
  geese: number; // geese that seat 0 has landed on
}

const isSeat = (stored: unknown): stored is Seat => SEATS.some((seat) => seat === stored);

/**
 * Reads stored seats leniently: seat 0 is a person whatever was stored, and anything but "person"
 * elsewhere becomes a bot. Without a stored list the result is one person and three bots.
 */
function readSeats(seats: unknown): Seat[] {
  const isPerson = (seat: number) =>
    seat === 0 || (Array.isArray(seats) && seats[seat] === "person");
  return [0, 1, 2, 3].map((seat) => (isPerson(seat) ? "person" : "bot"));
}

/**
 * A win pays more points against more opponents: 12 with two players, 15 with three, 18 with four.
 * A null result pays an amount between a loss and a win.
 */
function payOf(players: number, won: boolean | null): Pay {
  if (won === null) return { coins: 3, points: 8 };
  return won ? { coins: 4, points: 12 + 3 * (players - 2) } : { coins: 2, points: 5 };
}

export function gooseSetup(t: PageText<Text>, engine: GooseEngine): RaceSetup<Choice, Game> {
  const { el, num, ui } = Tavrin;

  function seatRow(choice: Choice, seat: number): HTMLElement {
    const label = t("playerN", { n: num(seat + 1) });
    const options = SEATS.map((value) => ({ value, label: t(value) }));
    // Replaces the list instead of writing into it, so another holder of the old list doesn't see
    // the change.
    const choose = (chosen: Seat) => {
      choice.seats = choice.seats.map((kind, i) => (i === seat ? chosen : kind));
    };
    return el("div", { class: "tv-item" }, [
      el("span", { class: "tv-item__label", text: label }),
      ui.segmented(options, choice.seats[seat], choose, label),
    ]);
  }

  function rows(choice: Choice, rebuild: () => void): HTMLElement[] {
    // Seat 0 gets no row because it can't be changed. With three players the rows are for seats 1
    // and 2.
    const seats = [1, 2, 3].slice(0, choice.players - 1).map((seat) => seatRow(choice, seat));
    return [
      playersRow(t, choice, rebuild),
      el("div", { class: "tv-list gs-list" }, seats),
      el("div", { class: "tv-list gs-list" }, Tavrin.cards.speedRow()),
    ];
  }

  // Rebuilds a stored game, or returns null if its parts disagree. The state is checked first,
  // since the number of players and the seats are then measured against it.
  function restore({ players, seats, s, roll, myThrows, geese }: Fields): Game | null {
    if (!engine.valid(s) || players !== s.pos.length) return null;
    if (!isList(seats, isSeat) || seats.length !== players || seats[0] !== "person") return null;
    // A throw is kept only if it is two dice from 1 to 6 and the seat whose turn it is may move.
    // Otherwise it is dropped and the rest of the game survives.
    const landed = isWholes(roll, 2, 1, 6) && !engine.waiting(s) ? roll : null;
    return {
      players,
      seats,
      s,
      roll: landed,
      myThrows: readCount(myThrows),
      geese: readCount(geese),
    };
  }

  function end({ players, s, myThrows, geese }: Game, won: boolean | null) {
    Tavrin.achievements.unlock("gs-finish");
    return {
      ...payOf(players, won),
      lines: [
        { label: t("throwsLabel"), value: num(myThrows) },
        { label: t("geeseLabel"), value: num(geese) },
      ],
      paint: fittedBoard(SIZE, (pen) => {
        // The colours are read when the picture is painted. No hop is passed, so the pawns stand
        // on their final squares.
        const colors = boardColors("gs");
        paintBoard(pen, colors);
        paintPawns(pen, s, colors);
      }),
    };
  }

  return {
    options: { players: PLAYERS_OPTION, seats: readSeats },
    // Fills the seats up to four again: a game for two keeps its own two seats and takes seats 2
    // and 3 from the preferred choice.
    choiceOf: ({ players, seats }, preferred) => ({
      players,
      seats: [...seats, ...preferred.seats.slice(players)],
    }),
    rows,
    fresh({ players, seats }) {
      const s = engine.newGame(players);
      return { players, seats: seats.slice(0, players), s, roll: null, myThrows: 0, geese: 0 };
    },
    restore,
    sitter({ seats }, seat) {
      if (seat === 0) return "owner";
      return seats[seat] === "bot"
        ? { is: "bot", name: t("botN", { n: num(seat + 1) }) }
        : "person";
    },
    noRoll: null,
    // Changes G as well as rolling: the throw of seat 0 is counted here, before it is played.
    throwDice(G) {
      if (G.s.turn === 0) G.myThrows++;
      return engine.roll(Math.random);
    },
    // A function, so that the pace and the reduced motion setting are read anew on each call.
    pauses: () => ({
      bot: byPace(700),
      air: ui.reduceMotion() ? 120 : byPace(520),
      result: byPace(700),
    }),
    end,
  };
}
