/**
 * Opens windows that act as phones with the store edition, and controls the games service that they
 * share. Two of them can play a two-phone game with each other: one hosts it, the other joins.
 */
import { Tavrin } from "../core/tavrin";
import { changeService, readService, type Service } from "./games-service";
import { type Air, changeAir, readAir } from "./nearby";
import { phoneStorage } from "./phone-storage";

const { el, ui } = Tavrin;

const AIR: Record<string, Air> = {
  "in reach": "in reach",
  "out of reach": "out of reach",
  "Bluetooth off": "bluetooth",
  "not permitted": "permission",
};
const PHONES = ["phone 1", "phone 2"];
const SIZE = { width: 390, height: 844 };

/** Saves that the service may hold. The app must reject the last two. */
const SAVES: Record<string, string | null> = {
  none: null,
  "a save": '{"v":1,"keys":{"tavrin.app.coins":"5000","tavrin.app.welcomeSeen":"true"}}',
  broken: "{",
  "too new": '{"v":2,"keys":{"tavrin.app.coins":"5000"}}',
};

function openPhone(name: string, place: number): void {
  const { width, height } = SIZE;
  const features = `popup,width=${width},height=${height},left=${place * (width + 20)},top=0`;
  window.open("../index.html", name, features);
}

const button = (text: string, onclick: () => void) =>
  el("button", { class: "tv-btn", type: "button", text, onclick });

const row = (title: string, parts: HTMLElement[]) =>
  el("section", { class: "tv-card tv-col" }, [el("h2", { text: title }), ...parts]);

/** A control that sets one field of the service. */
function choice<K extends keyof Service>(field: K, values: Record<string, Service[K]>) {
  const options = Object.keys(values).map((label) => ({ label, value: values[label] }));
  return ui.segmented(options, readService()[field], (value) => changeService({ [field]: value }));
}

Tavrin.boot({});
Tavrin.$("#app")?.append(
  el("div", { class: "tv-page" }, [
    ...PHONES.map((name, i) =>
      row(name, [
        button("Open", () => openPhone(name, i)),
        button("Erase its storage", () => phoneStorage(name).clear()),
      ]),
    ),
    row("Nearby devices", [
      ui.segmented(
        Object.entries(AIR).map(([label, value]) => ({ label, value })),
        readAir(),
        changeAir,
      ),
    ]),
    row("Games service", [
      choice("signedIn", { "signed in": true, "signed out": false }),
      choice("answers", { fast: "fast", slowly: "slowly", "with errors": "with errors" }),
      choice("save", SAVES),
    ]),
  ]),
);
