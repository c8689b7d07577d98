/*
 * Checks the exact markup that each scene adds to the fox's drawing, and that the drawing comes
 * back unchanged when a scene has nothing to add.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { CompaneroArte } from "./arte";
import { CompaneroEconomia } from "./economia";
import { CompaneroEscenas } from "./escenas";

const { cuerpos, escenas } = CompaneroArte;
const fox = cuerpos.fox ?? "";
const scene = (tipo: string, comida?: string, animal = "fox") =>
  CompaneroEscenas.escena(fox, animal, tipo, escenas, { comida });

test("every consumable has a drawing, and food appears beside the mouth", () => {
  for (const { id } of CompaneroEconomia.CATALOGO.filter(({ tipo }) => tipo === "consumible")) {
    // drawnOver keeps everything before the closing tag, so cutting there leaves just the added
    // layer and the new closing tag.
    const layer = scene("comer", id).slice(fox.trimEnd().length - "</svg>".length);
    assert.match(
      layer,
      /^<g data-escena="comer" data-comida="\w+" transform="translate\(56 71\) scale\(0.92\)">/,
    );
    assert.match(
      layer,
      /<g class="cp-esc-bocado"><(path|circle|ellipse|g) .*<\/g><\/g><\/svg>\n$/,
      id,
    );
    assert.equal(layer.split("<g").length, layer.split("</g>").length, `${id}: a group is open`);
  }
});

test("nine bubbles rise in groups", () => {
  const delays = [...scene("banio").matchAll(/animation-delay:([\d.]+)s/g)].map((m) =>
    Number(m[1]),
  );
  // The delay is the index modulo 4, times 0.15 s, so the ninth bubble (index 8) starts at 0
  // again.
  assert.deepEqual(delays, [0, 0.15, 0.3, 0.45, 0, 0.15, 0.3, 0.45, 0]);
});

test("the ball is red at its upper left and blue at its lower right", () => {
  const ball = scene("jugar");
  // Centre (100, 149) and radius 12 give 100 - 12 = 88 and 149 - 12 = 137.
  assert.ok(ball.includes('d="M100 149H88A12 12 0 0 1 100 137Z" fill="#E2574C"'));
  assert.ok(ball.includes('d="M100 149H112A12 12 0 0 1 100 161Z" fill="#4A90D9"'));
});

test("the drawing stays unchanged if there is nothing to add", () => {
  assert.equal(scene("comer"), fox);
  // Every plain object inherits this key, but entry accepts only own keys.
  assert.equal(scene("comer", "constructor"), fox);
  assert.equal(scene("comer", "fruta", "dragon"), fox);
  assert.equal(scene("dormir"), fox);
});
