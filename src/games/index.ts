import type { AwardRows, GameAbout } from "../core/game/about";

/**
 * The games that are built, in catalogue order: one line each. The build and the tests run this;
 * pages get its data.
 */
export const GAMES: { about: GameAbout; awards: AwardRows }[] = await Promise.all([
  import("./sudoku/about"),
  import("./minesweeper/about"),
  import("./nonogram/about"),
  import("./reversi/about"),
  import("./bridges/about"),
  import("./gomoku/about"),
  import("./klondike/about"),
  import("./hop/about"),
  import("./xiangqi/about"),
  import("./airhockey/about"),
  import("./lights/about"),
  import("./towerup/about"),
  import("./fourrow/about"),
  import("./territories/about"),
  import("./pipes/about"),
  import("./pairs/about"),
  import("./trio/about"),
  import("./sums/about"),
  import("./mastermind/about"),
  import("./simon/about"),
  import("./crossing/about"),
  import("./muncher/about"),
  import("./hex/about"),
  import("./fourfold/about"),
]);
