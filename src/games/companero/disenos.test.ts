/*
 * Applies designs to a tiny drawing and compares the markup that comes out. The drawing has each
 * natural colour once, as a group's fill, a shape's fill and a stroke, so a missed or doubled
 * replacement shows up in the text.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { CompaneroDisenos, type DesignSet } from "./disenos";

const SVG = `<svg viewBox="0 0 120 170">
<g id="patas" fill="#333333"><circle cx="1" cy="1" r="1"/></g>
<path id="cabeza" d="M0 0H9" fill="#111111"/><path d="M0 0" stroke="#222222" fill="none"/>
</svg>
`;

/** The second design has the animal's natural colours, each in a different role. */
const datos: DesignSet = {
  disenos: [
    { id: "natural" },
    { id: "turned", colores: { base: "#222222", claro: "#333333", oscuro: "#111111" } },
    {
      id: "shaded",
      colores: { base: ["#AAAAAA", "#BBBBBB", "#CCCCCC"], claro: "#DDDDDD", oscuro: "#EEEEEE" },
      patron: "rayas",
    },
  ],
  colores: { fox: { base: "#111111", claro: "#222222", oscuro: "#333333" } },
};
const apply = (design: string, animal = "fox") =>
  CompaneroDisenos.aplicar(SVG, animal, design, datos);

test("the natural coat and unknown coats leave the drawing unchanged", () => {
  // "constructor" is a name that plain objects inherit, so a careless lookup would find something
  // for it.
  for (const svg of [apply("natural"), apply("constructor"), apply("turned", "constructor")]) {
    assert.equal(svg, SVG);
  }
});

test("each colour is replaced once, even by another of the animal's natural colours", () => {
  // Replacing one colour after another would turn 111111 into 222222, then 333333, then 111111
  // again.
  const swapped: Record<string, string> = { 111111: "222222", 222222: "333333", 333333: "111111" };
  assert.equal(
    apply("turned"),
    SVG.replace(/111111|222222|333333/g, (color) => swapped[color] ?? ""),
  );
});

test("a coat of several colours is a gradient over the whole height, with the pattern only on the main coat", () => {
  const svg = apply("shaded");
  // Shortens each stop to its offset and the first digit of its colour, such as "0.50B" for the
  // second of three.
  const offsets = [...svg.matchAll(/offset="([\d.]+)" stop-color="#(.)/g)].map(
    (m) => `${m[1]}${m[2]}`,
  );
  assert.deepEqual(offsets, ["0.00A", "0.50B", "1.00C"]);
  assert.match(svg, /^<svg viewBox="0 0 120 170"><defs><linearGradient id="g-fox-shaded"/);
  assert.match(svg, /<pattern id="p-fox-shaded" [^>]*><rect [^>]*fill="#EEEEEE"/);
  assert.ok(
    svg.includes(
      '<path id="cabeza" d="M0 0H9" fill="url(#g-fox-shaded)"/><path d="M0 0H9" fill="url(#p-fox-shaded)" data-patron="rayas"/>',
    ),
  );
  // Two parts mean one occurrence: the group and the stroked path get no pattern.
  assert.equal(svg.split("data-patron").length, 2);
});
