/*
 * Builds the game's page from parts that refer to each other: the phone link, the match flow, the
 * canvas, the aiming controls and the weapons row. A shot goes from `gunner` to `fire`, which
 * simulates it, tells the other phone and launches it. The current match is read from
 * `match.play().G` each time, because a sync or a new game can replace it.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { aimKeys, artilleryStatus } from "../../game-kit/frames/throw/artillery";
import { zoomOf } from "../../game-kit/frames/throw/artillery-art";
import { makeGunner } from "../../game-kit/frames/throw/gunner";
import { makeThrowPage } from "../../game-kit/frames/throw/throw";
import { isArrow } from "../../game-kit/input/arrows";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import type { PlayerCard } from "../../game-kit/panels/players";
import type { Aim } from "../../game-kit/rules/ballistics";
import { about } from "./about";
import { makeArmsRow } from "./arms";
import { DAY, NIGHT } from "./art";
import { TanksEngineFactory } from "./engine";
import type { Flow } from "./game";
import { makePhones, type Phones } from "./phones";
import { tanksRules } from "./rules";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { paintPlay, viewShape } from "./view";

const engine = TanksEngineFactory();
const page = openPage(about, texts, { mood: "menu", scroll: true });
const { t, day } = page;
const { num } = Tavrin;

const storedAim = (): Aim => match.play().G.M.last[match.turn()];

/**
 * `match` and `gunner` are declared further down, since `match` itself needs `phones`. These
 * callbacks may therefore run only after both exist; an earlier call would throw.
 */
const phones: Phones = makePhones(page, engine, {
  flow: (): Flow => match,
  newMatch: (): void => match.newGame({ mode: "net", level: match.play().G.level }),
  aim: (): Aim => gunner.aim() ?? storedAim(),
});
const match = makeThrowPage(page, tanksRules(page, engine, phones));
const board = makeCanvas({
  prefix: "tk",
  label: t("field"),
  shape: viewShape,
  redraw: match.redraw,
});
const gunner = makeGunner(page, match, {
  board,
  moreControls: [],
  fireLabel: t("fireIt"),
  stored: storedAim,
  fire,
});
/**
 * `phones.stepped` collects the tank's steps for the turn message, so that the other phone can
 * repeat them before it simulates the shot.
 */
const arms = makeArmsRow(page, engine, match, phones.stepped);

/**
 * `phones.tell` plays the shot on a copy, so `M` is still as it was when the flight starts. The
 * digest it returns is compared when the shot lands, and is undefined outside a match between
 * phones.
 */
function fire({ angle, power }: Aim): void {
  const { M, arm } = match.play().G;
  const shot = { arm, angle, power, sim: engine.simulate(M, M.turn, arm, angle, power) };
  match.launch({ ...shot, sum: phones.tell(M, shot) });
}

/**
 * The other phone's aim shows only while this one has none. `showAim` can be called on each frame,
 * as it skips unchanged aims and limits the rate.
 */
function draw(now: number): boolean {
  const aim = gunner.aim() ?? phones.theirAim();
  phones.showAim();
  return paintPlay(board.begin(), match, { now, height: board.height, zoom: zoomOf(board), aim });
}

function badges(): HTMLElement[] {
  const first = day === null ? match.modeBadge() : dailyBadge(t("dailyTk"), day);
  return [first, ...(match.play().G.mode === "net" ? phones.around(gunner.gear) : [gunner.gear])];
}

function card(seat: number): PlayerCard {
  const { shots, score, turn } = match.play().G.M;
  return {
    name: match.seats.label(seat),
    color: `var(--light, ${DAY.tanks[seat]}) var(--dark, ${NIGHT.tanks[seat]})`,
    note: Tavrin.el("bdi", {
      text: t(shots[seat] === 1 ? "oneShot" : "shotsLeft", { n: num(shots[seat]) }),
    }),
    score: num(score[seat]),
    scoreLabel: t("points"),
    isOn: turn === seat && !match.isOver(),
  };
}

function status(): [string, string] {
  const { mode, isBlocked } = match.play().G;
  const hint = t(gunner.control() === "nums" ? "aimNums" : "aimDrag");
  const [text, longest] = artilleryStatus(t, match, hint, phones.turnText(match.turn()));
  // Until a role is picked there is no turn to announce.
  if (mode === "net" && phones.side() === null) return ["", longest];
  return [isBlocked ? t("noMove") : text, longest];
}

match.start({
  prefix: "tk",
  board,
  pads: [arms.root, gunner.dials],
  badges,
  cards: () => [0, 1].map(card),
  status,
  showPads() {
    arms.show();
    gunner.showDials();
  },
  draw,
  dropAim: gunner.drop,
  // The gunner gets only the keys that the weapons row doesn't use.
  useKey: (event) => arms.useKey(event) || gunner.useKey(event),
  keyOptions: { repeats: isArrow, takesTab: page.clock.isOn },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  help: () => ({
    rules: t("rules"),
    keys: [...aimKeys(t), ["Tab", t("kArm")], [", .", t("kMove")], ["Space / Enter", t("fireIt")]],
  }),
});
// This can launch a shot that was sent but never landed here, so it has to follow `match.start`.
phones.reopen();
