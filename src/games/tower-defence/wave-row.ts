/*
 * Builds the row once and then updates it in place. `show` sets the preview and the buttons from
 * the battle and the preferences, and `countDown` rewrites only the text of the start button.
 * Clicks go straight to the callbacks; the row keeps no battle or preferences itself, so a change
 * appears only with the next `show`.
 */
import { Tavrin } from "../../core/tavrin";
import { refill } from "../../game-kit/input/focus";
import type { TextOf } from "../../game-kit/page/page";
import { setText } from "../../game-kit/panels/elements";
import type { Battle } from "./battle";
import type { Prefs } from "./records";
import type { texts } from "./texts";
import { type Group, TYPES } from "./waves";

const { el, num } = Tavrin;

export interface WaveButtons {
  onAuto(): void;
  onSpeed(): void;
  onStart(): void;
}

const chip = ({ type, count }: Group): HTMLElement =>
  el("span", { class: "td-pv" }, [
    el("i", { style: { background: TYPES[type].color } }),
    num(count),
  ]);

/** The bottom row: a preview of the next wave, and the buttons that control the waves. */
export function makeWaveRow(t: TextOf<typeof texts>, { onAuto, onSpeed, onStart }: WaveButtons) {
  const button = (look: string, onclick: () => void) =>
    el("button", { class: `tv-btn ${look}`, type: "button", onclick });
  const preview = el("div", { class: "td-preview" });
  const auto = button("tv-btn--sm tv-btn--soft td-auto", onAuto);
  const speed = button("tv-btn--sm tv-btn--soft td-speed", onSpeed);
  const start = button("tv-btn--primary td-start", onStart);
  auto.textContent = t("auto");
  speed.title = t("cardSpeed");
  speed.toggleAttribute("data-once", true); // with only two speeds, a second tap would undo the first

  // The heading names wave `S.wave + 1`, so `next` must hold the groups of that wave; nothing here
  // checks it. Once the battle is over, `next` is ignored and the outcome takes its place.
  const previewOf = (S: Battle, next: Group[]): HTMLElement[] =>
    S.over
      ? [el("span", { class: "tv-xs tv-dim", text: t(S.won ? "mapDone" : "gameOver") })]
      : [
          el("div", {
            class: "tv-xs tv-faint td-pvhead",
            text: `${t("nextWave")} ${num(S.wave + 1)}`,
          }),
          el("div", { class: "td-pvs" }, next.map(chip)),
        ];

  return {
    root: el("div", { class: "td-bottom tv-ingame" }, [preview, auto, speed, start]),
    show(S: Battle, prefs: Prefs, next: Group[]): void {
      refill(preview, previewOf(S, next));
      // The attribute tells assistive technology what the class shows to the eye. It needs the
      // text "false" when off, since a missing attribute would mean that this isn't a toggle at
      // all.
      auto.setAttribute("aria-pressed", String(prefs.auto));
      auto.classList.toggle("td-auto--on", prefs.auto);
      speed.textContent = `×${num(prefs.speed)}`;
      // No wave can be started during another or after the end. While disabled in a wave, the
      // button serves as a label with the wave's number.
      start.disabled = S.waveActive || S.over;
      start.textContent = S.waveActive ? `${t("wave")} ${num(S.wave)}` : t("startWave");
    },
    countDown(ms: number): void {
      // Rounds up, so 2001 ms shows 3 and the last millisecond still shows 1; 0 appears only when
      // the time is up. The next `show` replaces this text.
      setText(start, t("nextIn", { n: num(Math.ceil(ms / 1000)) }));
    },
  };
}
