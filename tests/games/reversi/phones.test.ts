import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { pageTest } from "../../browser";
import {
  isConnected,
  loseMessages,
  openAir,
  openOnPhone,
  playAgainApart,
  press,
  stored,
} from "../../phones";
import { SHORT_GAME, tap } from "./board";

const PAGE = "games/reversi/index.html";

/** A game in which Black plays the last two moves, because White must pass. */
const ENDED_BY_TWO = [19, 34, 41, 21, 37, 42, 50, 10, 1, 49, 56, 14];

const openPhone = (page: Page, name: string) => openOnPhone(page, name, "reversi");

async function take(page: Page, role: "Host" | "Join"): Promise<void> {
  await press(page, "Two phones");
  await press(page, role);
}

/** Waits until the phone shows this many moves of the short game. */
const sees = (page: Page, moves: number) =>
  page.waitForFunction(
    (total) => {
      const scores = Array.from(document.querySelectorAll(".rv-player__score"));
      return scores.reduce((sum, { textContent }) => sum + Number(textContent), 0) === total;
    },
    moves + 4,
    { polling: 50 }, // a page in the background gets no animation frames
  );

/** Plays the short game. The phone that isn't on turn taps as well, which must do nothing. */
async function play(
  [host, guest]: Page[],
  afterMove?: (move: number, mover: Page, other: Page) => Promise<void>,
): Promise<void> {
  for (let move = 0; move < SHORT_GAME.length; move++) {
    const [mover, other] = move % 2 ? [guest, host] : [host, guest];
    await sees(mover, move);
    await isConnected(mover);
    await tap(other, SHORT_GAME[move]);
    await tap(mover, SHORT_GAME[move]);
    await afterMove?.(move, mover, other);
  }
  await host.getByText("You won").waitFor();
  await guest.getByText("You lost").waitFor();
}

pageTest(
  "two phones play a match through drops and restarts, and are paid once",
  {},
  async (visit) => {
    const host = visit.page;
    const guest = await host.context().newPage();
    const phones = [host, guest];
    await openPhone(host, "phone 1");
    await openPhone(guest, "phone 2");
    await take(host, "Host");
    await take(guest, "Join");
    await Promise.all(phones.map(isConnected));

    const coins = () => Promise.all(phones.map((phone) => stored(phone, "app.coins")));

    const air = await openAir(host);
    await play(phones, async (move, mover, other) => {
      if (move === 1) {
        await air("Bluetooth off");
        for (const phone of phones) await phone.getByText("Bluetooth is off").waitFor();
        await air("in reach");
        await press(host, "Bluetooth is off");
        await press(guest, "Join");
      }
      if (move === 2) {
        await press(host, "Join"); // a mistake: the other role would start over
        await press(host, "Cancel");
      }
      if (move === 3) await other.reload(); // perhaps before the move arrives
      if (move === 5) await mover.reload();
    });
    assert.deepEqual(await coins(), [8, 3]);

    // the host leaves and joins again: a new match replaces the guest's old one
    await host.goto(PAGE);
    await take(host, "Host");
    await guest.getByText("You lost").waitFor({ state: "detached" });
    assert.deepEqual(await coins(), [8, 3]);

    // either phone can start a new match for both; the same moves again count as another match
    await sees(host, 0);
    await isConnected(host);
    await tap(host, SHORT_GAME[0]);
    await sees(guest, 1);
    await guest.getByLabel("New match").dispatchEvent("click");
    await press(guest, "Confirm");
    await sees(host, 0);
    await play(phones);
    assert.deepEqual(await coins(), [16, 6]);
  },
);

pageTest(
  "a match whose last moves were lost counts on both phones before the next one",
  {},
  async ({ page: host }) => {
    const guest = await host.context().newPage();
    const phones = [host, guest];
    await openPhone(host, "phone 1");
    await openPhone(guest, "phone 2");
    await take(host, "Host");
    await take(guest, "Join");
    const goHome = async () => {
      await host.goto(PAGE);
      await take(host, "Host");
    };
    const ways = [goHome, () => playAgainApart(host, phones)];
    for (const [round, goOn] of ways.entries()) {
      for (const [move, square] of ENDED_BY_TWO.entries()) {
        const mover = phones[move < 11 ? move % 2 : 0];
        await sees(mover, move);
        await isConnected(mover);
        if (move === 10) await loseMessages(host);
        await tap(mover, square);
      }
      await host.getByText("You won").waitFor();
      await goOn();
      await guest.getByText("You lost").waitFor();
      for (const phone of phones) await sees(phone, 0);
      const coins = await Promise.all(phones.map((phone) => stored(phone, "app.coins")));
      assert.deepEqual(coins, [8 * (round + 1), 3 * (round + 1)]);
    }
  },
);

pageTest("phones with different versions don't play", {}, async ({ page: host }) => {
  const guest = await host.context().newPage();
  await guest.route("**/version.js*", (route) => route.fulfill({ body: "var x;" }));
  await openPhone(host, "phone 1");
  await openPhone(guest, "phone 2");
  await take(host, "Host");
  await take(guest, "Join");
  for (const phone of [host, guest]) {
    await phone.getByText("The two phones run different versions; update both").waitFor();
  }
});
