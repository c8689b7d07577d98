import assert from "node:assert/strict";
import type { Page } from "playwright-core";
import { digest } from "../../../src/games/tanks/agreement";
import { pageTest } from "../../browser";
import { setHidden } from "../../hidden";
import {
  isConnected,
  loseMessages,
  openAir,
  openOnPhone,
  playAgainApart,
  press,
  stored,
} from "../../phones";

async function take(page: Page, role: "Host" | "Join"): Promise<void> {
  await page.getByLabel("New match").dispatchEvent("click");
  await page.getByRole("tab", { name: "Two phones" }).dispatchEvent("click");
  await press(page, "Start");
  await press(page, role);
}

async function pair(host: Page): Promise<Page[]> {
  const phones = [host, await host.context().newPage()];
  for (const [seat, phone] of phones.entries()) {
    await openOnPhone(phone, `phone ${seat + 1}`, "tanks");
    await take(phone, seat === 0 ? "Host" : "Join");
  }
  await Promise.all(phones.map(isConnected));
  return phones;
}

async function play(page: Page, ...keys: string[]): Promise<void> {
  await page.getByText("Your turn —").waitFor();
  await page.locator(".tv-scrim").waitFor({ state: "detached" });
  for (const key of keys) await page.keyboard.press(key);
}

/** Repeats a check until it holds. */
async function until(holds: () => Promise<boolean>): Promise<void> {
  for (let tries = 0; !(await holds()); tries++) assert.ok(tries < 20_000, "it never came");
}

/** Waits until both phones have stored the same match after `shots` shots, and returns it. */
async function agreed(phones: Page[], shots: number) {
  const matches = () =>
    Promise.all(phones.map(async (p) => (await stored(p, "tanks.session"))?.g.M));
  await until(async () => {
    const [a, b] = await matches();
    return a?.n === shots && b?.n === shots && digest(a) === digest(b);
  });
  return (await matches())[0];
}

pageTest("two phones agree despite lost, cut off and falsified turns", {}, async (visit) => {
  const phones = await pair(visit.page);
  const [host, guest] = phones;
  const dealt = await agreed(phones, 0);

  // the guest sees the host aim
  const picture = () => guest.locator("canvas").evaluate((c: HTMLCanvasElement) => c.toDataURL());
  await guest.getByText("Rival is aiming").waitFor();
  await play(host);
  const before = await picture();
  await play(host, "Shift+ArrowUp");
  await until(async () => (await picture()) !== before);

  // steps and weapon are sent with the shot; it is never too steep in both directions
  await play(host, ",", ".", "Tab", "Space");
  const first = await agreed(phones, 1);
  assert.ok(first.moves[0] < dealt.moves[0] && first.ammo[0].heavy === 1);

  // the link breaks on the guest's turn, and both try again
  const air = await openAir(guest);
  await air("Bluetooth off");
  await guest.getByText("Your turn", { exact: true }).waitFor();
  await air("in reach");
  for (const phone of phones) await press(phone, "Bluetooth is off");

  // the shooter's page is closed with its shot in the air
  await play(guest);
  await setHidden(guest, true);
  await play(guest, "Space");
  await guest.reload();
  await agreed(phones, 2);

  // the other phone restarts and loses a turn while the shooter's shot is still in the air
  await play(host);
  for (const phone of phones) await setHidden(phone, true);
  await play(host, "Space");
  await guest.reload();
  await until(async () => (await stored(guest, "tanks.session"))?.g.M.n === 3);
  await setHidden(host, false);
  await agreed(phones, 3);

  // if a turn is altered on its way, the host's match counts
  for (const [i, shooter] of [guest, host].entries()) {
    await shooter.evaluate(`{
      const { send } = Tavrin.link;
      Tavrin.link.send = (payload) => send(payload.t === "turn" ? { ...payload, arm: "dirt" } : payload);
    }`);
    await play(shooter, "Space");
    const { ammo } = await agreed(phones, 4 + i);
    assert.equal(ammo[1 - i].dirt, shooter === guest ? 0 : 1);
  }
});

pageTest("a match between two phones is paid once, and so is the next", {}, async (visit) => {
  const phones = await pair(visit.page);
  const [host, guest] = phones;
  const coins = () => Promise.all(phones.map((phone) => stored(phone, "app.coins")));

  async function playOut(): Promise<void> {
    for (let shot = 0; shot < 20; shot++) await play(phones[shot % 2], "Space");
    for (const phone of phones) await phone.getByText("Best shot").waitFor();
  }

  await agreed(phones, 0);
  await playOut();
  assert.deepEqual(await coins(), [6, 6]);

  // the host leaves and joins again: a new match replaces the guest's old one
  await host.reload();
  await take(host, "Host");
  await guest.getByText("Best shot").waitFor({ state: "detached" });
  assert.deepEqual(await coins(), [6, 6]);
  await agreed(phones, 0);
  await playOut();
  assert.deepEqual(await coins(), [12, 12]);
});

pageTest("a match whose last shot was lost is paid on both phones", {}, async (visit) => {
  const phones = await pair(visit.page);
  const guest = phones[1];
  const goHome = async () => {
    await guest.reload();
    await take(guest, "Join");
  };
  const ways = [goHome, () => playAgainApart(guest, phones)];
  for (const [round, goOn] of ways.entries()) {
    await agreed(phones, 0);
    for (let shot = 0; shot < 19; shot++) await play(phones[shot % 2], "Space");
    await guest.getByText("Your turn —").waitFor();
    await loseMessages(guest);
    await play(guest, "Space");
    await guest.getByText("Best shot").waitFor();
    await goOn();
    for (const phone of phones) {
      await until(async () => (await stored(phone, "app.coins")) === 6 * (round + 1));
    }
  }
  await agreed(phones, 0);
});
