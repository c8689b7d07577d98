/*
 * Runs a set of puzzles as a small state machine driven by the player's moves and one timer. Each
 * puzzle starts with the opponent's listed move, then alternates between judging the player and
 * playing the listed reply until the line ends, a mate is found or the solution has been shown.
 * Finishing a puzzle adds its result to the shared `set`, and `goOn` then loads the next one or
 * opens the result sheet. `scene` and `panel` derive everything from `puzzle`, `set` and
 * `isEnded`, so these must be up to date before a render.
 */
import { Tavrin } from "../../core/tavrin";
import { copyOfPrefs } from "../../game-kit/page/choices";
import { askChoice } from "../../game-kit/panels/choice-dialog";
import { captionedRow, levelOptions } from "../../game-kit/panels/choice-rows";
import { dailyBadge } from "../../game-kit/panels/elements";
import { makeTimer } from "../../game-kit/time/timer";
import { smallButton } from "./controls";
import type { Move } from "./moves";
import { applyMove, type Panel, type Play, type Scene, type Table } from "./play";
import { otherSide } from "./position";
import { type PuzzleList, type PuzzleSet, readProgress } from "./puzzle-set";
import { creditKey, puzzleHeader, scoreText, settleSet } from "./set-view";

const WAIT_MS = {
  intro: 700, // before the opponent's first move
  reply: 450, // before its next moves
  wrong: 650, // before a wrong move is taken back
  show: 700, // between the moves of a shown solution
  sheet: 1200, // before the result sheet
};

