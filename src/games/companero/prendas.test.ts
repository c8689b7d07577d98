/*
 * Checks the dressing of the drawn animals against the app's own drawings and garment data.
 * `dress` puts garments on one animal, and `layers` reduces the resulting markup to the order of
 * its groups, so the stacking can be compared without the shapes. The other checks look for exact
 * pieces of markup or compare the garment data with the shop's catalogue.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { CompaneroArte } from "./arte";
import { CompaneroEconomia } from "./economia";
import { CompaneroPrendas } from "./prendas";

const { cuerpos, prendas } = CompaneroArte;
const dress = (animal: string, ...worn: string[]) =>
  CompaneroPrendas.componer(cuerpos[animal] ?? "", animal, worn, prendas);

/** The ids of a drawing's groups and garments, from back to front. */
const layers = (svg: string) =>
  [...svg.matchAll(/<g (?:id="(cola|cuerpo|brazos|cara)"|data-prenda="(\w+)")/g)].map(
    ([, part, garment]) => part ?? garment,
  );

test("garments are layered correctly on every animal, with the glasses on top", () => {
  const worn = ["lentes", "corona", "perlas", "capa", "botas"];
  const behind = ["cola", "capa", "cuerpo", "brazos", "cara"];
  for (const animal of Object.keys(cuerpos)) {
    const dressed = dress(animal, ...worn);
    // The cape appears twice because its back piece goes in before the body and its clasp in
    // front. The glasses end up last although `worn` names them first.
    assert.deepEqual(layers(dressed), [...behind, "corona", "perlas", "capa", "botas", "lentes"]);
    assert.ok(dressed.endsWith("</g></svg>\n"), animal);
    for (const id of ["sueter", "vestido", "gala", "falda"]) {
      assert.deepEqual(layers(dress(animal, id)), ["cola", "cuerpo", id, "brazos", "cara"]);
    }
  }
});

// A rim's radius is the eye's plus 3.5. The fox's bridge starts at 46 + 8.5 = 54.5, the inner edge
// of the left rim.
test("head garments and glasses fit the head", () => {
  const places = {
    fox: ['translate(60 26)"', 'cx="46" cy="58" r="8.5"', "M54.5 58H65.5"],
    owl: ['translate(60 24)"', 'cx="75" cy="52" r="10"', "M55 52H65"],
    conejo: ['translate(60 38) scale(0.75)"', 'cx="47" cy="63" r="8.5"', "M55.5 63H64.5"],
    panda: ['translate(60 26)"', 'cx="45" cy="57" r="14.5"', "M59.5 57H60.5"],
  };
  for (const [animal, [hat = "", ring = "", bridge = ""]] of Object.entries(places)) {
    assert.ok(dress(animal, "gorra").includes(`data-prenda="gorra" transform="${hat}`), animal);
    const glasses = dress(animal, "lentes");
    assert.ok(glasses.includes(ring) && glasses.includes(bridge), animal);
  }
});

test("unknown garments are ignored", () => {
  const fox = cuerpos.fox ?? "";
  // Every plain object inherits `constructor`, so a bare lookup would find something under that
  // name. An unknown garment still leaves the end of the markup as one newline, while an unknown
  // animal returns the drawing untouched.
  assert.equal(dress("fox", "sombrero", "constructor"), fox.replace(/\s*$/, "\n"));
  assert.equal(CompaneroPrendas.componer(fox, "constructor", ["gorra"], prendas), fox);
});

test("everything in the shop can be worn in its slot", () => {
  const sold = CompaneroEconomia.CATALOGO.filter(({ tipo }) => tipo === "prenda");
  const drawn = prendas.catalogo.filter(({ id }) => prendas.piezas[id]);
  const slots = (list: { id: string; espacio?: string }[]) =>
    list.map(({ id, espacio }) => `${espacio} ${id}`).sort();
  assert.deepEqual(slots(drawn), slots(sold));
});
