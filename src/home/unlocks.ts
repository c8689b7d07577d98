import { Tavrin } from "../core/tavrin";
import { saveSettings } from "./settings";

/** An item that coins buy on the home page. At a price of 0 it belongs to everyone. */
export interface Unlock {
  key: string;
  name: string; // text key
  price: number;
}

export interface Palette extends Unlock {
  color: string;
}

export const MASCOTS: readonly Unlock[] = [
  { key: "fox", name: "fox", price: 0 },
  { key: "owl", name: "owl", price: 120 },
  { key: "cat", name: "cat", price: 200 },
  { key: "bear", name: "bear", price: 320 },
];

/** Menu palettes, which only colour the home page. */
export const PALETTES: readonly Palette[] = [
  { key: "default", name: "defaultPalette", color: "#E07A5F", price: 0 },
  { key: "sea", name: "sea", color: "#4E93A8", price: 150 },
  { key: "sunset", name: "sunset", color: "#C96A9B", price: 250 },
  { key: "forest", name: "forest", color: "#6E9E63", price: 200 },
];

/** The key of the character that the player chose. */
export const chosenMascot = (): string => Tavrin.state.settings.mascot || "fox";

/** The key of the menu palette that the player chose. */
export const chosenPalette = (): string => Tavrin.state.settings.palette || "default";

/** Applies the chosen menu palette to the whole page. */
export function applyPalette(): void {
  const chosen = PALETTES.find(({ key }) => key === chosenPalette());
  const { color } = chosen ?? (PALETTES[0] as Palette);
  const { style } = document.documentElement;
  style.setProperty("--c-accent", color);
  style.setProperty("--c-accent-soft", Tavrin.alpha(color, 0.16));
  const onLight = Tavrin.textOnLight(color);
  const onDark = Tavrin.textOnDark(color);
  style.setProperty("--c-accent-text", `var(--light, ${onLight}) var(--dark, ${onDark})`);
}

/** Whether an item of the shop belongs to the player: `entry` is "mascot.owl" or "palette.sea". */
export const owns = (entry: string, { price }: Unlock): boolean =>
  price === 0 || Tavrin.state.unlocks.includes(entry);

/** Adds an item to those that the player owns. */
export function unlock(entry: string): void {
  saveUnlocks([...Tavrin.state.unlocks.filter((other) => other !== entry), entry]);
}

function saveUnlocks(unlocks: string[]): void {
  Tavrin.state.unlocks = unlocks;
  Tavrin.store.set("unlocks", unlocks);
}

/**
 * Gives the player a free character in the welcome. They may change their mind, but of the characters
 * they haven't bought, they only keep the last.
 */
export function giveMascot(item: Unlock): void {
  const gift = Tavrin.store.get<string | null>("mascotGift");
  if (gift && gift !== item.key) {
    saveUnlocks(Tavrin.state.unlocks.filter((entry) => entry !== `mascot.${gift}`));
  }
  if (!owns(`mascot.${item.key}`, item)) {
    unlock(`mascot.${item.key}`);
    Tavrin.store.set("mascotGift", item.key);
  }
  saveSettings({ mascot: item.key });
}
