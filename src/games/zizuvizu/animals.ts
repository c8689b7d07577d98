/*
 * Draws the roadside animals from ovals and thick lines, seen from the side. drawAnimal picks the
 * animal by biome, turns it by the prop's `v` and gives it lit colours; the camel has its own
 * routine, while the other three share legs, scaling and a layer of snow. The ground is at y = 0
 * and heights are negative.
 */
import { beginLine, fillOval, type Pen, through } from "../../game-kit/boards/shapes";
import { lit, type Palette, SNOW } from "./colors";
import type { Biome, Prop } from "./roadside";

const LEGS = "#3A3540";

/** Size and colours of the three animals that are drawn alike. */
const BUILDS: Record<Exclude<Biome, "desert">, { size: number; body: string; head: string }> = {
  fields: { size: 0.9, body: "#F4F1EA", head: "#2B2930" },
  forest: { size: 1.15, body: "#9A6234", head: "#86532B" },
  pass: { size: 0.9, body: "#D9D4C8", head: "#BDB6A8" },
};

/** Draws the animal that belongs to the land, from the side: a sheep, a deer, a goat or a camel. */
export function drawAnimal(pen: Pen, colors: Palette, { biome, v }: Prop): void {
  // The animals are drawn facing right and mirrored from 0.5 up. This change and the scaling below
  // stay on the pen, so the caller has to save and restore it.
  if (v >= 0.5) pen.scale(-1, 1);
  if (biome === "desert") {
    drawCamel(pen, lit(colors, "#C8955A"), lit(colors, "#A97A45"));
    return;
  }
  const { size, body, head } = BUILDS[biome];
  pen.scale(size, size);
  // The legs come first, so that the body covers their upper ends: they reach -0.7, and the
  // sheep's body begins at about -0.51.
  beginLine(pen, lit(colors, LEGS), 0.13);
  through(pen, -0.36, 0, -0.36, -0.7);
  through(pen, 0.36, 0, 0.36, -0.7);
  pen.stroke();
  if (biome === "fields") drawSheep(pen, lit(colors, body), lit(colors, head));
  else drawSlender(pen, colors, biome, lit(colors, body), lit(colors, head));
  // Snow lies on the back as a flat oval. The opacity goes back to 1 afterwards, for whatever is
  // drawn next.
  if (colors.scene !== "snowy") return;
  pen.globalAlpha = 0.6;
  fillOval(pen, SNOW, -0.05, -1.1, 0.42, 0.1);
  pen.globalAlpha = 1;
}

function drawSheep(pen: Pen, wool: string, face: string): void {
  fillOval(pen, wool, 0, -0.85, 0.6, 0.34);
  for (const x of [-0.4, -0.12, 0.18, 0.42]) fillOval(pen, wool, x, -1.04, 0.2, 0.18);
  fillOval(pen, face, 0.68, -1.02, 0.2, 0.15, 0.5);
  fillOval(pen, face, 0.5, -1.12, 0.12, 0.05, -0.4);
}

/** A deer or a goat. */
function drawSlender(pen: Pen, colors: Palette, biome: Biome, body: string, head: string): void {
  fillOval(pen, body, 0, -0.85, 0.6, 0.3);
  beginLine(pen, body, 0.2);
  through(pen, 0.45, -0.95, 0.68, -1.32);
  pen.stroke();
  fillOval(pen, head, 0.82, -1.4, 0.2, 0.11, 0.35);
  // Only the deer gets branching antlers and a pale patch at the rear; the goat gets one curved
  // horn and a beard below the head.
  const isDeer = biome === "forest";
  beginLine(pen, lit(colors, isDeer ? "#5E3B1E" : "#6E675C"), isDeer ? 0.07 : 0.09);
  if (isDeer) {
    through(pen, 0.7, -1.46, 0.62, -1.78, 0.74, -2.04);
    // Starts at the bend of the line above, which makes it a branch.
    through(pen, 0.62, -1.78, 0.42, -1.96);
    through(pen, 0.78, -1.48, 0.9, -1.76, 0.98, -2.02);
  } else {
    pen.moveTo(0.74, -1.48);
    pen.quadraticCurveTo(0.7, -1.82, 0.42, -1.8);
  }
  pen.stroke();
  if (isDeer) fillOval(pen, "#F4EDE0", -0.58, -0.9, 0.07, 0.1);
  else fillOval(pen, head, 0.84, -1.26, 0.05, 0.13);
}

function drawCamel(pen: Pen, fur: string, legs: string): void {
  beginLine(pen, legs, 0.16);
  for (const x of [-0.62, -0.4, 0.42, 0.62]) through(pen, x, 0, x, -1.4);
  pen.stroke();
  fillOval(pen, fur, 0, -1.55, 0.88, 0.4);
  fillOval(pen, fur, -0.08, -1.95, 0.36, 0.36);
  beginLine(pen, fur, 0.24);
  pen.moveTo(0.72, -1.5);
  pen.quadraticCurveTo(1.15, -1.45, 1.1, -2.3);
  pen.stroke();
  fillOval(pen, fur, 1.24, -2.36, 0.27, 0.14, 0.2);
}
