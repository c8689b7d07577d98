/*
 * Builds the three tutorial pages, each with a title, a text and a small card drawing. Only the
 * second page depends on the rules in use.
 */
import { Tavrin } from "../../core/tavrin";
import {
  cardDrawing,
  svgArrow,
  svgBack,
  svgFace,
  svgText,
} from "../../game-kit/cards/card-drawings";
import type { TextOf } from "../../game-kit/page/page";
import type { texts } from "./texts";

/**
 * Two cards of equal rank but different suits, which may follow each other.
 */
const twoNines = () => cardDrawing(svgFace(50, 30, "9H"), svgFace(116, 30, "9S"));

/** An eight that names spades. */
const wildEight = () =>
  cardDrawing(
    svgFace(40, 34, "KC"),
    svgFace(84, 26, "8D"),
    svgText(150, 66, 30, "var(--game-text)", Tavrin.cards.GLYPH[3]),
  );

/**
 * The cards stand 40 apart, at 20, 60, 100 and 140.
 */
const specialCards = () =>
  cardDrawing(...["JC", "7D", "8S", "AH"].map((name, i) => svgFace(20 + 40 * i, 30, name)));

const drawnCard = () => cardDrawing(svgBack(40, 30), svgArrow(86, 118, 54), svgFace(130, 30, "5C"));

export const tutorialPages = (t: TextOf<typeof texts>, isIranian: boolean) => [
  { title: t("tutTitle1"), text: t("tutText1"), art: twoNines() },
  isIranian
    ? { title: t("tutTitle2i"), text: t("tutText2i"), art: specialCards() }
    : { title: t("tutTitle2"), text: t("tutText2"), art: wildEight() },
  { title: t("tutTitle3"), text: t("tutText3"), art: drawnCard() },
];
