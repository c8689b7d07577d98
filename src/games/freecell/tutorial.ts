/*
 * Builds the three pages of the FreeCell tutorial, pairing small card drawings with the texts that
 * t looks up. The drawings are made by plain functions from card names and coordinates, and they
 * follow the rules of the game: 8S, 7H, 6C is a valid run, and the red 5D goes onto the black 6S.
 */
import { cardDrawing, svgIndexed, svgPointer } from "../../game-kit/cards/card-drawings";
import type { TextOf } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import type { texts } from "./texts";

/** Four foundations, one of them complete. */
const goal = () =>
  cardDrawing(...["AC", "AD", "2H", "KS"].map((name, i) => svgIndexed(20 + 42 * i, 30, name)));

/** A column and a free cell. */
const columns = () =>
  cardDrawing(
    ...["8S", "7H", "6C"].map((name, i) => svgIndexed(40, 14 + 22 * i, name)),
    '<rect x="120" y="30" width="34" height="48" rx="5" fill="none" stroke="var(--game-text)" stroke-width="2" stroke-dasharray="4 3"/>',
  );

/** A card moving onto another. */
const tap = () =>
  cardDrawing(
    svgIndexed(30, 40, "5D"),
    svgIndexed(134, 20, "6S"),
    svgPointer("M70 62C100 62 110 54 128 50M118 44l10 6-7 9"),
  );

/**
 * The drawings must stay in the order of the page numbers: goal goes with tutText1, columns with
 * tutText2 and tap with tutText3. They sit inside a callback, so nothing is drawn until
 * tutorialPages asks for them.
 */
export const tutorial = (t: TextOf<typeof texts>) =>
  tutorialPages(t, [1, 2, 3], () => [goal(), columns(), tap()]);
