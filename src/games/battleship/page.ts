/*
 * Runs the battleship page around one variable, `match`, which is replaced as a whole for each new
 * game. A game goes from `place` through `startBattle` to `begin`; then shots by the player, the
 * bot or the other phone end in `landed`, which shows them and calls `finish` after the winning
 * one. Changes of state go through `changed`, which saves, redraws and plans the bot's turn. The
 * view and the phone link get functions instead of the match itself, because a stored reference
 * would go stale.
 */
import { Tavrin } from "../../core/tavrin";
import { isArrow } from "../../game-kit/input/arrows";
import { MEETING_MS } from "../../game-kit/link/phone-link";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { resultDelay } from "../../game-kit/page/finish";
import { startPage } from "../../game-kit/page/life";
import { askFirst, dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import type { Fields } from "../../game-kit/rules/checks";
import type { Level } from "../../game-kit/rules/levels";
import { makeBotTurn } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import type { Battle, Side } from "./battle";
import { engine, lastShot, type Match, type Mode, newMatch } from "./match";
import type { NetBattle } from "./net-battle";
import { settle } from "./result";
import type { Result } from "./sea";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeTwoPhones } from "./two-phones";
import { makeView } from "./view";

const DAILY_LEVEL = "medium";
const BOT_DELAY_MS = 700;
const HIT_MS = 500; // how long the sparks of a hit fly

const page = openPage(about, texts, { mood: "minesweeper" });
const { ctx, t, day } = page;
const { ui } = Tavrin;

const choices = makeChoices<{ level: Level; again: boolean }>(ctx, {
  level: LEVEL_OPTION,
  again: { allowed: [true, false], fallback: true },
});
const prefs = choices.last;
let match = newMatch("ai", prefs().level);

const phones = makeTwoPhones(page, {
  match: () => match,
  // Keeps the ships already placed; `newMatch` drops them unless the fleet is complete.
  replace: () => place("net", match.ships),
  begin,
  landed,
  changed,
  render,
});
const { link } = phones;
const view = makeView(t, {
  match: () => match,
  mayStart,
  mayFire,
  start: startBattle,
  fire,
  linkNotice: () => (match.mode === "ai" || link.isConnected() ? null : link.statusBadge()),
});
const bot = makeBotTurn({
  delay: BOT_DELAY_MS,
  // Checks the whole state, since the match may have been replaced or won since the last plan.
  isDue: () => match.mode === "ai" && isInBattle() && match.G?.turn === "ai",
  move() {
    const { G } = match;
    // `!G.net` narrows the type, as `aiFire` takes only a battle against the bot.
    const shot = G && !G.net && engine.aiFire(G, dayDraws(page, G.shots.ai));
    if (shot) landed("ai", shot.i, shot.result);
  },
});

/**
 * False while the fleet is being placed and again once there is a winner.
 */
function isInBattle(): boolean {
  return match.G !== null && !match.G.winner;
}

function mayStart(): boolean {
  // Against another phone a role is enough here; firing, in contrast, needs a live connection.
  const hasRival = match.mode === "ai" || link.role() !== null;
  return !match.G && !match.ready && hasRival && engine.validFleet(match.ships);
}

function mayFire(): boolean {
  return isInBattle() && match.G?.turn === "me" && (match.mode === "ai" || link.isConnected());
}

/** Starts a new game, in which the fleet is placed first. */
function place(mode: Mode, fleet?: Match["ships"]): void {
  // A daily ignores the player's chosen level, so that everyone meets the same bot.
  match = newMatch(mode, day === null ? prefs().level : DAILY_LEVEL, fleet);
  page.begin();
  changed();
}

function playAgain(): void {
  if (match.mode === "net") phones.newGame();
  else place("ai");
}

function startBattle(): void {
  const { mode, ships, level, ready } = match;
  // A fleet that was already announced stays as it is, and a further press gives no feedback.
  if (ready) return;
  Tavrin.feedback(mayStart() ? "good" : "bad");
  // `mayStart` has checked the fleet already; the second check narrows `ships` from slots that may
  // be null to real ships.
  if (!mayStart() || !engine.validFleet(ships)) return;
  // No battle exists yet at this point. `phones` holds `begin` as a callback to start it.
  if (mode === "net") phones.announce(prefs().again);
  else {
    // The extra turn after a hit is off in a daily, whatever the player prefers.
    begin(
      engine.newGame(
        ships,
        engine.randomFleet(dayDraws(page)),
        level,
        day === null && prefs().again,
      ),
    );
  }
}

function begin(battle: Battle | NetBattle): void {
  // Must come before `changed`, because saving, drawing and the bot's plan all read `match.G`.
  match.G = battle;
  page.clock.start();
  changed();
}

function fire(cell: number): void {
  const { G } = match;
  if (!G || !mayFire()) return;
  // Out of turn nothing happens at all; the "bad" feedback is for a cell that can't be fired at,
  // such as one next to a wreck.
  if (!engine.canFire(G.foe, cell)) Tavrin.feedback("bad");
  else if (G.net) {
    Tavrin.feedback("tap");
    // The result is known only when the other phone replies, so `landed` isn't called here as it
    // is against the bot.
    phones.shoot(G, cell);
  } else {
    const shot = engine.playerFire(G, cell);
    // `landed` gives no vibration for a miss, so the player's own miss gets a light one here.
    if (shot?.result === "miss") Tavrin.haptic("tap");
    if (shot) landed("me", cell, shot.result);
  }
}

