import { bibi } from "./bibi";
import { arch } from "./figure";
import { sarbaz } from "./sarbaz";
import { shah } from "./shah";

const FIGURES: Record<number, () => string> = { 10: sarbaz, 11: bibi, 12: shah };
const drawn: Record<number, string> = {};

/** The figure of a jack, queen or king as markup. It is cached, because a hand is redrawn often. */
export function faceSvg(rank: number): string {
  drawn[rank] ??= `<svg viewBox="0 0 40 44" aria-hidden="true">${arch()}${FIGURES[rank]()}</svg>`;
  return drawn[rank];
}
