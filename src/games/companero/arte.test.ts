/*
 * Checks the finished drawings against the shop's catalogue and against the code that edits their
 * markup as text. The first test compares ids; the second puts every animal through face removal,
 * recolouring and patterns.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { CompaneroArte } from "./arte";
import { CompaneroDisenos } from "./disenos";
import { CompaneroEconomia } from "./economia";
import { CompaneroExpresiones } from "./expresiones";

const { cuerpos, disenos, expresiones } = CompaneroArte;
const animals = Object.keys(cuerpos);
const shapes = (svg: string) => svg.match(/<(path|circle|ellipse)\b/g)?.length ?? 0;

test("every animal and coat on sale is drawn", () => {
  const sold = (kind: string) =>
    CompaneroEconomia.CATALOGO.filter(({ tipo }) => tipo === kind).map(({ id }) => id);
  // Comparing with an empty list makes a failure name the animals that lack a drawing.
  assert.deepEqual(
    sold("animal").filter((id) => !cuerpos[id]),
    [],
  );
  // The order counts too, so catalogue and designs must list the coats alike.
  assert.deepEqual(
    disenos.disenos.map(({ id }) => id),
    sold("diseno"),
  );
});

test("each drawing can be dressed, recoloured and given another face", () => {
  for (const animal of animals) {
    const svg = cuerpos[animal] ?? "";
    const order = [
      '<g id="cola">',
      '<g id="cuerpo">',
      'id="panza"',
      '<g id="brazos">',
      '<g id="patas"',
      '<g id="cara">',
    ];
    const places = order.map((mark) => svg.indexOf(mark));
    // A missing mark gives -1, which fails here just as a wrong order does.
    assert.ok(
      places.every((place, i) => place > (places[i - 1] ?? 0)),
      animal,
    );
    assert.match(svg, /<\/g>\n<\/svg>\n$/);

    const face = expresiones.animales[animal];
    assert.ok(face);
    const bare = CompaneroExpresiones.quitarRasgos(svg, face);
    // Two eyes and two glints make 4; the panda adds two pupils and a mouth, 7 in all.
    const own = 4 + (face.pupilas ? 2 : 0) + (face.boca ? 1 : 0); // each eye has a glint
    assert.equal(shapes(svg) - shapes(bare), own, `${animal}: its eyes and mouth`);

    const gold = CompaneroDisenos.aplicar(svg, animal, "dorado", disenos);
    for (const color of Object.values(disenos.colores[animal] ?? {})) {
      // The quotes require each coat colour to be a whole attribute value in the original.
      assert.ok(svg.includes(`"${color}"`) && !gold.includes(color), `${animal}: ${color}`);
    }
    for (const id of ["medianoche", "manchitas", "rayas"]) {
      const coated = CompaneroDisenos.aplicar(svg, animal, id, disenos);
      // Splitting yields one piece more than there are marks.
      const twins = coated.split("data-patron=").length - 1;
      assert.equal(twins, animal === "fox" ? 3 : 2, `${animal} ${id}`);
      const ids = [...coated.matchAll(/\bid="([^"]+)"/g)].map((match) => match[1]);
      // A set drops repeats, so a smaller size reveals a duplicate id.
      assert.equal(new Set(ids).size, ids.length, `${animal} ${id}: an id twice`);
    }
  }
});