/** Shows a shot whose result is already in the battle, then continues the game. */
function landed(by: Side, cell: number, result: Result): void {
  const isMine = by === "me";
  const sounds = { sunk: "boom", hit: "hit", miss: isMine ? "place" : "tick" } as const;
  Tavrin.audio.sfx(sounds[result]);
  if (result !== "miss") Tavrin.haptic(isMine ? "success" : "warn");
  // Set before `changed`, so that the redrawn status line already has this result.
  match.told[by] = result;
  changed();
  view.shotFx(by, cell, result);
  // The winner is compared with the shooter, so only the shot that decided the battle finishes it.
  if (match.G?.winner === by) finish(match.G);
}

function changed(): void {
  ctx.save();
  render();
  bot.plan();
}

/** Counts the game immediately. The loser's result sheet also waits for the other phone's fleet. */
function finish(battle: Battle | NetBattle): void {
  const result = { ...settle(page, battle, link.peerName()), onAgain: playAgain };
  const seen = resultDelay(HIT_MS, battle.net ? MEETING_MS : 0);
  // The loser still has ships to discover on the other phone, while the winner has sunk them all
  // and needn't wait.
  const waitsForFleet = battle.net && battle.winner === "ai";
  void page.finish(result, waitsForFleet ? phones.fleetSeen(seen) : seen);
}

function render(): void {
  ctx.setStat("shots", match.G?.shots.me ?? 0);
  // The choices show only before a battle and never in a daily; otherwise badges tell what was
  // chosen.
  view.showTop(day === null && !match.G ? pickers() : badges());
  view.show();
}

const ruleText = (again: boolean) => t(again ? "hitAgain" : "oneShot");

function badges(): (HTMLElement | false)[] {
  const { G, mode, level } = match;
  const badge = (...parts: string[]) =>
    Tavrin.el("span", { class: "tv-badge", text: facts(...parts) });
  if (day !== null) return [dailyBadge(t("dailyBs"), day), badge(t("vsMedium"))];
  const rule = ruleText(G?.again === true);
  if (mode === "ai") return [badge(t("rival"), t(level), rule)];
  // while the other phone is out of reach, the status line says so instead
  return [badge(t("twoPhones"), rule), isInBattle() && link.isConnected() && link.statusBadge()];
}

function pickers(): (HTMLElement | false)[] {
  const isNet = match.mode === "net";
  const modes: { value: Mode; label: string }[] = [
    { value: "ai", label: t("vsAi") },
    { value: "net", label: t("twoPhones") },
  ];
  const levels = levelOptions();
  const rules = [true, false].map((value) => ({ value, label: ruleText(value) }));
  // The host's rule counts for both phones, so a guest can't set it, and the host can't after
  // announcing the fleet.
  const canSetRule = !isNet || (link.role() === "host" && !match.ready);
  // Entries that don't apply are false instead of an element. The mode switch stays in a phone
  // match even if the link is unavailable, so there is a way back.
  return [
    (isNet || link.isAvailable()) && ui.segmented(modes, match.mode, setMode),
    isNet
      ? link.rolePicker()
      : ui.segmented(levels, match.level, (level) => choose({ level }), t("difficulty")),
    isNet && link.statusBadge(),
    canSetRule && ui.segmented(rules, prefs().again, (again) => choose({ again })),
  ];
}

function choose(change: Parameters<typeof choices.keep>[0]): void {
  choices.keep(change);
  // Only the level is copied into the match. The rule is read from `prefs` when the battle starts,
  // and the placed ships stay.
  match.level = prefs().level;
}

function setMode(mode: Mode): void {
  if (mode === match.mode) return;
  // The link is closed before the new match replaces the one it serves.
  if (mode === "ai") link.close();
  place(mode, match.ships);
}

function snapshot() {
  const { mode, level, G } = match;
  // Against the bot there is nothing to store until the battle starts. A phone match supplies its
  // own fields, even before that.
  const own = mode === "net" ? phones.snapshot() : G && { level };
  if (!own || G?.winner) return null;
  return {
    v: 1,
    ...own,
    G,
    lastMe: lastShot(G, "me"),
    lastAi: lastShot(G, "ai"),
  };
}

function resume(saved: Fields): boolean {
  const isNet = saved.mode === "net" && day === null;
  // A phone battle isn't read here but by `phones.read`, as its stored form differs.
  const G = isNet ? null : engine.readBattle(saved.G);
  const kept = isNet ? phones.read(saved) : G && { G, level: G.level };
  // Returns before `match` is touched, so unusable data leaves the current match alone.
  if (saved.v !== 1 || !kept) return false;
  // The fleet comes from the restored battle if there is one, else from the saved slots, which
  // `newMatch` checks. The fields in `kept` then replace the defaults.
  const placed = newMatch(isNet ? "net" : "ai", prefs().level, G?.me.ships ?? saved.ships);
  match = { ...placed, ...kept };
  // `phones` reads the match through its callback, so the restored one must be in place first.
  if (isNet) phones.rejoin(saved);
  changed();
  return true;
}

ctx.stat("shots", t("shots"));
// Comes last, as the view, the bot and the phone link must exist before a game is resumed or
// started.
startPage(page, {
  view: view.root,
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  help: () => ({
    rules: [t("tutText1"), t("tutText2")],
    keys: [
      ["← ↑ → ↓", t("move")],
      ["Space / Enter", t("fireKey")],
      ["R", t("rotate")],
      ["X", t("randomFleet")],
      ["1 – 5", t("pickShip")],
    ],
  }),
  buttons: [
    {
      icon: "refresh",
      label: t("newMatch"),
      // Asks for confirmation only if a running battle would be lost.
      onClick: () => askFirst(isInBattle(), t("newMatch"), playAgain),
    },
  ],
  useKey: view.useKey,
  keyOptions: { repeats: isArrow },
  snapshot,
  resume,
  fresh: () => place("ai"),
});
