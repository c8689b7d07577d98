/*
 * Plays battleship against the bot, from placing the fleet to the payout, and a daily across a
 * reload. Cells are numbered row by row from 0 to 99, so 38 is row 3, column 8. The tests read the
 * saved battle to learn where the bot's ships lie and who has fired.
 */
import assert from "node:assert/strict";
import { rng } from "../../../src/core/random";
import type { Battle } from "../../../src/games/battleship/battle";
import { cellsOf, randomFleet } from "../../../src/games/battleship/fleet";
import { pageTest, type Visit } from "../../browser";
import { earned, pressKeys } from "../matches";
import { PAGE, placeRows, tap } from "./seas";

const PLAYER = { lang: "en", clock: true, width: 360, height: 640 } as const;

const battleOf = async ({ stored }: Visit, slot = "session") =>
  ((await stored(`battleship.${slot}`)) as { G: Battle }).G;

pageTest(
  "a fleet is placed by taps, tray and keys, and sinks the hard bot's without a loss",
  { ...PLAYER, stored: { "battleship.prefs": { level: "hard", again: "yes" } } },
  async (visit) => {
    const { page, clock } = visit;
    const start = page.getByRole("button", { name: "Start battle" });
    await visit.open(PAGE);
    // Five cells from 38 would run past column 9, so the ship lies on 35 to 39. A ship from 44
    // would then lie right below it.
    await tap(page, 38, 44); // the first ship is moved back from the edge, the second touches it
    await page.getByText("It does not fit here").waitFor();
    await page.getByRole("button", { name: "Rotate" }).click();
    // Upright from 92 a ship of four would leave the board, so it moves up to 62, 72, 82, 92. The
    // second tap on 0 lays the next ship flat, on 0, 1, 2.
    await tap(page, 92, 0, 0); // the first stands upright, the second gets turned
    await page.getByRole("button", { name: "2-cell ship" }).click();
    await tap(page, 99);
    // The ship of two was taken from the tray out of turn, so one of three cells is still missing.
    assert(await start.isDisabled());
    await pressKeys(visit, "ArrowDown", "ArrowRight", "Enter");
    await start.click();
    const { me, foe } = await battleOf(visit);
    assert.deepEqual(
      me.ships.map((ship) => cellsOf(ship).join()),
      ["35,36,37,38,39", "62,72,82,92", "0,1,2", "55,56,57", "98,99"],
    );

    // Every shot hits, and a hit keeps the turn, so the bot never gets to fire: hence 100% and the
    // award for an intact fleet.
    await tap(page, ...foe.ships.flatMap(cellsOf));
    await clock.until(page.getByText("100%"));
    assert.deepEqual(await earned(visit, "bs"), {
      coins: 18,
      awards: ["bs-hard", "bs-intact", "bs-win"],
    });
    assert.equal(await visit.stored("battleship.session"), null);
  },
);

pageTest(
  "a daily has the day's fleet and one shot a turn; its bot fires after a reload",
  PLAYER,
  async (visit) => {
    const day = "2026-11-20";
    // The same seed gives the same fleet, so the test can work out the day's ships without asking
    // the page.
    const fleet = randomFleet(rng(`tavrin|battleship|${day}`));
    await visit.open(`${PAGE}?daily=${day}`);
    await placeRows(visit.page);
    await pressKeys(visit, "Enter", "Space"); // the battle starts; no cell is marked to fire at
    // Taps all cells of one ship in a row, but the log below has a single "me": after the first
    // shot the turn is over, even on a hit.
    await tap(visit.page, ...cellsOf(fleet[0]));
    await visit.open(`${PAGE}?daily=${day}`);
    await visit.clock.run(700);
    const { foe, log } = await battleOf(visit, `session.daily.${day}`);
    assert.deepEqual(foe.ships, fleet);
    assert.equal(log[0].i, cellsOf(fleet[0])[0]);
    assert.deepEqual(
      log.map(({ by }) => by),
      ["me", "ai"],
    );
  },
);
