/*
 * Runs battles between two pages of one browser context that act as two phones and talk over a
 * BroadcastChannel. twoPhones connects them with both fleets placed, startBoth begins a battle,
 * and fire waits for the turn before it shoots. In between, the tests drop messages, reload pages
 * or cut the connection, then check that both phones agree on the battle and on the coins.
 */
import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { pageTest } from "../../browser";
import {
  becomePhone,
  isConnected,
  loseMessages,
  openAir,
  playAgainApart,
  press,
} from "../../phones";
import { PAGE, placeRows, ROW_CELLS, tap } from "./seas";

/**
 * Waits until the text is visible and fails on a timeout, so a bare call serves as an assertion
 * too.
 */
const sees = (page: Page, text: string) => page.getByText(text).first().waitFor();

const coinsOf = (page: Page) => page.evaluate("Number(localStorage.getItem('tavrin.app.coins'))");

/**
 * Ends with the fleet in rows but the battle not begun, since "Start battle" is left to the
 * caller.
 */
async function take(page: Page, role: "Host" | "Join"): Promise<void> {
  await page.goto(PAGE);
  await press(page, "Two phones");
  await press(page, role);
  await placeRows(page);
}

/**
 * Several shots in a row from one phone work only while they hit, because a miss hands the turn
 * over and the wait would time out.
 */
async function fire(page: Page, cell: number): Promise<void> {
  await sees(page, "Your turn, fire");
  await tap(page, cell);
}

async function twoPhones(host: Page): Promise<Page[]> {
  const phones = [host, await host.context().newPage()];
  for (const [i, phone] of phones.entries()) {
    await becomePhone(phone, `phone ${i + 1}`);
    // Has to be registered before `take` loads the game, as init scripts run at the start of a
    // page load. It also applies to the reloads later on.
    await phone.addInitScript(() => {
      localStorage.setItem("tavrin.app.settings", '{"lang":"en"}');
      localStorage.setItem("tavrin.battleship.tutSeen", "true");
    });
    await take(phone, i === 0 ? "Host" : "Join");
  }
  // Waited for after the loop, because the host can't be connected until the guest has opened its
  // page as well.
  await Promise.all(phones.map(isConnected));
  return phones;
}

async function startBoth(phones: Page[]): Promise<void> {
  for (const phone of phones) await sees(phone, "Fleet ready");
  // The guest starts first and the host last, yet the host has the first shot. The copy is needed
  // because reverse works in place and would swap host and guest for the caller.
  for (const phone of phones.slice().reverse()) await press(phone, "Start battle");
  await sees(phones[0], "Your turn, fire");
}

pageTest(
  "a battle survives a lost shot, a lost reply and nonsense; each phone is paid once",
  {},
  async ({ page }) => {
    const phones = await twoPhones(page);
    const [host, guest] = phones;
    // Collects everything the guest sends and still passes it on. It must be in place before the
    // battle starts, or a fleet sent at that moment would go unnoticed.
    await guest.evaluate(`{
    const post = BroadcastChannel.prototype.postMessage;
    window.sent = "";
    BroadcastChannel.prototype.postMessage = function (signal) { sent += signal.data; post.call(this, signal); };
  }`);
    await startBoth(phones);
    // A shot with a number below zero, a state with a null in its list, and a game number that is
    // a string: the spread comes last, so "9" replaces the 0.
    await guest.evaluate(`[
    { t: "shot", n: -1, i: 0 },
    { t: "sync", ready: true, state: { out: [null], inn: 7 } },
    { t: "new", g: "9" },
  ].forEach((nonsense) => Tavrin.link.send({ g: 0, ...nonsense }))`);

    // The shot at 99 gets lost, and the host has to deliver it after its reload. Row 9 holds no
    // ship, so it misses and the guest may fire: 0 hits and keeps the turn, 98 misses and gives it
    // back.
    await loseMessages(host);
    await fire(host, 99);
    await sees(host, "Waiting for the answer");
    await host.reload();
    await fire(guest, 0);
    await fire(guest, 98);
    await sees(host, "Your turn, fire");
    // Matches if "reply" occurs and "len", a field of a ship, doesn't.
    assert.match(
      String(await guest.evaluate("sent")),
      /^(?!.*"len").*"reply"/,
      "no fleet was sent",
    );

    // This time the shot arrives and its answer is lost, so the guest knows of the hit before the
    // host does.
    await loseMessages(guest);
    await fire(host, ROW_CELLS[0]);
    await sees(guest, "Rival shot: Hit");
    await guest.reload();
    // Leaves out the first cell, which was hit before the reload.
    for (const cell of ROW_CELLS.slice(1)) await fire(host, cell);
    await sees(host, "Accuracy");
    await sees(guest, "Accuracy");
    assert.deepEqual(await Promise.all(phones.map(coinsOf)), [8, 3]);

    // the host has lost its game, and must not take the guest's old one for the next
    await take(host, "Host");
    // The button is back once the guest has left the finished battle for a new one.
    await guest.getByRole("button", { name: "Start battle" }).waitFor();
    await startBoth(phones);
    await fire(host, 0);
    await sees(guest, "Rival shot: Hit");
    assert.deepEqual(await Promise.all(phones.map(coinsOf)), [8, 3]);
  },
);

