/**
 * Exports one flag, which says that petgame saves no game.
 */
export const savesNoGame = true;
