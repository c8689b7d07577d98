/*
 * Builds the companion's part of the page and repaints it from the economy and the care state.
 * `draw` refreshes the picture, the bubble's words, the bond and the gauges; a moment, if given,
 * supplies the face and perhaps a scene and a movement. `speak` only makes the bubble visible, so
 * its words are those of the last `draw`. The last painted markup and moment are remembered, which
 * lets a redraw leave the picture, and an animation running in it, alone.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { setText } from "../../game-kit/panels/elements";
import { makeTimer } from "../../game-kit/time/timer";
import { GAUGE_ICONS } from "./art/gauges";
import { CompaneroArte } from "./arte";
import type { CompanionCare, Craving } from "./cuidado";
import { dressed, shown } from "./dress";
import type { Economy } from "./economia";
import { CompaneroEscenas } from "./escenas";
import type { Moment } from "./moods";
import type { texts } from "./texts";

export type CompanionText = TextOf<typeof texts>;

const BUBBLE_MS = 4000;
const HEART_MS = 900;
const CRAVINGS: Craving[] = ["comer", "jugar", "banio"];
const MAX_CRAVING = 3;

/** The companion with its wish, its bond and its cravings. It stays in view above the cards. */
export function makeStage(t: CompanionText, economy: Economy, care: CompanionCare) {
  const { el, num } = Tavrin;
  const loading = el("div", {
    class: "cp-aviso",
    role: "status",
    "data-estado": "cargando",
    text: t("cargando"),
  });
  const bubble = el("div", {
    id: "cp-globo",
    class: "cp-globo",
    role: "status",
    "aria-live": "polite",
  });
  const picture = el("div", { class: "cp-dibujo" });
  const hearts = el("span", { class: "cp-vinculo__corazones", "aria-hidden": "true" });
  const level = el("span");
  const bond = el("div", { id: "cp-vinculo", class: "cp-vinculo" }, [hearts, " ", level]);
  const gauges = CRAVINGS.map(makeGauge);
  const card = el(
    "div",
    {
      class: "cp-compa",
      role: "button",
      tabindex: "0",
      "aria-label": t("verDeseo"),
      // some screen readers ignore what is inside a button
      "aria-describedby": "cp-globo cp-vinculo cp-ganas",
    },
    [
      bubble,
      picture,
      bond,
      el(
        "div",
        { id: "cp-ganas", class: "cp-ganas" },
        gauges.map(({ node }) => node),
      ),
    ],
  );
  const node = el("div", { class: "cp-escenario" }, [loading, card]);
  const bubbleTime = makeTimer();
  // Moments are compared by identity, so a new object counts as a new moment even if its contents
  // are the same.
  let drawn = { markup: "", moment: null as Moment | null };

  function makeGauge(craving: Craving) {
    const dots = Array.from({ length: MAX_CRAVING }, () => el("i", { class: "cp-punto" }));
    const icon = el("span", { class: "cp-gana__icono", html: GAUGE_ICONS[craving] });
    const gauge = el("div", { class: "cp-gana", role: "img", "data-gana": craving }, [
      icon,
      ...dots,
    ]);
    return {
      craving,
      node: gauge,
      show(value: number): void {
        gauge.dataset.nivel = String(value);
        gauge.setAttribute("aria-label", t(`ganaNivel_${craving}`, { n: num(value) }));
        // A value of 2 lights the dots with index 0 and 1 and clears the third.
        for (const [i, dot] of dots.entries()) dot.classList.toggle("cp-punto--on", i < value);
      },
    };
  }

  /** Redraws the companion if it has changed, or if a new moment has an animation to start. */
  function drawCompanion(moment: Moment | null): void {
    const outfit = shown(economy.equipado());
    // Without a moment the face comes from the care state, so drawing with null returns the
    // companion to its resting look.
    const face = moment?.face ?? care.expresionAlAbrir();
    const { scene } = moment ?? {};
    let markup = dressed(outfit, face);
    if (scene) {
      const { escenas } = CompaneroArte;
      markup = CompaneroEscenas.escena(markup, outfit.animal, scene.tipo, escenas, scene);
    }
    card.dataset.expresion = face;
    const isAnimated = !Tavrin.ui.reduceMotion();
    // Equal markup is painted again only for a new moment that has a move: a second spin with the
    // same face must start over, but a redraw during the first one must not interrupt it.
    if (markup === drawn.markup && (moment === drawn.moment || !moment?.move)) return;
    drawn = { markup, moment };

    // The pose has to be read before `innerHTML` discards the old drawing. It is handed to the
    // stylesheet as `--cp-from`, which gives the new movement the pose the old one had reached.
    const before = picture.firstElementChild;
    if (before && moment?.move) {
      picture.style.setProperty("--cp-from", getComputedStyle(before).transform);
    }
    picture.innerHTML = markup;
    picture.classList.toggle("cp-dibujo--vivo", isAnimated);
    const drawing = picture.firstElementChild;
    if (!drawing) return;
    drawing.setAttribute("role", "img");
    drawing.setAttribute("aria-label", t(`a_${outfit.animal}` as "a_fox"));
    // The element is newly created, so adding the class starts the animation from its beginning
    // even if the previous drawing had the same class.
    if (isAnimated && moment?.move) drawing.classList.add(moment.move);
    // Each repaint discards the group around the hat along with the old drawing, so it has to be
    // made again.
    holdHat(drawing, outfit.prendas.cabeza);
  }

  function drawBubble(): void {
    const wish = care.deseo();
    const craving = care.ganaFuerte();
    if (wish) {
      bubble.dataset.deseo = wish.id;
      bubble.dataset.cumplido = wish.cumplido ? "1" : "0";
    }
    bubble.dataset.gana = craving ?? "";
    // A fulfilled wish comes first, then a strong craving, then the open wish. If there is none of
    // them, the bubble keeps its text.
    if (wish?.cumplido) setText(bubble, t("deseoCumplido"));
    else if (craving) setText(bubble, t(`gana_${craving}`));
    else if (wish) setText(bubble, t(`deseo_${wish.id}` as "deseo_te"));
  }

  function drawBond(): void {
    const { puntos, nivel, niveles } = care.vinculo();
    bond.dataset.vinculo = String(puntos);
    // Level 2 of 5 gives two full hearts and three empty ones. `nivel` must not exceed `niveles`,
    // because `repeat` throws on a negative count.
    setText(hearts, "♥".repeat(nivel) + "♡".repeat(niveles - nivel));
    setText(level, t("vinculo", { n: num(nivel), m: num(niveles) }));
  }

  function draw(moment: Moment | null): void {
    drawCompanion(moment);
    drawBubble();
    drawBond();
    const levels = care.ganas();
    for (const gauge of gauges) gauge.show(levels[gauge.craving]);
  }

  /** Shows the companion's speech bubble for a while. */
  function speak(): void {
    const said = bubble.textContent;
    bubble.textContent = said; // writing the text again makes a screen reader say it
    bubble.dataset.visible = "1";
    // Only the mark for visibility changes; the words stay in the bubble, which is also part of
    // the card's description for screen readers.
    bubbleTime.after(BUBBLE_MS, () => {
      bubble.dataset.visible = "0";
    });
  }

  /** Makes a heart rise from a point in the window. */
  function heart(x: number, y: number): void {
    // Converts window coordinates to the card's own: a touch at 150, 220 on a card whose corner is
    // at 100, 200 puts the heart at 50px, 20px.
    const { left, top } = card.getBoundingClientRect();
    const style = { left: `${x - left}px`, top: `${y - top}px` };
    const look = `cp-corazon${Tavrin.ui.reduceMotion() ? "" : " cp-corazon--sube"}`;
    const mark = el("span", { class: look, "aria-hidden": "true", style, text: "♥" });
    card.append(mark);
    // A timer removes the heart rather than the end of its animation, since with reduced motion it
    // gets no animation class.
    setTimeout(() => mark.remove(), HEART_MS);
  }

  return {
    node,
    card,
    draw,
    speak,
    heart,
    /** Called once the companion is drawn: hides the loading notice. */
    ready(): void {
      loading.hidden = true;
    },
  };
}

export type Stage = ReturnType<typeof makeStage>;

/** Wraps the head's garment in a group that moves with the face. */
function holdHat(drawing: Element, id: string | undefined): void {
  // Every element found here has a `data-prenda` value, so an undefined id matches none and a bare
  // head leaves the drawing as it is.
  const hat = Tavrin.$$("[data-prenda]", drawing).find(({ dataset }) => dataset.prenda === id);
  if (!hat) return;
  // The group needs the SVG namespace; one made with `createElement` would not be rendered inside
  // the drawing.
  const group = document.createElementNS("http://www.w3.org/2000/svg", "g");
  group.setAttribute("class", "cp-con-cara");
  // The group takes the hat's place before the hat moves into it, which keeps the stacking order.
  // The hat's position is in its own `transform` attribute, which a CSS transform on the same
  // element would override, so the movement belongs on the group.
  hat.replaceWith(group);
  group.append(hat);
}
