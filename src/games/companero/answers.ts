import { Tavrin } from "../../core/tavrin";
import type { CareResult, CompanionCare } from "./cuidado";
import type { Moods, Scene } from "./moods";
import type { CompanionSounds } from "./sonidos";
import type { Stage } from "./stage";

const SCENE_MS = 2000;
const JOY_MS = 2500;

/** The companion's face and sound in each scene. */
const SCENES: Record<Scene["tipo"], { face: string; sound: string }> = {
  comer: { face: "nam", sound: "crunch" },
  banio: { face: "sonrojado", sound: "burbujas" },
  jugar: { face: "feliz", sound: "rebote" },
};

interface AnswerNeeds {
  care: CompanionCare;
  moods: Moods;
  stage: Stage;
  sounds: CompanionSounds;
}

/** The companion's reactions to care and presents. */
export function makeAnswers({ care, moods, stage, sounds }: AnswerNeeds) {
  /** Reacts to an act of care if it was accepted; `scene` is what to draw for it. */
  function answer(result: CareResult | { ok: false }, scene?: Scene): void {
    if (!result.ok) return;
    const { cumplioDeseo } = result;
    if (scene) sounds.tocar(SCENES[scene.tipo].sound);
    moods.endGesture();
    if (cumplioDeseo) stage.speak();
    Tavrin.feedback(cumplioDeseo ? "good" : "tap");
    const face = cumplioDeseo || !scene ? "feliz" : SCENES[scene.tipo].face;
    moods.show(face, scene ? SCENE_MS : JOY_MS, { scene });
  }

  return {
    answer,

    /** Performs a free care action. */
    tend(accion: string): void {
      answer(care.hecho({ accion }), accion === "jugar" ? { tipo: "jugar" } : undefined);
    },

    /** Uses up one unit of a food, or of soap. */
    feed(id: string): void {
      answer(
        care.alimentar(id),
        id === "jabon" ? { tipo: "banio" } : { tipo: "comer", comida: id },
      );
    },

    /** Reacts to something just bought and put on. Only a garment can fulfil a wish. */
    unpack(isGarment: boolean): void {
      const result = isGarment ? care.hecho({ equipar: "prenda" }) : null;
      if (result?.ok && result.cumplioDeseo) {
        stage.speak();
        moods.show("feliz", JOY_MS);
      } else moods.show("sorprendido", SCENE_MS);
    },
  };
}

export type Answers = ReturnType<typeof makeAnswers>;
