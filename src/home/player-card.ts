import type { Cloud, CloudPlayer } from "../core/device/cloud";
import { Tavrin } from "../core/tavrin";
import { signInButton } from "./pieces";
import { NAME_LENGTH, saveProfile } from "./settings";
import { chosenMascot } from "./unlocks";

/** The card of the player: the character, the name and the country. */
export function playerCard(): HTMLElement {
  const { el, t, cloud } = Tavrin;
  const { profile } = Tavrin.state;
  const name = el("div", { class: "tv-bold" }, el("bdi", { text: profile.name || t("you") }));
  const under = el("div", { class: "tv-xs tv-faint", text: cloud ? "" : profile.uid });
  const nameInput = nameField(optional("name"));
  const country = countryList(profile.country);
  const save = () => saveProfile({ name: nameInput.value, country: country.value });
  nameInput.addEventListener("change", save);
  country.addEventListener("change", save);
  if (cloud) followPlayer(cloud, name, under, nameInput);
  return el("div", { class: "tv-card tv-col" }, [
    el("div", { class: "tv-row" }, [
      el("div", { html: Tavrin.mascot(chosenMascot(), 56) }),
      el("div", { class: "tv-grow" }, [name, under]),
    ]),
    nameInput,
    country,
  ]);
}

const optional = (key: string): string =>
  Tavrin.t("noted", { text: Tavrin.t(key), note: Tavrin.t("optional") });

/** A field with the player's name. The caller stores what is typed. */
export const nameField = (label: string): HTMLInputElement =>
  Tavrin.el("input", {
    class: "tv-field",
    type: "text",
    maxlength: NAME_LENGTH,
    autocomplete: "off",
    spellcheck: "false",
    enterkeyhint: "done",
    placeholder: label,
    "aria-label": label,
    value: Tavrin.state.profile.name,
  });

/** The menu of all regions. It includes the stored one even if only another version knows it. */
function countryList(stored: string): HTMLSelectElement {
  const { el } = Tavrin;
  const current = stored.toUpperCase();
  const regions = Tavrin.countries();
  if (current && !regions.some(({ code }) => code === current)) {
    regions.unshift({ code: current, name: current });
  }
  return el("select", { class: "tv-field", "aria-label": Tavrin.t("country") }, [
    el("option", { value: "", text: optional("country") }),
    ...regions.map(({ code, name }) =>
      el("option", {
        value: code,
        selected: code === current,
        text: `${Tavrin.flag(code)} ${name}`,
      }),
    ),
  ]);
}

/**
 * Keeps the card in step with the games service. In the league, others see the service's name for the
 * player, so it replaces the one typed here.
 */
function followPlayer(
  cloud: Cloud,
  name: HTMLElement,
  line: HTMLElement,
  nameInput: HTMLElement,
): void {
  const { t } = Tavrin;

  function showPlay(player: CloudPlayer): void {
    const named = player.authenticated && Boolean(player.name);
    nameInput.hidden = named;
    if (named) name.textContent = player.name ?? "";
    line.textContent = player.authenticated ? t("playIn", { name: player.name ?? "" }) : "";
    if (player.authenticated) return;
    const signIn = () => cloud.signIn().then(showPlay);
    line.append(`${t("playOut")} `, signInButton("tv-btn--sm", signIn));
  }

  cloud.ready.then(() => showPlay(cloud.player));
}
