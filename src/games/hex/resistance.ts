import { CELLS, type Cells, FAR, lineOf, NB, other, type Side } from "./board";

// A side's chances are measured as the current between its edges: the first edge has potential 1,
// the far one 0. An empty cell is a resistor of 1. The side's own stones conduct freely, the rival's
// not at all. The bot's moves depend on the node order and on when the sweeps stop: change neither.

const MAX_SWEEPS = 300;
const OVERSHOOT = 1.6; // factor on every correction, so that the network settles sooner
const SETTLED_CHANGE = 2e-4; // the sweeps stop once no potential changes by this much
const TINY = 1e-9; // resistance of a side that has connected its edges

/** Bits for the edges that a node touches. */
const FIRST_EDGE = 1;
const FAR_EDGE = 2;

// The hard bot solves five hundred networks for each move, so they all reuse these arrays.
const par = new Int16Array(CELLS); // by stone: a stone nearer the root of its group
const nodeOf = new Int16Array(CELLS); // by cell; -1 for a rival's stone
const isGroup = new Uint8Array(CELLS); // by node, like the arrays below
const edges = new Uint8Array(CELLS);
const potentials = new Float64Array(CELLS);
const totals = new Float64Array(CELLS); // sum of a node's conductances
const firstLink = new Int16Array(CELLS + 1); // where a node's links begin in `linkTo` and `conductances`
const nextLink = new Int16Array(CELLS); // where a node's next link will be added
const linkTo = new Int16Array(6 * CELLS);
const conductances = new Float64Array(6 * CELLS);

function find(stone: number): number {
  let root = stone;
  while (par[root] !== root) {
    par[root] = par[par[root]];
    root = par[root];
  }
  return root;
}

function joinGroups(cells: Cells, side: Side): void {
  for (let cell = 0; cell < CELLS; cell++) par[cell] = cell;
  for (let cell = 0; cell < CELLS; cell++) {
    if (cells[cell] !== side) continue;
    for (const next of NB[cell]) {
      if (cells[next] !== side) continue;
      const a = find(cell);
      const b = find(next);
      par[Math.max(a, b)] = Math.min(a, b); // so that a group's root is its first stone
    }
  }
}

/** Numbers the nodes, one for each empty cell and each group, by first cell. Returns their count. */
function numberNodes(cells: Cells, side: Side): number {
  let nodes = 0;
  edges.fill(0);
  for (let cell = 0; cell < CELLS; cell++) {
    if (cells[cell] === other(side)) {
      nodeOf[cell] = -1;
      continue;
    }
    const root = find(cell);
    const node = root === cell ? nodes++ : nodeOf[root];
    const line = lineOf(side, cell);
    nodeOf[cell] = node;
    isGroup[node] = cells[cell] === side ? 1 : 0;
    edges[node] |= line === 0 ? FIRST_EDGE : line === FAR ? FAR_EDGE : 0;
  }
  return nodes;
}

/** Calls `link` for every pair of neighbouring cells that belong to different nodes. */
function eachLink(link: (a: number, b: number) => void): void {
  for (let cell = 0; cell < CELLS; cell++) {
    const node = nodeOf[cell];
    if (node < 0) continue;
    for (const next of NB[cell]) {
      if (next > cell && nodeOf[next] >= 0 && nodeOf[next] !== node) link(node, nodeOf[next]);
    }
  }
}

function countLink(a: number, b: number): void {
  firstLink[a + 1]++;
  firstLink[b + 1]++;
}

function addLink(a: number, b: number): void {
  const conductance = isGroup[a] || isGroup[b] ? 1 : 0.5;
  linkTo[nextLink[a]] = b;
  linkTo[nextLink[b]] = a;
  conductances[nextLink[a]++] = conductance;
  conductances[nextLink[b]++] = conductance;
  totals[a] += conductance;
  totals[b] += conductance;
}

/** A group on an edge has the edge's potential. An empty cell there is only wired to the edge. */
const isFixed = (node: number): boolean => isGroup[node] === 1 && edges[node] !== 0;

function wire(nodes: number): void {
  firstLink.fill(0);
  eachLink(countLink);
  for (let node = 0; node < nodes; node++) {
    firstLink[node + 1] += firstLink[node];
    nextLink[node] = firstLink[node];
    totals[node] = edges[node] === 0 ? 0 : 1;
    potentials[node] = !isFixed(node) ? 0.5 : edges[node] === FIRST_EDGE ? 1 : 0;
  }
  eachLink(addLink);
}

/** Moves every free node towards the mean of its neighbours. Returns the largest change. */
function sweep(nodes: number): number {
  let largest = 0;
  for (let node = 0; node < nodes; node++) {
    if (isFixed(node) || totals[node] === 0) continue;
    let inflow = edges[node] === FIRST_EDGE ? 1 : 0;
    for (let link = firstLink[node], end = firstLink[node + 1]; link < end; link++) {
      inflow += conductances[link] * potentials[linkTo[link]];
    }
    const was = potentials[node];
    const now = Math.min(1, Math.max(0, was + OVERSHOOT * (inflow / totals[node] - was)));
    potentials[node] = now;
    largest = Math.max(largest, Math.abs(now - was));
  }
  return largest;
}

/** The current that flows out of the first edge. */
function current(nodes: number): number {
  let sum = 0;
  for (let node = 0; node < nodes; node++) {
    if (edges[node] !== FIRST_EDGE) continue;
    if (!isGroup[node]) {
      sum += 1 - potentials[node];
      continue;
    }
    for (let link = firstLink[node]; link < firstLink[node + 1]; link++) {
      sum += conductances[link] * (1 - potentials[linkTo[link]]);
    }
  }
  return sum;
}

/** The resistance between a side's edges; lower is better for that side. */
export function resistance(cells: Cells, side: Side): number {
  joinGroups(cells, side);
  const nodes = numberNodes(cells, side);
  if (edges.includes(FIRST_EDGE | FAR_EDGE)) return TINY;
  wire(nodes);
  for (let done = 0; done < MAX_SWEEPS; done++) if (sweep(nodes) < SETTLED_CHANGE) break;
  const flow = current(nodes);
  return flow > TINY ? 1 / flow : 1e9;
}

/** How good a position is for a side; 0 is even. */
export const score = (cells: Cells, side: Side): number =>
  10 * Math.log(resistance(cells, other(side)) / resistance(cells, side));
