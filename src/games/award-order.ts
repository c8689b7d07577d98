/**
 * The order of the awards table. A game's id stands for all its awards, except for one award that is
 * listed by its own id. Games missing here come last, in catalogue order.
 */
export const AWARD_ORDER = `
  tower-defence sudoku minesweeper dots nonogram mancala freecell peg reversi gomoku chain ludo
  snakes darts bowling sliding jigsaw checkers klondike crazyeights ginrummy shelem spider pairs
  gorillas hop tanks pingpong airhockey simon lights corridor linkup sums towerup dominoes watersort
  football wrigglers trio fourrow peak territories starraid pipes doubles storekeeper crossing carrom
  numberdrop ridavivor circuit flood zizuvizu muncher fitten fivedice honeycomb hex goose revivevur
  lander corners fourfold senet nainjaune hamlet snt-dry go blackjack eightball snooker gridlock
  backgammon morris battleship bridges mastermind breakout pasur hokm blockdrop mahjong wayout chess
  xiangqi petgame`;
