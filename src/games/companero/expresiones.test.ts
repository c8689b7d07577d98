/*
 * Checks that a mood swaps an animal's eyes and mouth for marked shapes placed by its face data,
 * and that those shapes can be removed and recoloured.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { CompaneroArte } from "./arte";
import { CompaneroDisenos } from "./disenos";
import { CompaneroExpresiones } from "./expresiones";

const { cuerpos, disenos, expresiones } = CompaneroArte;
const { EXPRESIONES, expresar, quitarRasgos, sinExpresion } = CompaneroExpresiones;
const drawn = (animal: string, mood: string) =>
  expresar(cuerpos[animal] ?? "", animal, mood, expresiones);

test("a mood replaces the eyes and the mouth, and can be taken off again", () => {
  for (const [animal, face] of Object.entries(expresiones.animales)) {
    const svg = cuerpos[animal] ?? "";
    const bare = quitarRasgos(svg, face);
    assert.equal(drawn(animal, "contento"), svg);
    assert.equal(drawn(animal, "constructor"), svg);
    // Skips contento, which comes first and leaves the original eyes in place.
    for (const mood of EXPRESIONES.slice(1)) {
      const moody = drawn(animal, mood);
      assert.notEqual(moody, bare);
      // Equality also needs the drawing to end in the same line breaks that expresar writes around
      // its last closing tag.
      assert.equal(sinExpresion(moody), bare, `${animal} ${mood}`);
      assert.ok(!/NaN|undefined/.test(moody), `${animal} ${mood}`);
    }
  }
});

test("new eyes and mouths are where the face had them", () => {
  // The fox's first eye is at (46, 58) with radius 5, so its happy lid ends at 58 + 0.4 * 5 = 60
  // and bends towards 58 - 1.4 * 5 = 51.
  const cases: [animal: string, mood: string, shapes: string[]][] = [
    ["fox", "feliz", ['d="M41 60Q46 51 51 60"', 'd="M52.5 82H67.5C67.5 94 52.5 94 52.5 82Z"']],
    ["fox", "antojado", ['cx="48.5" cy="56.25" r="5"', 'cx="46.75" cy="54.5" r="1.5"']],
    [
      "fox",
      "mareado",
      ['d="M44.5 58A1.5 1.5 0 1 1 47.5 58A3 3 0 1 1 42.25 58A4.5 4.5 0 1 1 50.5 58"'],
    ],
    ["owl", "sorprendido", ['cx="45" cy="52" r="3.9"']],
    ["panda", "antojado", ['cx="46" cy="56" r="4"', 'cx="47.9" cy="55.6" r="2.2"']],
    ["conejo", "dormido", ['d="M104 35H110L104 42H110M111.5 25H116L111.5 30.5H116"']],
  ];
  for (const [animal, mood, shapes] of cases) {
    const svg = drawn(animal, mood);
    for (const shape of shapes) {
      assert.ok(svg.includes(`data-expr="1" ${shape}`), `${animal} ${shape}`);
    }
  }
  // The closing quote matters: the nose line must be a path of its own, not the start of a longer
  // one.
  assert.ok(drawn("bear", "nam").includes(`d="${expresiones.animales.bear?.boca?.prefijo}"`));
});

test("the panda's mouth takes its coat's dark colour in every mood", () => {
  const natural = disenos.colores.panda?.oscuro ?? "";
  for (const mood of EXPRESIONES) {
    // The mood goes on before the design, so the colours must reach the new shapes too.
    const svg = CompaneroDisenos.aplicar(drawn("panda", mood), "panda", "dorado", disenos);
    assert.ok(!svg.includes(natural), mood);
  }
});
