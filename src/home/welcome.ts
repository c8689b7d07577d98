import { Tavrin } from "../core/tavrin";
import { isStarting, render } from "./frame";
import { langPicker } from "./pieces";
import { nameField } from "./player-card";
import { saveProfile } from "./settings";
import { soundRows, themeRow } from "./settings-card";
import { chosenMascot, giveMascot, MASCOTS, type Unlock } from "./unlocks";

const WELCOME_STEPS = [stepHello, stepYou, stepPrefs];

const MIN_HEAD_SIZE = 14; // px

let layer: HTMLElement | null = null; // null while the welcome is closed
let step = 0;

/** Greets a new player: the language first, then the name and a character, then look and sound. */
export function openWelcome(): void {
  listen();
  layer?.remove();
  layer = Tavrin.el("div", { class: "tv-welcome", role: "dialog", "aria-modal": "true" });
  document.body.appendChild(layer);
  hidePage(true);
  step = 0;
  drawWelcome();
}

/** Hides the page from screen readers while the welcome covers it. */
function hidePage(hidden: boolean): void {
  for (const part of Tavrin.$$("#app, #nav")) {
    if (hidden) part.setAttribute("aria-hidden", "true");
    else part.removeAttribute("aria-hidden");
  }
}

/** Draws the current step. `isNew` is false if it only has to show what the player chose in it. */
function drawWelcome(isNew = true): void {
  const column = WELCOME_STEPS[step]?.();
  if (!layer || !column) return;
  column.classList.toggle("tv-enter", isNew);
  column.append(dots(), foot());
  layer.setAttribute("aria-label", Tavrin.t("welcomeTitle"));
  const old = Array.from(layer.children);
  layer.appendChild(column);
  moveFocus(old[0], column, isNew);
  for (const part of old) part.remove();
  fitWelcomeHeads();
}

/** Keeps the focus on the control that was used or, in a new step, on the button for the next one. */
function moveFocus(from: Element | undefined, to: HTMLElement, isNew: boolean): void {
  const controls = (column: Element) => Tavrin.$$("button, input", column);
  const focused = document.activeElement as HTMLElement | null;
  if (!focused || focused === document.body) return;
  const place = from ? controls(from).indexOf(focused) : -1;
  const target = isNew ? Tavrin.$(".tv-btn--primary", to) : controls(to)[place];
  target?.focus({ preventScroll: true });
}

function dots(): HTMLElement {
  const { el } = Tavrin;
  const dot = (_: unknown, i: number) =>
    el("span", { class: i === step ? "tv-tut__dot tv-tut__dot--on" : "tv-tut__dot" });
  return el("div", { class: "tv-tut__dots" }, WELCOME_STEPS.map(dot));
}

/** The buttons for the steps before and after; on the last step, one ends the welcome. */
function foot(): HTMLElement {
  const { el, t } = Tavrin;
  const button = (look: string, label: string, run: () => void) =>
    el("button", {
      class: `tv-btn ${look}`,
      text: t(label),
      onclick() {
        Tavrin.feedback("tap");
        run();
      },
    });
  const go = (by: number) => () => {
    step += by;
    drawWelcome();
  };
  const isLast = step === WELCOME_STEPS.length - 1;
  // a double tap would skip a step
  return el("div", { class: "tv-welcome__foot", "data-once": true }, [
    step > 0 && button("tv-btn--ghost", "back", go(-1)),
    button("tv-btn--primary", isLast ? "start" : "next", isLast ? closeWelcome : go(1)),
  ]);
}

function closeWelcome(): void {
  Tavrin.store.set("welcomeSeen", true);
  layer?.remove();
  layer = null;
  hidePage(false);
  if (!isStarting()) render(); // otherwise the page is drawn when the catalogue has been read
  playMenuMusic();
}

/** Plays from the first gesture on, because browsers allow no sound before it. */
export function playMenuMusic(): void {
  Tavrin.afterUnlock(() => Tavrin.audio.music("menu"));
}

/** A step's column: its heading, the line below it, and its controls. */
function column(title: string, sub: string, parts: HTMLElement[], art?: HTMLElement): HTMLElement {
  const { el, t } = Tavrin;
  return el("div", { class: "tv-welcome__in" }, [
    art,
    el("h1", { text: t(title) }),
    el("p", { class: "tv-welcome__sub", text: t(sub) }),
    ...parts,
  ]);
}

function stepHello(): HTMLElement {
  const art = Tavrin.el("div", {
    class: "tv-welcome__art",
    html: Tavrin.mascot(chosenMascot(), 148),
  });
  const languages = langPicker(Tavrin.state.settings.lang, (lang) => {
    Tavrin.setLang(lang);
    drawWelcome(false);
  });
  return column("welcomeTitle", "welcomeSub", [languages], art);
}

function stepYou(): HTMLElement {
  const { el, t } = Tavrin;
  const name = nameField(t("yourName"));
  const save = () => saveProfile({ name: name.value });
  name.addEventListener("input", save);
  name.addEventListener("change", save);
  return column("youTitle", "youSub", [
    name,
    el("div", { class: "tv-sm tv-bold", text: t("pickChar") }),
    el("div", { class: "tv-chars" }, MASCOTS.map(character)),
    el("div", { class: "tv-xs tv-dim", text: t("charFree") }),
  ]);
}

function character(item: Unlock): HTMLElement {
  const { el, t } = Tavrin;
  const props = {
    class: "tv-char",
    "aria-pressed": String(item.key === chosenMascot()),
    onclick() {
      giveMascot(item);
      Tavrin.feedback("select");
      drawWelcome(false);
    },
  };
  const drawing = el("span", { html: Tavrin.mascot(item.key, 56) });
  return el("button", props, [drawing, t(item.name)]);
}

function stepPrefs(): HTMLElement {
  const rows = [themeRow(() => drawWelcome(false)), ...soundRows()];
  return column("prefsTitle", "prefsSub", [Tavrin.el("div", { class: "tv-card tv-list" }, rows)]);
}

/** Shrinks each heading until it fits on one line. */
function fitWelcomeHeads(): void {
  if (!layer) return;
  for (const head of Tavrin.$$("h1", layer)) {
    head.style.fontSize = "";
    // a text's width isn't exactly proportional to its font size, so it may take several passes
    for (let pass = 0; pass < 4; pass++) {
      const { clientWidth: room, scrollWidth: width } = head;
      if (!room || width <= room) break;
      const size = (Number.parseFloat(getComputedStyle(head).fontSize) * room) / width;
      const next = Math.max(MIN_HEAD_SIZE, Math.floor(size * 10) / 10 - (pass ? 0.5 : 0));
      head.style.fontSize = `${next}px`;
      if (next === MIN_HEAD_SIZE) break;
    }
  }
}

/** Keeps the headings fitted and the focus in the welcome. Calling it again adds no listeners. */
function listen(): void {
  window.addEventListener("resize", fitWelcomeHeads);
  // a heading that was fitted in a fallback font may be too wide in its own
  document.fonts?.ready.then(fitWelcomeHeads);
  document.fonts?.addEventListener("loadingdone", fitWelcomeHeads);
  document.addEventListener("keydown", holdFocus);
}

function holdFocus(event: KeyboardEvent): void {
  if (layer && event.key === "Tab") Tavrin.ui.holdTab(event, layer);
}
