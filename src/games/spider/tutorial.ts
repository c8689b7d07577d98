import {
  cardDrawing,
  svgArrow,
  svgBack,
  svgIndexed,
  svgPointer,
} from "../../game-kit/cards/card-drawings";
import type { TextOf } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import type { texts } from "./texts";

/** A run from the king down leaves the table. */
const goal = () =>
  cardDrawing(
    ...["KS", "QS", "JS", "TS"].map((name, i) => svgIndexed(36, 4 + 18 * i, name)),
    svgArrow(84, 116, 55),
    svgIndexed(130, 31, "KS"),
  );

/** A card moves onto one that is a rank higher. */
const columns = () =>
  cardDrawing(
    svgBack(44, 4),
    svgBack(44, 13),
    svgIndexed(44, 22, "8H"),
    svgIndexed(44, 42, "7S"),
    svgIndexed(128, 18, "6S"),
    svgPointer("M140 74C132 92 108 92 88 80M99 77l-11 3 4 11"),
  );

/** The stock deals a card to every column. */
const stock = () =>
  cardDrawing(
    ...[14, 21, 28].map((x) => svgBack(x, 10)),
    svgIndexed(96, 58, "4S"),
    svgIndexed(146, 58, "JS"),
    svgPointer("M70 34C92 28 108 34 113 50M105 44l8 6 4-9"),
    svgPointer("M70 20C120 4 156 18 163 50M155 43l8 7 5-9"),
  );

export const tutorial = (t: TextOf<typeof texts>) =>
  tutorialPages(t, [1, 2, 3], () => [goal(), columns(), stock()]);