/** Runs one set of puzzles. */
export function makeTrainer(table: Table, list: PuzzleList, set: PuzzleSet): Play {
  const { ctx, t, engine, prefs } = table;
  const timer = makeTimer();
  // Set up before `start`, so that `scene` and `panel` already have a puzzle to read.
  let puzzle = setUp();
  // Does nothing until `finishSet` replaces it with the function that resolves the sheet's
  // promise.
  let openSheet = () => {};
  let isEnded = false; // whether the result sheet has been opened

  const isLast = () => set.k === set.items.length - 1;
  const listedMove = () => engine.moveOf(engine.current(puzzle.line), puzzle.sol[puzzle.step]);

  function setUp() {
    // The row's position has the opponent to move, which makes the solver the other side. In
    // `sol`, even steps are therefore the opponent's and odd steps the solver's.
    const [tier, index] = set.items[set.k];
    const row = list[tier][index];
    return {
      row,
      line: engine.newLine(row[1]),
      solver: otherSide(engine.parse(row[1]).turn),
      sol: row[2].split(" "),
      step: 0, // index of the next move in `sol`
      state: "intro" as "intro" | "play" | "reply" | "wrong" | "show" | "done",
      tried: null as Move | null, // a wrong move while it is shown on the board
      mistake: false, // whether any move was wrong
      wrongNow: false, // whether one was wrong since the last right move
      hint: false, // whether a hint was given since the last right move
      shown: false, // whether the solution was shown
    };
  }

  // Switches the state, then saves and redraws. Other changes to `puzzle` or `set` must come
  // before the call to be included.
  function enter(state: typeof puzzle.state): void {
    puzzle.state = state;
    ctx.save();
    table.render();
  }

  function loadPuzzle(): void {
    puzzle = setUp();
    table.clearBoard();
    enter("intro");
    timer.after(WAIT_MS.intro, playOpponent);
  }

  function playListed(): void {
    const move = listedMove();
    if (move) puzzle.line = applyMove(table, puzzle.line, move);
    // The step advances even if no move was found, so a shown solution still reaches its end.
    puzzle.step++;
  }

  function playOpponent(): void {
    playListed();
    enter("play");
  }

  /** Checks the player's move. Any mate is right, even if it isn't the one in the list. */
  function judge(move: Move): void {
    // The move is tried on a separate position; `puzzle.line` changes only once it is accepted.
    const after = engine.make(engine.current(puzzle.line), move);
    const isMate = engine.inCheck(after) && engine.legal(after).length === 0;
    if (!isMate && engine.uciOf(move) !== puzzle.sol[puzzle.step]) {
      refuse(move);
      return;
    }
    puzzle.line = applyMove(table, puzzle.line, move);
    Tavrin.haptic("tap");
    puzzle.step++;
    // `mistake` is left alone: a later right move clears the message, but the puzzle still counts
    // as unsolved.
    puzzle.wrongNow = puzzle.hint = false;
    // An unlisted mate can end the puzzle while listed moves remain.
    if (isMate || puzzle.step >= puzzle.sol.length) finishPuzzle();
    else {
      enter("reply");
      timer.after(WAIT_MS.reply, playOpponent);
    }
  }

  function refuse(move: Move): void {
    puzzle.mistake = puzzle.wrongNow = true;
    // The wrong move never enters the line. `scene` draws it on top of the current position, so
    // taking it back only means clearing this field.
    puzzle.tried = move;
    table.select(-1);
    Tavrin.feedback("bad");
    enter("wrong");
    timer.after(WAIT_MS.wrong, () => {
      puzzle.tried = null;
      enter("play");
    });
  }

  function giveHint(): void {
    const move = listedMove();
    if (!move) return;
    // A hint changes the status text but doesn't count against the puzzle, as `finishPuzzle` looks
    // only at `mistake` and `shown`.
    puzzle.hint = true;
    table.select(move.from);
    Tavrin.feedback("select");
    table.render();
  }

  function showSolution(): void {
    // Set first, so that the puzzle counts as unsolved. The function then repeats itself by timer
    // and plays both sides: from step 1 of 4 it plays steps 1, 2 and 3, and the fourth call
    // finishes.
    puzzle.shown = true;
    if (puzzle.step >= puzzle.sol.length) finishPuzzle();
    else {
      playListed();
      enter("show");
      timer.after(WAIT_MS.show, showSolution);
    }
  }

  function finishPuzzle(): void {
    const solved = !puzzle.mistake && !puzzle.shown;
    // The result must be added before `enter` saves, since the snapshot takes its `k` from the
    // number of results.
    set.results.push(solved ? 1 : 0);
    if (set.daily === null) {
      const [tier, index] = set.items[set.k];
      const progress = readProgress(ctx.store.get("pzProgress"));
      // Progress moves on after each puzzle, not each set, and wraps: after row 199 of 200 comes
      // row 0. Dailies leave it unchanged.
      ctx.store.set("pzProgress", { ...progress, [tier]: (index + 1) % list[tier].length });
    }
    Tavrin.feedback(solved ? "good" : "tap");
    enter("done");
    if (isLast()) finishSet();
  }

  /** Counts the set at once. Its result sheet opens after a delay, or earlier on a button press. */
  function finishSet(): void {
    const result = { ...settleSet(table, list, set), onAgain: () => table.newSet(set.tier) };
    const asked = new Promise<void>((resolve) => {
      // A promise runs this function immediately, so `openSheet` is ready before the timer or the
      // button can reach `goOn`.
      openSheet = resolve;
    });
    void table.finish(result, asked);
    timer.after(WAIT_MS.sheet, goOn);
  }

  function goOn(): void {
    // After the last puzzle both the button and the timer lead here; stopping the timer keeps an
    // early press from being followed by a second call.
    timer.stop();
    if (isLast()) {
      isEnded = true;
      table.clearBoard();
      table.render();
      openSheet();
    } else {
      set.k++;
      loadPuzzle();
    }
  }

  function askSet(): void {
    askChoice({
      title: t("puzzles"),
      choice: { tier: prefs().tier },
      rows: (choice) => [
        ...captionedRow(t("difficulty"), choice, "tier", levelOptions()),
        Tavrin.el("p", { class: "tv-dim tv-sm cs-credit", text: t(creditKey(list)) }),
      ],
      atStake: false,
      onStart({ tier }) {
        table.prefer({ mode: "puzzle", tier });
        table.newSet(tier);
      },
    });
  }

  function statusKey() {
    const { state, shown, mistake, wrongNow, hint } = puzzle;
    // The order decides which text wins. A shown solution hides earlier mistakes even when done,
    // and a recent wrong move outranks a hint.
    if (state === "intro") return "pzWatch";
    if (state === "reply") return "pzRight";
    if (shown) return "pzShown";
    if (state === "done") return mistake ? "pzLate" : "pzSolved";
    if (wrongNow) return "pzWrong";
    return hint ? "pzHintOn" : "pzFind";
  }

  function actions(): HTMLElement[] {
    if (isEnded) return [];
    if (puzzle.state === "done") {
      const primary = { class: "tv-btn tv-btn--primary tv-btn--sm" };
      return [smallButton([t(isLast() ? "pzEnd" : "pzNext")], goOn, primary)];
    }
    // In the other states a timer is about to change the puzzle, so a hint or solution can't be
    // started on top of it.
    const disabled = puzzle.state !== "play";
    return [
      smallButton([Tavrin.icon("bulb", 16), t("hint")], giveHint, { disabled }),
      smallButton([t("pzShow")], showSolution, { disabled }),
    ];
  }

  function scene(): Scene {
    const { line, tried, solver } = puzzle;
    const position = engine.current(line);
    return {
      position: tried ? engine.make(position, tried) : position,
      lastMove: tried ?? line.lastMove,
      sans: line.sans,
      flipped: solver === "b",
      faceToFace: false,
      showsCheck: !isEnded,
    };
  }

  const panel = (): Panel => ({
    top:
      set.daily === null ? smallButton([t(set.tier)], askSet) : dailyBadge(t("pzDaily"), set.daily),
    upper: puzzleHeader(table, set, puzzle.row, puzzle.solver),
    lower: null,
    status: isEnded ? scoreText(table, set) : t(statusKey()),
    isThinking: false,
    actions: actions(),
  });

  /** After a resume, an unfinished puzzle starts over; after a finished one, the next begins. */
  function snapshot() {
    // While the second puzzle is open there is 1 result, so it is saved as `k` 1 and starts over.
    // Once it is finished there are 2, and a resume opens the third. A full set leaves nothing to
    // resume.
    const k = set.results.length;
    return k < set.items.length
      ? { pz: { ...set, k, elapsed: table.clock.uncounted() }, ...copyOfPrefs(ctx)() }
      : null;
  }

  // Puzzles have no undo, and a daily can't be swapped for another set, so both requests only give
  // feedback.
  const refuseAction = () => Tavrin.feedback("bad");

  return {
    mode: "puzzle",
    start: loadPuzzle,
    stop: timer.stop,
    scene,
    panel,
    mayMove: () => puzzle.state === "play" && engine.current(puzzle.line).turn === puzzle.solver,
    isOver: () => isEnded,
    isAtStake: () => false,
    commit: judge,
    undo: refuseAction,
    askNew: set.daily === null ? askSet : refuseAction,
    snapshot,
  };
}
