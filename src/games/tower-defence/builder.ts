/*
 * Lets the player spend gold on the map. Taps come from the pointer or from the arrow-key cursor
 * and end in the same `onTap`, which opens a tower's panel, builds the armed kind or explains why
 * it can't. All parts share one `hand` object that is changed in place and handed to the caller,
 * so a change shows once `redraw` is called. The battle is fetched through `battle()` when needed,
 * because a new game may have replaced it.
 */
import { Tavrin } from "../../core/tavrin";
import type { DialogHandle } from "../../core/ui/dialogs";
import { replay } from "../../game-kit/boards/replay";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowTarget } from "../../game-kit/input/arrows";
import type { GamePage } from "../../game-kit/page/page";
import { makeTimer } from "../../game-kit/time/timer";
import type { Battle, Tower } from "./battle";
import { makeDock } from "./dock";
import type { TdEngine } from "./engine";
import { type Cell, GH, GW } from "./path";
import { readTaps } from "./taps";
import type { texts } from "./texts";
import { showTowerPanel } from "./tower-panel";
import { type Kind, TOWERS } from "./towers";
import type { Hand, MapView } from "./view";

const NOTE_MS = 2600;

export interface BuilderGame {
  battle(): Battle;
  /** Called when the hand has changed. */
  redraw(): void;
  /** Called when a tower was built, upgraded or sold. */
  onChange(): void;
}

/** Building, upgrading and selling: the dock, taps on the map, a tower's panel, and short messages. */
export function makeBuilder(
  { ctx, t }: GamePage<keyof typeof texts.en>,
  engine: TdEngine,
  view: MapView,
  { battle, redraw, onChange }: BuilderGame,
) {
  const { el, num, audio } = Tavrin;
  const hand: Hand = { armed: null, buildCell: null, cursor: null, selected: null };
  const note = el("p", { class: "td-note", role: "status" });
  const noteTimer = makeTimer();
  let panel: DialogHandle | null = null;

  // Pressing the armed kind again disarms it.
  const dock = makeDock(t, (kind) => {
    arm(kind === hand.armed ? null : kind);
    Tavrin.feedback("select");
  });

  // The single way to change the armed kind: it also drops the previewed cell, which belonged to
  // the old kind, and keeps the dock's pressed button in step.
  function arm(kind: Kind | null): void {
    hand.armed = kind;
    hand.buildCell = null;
    dock.show(battle(), kind);
    redraw();
  }

  function say(text: string): void {
    note.textContent = text;
    noteTimer.after(NOTE_MS, () => {
      note.textContent = "";
    });
  }

  /** Gives feedback on a purchase, or says how much gold there is and how much it takes. */
  function answer(isBought: boolean, price: number): void {
    if (isBought) {
      audio.sfx("build");
      Tavrin.haptic("success");
      onChange();
      return;
    }
    // The price was not met, so the gold counter flashes, if the page has one, and the note gives
    // both amounts.
    const counter = ctx.statNode("money")?.parentElement;
    Tavrin.feedback("bad");
    if (counter) replay(counter, "td-flash");
    say(t("needGold", { have: num(battle().money), need: num(price) }));
  }

  function onTap({ r, c }: Cell): void {
    const S = battle();
    // The order of these checks matters. A tower opens its panel even while a kind is armed, and a
    // cell that can't be built on says so whether or not a kind is armed.
    const tower = engine.towerAt(S, r, c);
    if (S.over) return;
    if (tower) openPanel(S, tower);
    else if (!engine.canBuild(S, r, c)) say(t("cantBuild"));
    else if (hand.armed) {
      hand.buildCell = null;
      answer(engine.build(S, r, c, hand.armed) !== null, TOWERS[hand.armed].cost);
    } else {
      audio.sfx("tap");
      say(t("pickTower"));
      replay(dock.root, "tv-pulse");
    }
  }

  function openPanel(S: Battle, tower: Tower): void {
    // The panel can stay open while the battle goes on, so selling and upgrading first check that
    // the tower is still there and that the battle isn't over.
    const isStanding = () => !battle().over && battle().towers.includes(tower);
    // The old panel is closed before the new tower is selected, as its `onClose` may clear the
    // selection.
    panel?.close();
    hand.selected = tower;
    arm(null);
    panel = showTowerPanel(t, tower, {
      saleValue: engine.sellValue(S, tower),
      onSell() {
        if (!isStanding()) return;
        engine.sell(S, tower);
        audio.sfx("coin");
        onChange();
      },
      onUpgrade(price) {
        if (isStanding()) answer(engine.upgrade(S, tower), price);
      },
      onClose() {
        // Leaves the selection alone if another tower has been selected in the meantime.
        if (hand.selected === tower) hand.selected = null;
        redraw();
      },
    });
  }

  // Starts in the middle of the map. If rows had 10 cells, index 23 would be row 2, column 3.
  let place = GW * Math.floor(GH / 2) + Math.floor(GW / 2); // index of the cursor's cell, row by row
  const cellAt = (at: number): Cell => ({ r: Math.floor(at / GW), c: at % GW });
  const cursor = makeArrowCursor({
    move(event, wasHidden) {
      // The first arrow key only brings the cursor into view, and later ones move it.
      if (!wasHidden) place = arrowTarget(event, place, GW, { height: GH });
    },
    onTap: () => onTap(cellAt(place)),
    redraw() {
      hand.cursor = cursor.isShown() ? cellAt(place) : null;
      redraw();
    },
  });
  view.board.canvas.addEventListener("pointerdown", cursor.hide);

  readTaps(view, {
    isArmed: () => hand.armed !== null,
    onPreview(cell) {
      // Redraws only when the previewed cell changes. With `?.`, two nulls also count as equal, so
      // a pointer that stays off the map causes no redraws.
      if (!hand.armed || (cell?.r === hand.buildCell?.r && cell?.c === hand.buildCell?.c)) return;
      hand.buildCell = cell;
      redraw();
    },
    onTap,
  });

  return {
    hand,
    parts: [dock.root, note],
    useKey: cursor.useKey,
    /** Updates the dock for the current gold, and deselects a kind that has become too expensive. */
    refresh(): void {
      // `arm` updates the dock itself, so `show` is needed only in the other case.
      if (hand.armed && battle().money < TOWERS[hand.armed].cost) arm(null);
      else dock.show(battle(), hand.armed);
    },
    /** Called when a game ends or begins. */
    reset(): void {
      // `arm` comes last, since it redraws and must find the selection already cleared. It also
      // reads `battle()`, which therefore has to be available by now.
      panel?.close();
      hand.selected = null;
      arm(null);
    },
  };
}
