/*
 * Shared steps for the chess tests: playing moves by taps, reading the page, and making a stored
 * game from a list of moves. Moves are written in UCI throughout, such as e2e4.
 */
import type { Page } from "playwright-core";
import { ChessEngineFactory } from "../../../src/games/chess/engine";
import type { Visit } from "../../browser";

export const PAGE = "games/chess/index.html";

const engine = ChessEngineFactory();

/**
 * The label starts with the square's name and goes on with its piece, as in "h1 R", so the match
 * is on the start.
 */
export const square = (page: Page, name: string) => page.locator(`.cs-sq[aria-label^="${name}"]`);

/** Taps the two squares of each move, given in UCI. */
export async function play(page: Page, moves: string): Promise<void> {
  // The letter of a promotion is dropped: e7e8q gives taps on e7 and e8, and the caller must
  // answer the picker.
  for (const name of moves.match(/[a-h][1-8]/g) ?? []) await square(page, name).click();
}

export const status = (page: Page) => page.locator(".cs-status").textContent();
export const moveList = (page: Page) => page.locator(".cs-moves").textContent();
export const coins = ({ stored }: Visit) => stored("app.coins").then(Number);

/** The stored records of a game after these moves. */
export function saved(moves: string, fields: object) {
  let line = engine.newLine();
  for (const uci of moves.split(" ")) {
    const move = engine.moveOf(engine.current(line), uci);
    // A move the engine doesn't find is skipped without an error, so a typing slip gives a
    // different game.
    if (move) line = engine.withMove(line, move);
  }
  return { "chess.session": { inProgress: true, g: { ...line, ...fields } } };
}
