import type { AwardRows, GameAbout } from "../core/game/about";

/**
 * The games that are built, in catalogue order: one line each. The build and the tests run this;
 * pages get its data.
 */
export const GAMES: { about: GameAbout; awards: AwardRows }[] = await Promise.all([
  import("./sudoku/about"),
  import("./minesweeper/about"),
  import("./nonogram/about"),
  import("./peg/about"),
  import("./reversi/about"),
  import("./bridges/about"),
  import("./mastermind/about"),
  import("./blockdrop/about"),
  import("./gomoku/about"),
  import("./eightball/about"),
  import("./snooker/about"),
  import("./jigsaw/about"),
  import("./klondike/about"),
  import("./crazyeights/about"),
  import("./ginrummy/about"),
  import("./pairs/about"),
  import("./hop/about"),
  import("./xiangqi/about"),
  import("./airhockey/about"),
  import("./simon/about"),
  import("./lights/about"),
  import("./sums/about"),
  import("./towerup/about"),
  import("./football/about"),
  import("./trio/about"),
  import("./fourrow/about"),
  import("./peak/about"),
  import("./territories/about"),
  import("./pipes/about"),
  import("./crossing/about"),
  import("./carrom/about"),
  import("./muncher/about"),
  import("./flood/about"),
  import("./hex/about"),
  import("./fourfold/about"),
  import("./nainjaune/about"),
]);
