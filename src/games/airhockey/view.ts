import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import type { Duel } from "../../game-kit/frames/duel/duel";
import { tableOnCard } from "../../game-kit/frames/duel/duel-art";
import { makeRinkArt, NEON } from "./art";
import type { AirHockeyEngine } from "./engine";
import { makeGoalLight } from "./goal-light";
import type { Body, Match } from "./rink";

/** The rink on the page. Calls `redraw` when its size has changed. */
export function makeRinkView(engine: AirHockeyEngine, label: string, redraw: () => void) {
  const { W, H, RP, RM } = engine;
  const art = makeRinkArt(engine);
  const board = makeCanvas({ prefix: "ah", label, width: W, height: H, redraw });
  const goalLight = makeGoalLight(engine);

  // painted once and copied, because glows are too slow to draw in every frame
  const table = board.stamp(W, H, (pen) => {
    pen.translate(-W / 2, -H / 2);
    art.paintTable(pen);
  });
  const mallets = NEON.map((color) =>
    board.stamp(4 * RM, 4 * RM, (pen) => art.paintMallet(pen, 0, 0, color)),
  );
  const puck = board.stamp(5 * RP, 5 * RP, (pen) => art.paintPuck(pen, 0, 0));

  // where a free-moving body is `ahead` seconds after the last step
  const soonX = ({ x, vx }: Body, ahead: number) => Tavrin.clamp(x + ahead * vx, RP, W - RP);
  const soonY = ({ y, vy }: Body, ahead: number) => y + ahead * vy;

  function draw({ mode, state }: Duel<Match>, now: number, ahead: number): void {
    const pen = board.begin();
    table(W / 2, H / 2);
    if (mode === "people") art.paintScores(pen, state.score);
    goalLight.draw(pen, now);
    for (let seat = 0; seat < 2; seat++) {
      const mallet = state.mal[seat];
      const passed = state.bot[seat] ? ahead : 0; // a person's mallet stays under the finger
      mallets[seat](soonX(mallet, passed), soonY(mallet, passed));
    }
    puck(soonX(state.puck, ahead), soonY(state.puck, ahead));
  }

  function react(events: readonly string[], _duel: Duel<Match>, now: number): void {
    if (events.includes("goal0")) goalLight.light(0, now);
    if (events.includes("goal1")) goalLight.light(1, now);
  }

  /** Returns a painter that draws the match on the share card. */
  function paint({ mode, state }: Duel<Match>): BoardPainter {
    return tableOnCard(board, 24, (pen) => {
      art.paintTable(pen);
      if (mode === "people") art.paintScores(pen, state.score);
      for (const seat of [0, 1]) {
        art.paintMallet(pen, state.mal[seat].x, state.mal[seat].y, NEON[seat]);
      }
      art.paintPuck(pen, state.puck.x, state.puck.y);
    });
  }

  return { board, colors: NEON, draw, react, isBusy: goalLight.isOn, paint };
}
