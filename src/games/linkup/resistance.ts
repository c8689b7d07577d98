import { FREE, geom, type LinkUpState } from "./board";

export const WIN = 1000;
const OWN_WIRE = 40; // conducts so much better than a free crossing
const SWEEPS = 120;
const SETTLED = 1e-4;
const CUT_OFF = 1e9;

/** A team's position as a network of resistors between its edges: the lower, the better it stands. */
export function resistance({ n, own }: LinkUpState, side: number): number {
  const { M, dots, starts, goals, around } = geom(n);
  const wires = own.map((holder) => (holder === side ? OWN_WIRE : holder === FREE ? 1 : 0));
  const volts = new Float64Array(M * M).fill(0.5);
  for (const dot of starts[side]) volts[dot] = 1;
  for (const dot of goals[side]) volts[dot] = 0;
  const loose = dots[side].filter((dot) => volts[dot] === 0.5);

  /** Gives a dot the mean voltage of its neighbours, and tells by how much it changed. */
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

  for (let sweep = 0, change = 1; sweep < SWEEPS && change >= SETTLED; sweep++) {
    change = 0;
    for (const dot of loose) change = Math.max(change, relax(dot));
  }
  let current = 0;
  for (const dot of starts[side]) {
    for (const [crossing, far] of around[side][dot]) current += wires[crossing] * (1 - volts[far]);
  }
  return current > 1e-9 ? 1 / current : CUT_OFF;
}

/** What a state is worth to a team; 0 when both stand equal. */
export function score(state: LinkUpState, side: number): number {
  if (state.winner >= 0) return state.winner === side ? WIN : -WIN;
  return 10 * Math.log(resistance(state, 1 - side) / resistance(state, side));
}
