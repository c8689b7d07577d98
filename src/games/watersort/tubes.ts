/** The colours of its layers, from the bottom to the top. */
export type Tube = number[];
export type Pour = [from: number, to: number];

/** How many layers fit into a tube, and how many there are of every colour. */
export const CAP = 4;

export const clone = (tubes: Tube[]): Tube[] => tubes.map((tube) => tube.slice());

/** The colour at the top; -1 for an empty tube. */
export const top = (tube: Tube): number => (tube.length > 0 ? tube[tube.length - 1] : -1);

/** How many layers at the top have the same colour. */
export function run(tube: Tube): number {
  let under = tube.length;
  while (under > 0 && tube[under - 1] === top(tube)) under--;
  return tube.length - under;
}

export const full = (tube: Tube): boolean => run(tube) === CAP;

export const solved = (tubes: Tube[]): boolean =>
  tubes.every((tube) => tube.length === 0 || full(tube));

export function canPour(tubes: Tube[], from: number, to: number): boolean {
  const source = tubes[from];
  const target = tubes[to];
  if (from === to || !source?.length || !target || target.length >= CAP) return false;
  return target.length === 0 || top(target) === top(source);
}

/** Pours as much of the top colour as fits, and returns the number of layers moved. */
export function pour(tubes: Tube[], from: number, to: number): number {
  if (!canPour(tubes, from, to)) return 0;
  const layers = Math.min(run(tubes[from]), CAP - tubes[to].length);
  for (let i = 0; i < layers; i++) tubes[to].push(top(tubes[from]));
  tubes[from].length -= layers;
  return layers;
}

/** How many runs of a single colour there are in all tubes. */
export function runs(tubes: Tube[]): number {
  let count = 0;
  for (const tube of tubes) {
    for (let i = 0; i < tube.length; i++) if (i === 0 || tube[i] !== tube[i - 1]) count++;
  }
  return count;
}

/** A string for comparing positions. The order of the tubes makes no difference. */
export const key = (tubes: Tube[]): string =>
  tubes
    .map((tube) => String.fromCharCode(...tube.map((color) => 97 + color)))
    .sort()
    .join("|");

/**
 * The pours worth trying. Of several empty tubes, only the first is used, and never for a tube that
 * has a single colour, as that would gain nothing.
 */
export function moves(tubes: Tube[]): Pour[] {
  const firstEmpty = tubes.findIndex((tube) => tube.length === 0);
  const pours: Pour[] = [];
  for (let from = 0; from < tubes.length; from++) {
    if (full(tubes[from])) continue;
    const isMixed = run(tubes[from]) < tubes[from].length;
    for (let to = 0; to < tubes.length; to++) {
      const isWorth = tubes[to].length > 0 || (isMixed && to === firstEmpty);
      if (isWorth && canPour(tubes, from, to)) pours.push([from, to]);
    }
  }
  return pours;
}
