/*
 * Runs a game whose state is `game.line` and `game.result`; whose turn it is, whether the bot is
 * thinking and how the board is turned are worked out from these on each call. Moves by people and
 * by the bot arrive at `commit`, which either ends the game or goes on to `changed`. That saves,
 * renders and, on the bot's turn, asks for a reply, which comes back to `commit`. Ending and
 * undoing first cancel a pending reply, as it would belong to a line that no longer stands.
 */
import { Tavrin } from "../../core/tavrin";
import { copyOfPrefs } from "../../game-kit/page/choices";
import { resultDelay } from "../../game-kit/page/finish";
import { askFirst } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import { smallButton, smallPiece } from "./controls";
import { type Game, type Result, resultText, settle } from "./game";
import type { Move } from "./moves";
import type { Opponent } from "./opponent";
import { applyMove, type Panel, type Play, type Scene, sideName, type Table } from "./play";
import { playerRow } from "./player-row";
import { letterOf, otherSide } from "./position";
import type { Prefs } from "./prefs";
import { SLIDE_MS } from "./view";

/** Runs one game against the bot or between two people. */
export function makeMatch(table: Table, opponent: Opponent, game: Game): Play {
  const { ctx, t, engine, prefs, clock } = table;
  const { mode, level, human } = game;
  const isAi = mode === "ai";

  const position = () => engine.current(game.line);
  const isThinking = () => isAi && !game.result && position().turn !== human;
  const isAtStake = () => !game.result && game.line.sans.length > 0;
  const isRotating = () => prefs().flip && !prefs().face;
  // Against the bot the board stays on the player's side. Between two people it can turn with each
  // move, and it goes back to White's view once there is a result.
  const flipped = () =>
    isAi ? human === "b" : isRotating() && !game.result && position().turn === "b";

  function changed(): void {
    ctx.save();
    table.render();
    // This also lets the bot open the game, because `start` is this function: if the player has
    // black, the first turn is "w" and differs from `human`.
    if (isThinking()) opponent.think(game.line, level, commit);
  }

  function commit(move: Move): void {
    game.line = applyMove(table, game.line, move);
    Tavrin.haptic("tap");
    const status = engine.status(game.line.fens);
    if (status.over) {
      end(status, resultDelay(SLIDE_MS));
      return;
    }
    if (status.check) Tavrin.audio.sfx("chain");
    changed();
  }

  function end(result: Result, seen = resultDelay()): void {
    opponent.cancel();
    // The result has to be set before rendering, since the status, the buttons and the board's
    // direction all depend on it.
    game.result = result;
    table.clearBoard();
    table.render();
    void table.finish({ ...settle(table, game, result), onAgain: table.newGame }, seen);
  }

  /** Undoes a move, or against the bot all back to the player's turn. Reopens a finished game. */
  function undo(): void {
    // A player with black needs two half-moves. With only the bot's opening on the line, the loop
    // below would take it back, find the bot to move again and run on past the first position.
    if (game.line.sans.length < (isAi && human === "b" ? 2 : 1)) {
      Tavrin.feedback("bad");
      return;
    }
    opponent.cancel();
    table.goOn();
    // `isThinking` is false while there is a result, so without this reset the loop would stop
    // after one move even when that leaves the bot to move.
    game.result = null;
    // Example with the player as white: after e4 e5 the first pass removes e5, it is the bot's
    // turn, and the second pass removes e4. If the bot hasn't replied yet, one pass is enough.
    do game.line = engine.popMove(game.line);
    while (isThinking());
    table.select(-1);
    Tavrin.feedback("tap");
    changed();
  }

  function askResign(): void {
    // Against the bot it is the player who resigns, even during the bot's turn; between two people
    // it is the side to move when the dialog opens.
    const loser = isAi ? human : position().turn;
    Tavrin.ui.confirm({
      title: t("resign"),
      body: isAi ? t("resignMe") : t("resignAsk", { c: sideName(loser) }),
      onOk: () => end({ over: true, winner: otherSide(loser), reason: "resigned" }),
    });
  }

  function askDraw(): void {
    Tavrin.ui.confirm({
      title: t("offerDraw"),
      body: t("drawAsk"),
      onOk: () => end({ over: true, winner: null, reason: "agreed" }),
    });
  }

  function viewSwitch(icon: "refresh" | "user", label: string, on: boolean, next: Partial<Prefs>) {
    const onClick = () => {
      table.prefer(next);
      Tavrin.feedback("tap");
      table.render();
    };
    // Screen readers get the state from `aria-pressed`, so the tick is hidden from them. The
    // no-break space keeps it on the label's line.
    const tick = Tavrin.el("span", { class: "cs-tick", "aria-hidden": "true", text: "\u00a0✓" });
    const text = Tavrin.el("span", null, [label, on && tick]);
    return smallButton([Tavrin.icon(icon, 16), text], onClick, { "aria-pressed": String(on) });
  }

  function actions(): HTMLElement[] {
    const resign = smallButton([t("resign")], askResign);
    if (isAi) return game.result ? [] : [resign];
    // never both: when the board turns to black, their rotated pieces would be upside down
    const flip = isRotating() ? { flip: false } : { flip: true, face: false };
    const face = prefs().face ? { face: false } : { face: true, flip: false };
    return [
      viewSwitch("refresh", t("autoFlip"), isRotating(), flip),
      viewSwitch("user", t("faceToFace"), prefs().face, face),
      ...(game.result ? [] : [smallButton([t("offerDraw")], askDraw), resign]),
    ];
  }

  function statusText(): string {
    if (game.result) return resultText(table, game, game.result);
    if (isThinking()) return t("thinking");
    const turn = isAi ? t("yourMove") : t("toMove", { c: sideName(position().turn) });
    return facts(turn, engine.inCheck(position()) && t("check"));
  }

  // A result from `askResign` or `askDraw` has no `check`, so a game that ends that way shows
  // none, even if a king is attacked.
  const scene = (): Scene => ({
    ...game.line,
    position: position(),
    flipped: flipped(),
    faceToFace: !isAi && prefs().face,
    showsCheck: !game.result || game.result.check === true,
  });

  const panel = (): Panel => ({
    top: isAi
      ? smallButton([smallPiece(letterOf("k", human), 18), t(level)], table.askSetup)
      : null,
    upper: playerRow(table, game, flipped() ? "w" : "b"),
    lower: playerRow(table, game, flipped() ? "b" : "w"),
    status: statusText(),
    isThinking: isThinking(),
    actions: actions(),
  });

  return {
    mode,
    start: changed,
    stop: opponent.cancel,
    scene,
    panel,
    // Only the input asks this. `commit` doesn't check it, which is why the bot's own move gets
    // through.
    mayMove: () => !game.result && !isThinking(),
    isOver: () => game.result !== null,
    isAtStake,
    commit,
    undo,
    askNew: isAi ? table.askSetup : () => askFirst(isAtStake(), t("newGame"), table.newGame),
    // Gives null before the first move and after the end, so only a game in progress is stored.
    // The page's `resume` reads it back from `g`.
    snapshot: () =>
      isAtStake()
        ? {
            g: {
              ...game.line,
              elapsed: clock.uncounted(),
              mode,
              level,
              human,
              paid: game.paid,
            },
            ...copyOfPrefs(ctx)(),
          }
        : null,
  };
}
