import type { SceneSet } from "./art/scenes";
import { drawnOver, entry, rounded } from "./markup";

/** Width of a food's original drawing, and its approximate width beside the mouth. */
const FOOD_SIDE = 24;
const BITE_SIDE = 22;
/** Bubbles rise in groups, each starting a little after the one before. */
const BUBBLE_GROUPS = 4;
const GROUP_DELAY_SECONDS = 0.15;

/** Draws what happens around the companion while it eats, bathes or plays. */
export const CompaneroEscenas = {
  ESCENAS: ["comer", "banio", "jugar"],

  /** The drawing with the scene `tipo` on top; unchanged if there is nothing to add. */
  escena(
    svg: string,
    animal: string,
    tipo: string,
    datos: SceneSet,
    opciones: { comida?: string } = {},
  ): string {
    if (tipo === "banio") return drawnOver(svg, bath(datos.burbujas));
    if (tipo === "jugar") return drawnOver(svg, ball(datos.pelota));
    const mouth = entry(datos.bocas, animal);
    const { comida = "" } = opciones;
    const food = entry(datos.comidas, comida);
    return tipo === "comer" && mouth && food ? drawnOver(svg, meal(mouth, comida, food)) : svg;
  },
};

/** The food beside the mouth, slightly up and to the right. */
function meal([x, y]: SceneSet["bocas"][string], id: string, drawing: string): string {
  const shapes = drawing.match(/<g id="comida">([\s\S]*)<\/g>\s*<\/svg>\s*$/)?.[1] ?? "";
  const left = rounded(x + 7 - BITE_SIDE / 2);
  const top = rounded(y - 1 - BITE_SIDE / 2);
  const scale = rounded(BITE_SIDE / FOOD_SIDE);
  return `<g data-escena="comer" data-comida="${id}" transform="translate(${left} ${top}) scale(${scale})"><g class="cp-esc-bocado">${shapes}</g></g>`;
}

function bath(bubbles: SceneSet["burbujas"]): string {
  const drawn = bubbles.map(([x, y, r], i) => {
    const delay = rounded((i % BUBBLE_GROUPS) * GROUP_DELAY_SECONDS);
    const glint = `<circle cx="${rounded(x - 0.35 * r)}" cy="${rounded(y - 0.35 * r)}" r="${rounded(0.28 * r)}" fill="#FFFFFF"/>`;
    return `<g class="cp-esc-burbuja" style="animation-delay:${delay}s"><circle cx="${x}" cy="${y}" r="${r}" fill="#D3EEFF" fill-opacity="0.55" stroke="#7CC4EA" stroke-width="1.2"/>${glint}</g>`;
  });
  return `<g data-escena="banio">${drawn.join("")}</g>`;
}

/** A beach ball with a red quarter at the upper left and a blue one at the lower right. */
function ball([x, y, r]: SceneSet["pelota"]): string {
  const quarter = (side: 1 | -1, color: string) =>
    `<path d="M${x} ${y}H${rounded(x + side * r)}A${r} ${r} 0 0 1 ${x} ${rounded(y + side * r)}Z" fill="${color}"/>`;
  return `<g data-escena="jugar"><g class="cp-esc-pelota"><circle cx="${x}" cy="${y}" r="${r}" fill="#FFFFFF" stroke="#C3CAD4" stroke-width="1"/>${quarter(-1, "#E2574C")}${quarter(1, "#4A90D9")}<circle cx="${x}" cy="${y}" r="${rounded(0.22 * r)}" fill="#F6C945"/></g></g>`;
}