pageTest(
  "the winner is paid even if the last answer was lost and the loser has moved on",
  {},
  async ({ page }) => {
    const phones = await twoPhones(page);
    const [host, guest] = phones;
    // The loser moves on in two ways: by opening the game afresh, or by playing again while the
    // phones are apart.
    for (const [round, goOn] of [
      () => take(guest, "Join"),
      () => playAgainApart(guest, phones),
    ].entries()) {
      await startBoth(phones);
      for (const cell of ROW_CELLS.slice(1)) await fire(host, cell);
      await sees(host, "Your turn, fire");
      // Called right before the last shot, so the answers to the earlier hits still get through
      // and the one that ends the battle doesn't.
      await loseMessages(guest);
      await fire(host, ROW_CELLS[0]);
      await sees(guest, "Accuracy");
      await goOn();
      await sees(host, "You won");
      // Totals add up over the rounds: 8 and 3 after the first, 16 and 6 after the second. A
      // double or missing payment would show in either.
      assert.deepEqual(await Promise.all(phones.map(coinsOf)), [8 * (round + 1), 3 * (round + 1)]);
    }
    await startBoth(phones);
  },
);

pageTest(
  "the host's rule holds, and either phone begins a new game for both",
  {},
  async ({ page }) => {
    const phones = await twoPhones(page);
    const [host, guest] = phones;
    const air = await openAir(host);
    await press(host, "One shot a turn");
    for (const phone of [guest, host]) {
      await startBoth(phones);
      await fire(host, 0);
      // Cell 0 is a hit, which would keep the turn with the host under the usual rule. That the
      // guest may fire shows that the host's choice holds on both phones.
      await sees(guest, "Your turn, fire");
      // An ordinary click waits for the button to hold still over some frames, and a page in the
      // background gets none.
      await phone.getByLabel("New match").dispatchEvent("click");
      await press(phone, "Confirm");
    }
    await startBoth(phones);

    // an error replaces the text that says whose turn it is, and a tap on it tries again
    await air("not permitted");
    for (const phone of phones) {
      await sees(phone, "The nearby devices permission is off");
      assert.equal(await phone.getByText(/Your turn|Rival is aiming/).count(), 0);
    }
    await air("in reach");
    for (const phone of phones) await press(phone, "The nearby devices permission is off");
    await fire(host, 0);
  },
);

pageTest(
  "a fleet that is waiting for its battle stays ready if the other phone is games ahead, or still in one",
  {},
  async ({ page }) => {
    const phones = await twoPhones(page);
    const [host, guest] = phones;
    const air = await openAir(host);
    await startBoth(phones);
    await host.getByLabel("New match").dispatchEvent("click");
    await press(host, "Confirm");
    // In the first round the guest has gone on to a later game than the host, which starts anew.
    // In the second it is in the middle of a battle.
    for (const isInBattle of [false, true]) {
      if (isInBattle) {
        await fire(host, 0);
        await sees(guest, "Rival shot: Hit");
      }
      await air("out of reach");
      // Leaves the game first, so that it isn't running and can't save its session again after the
      // removal.
      await host.goto("index.html");
      await host.evaluate("localStorage.removeItem('tavrin.battleship.session')");
      await take(host, "Host");
      // The host gets ready while out of reach, so it is already waiting when the guest's older
      // state reaches it.
      await press(host, "Start battle");
      await air("in reach");
      await press(guest, "Start battle");
      await sees(host, "Your turn, fire");
    }
  },
);
