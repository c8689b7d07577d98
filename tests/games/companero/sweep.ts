/**
 * Exports one constant flag, set to true, and runs nothing else.
 */
export const savesNoGame = true;
