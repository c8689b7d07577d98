/*
 * Runs the goose race page by joining the engine, the shared race frame, the canvas and the texts.
 * A throw goes from playRoll to move, which asks the engine for the whole result at once and turns
 * its steps into a walk. When the walk is over, arrive reports the events and hands the new state
 * to the frame. Until then the play still holds the old state, and draw and arrive rely on that to
 * know whose pawn is moving. A seat that has to wait goes through missedTurn instead.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { makeRacePage } from "../../game-kit/frames/race/race";
import { boardColors, cacheBoard } from "../../game-kit/frames/race/race-art";
import { playersText } from "../../game-kit/frames/race/race-choice";
import type { Stop } from "../../game-kit/frames/race/race-parts";
import { diePips } from "../../game-kit/frames/race/race-screen";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { settingsButton } from "../../game-kit/panels/settings";
import { byPace } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { type Hop, paintBoard, paintPawns, SIZE } from "./board";
import { GooseEngineFactory, type GooseEvent, type GooseMove } from "./engine";
import { type Choice, type Game, gooseSetup } from "./game";
import { texts } from "./texts";
import { drawings } from "./tutorial";

const engine = GooseEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true });
const { t } = page;
const { num, ui } = Tavrin;

/**
 * These lists only pick the feedback after a move. Events in neither list, such as a bounce, give
 * none of their own.
 */
const BAD_LUCK = ["inn", "well", "prison", "maze", "death"];
const GOOD_LUCK = ["goose", "bridge", "nine"];
/**
 * Events whose text needs no number or name. The others have their own case in evText, so a new
 * event type needs an entry here or a case there.
 */
const EVENT_TEXTS = {
  bounce: "evBounce",
  bridge: "evBridge",
  inn: "evInn",
  well: "evWell",
  prison: "evPrison",
  maze: "evMaze",
  death: "evDeath",
} as const;

/**
 * One hop as the frame needs it, with its time and sound, and as the board paints it, with its
 * squares.
 */
type Step = Stop & Hop;

const race = makeRacePage<Choice, Game, Step>(page, gooseSetup(t, engine));
const board = makeCanvas({ prefix: "gs", label: t("boardLabel"), ...SIZE, redraw: race.redraw });
/**
 * The squares are painted apart from the pawns, so draw only has to add the pawns on top.
 */
const showBoard = cacheBoard(board, (pen, pixel) => paintBoard(pen, boardColors("gs"), pixel));

/**
 * The person at the screen is addressed directly, by the key with "You" at its end, such as
 * evSkipYou. Other seats are named.
 */
const ofSeat = (key: "evSkip" | "evFree", seat: number) =>
  race.isYou(seat) ? t(`${key}You`) : t(key, { n: race.name(seat) });

/** Describes what happened. Several geese in a row get a single text. */
function eventTexts(events: GooseEvent[]): string[] {
  const geese = events.filter(({ type }) => type === "goose");

  function evText(event: GooseEvent): string {
    switch (event.type) {
      case "goose":
        // Compares the objects themselves: the first goose speaks for the group, and later ones
        // return an empty text that is filtered out below. Three geese give one text with ×3.
        if (event !== geese[0]) return "";
        return geese.length > 1 ? `${t("evGoose")} ×${num(geese.length)}` : t("evGoose");
      case "nine":
        return t("evNine", { n: num(event.to) });
      case "free":
        return ofSeat("evFree", event.seat);
      case "skip":
        return ofSeat("evSkip", event.seat);
      // No text here, because turnLine already tells who won.
      case "win":
        return "";
      default:
        return t(EVENT_TEXTS[event.type]);
    }
  }

  return events.map(evText).filter(Boolean);
}

/**
 * Returns null if the seat may throw. Otherwise the skip is worked out now but applied only when
 * `pass` is called, after the given time.
 */
function missedTurn() {
  const play = race.play();
  const result = engine.pass(play.G.s);
  if (!result) return null;
  const pass = () => {
    // A skip has exactly one event, so its first text is the whole message.
    [play.message] = eventTexts(result.events);
    race.endTurn(result.state, 0);
  };
  return { ms: byPace(900), pass };
}

/**
 * Plays the stored throw. If the engine refuses it, the turn starts again without a change to the
 * race.
 */
