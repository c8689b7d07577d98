/*
 * Builds the parts of a profile page: a colour choice, version details, a list of games, a
 * comparison of two weeks, and a button that opens a welcome page. `profileSamples` is the way in,
 * and its `parts` makes everything anew at each call. The chosen colours come from
 * `Tavrin.state.settings`, while the other contents are fixed samples. The welcome page is not
 * among the returned parts: it is made at the click and laid over the whole document.
 */
import { Tavrin } from "../core/tavrin";
import { card, type Sample, say } from "./sample";

/**
 * Each id is used three times: as the `data-colors` value, as the visible name, and to find the
 * chosen swatch.
 */
const PALETTES = ["default", "paper", "slate", "forest", "rose", "contrast"];

function swatches(): HTMLElement {
  const { el } = Tavrin;
  // `||` also turns an empty setting into `default`. A setting that is not in `PALETTES` leaves
  // all swatches unpressed.
  const chosen = Tavrin.state.settings.colors || "default";
  const buttons = PALETTES.map((id) =>
    el("button", { class: "tv-swatch", "data-colors": id, "aria-pressed": String(id === chosen) }, [
      el("span", { class: "tv-swatch__chip" }, [
        el("span", { class: "tv-swatch__aa", text: "Aa" }),
        el("span", { class: "tv-swatch__dots" }, [el("i"), el("i")]),
      ]),
      el("span", { class: "tv-swatch__name", text: id }),
    ]),
  );
  return el("div", { class: "tv-item" }, [
    Tavrin.icon("palette", 22),
    el("div", { class: "tv-item__label", text: say("رنگ‌ها", "Colours") }),
    el("div", { class: "tv-swatches", role: "group" }, buttons),
  ]);
}

/**
 * All values are fixed. The links lead to `#profile`, so that a click changes only the address's
 * fragment and doesn't leave the page.
 */
function version(): HTMLElement {
  const { el } = Tavrin;
  return el("div", { class: "tv-item" }, [
    el("div", { class: "tv-item__label", text: say("نسخه", "Version") }),
    el("div", { class: "tv-version" }, [
      el("a", { class: "tv-badge tv-version__link", href: "#profile", text: "0.34.0" }),
      el("div", { class: "tv-version__build" }, [
        `${say("کامیت", "commit")} `,
        el("a", { class: "tv-version__hash", href: "#profile", text: "2f73392" }),
      ]),
      el("div", { class: "tv-version__age", text: say("۳ روز پیش", "3 days ago") }),
    ]),
  ]);
}

/**
 * The arrow at a row's end depends on the reading direction: `back` from right to left, otherwise
 * `forward`.
 */
function perGame(): HTMLElement {
  const { el, num } = Tavrin;
  // Nine rows with counts from 0 to 24 in steps of 3, so that zero is shown too.
  const rows = Array.from({ length: 9 }, (_, i) =>
    el("button", { class: "tv-pergame__row" }, [
      el("span", { class: "tv-pergame__icon", style: "background: var(--c-accent)" }),
      el("span", { class: "tv-grow" }, [
        el("b", { text: say("تخته‌نرد", "Backgammon") }),
        el("div", { class: "tv-item__hint", text: `${num(i * 3)} ${say("بار", "times")}` }),
      ]),
      el("span", { class: "tv-badge", text: say("۱۲ برد", "12 wins") }),
      Tavrin.icon(Tavrin.isRtl() ? "back" : "forward", 18),
    ]),
  );
  return card(el("div", { class: "tv-pergame" }, rows));
}

function week(): HTMLElement {
  const { el, num } = Tavrin;
  // The first heading is empty because it stands above the column of labels.
  const heads = ["", say("این هفته", "This week"), say("هفتهٔ پیش", "Last week")];
  const labels = [say("بازی", "Games"), say("برد", "Wins"), say("روز بازی", "Days played")];
  // `flatMap` gives one flat list of nine cells without row elements. Each label must therefore be
  // followed by this week's and then last week's number, in the order of `heads`. Games get 9 and
  // 14, days played 7 and 16.
  const rows = labels.flatMap((label, i) => [
    el("div", { class: "tv-week__l", text: label }),
    el("b", { text: num(9 - i) }),
    el("span", { class: "tv-dim", text: num(14 + i) }),
  ]);
  return card(
    el("div", { class: "tv-week" }, [
      ...heads.map((text) => el("div", { class: "tv-week__h", text })),
      ...rows,
    ]),
  );
}

/** Covers the page, as on the first start, until its button is tapped. */
function welcome(): void {
  const { el, mascot } = Tavrin;
  // The button inside refers to `layer` before it is assigned. That works because its handler runs
  // only at a click, when the whole tree exists.
  const layer = el("div", { class: "tv-welcome", role: "dialog", "aria-modal": "true" }, [
    el("div", { class: "tv-welcome__in tv-enter" }, [
      el("div", { class: "tv-welcome__art", html: mascot("fox", 148) }),
      el("h1", { text: say("خوش آمدی", "Welcome") }),
      el("p", {
        class: "tv-welcome__sub",
        text: say(
          "چند بازی کوچک که واقعاً تمامشان می‌کنی.",
          "A few small games that you can actually finish.",
        ),
      }),
      el("input", { class: "tv-field", "aria-label": "Name", placeholder: say("نام", "Name") }),
      el("div", { class: "tv-tut__dots" }, [
        el("i", { class: "tv-tut__dot tv-tut__dot--on" }),
        el("i", { class: "tv-tut__dot" }),
        el("i", { class: "tv-tut__dot" }),
      ]),
      el("div", { class: "tv-welcome__foot" }, [
        el("button", { class: "tv-btn", text: say("قبلی", "Back") }),
        el("button", {
          class: "tv-btn tv-btn--primary",
          text: say("بعدی", "Next"),
          // The only place in this code that takes the layer away; what was typed goes with it.
          onclick: () => layer.remove(),
        }),
      ]),
    ]),
  ]);
  // Added to the body and not to the sample, so it isn't confined to the sample's card. Each call
  // adds a layer of its own.
  document.body.append(layer);
}

export const profileSamples: Sample[] = [
  {
    title: "Profile",
    // `welcome` is handed over without being called, so the layer appears only after a click.
    parts: () => [
      card(Tavrin.el("div", { class: "tv-list" }, [swatches(), version()])),
      perGame(),
      week(),
      Tavrin.el("button", {
        id: "open-welcome",
        class: "tv-btn tv-btn--sm",
        text: say("خوشامد", "Welcome page"),
        onclick: welcome,
      }),
    ],
  },
];
