import { createReadStream } from "node:fs";
import { createInterface } from "node:readline";
import { isPlain, mates, pliesOf } from "./line";
import { type Candidate, TIERS } from "./list";

/** Usable rows to keep per hundred rating points. The database has millions, but these are enough. */
const MAX_PER_HUNDRED = 1000;

/** Whether a row is valid and has the kind of puzzle that the list contains. */
function fitsList(row: Candidate): boolean {
  const isWellFormed = /^[0-9A-Za-z]{5}$/.test(row.id) && /^\S+ [wb] (-|K?Q?k?q?) -$/.test(row.fen);
  if (!isWellFormed || ![2, 4, 6, 8].includes(row.line.length)) return false;
  try {
    const plies = pliesOf(row);
    return plies.every(isPlain) && !plies.slice(0, -1).some(mates);
  } catch {
    return false;
  }
}

/** The usable rows of a CSV file whose first columns are id, FEN, moves and rating. */
export async function readDatabase(file: string): Promise<Candidate[]> {
  const rows: Candidate[] = [];
  const counts: number[] = [];
  for await (const text of createInterface(createReadStream(file))) {
    const [id, fields = "", moves = "", written] = text.split(",");
    const rating = Number(written);
    const hundred = Math.floor(rating / 100);
    const isRated =
      Number.isInteger(rating) && rating >= TIERS.easy.from && rating < TIERS.hard.below;
    if (!isRated || counts[hundred] >= MAX_PER_HUNDRED) continue;
    const fen = fields.split(" ").slice(0, 4).join(" ");
    const row = { id, fen, line: moves.split(" "), rating, source: id };
    if (!fitsList(row)) continue;
    rows.push(row);
    counts[hundred] = (counts[hundred] ?? 0) + 1;
  }
  return rows;
}
