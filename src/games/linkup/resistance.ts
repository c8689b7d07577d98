import { FREE, geom, type LinkUpState } from "./board";

export const WIN = 1000;
const OWN_WIRE = 40; // conductance of a team's own link; a free crossing has 1
const MAX_SWEEPS = 120;
const SETTLED_CHANGE = 1e-4;
const CUT_OFF = 1e9;

/**
 * The resistance between a team's edges, with its links and the free crossings as resistors. Lower is
 * better.
 */
export function resistance({ n, own }: LinkUpState, side: number): number {
  const { M, dots, starts, goals, around } = geom(n);
  const wires = own.map((holder) => (holder === side ? OWN_WIRE : holder === FREE ? 1 : 0));
  const volts = new Float64Array(M * M).fill(0.5);
  for (const dot of starts[side]) volts[dot] = 1;
  for (const dot of goals[side]) volts[dot] = 0;
  const loose = dots[side].filter((dot) => volts[dot] === 0.5);

  /** Sets a dot to the mean voltage of its neighbours. Returns how much it changed. */
  function relax(dot: number): number {
    const links = around[side][dot];
    let sum = 0;
    let weight = 0;
    for (let i = 0; i < links.length; i++) {
      const wire = wires[links[i][0]];
      sum += wire * volts[links[i][1]];
      weight += wire;
    }
    if (weight === 0) return 0;
    const before = volts[dot];
    volts[dot] = sum / weight;
    return Math.abs(volts[dot] - before);
  }

  for (let sweep = 0, change = 1; sweep < MAX_SWEEPS && change >= SETTLED_CHANGE; sweep++) {
    change = 0;
    for (const dot of loose) change = Math.max(change, relax(dot));
  }
  let current = 0;
  for (const dot of starts[side]) {
    for (const [crossing, far] of around[side][dot]) current += wires[crossing] * (1 - volts[far]);
  }
  return current > 1e-9 ? 1 / current : CUT_OFF;
}

/** How good a state is for a team; 0 is even. */
export function score(state: LinkUpState, side: number): number {
  if (state.winner >= 0) return state.winner === side ? WIN : -WIN;
  return 10 * Math.log(resistance(state, 1 - side) / resistance(state, side));
}