function move(): void {
  const play = race.play();
  const { s, roll } = play.G;
  const [a, b] = roll ?? [];
  const result = engine.play(s, a, b);
  if (!result) {
    race.startTurn();
    return;
  }
  // The engine lists only the squares reached, so the start of each hop is the square before it. A
  // throw of 2 and 3 from the start gives ten hops, 0 to 1 up to 9 to 10, since the goose on 5
  // repeats the walk.
  const hops = result.steps.map(
    ({ n, jump }, i): Step => ({
      from: i === 0 ? s.pos[s.turn] : result.steps[i - 1].n,
      n,
      jump,
      ms: jump ? byPace(420, 160) : byPace(170, 70),
      sound: jump && i > 0 ? "whoosh" : "place",
    }),
  );
  play.message = t("threw", { n: race.label(s.turn), a: num(a), b: num(b) });
  race.render();
  // The result is passed along and not stored yet, so the pawn's seat is still the one in turn
  // while it walks.
  race.walk(hops, () => arrive(result));
}

function arrive({ state, events }: GooseMove): void {
  const play = race.play();
  const said = eventTexts(events);
  // Counts events, not kinds, so a chain of three geese adds 3 to the counter.
  const met = (types: string[]) => events.filter(({ type }) => types.includes(type)).length;
  play.message = facts(play.message, ...said);
  // Must come before endTurn, which is given the new state: after a normal move the turn there
  // belongs to the next seat.
  if (play.G.s.turn === 0) play.G.geese += met(["goose"]);
  // Bad luck outweighs good: a goose that leads to the well sounds bad.
  if (met(BAD_LUCK)) Tavrin.feedback("bad");
  else if (met(GOOD_LUCK)) Tavrin.feedback("good");
  // The pause is longer when there is something to read.
  race.endTurn(state, byPace(said.length > 0 ? 750 : 300));
  race.render();
}

function draw(now: number): boolean {
  const { G, walk } = race.play();
  const isGliding = walk !== null && !ui.reduceMotion();
  // With a hop of 170 ms, 85 ms after its start gives 0.5. The clamp keeps a late frame from
  // carrying the pawn past its square. With reduced motion the value stays 0 and the pawn is
  // painted at the start of the hop.
  const progress = isGliding ? Tavrin.clamp((now - walk.since) / walk.stop.ms, 0, 1) : 0;
  paintPawns(showBoard(), G.s, boardColors("gs"), walk?.stop, progress);
  return isGliding;
}

/**
 * The order counts: a finished race is told first, then a missed turn, and only then the call to
 * roll.
 */
function turnLine(): string {
  const { s } = race.play().G;
  if (race.isOver()) return race.whoWon();
  if (engine.waiting(s)) return ofSeat("evSkip", s.turn);
  return facts(race.whoseTurn(), race.canRoll() && t("roll"));
}

function badges(): HTMLElement[] {
  const { players, seats } = race.play().G;
  const bots = seats.filter((seat) => seat === "bot").length;
  const gear = settingsButton(race.askNew);
  return [race.badge(playersText(t, players), bots > 0 && t("botsN", { n: num(bots) })), gear];
}

function standing(seat: number): string {
  const { pos, wait } = race.play().G.s;
  // The start is square 0, which is falsy, so a dash takes its place.
  const square = num(pos[seat] || "–");
  return facts(square, wait[seat] > 0 && t("waits"));
}

/** A die. Before the throw it shows a faint five, so that the button is recognisable as dice. */
const dieFace = (face: number) => `
  <rect x="2" y="2" width="40" height="40" rx="9" fill="var(--c-surface-2)" stroke="var(--c-line)"
    stroke-width="2"/>
  <g opacity="${face > 0 ? 1 : 0.25}">${diePips(face || 5, 4.4)}</g>`;

race.start({
  prefix: "gs",
  board,
  dice: 2,
  dieFace,
  badges,
  standing: (seat) => ({ note: standing(seat) }),
  // The non-breaking space stands in for a missing message, so the first line is never an empty
  // text.
  status: () => [race.play().message || "\u00a0", turnLine()],
  draw,
  // The throw is already stored in the game, so move can read it after the delay. A replay waits a
  // fixed time, whatever the pace.
  playRoll: (isReplay) => race.later(isReplay ? 300 : byPace(260), move),
  missedTurn,
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  help: () => ({ rules: t("rules"), keys: [["Space / Enter", t("rollKey")]] }),
});
