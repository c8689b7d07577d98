/*
 * Builds the bar above the board once and then only fills in new values. `show` can be called for
 * each frame, since it returns early while nothing has changed.
 */
import { Tavrin } from "../../core/tavrin";
import { WINGS } from "./colors";
import { LIVES } from "./kit";
import { OUTLINES } from "./outlines";
import { type Raid, STAGES, WAVES } from "./raid";
import type { Page } from "./stage-names";

/**
 * Ships already lost stay visible, but faint.
 */
const shipIcon = (isLeft: boolean): string => `
  <svg viewBox="-18 -21 36 36" width="15" height="15" opacity="${isLeft ? 1 : 0.2}" aria-hidden="true">
    <path d="${OUTLINES.wings}" fill="${WINGS}"/><path d="${OUTLINES.hull}" fill="currentColor"/>
  </svg>`;

/** Score, stage, wave and ships. */
export function makeHud({ t, day }: Page) {
  const { el, num } = Tavrin;
  const [score, stage, wave] = [1, 2, 3].map(() => el("b", { class: "sr-pill__value" }));
  const ships = el("span", { class: "sr-pill__value sr-lives", role: "img" });
  const pill = (label: string, value: HTMLElement, look = "") =>
    el("div", { class: `sr-pill ${look}` }, [
      el("span", { class: "sr-pill__label", text: label }),
      value,
    ]);
  const root = el("div", { class: "sr-hud tv-above" }, [
    pill(t("score"), score),
    day === null && pill(t("srStage"), stage),
    pill(t("srWave"), wave),
    pill(t("srLives"), ships, "sr-pill--ships"),
  ]);
  let shown = "";

  function show(S: Raid): void {
    // Any further value shown in the bar must be part of this key, or its changes would not
    // appear.
    const key = [S.score, S.wave, S.lives, S.stage].join("|");
    if (key === shown) return;
    shown = key;
    score.textContent = num(S.score);
    stage.textContent = `${num(S.stage)}/${num(STAGES)}`;
    // Before the first wave the number is 0, shown as 1.
    wave.textContent = `${num(Math.max(1, S.wave))}/${num(WAVES)}`;
    // The icons are hidden from screen readers, so the label gives the count.
    ships.setAttribute("aria-label", num(S.lives));
    // Ships beyond `LIVES` get extra icons.
    ships.innerHTML = Array.from({ length: Math.max(LIVES, S.lives) }, (_, i) =>
      shipIcon(i < S.lives),
    ).join("");
  }

  return { root, show };
}
