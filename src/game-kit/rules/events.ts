/** Removes and returns the events that a game has raised since the last call. */
export const drain = <Event>(state: { ev: Event[] }): Event[] => state.ev.splice(0);
