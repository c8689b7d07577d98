/*
 * Joins the parts of the game into a page. The rules get the engine and the view, the throw page
 * runs those rules, and the gunner and the stick turn input into an aim. A confirmed aim goes
 * through `fire`, which simulates the whole throw before launching it. `draw`, the badges and the
 * cards read the current state from `match.play()` on each call, so they keep no copy of it.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { aimKeys, artilleryStatus } from "../../game-kit/frames/throw/artillery";
import { paintAim, zoomOf } from "../../game-kit/frames/throw/artillery-art";
import { makeGunner } from "../../game-kit/frames/throw/gunner";
import { makeThrowPage } from "../../game-kit/frames/throw/throw";
import { isArrow } from "../../game-kit/input/arrows";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import type { PlayerCard } from "../../game-kit/panels/players";
import { about } from "./about";
import { GorillasEngineFactory } from "./engine";
import { gorillasRules } from "./rules";
import { makeStick } from "./stick";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeCityView } from "./view";

/**
 * The keys are the values that `gunner.control()` can give; "stick" is the one added through
 * `moreControls`.
 */
const HINTS = { drag: "aimDrag", nums: "aimNums", stick: "aimStick" } as const;

const engine = GorillasEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { el, num } = Tavrin;

const view = makeCityView(t("calm"));
const { rules, bananaOf } = gorillasRules(page, engine, view);
const match = makeThrowPage(page, rules);
const board = makeCanvas({
  prefix: "gz",
  label: t("city"),
  width: engine.W,
  height: engine.H,
  // The cached skyline is keyed by city, holes and scale but not by colours, so without forgetting
  // it first a redraw could show the old ones.
  redraw() {
    view.forget();
    match.redraw();
  },
});
const gunner = makeGunner(page, match, {
  board,
  moreControls: [{ value: "stick" as const, label: t("ctlStick") }],
  fireLabel: t("throwIt"),
  // Each seat has its own last aim, which starts at 45 degrees and power 50 in a new match.
  stored: () => match.play().G.M.last[match.turn()],
  fire: (aim) => match.launch(bananaOf(match.play().G, aim)),
});
const stick = makeStick(t("stick"), match, gunner);

function draw(now: number): boolean {
  const { G, flight } = match.play();
  const pen = board.begin();
  const zoom = zoomOf(board);
  const isMoving = view.paint(pen, G, now, zoom, flight);
  const aim = gunner.aim();
  // The aim line grows with the power: 50 gives a length of 18 + 45 = 63.
  if (aim) {
    const look = {
      length: 18 + 0.9 * aim.power,
      width: 3.5,
      color: about.color,
      fontSize: 15 * zoom,
    };
    paintAim(pen, engine.hand(G.M.city, G.M.turn), G.M.turn, aim, look);
  }
  // Tells whether an explosion or a dance is still running; the aim line doesn't count.
  return isMoving;
}

function badges(): HTMLElement[] {
  const text = facts(
    t("roundN", { n: num(match.play().G.M.round) }),
    t("roundTo", { n: num(engine.WIN_ROUNDS) }),
  );
  const first = day === null ? match.modeBadge() : dailyBadge(t("dailyGz"), day);
  // in one element, so that the gear never ends up alone on a line
  return [
    first,
    el("div", { class: "gz-round" }, [el("span", { class: "tv-badge", text }), gunner.gear]),
  ];
}

function card(seat: number): PlayerCard {
  const { M, dance } = match.play().G;
  // One pip for each round needed to win: a score of 2 fills two of the three.
  const pips = Array.from({ length: engine.WIN_ROUNDS }, (_, i) =>
    el("i", { class: i < M.score[seat] ? "gz-pip gz-pip--won" : "gz-pip" }),
  );
  const label = `${t("rounds")}: ${num(M.score[seat])}`;
  return {
    name: match.seats.label(seat),
    mark: el("span", { class: "gz-pips", role: "img", "aria-label": label }, pips),
    isOn: M.turn === seat && dance === undefined,
  };
}

match.start({
  prefix: "gz",
  board,
  pads: [gunner.dials, stick.root],
  badges,
  cards: () => [0, 1].map(card),
  status: () => artilleryStatus(t, match, t(HINTS[gunner.control()])),
  showPads() {
    gunner.showDials();
    gunner.showPad(stick.root, "stick");
  },
  draw,
  // Both hold a state of their own, so dropping only the gunner's aim would leave the knob pushed
  // out.
  dropAim() {
    gunner.drop();
    stick.drop();
  },
  useKey: gunner.useKey,
  keyOptions: { repeats: isArrow },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  help: () => ({ rules: t("rules"), keys: [...aimKeys(t), ["Space / Enter", t("throwIt")]] }),
});
