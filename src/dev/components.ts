/**
 * Shows every component of the design system in every state, made by the real kit wherever it has a
 * function for it. The controls at the top switch palette, theme, language and motion, as the profile
 * does.
 */
import { Tavrin } from "../core/tavrin";
import { artSamples } from "./art-samples";
import { gameSamples } from "./game-samples";
import { homeSamples } from "./home-samples";
import { kitSamples } from "./kit-samples";
import { profileSamples } from "./profile-samples";
import type { Sample } from "./sample";

const PALETTES = ["default", "paper", "slate", "forest", "rose", "contrast"];

function switches(): HTMLElement {
  const { el, ui } = Tavrin;
  // Read again at every draw, so that the rebuilt controls show the setting just chosen.
  const { lang, theme, colors, motion } = Tavrin.state.settings;
  const options = (values: string[]) => values.map((value) => ({ value, label: value }));
  // Wraps a setter so that the page is redrawn after it. The setter has to run first, because
  // `draw` reads the new settings.
  const change = (set: (value: string) => void) => (value: string) => {
    set(value);
    draw();
  };
  const controls = [
    ui.segmented(
      Tavrin.locales().map(({ code, label }) => ({ value: code, label })),
      lang,
      (code) => {
        Tavrin.setLang(code);
        draw();
      },
    ),
    ui.segmented(options(["auto", "light", "dark"]), theme, change(Tavrin.setTheme)),
    ui.segmented(options(PALETTES), colors || "default", change(Tavrin.setColors)),
    ui.segmented(options(["auto", "on", "off"]), motion || "auto", change(Tavrin.setMotion)),
  ];
  for (const control of controls) control.classList.add("tv-seg--wrap");
  // The language control is found by its position, so it must stay first in `controls`.
  controls[0]?.classList.add("tv-langs");
  return el("div", { class: "tv-card tv-card--tint tv-col" }, controls);
}

function section({ title, parts }: Sample): HTMLElement {
  const { el } = Tavrin;
  // The id makes each section a link target: "Playing cards" becomes `playing-cards`. Two samples
  // with the same title would share one.
  return el("section", { class: "tv-section", id: title.toLowerCase().replace(/\W+/g, "-") }, [
    el("div", { class: "tv-section__head" }, [el("h2", { text: title })]),
    el("div", { class: "tv-col" }, parts()),
  ]);
}

/**
 * Rebuilds the whole page, calling every sample's `parts` again. That brings texts into the
 * current language, but whatever a visitor changed inside a sample's elements is lost.
 */
function draw(): void {
  const app = Tavrin.$("#app");
  if (!app) return;
  const { el } = Tavrin;
  const samples = [...kitSamples, ...artSamples, ...gameSamples, ...homeSamples, ...profileSamples];
  app.textContent = "";
  app.append(el("div", { class: "tv-page" }, [switches(), ...samples.map(section)]));
}

Tavrin.boot({});
Tavrin.setAccent("#4E93A8");
// The first draw comes after the kit is started and the accent set; later ones come from the
// controls in `switches`.
draw();
