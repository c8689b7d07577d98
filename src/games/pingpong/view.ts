/*
 * Draws a match on the page's canvas and on a card, both through paintMatch. It paints in table
 * units from back to front: table, scores, paddles, ball. The state is only read, so moving things
 * on by `ahead` changes the picture and not the match.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { fillOval, fillRounded, type Pen } from "../../game-kit/boards/shapes";
import type { Duel } from "../../game-kit/frames/duel/duel";
import { tableOnCard, writeScores } from "../../game-kit/frames/duel/duel-art";
import { DAY, HANDLE, NIGHT, type Palette } from "./palette";
import { faceY, fold, H, type Match, PH, PW, R, W } from "./table";

const TABLE = { width: W, height: H };
const CORNER = 8;

/** The table on the page. `redraw` is called when its size or colours have changed. */
export function makeTableView(label: string, redraw: () => void) {
  const board = makeCanvas({ prefix: "pp", label, ...TABLE, redraw });

  return {
    board,
    colors: [DAY.p0, DAY.p1] as const,
    draw: (duel: Duel<Match>, _now: number, ahead: number) =>
      paintMatch(board.begin(), duel, ahead),
    paint: (duel: Duel<Match>) => tableOnCard(TABLE, CORNER, (pen) => paintMatch(pen, duel, 0)),
  };
}

/** Draws a match, with the ball and the bots' paddles moved on by `ahead` seconds. */
function paintMatch(pen: Pen, { mode, state }: Duel<Match>, ahead: number): void {
  const colors = Tavrin.isDark() ? NIGHT : DAY;
  const { ball, pad, bot } = state;
  paintTable(pen, colors);
  if (mode === "people") writeScores(pen, TABLE, state.score, 96, colors.score);
  for (let seat = 0; seat < 2; seat++) {
    // Only a bot's paddle glides, and only in play: with a vx of 240 and 1/240 s ahead it is drawn
    // 1 unit further on.
    const glide = bot[seat] && state.phase === "play" ? pad[seat].vx * ahead : 0;
    paintPaddle(pen, colors, seat, Tavrin.clamp(pad[seat].x + glide, PW / 2, W - PW / 2));
  }
  // The ball may pass a wall within `ahead`; fold reflects it, so an x of 356 is drawn at 350.
  const x = fold(ball.x + ball.vx * ahead);
  const y = ball.y + ball.vy * ahead;
  fillOval(pen, "rgba(0,0,0,.25)", x + 3, y + 4, R);
  fillOval(pen, colors.ball, x, y, R);
}

function paintTable(pen: Pen, colors: Palette): void {
  pen.fillStyle = colors.table;
  pen.fillRect(0, 0, W, H);
  pen.fillStyle = colors.line;
  pen.fillRect(W / 2 - 0.75, 4, 1.5, H - 8);
  pen.strokeStyle = colors.line;
  // A stroke is centred on its path, so the inset of 2 keeps all 4 units on the canvas.
  pen.lineWidth = 4;
  pen.strokeRect(2, 2, W - 4, H - 4);
  pen.fillStyle = colors.net;
  pen.fillRect(0, H / 2 - 3, W, 6);
  pen.fillStyle = "rgba(0,0,0,.18)";
  pen.fillRect(0, H / 2 + 3, W, 3);
}

function paintPaddle(pen: Pen, colors: Palette, seat: number, x: number): void {
  // The upper edge on the canvas: the face itself for seat 0, but PH above the face for seat 1.
  const top = seat === 0 ? faceY(0) : faceY(1) - PH;
  pen.fillStyle = HANDLE;
  pen.fillRect(x - 4, seat === 0 ? top + PH : top - 14, 8, 14);
  fillRounded(pen, seat === 0 ? colors.p0 : colors.p1, x - PW / 2, top, PW, PH, PH / 2);
  if (seat === 0 || colors.p1rim === colors.p1) return;
  pen.strokeStyle = colors.p1rim;
  pen.lineWidth = 1.5;
  // Outlines the path that fillRounded left in the pen, so no other path may be started in
  // between.
  pen.stroke();
}
