import type { Page } from "playwright-core";
import { PegEngineFactory } from "../../../src/games/peg/engine";
import { jump } from "./board";

const { CENTRE, legalMoves, startBoard } = PegEngineFactory();

/** Makes a first jump, as random taps rarely do. On a daily's board it may be refused. */
export async function begin(page: Page): Promise<void> {
  const { from, to } = legalMoves(startBoard(CENTRE))[0];
  await jump(page, from, to);
}
