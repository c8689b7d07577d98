import { FREE, geom, type LinkUpState } from "./board";

/** The crossings of a team's path between its edges, from the goal back; null if there is none. */
export function chain({ n, own }: LinkUpState, side: number): number[] | null {
  const { starts, goals, around } = geom(n);
  // a map keeps the order in which dots are added, so it is also the queue
  const ways = new Map(starts[side].map((dot): [number, number[]] => [dot, []]));
  for (const [dot, way] of ways) {
    if (goals[side].includes(dot)) return way;
    for (const [crossing, far] of around[side][dot]) {
      if (own[crossing] === side && !ways.has(far)) ways.set(far, [crossing, ...way]);
    }
  }
  return null;
}

/** The fewest free crossings that a team needs to connect its edges; infinite if it is cut off. */
export function need({ n, own }: LinkUpState, side: number): number {
  const { M, starts, goals, around } = geom(n);
  const costs: number[] = new Array(M * M).fill(Number.POSITIVE_INFINITY);
  const queue = starts[side].slice();
  for (const dot of queue) costs[dot] = 0;
  for (let dot = queue.shift(); dot !== undefined; dot = queue.shift()) {
    for (const [crossing, far] of around[side][dot]) {
      const cost = own[crossing] === FREE ? 1 : 0;
      if (own[crossing] === 1 - side || costs[dot] + cost >= costs[far]) continue;
      costs[far] = costs[dot] + cost;
      if (cost) queue.push(far);
      else queue.unshift(far);
    }
  }
  return Math.min(...goals[side].map((dot) => costs[dot]));
}
