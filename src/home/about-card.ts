/*
 * Builds the card with facts and links about the app, taking texts, addresses and build data from
 * `Tavrin`. `aboutCard` lays out the rows, and small helpers make what stands at the end of a row:
 * a link, a badge or a button that opens a dialog. Everything is read when the card is built, so a
 * later change of language needs a new card.
 */
import { Tavrin } from "../core/tavrin";
import { itemRow, outLink } from "./pieces";
import { updateRow } from "./update-row";
import { openWelcome } from "./welcome";

/** The card about the app: what it is, its version, where to play it, its source and its licence. */
export function aboutCard(): HTMLElement {
  const { el, t, icon, addresses } = Tavrin;
  const privacy = Tavrin.plus ? "privacy-plus.html" : "privacy.html";
  return el("div", { class: "tv-card tv-card--tint" }, [
    el("div", { class: "tv-row tv-bold" }, [icon("info", 22), t("about")]),
    el("p", { class: "tv-dim tv-sm", text: t("aboutText") }),
    el("div", { class: "tv-list" }, [
      itemRow(t("whyName"), showButton(whyDialog)),
      itemRow(t("version"), version()),
      updateRow(),
      itemRow(
        t("waysToPlay"),
        el("div", { class: "tv-row" }, [
          outLink(addresses.web, t("playWeb")),
          outLink(addresses.android, t("playAndroid")),
        ]),
      ),
      itemRow(t("source"), outLink(addresses.source, repositoryName(addresses.source))),
      itemRow(t("issuesList"), issuesLink()),
      itemRow(t("privacy"), el("a", { href: privacy, text: t("privacyNone") })),
      itemRow(t("license"), el("span", { class: "tv-badge", text: "MIT" })),
      itemRow(t("showWelcome"), showButton(openWelcome)),
    ]),
  ]);
}

function issuesLink(): HTMLElement {
  const { issues } = Tavrin.addresses;
  // Drops only the scheme at the start, so the visible text begins with the host while the link
  // keeps the full address.
  const text = issues.replace(/^\w+:\/\//, "");
  // The `bdi` element keeps the address left to right, so that its slashes and dots stay in order
  // within right-to-left text.
  return outLink(issues, Tavrin.el("bdi", { dir: "ltr", text }));
}

/** The last part of an address, such as `tavrin`. */
const repositoryName = (address: string): string => address.replace(/.*\//, "");

/**
 * The click gives its feedback first and then runs the callback, which is all that differs between
 * the rows using this button.
 */
const showButton = (onShow: () => void): HTMLElement =>
  Tavrin.el("button", {
    class: "tv-btn tv-btn--sm",
    text: Tavrin.t("showBtn"),
    onclick() {
      Tavrin.feedback("tap");
      onShow();
    },
  });

function whyDialog(): void {
  const { el, t } = Tavrin;
  Tavrin.ui.modal({
    title: t("whyName"),
    closeButton: true,
    body: el("div", { class: "tv-col" }, [
      el("p", { text: t("whyText") }),
      el("p", { class: "tv-dim", text: t("whyText2") }),
    ]),
    actions: [{ label: t("done"), kind: "primary" }],
  });
}

/** The version with its release notes, the commit, and how old the build is. */
function version(): HTMLElement {
  const { el, t, commit, build, builtAt, addresses } = Tavrin;
  const number = Tavrin.num(Tavrin.version);
  // Only three plain numbers count as a release: "1.4.0" gets a link to its notes, while
  // "1.4.0-beta" gets a badge without one.
  const isReleased = /^\d+\.\d+\.\d+$/.test(Tavrin.version);
  // Uses the raw version, since the text from `num` is meant for display and may not match the
  // address.
  const notes = `${addresses.releaseNotes}v${Tavrin.version}`;
  const age = Tavrin.ago(builtAt);
  // The last two entries are `false` instead of an element when the commit or the age is empty,
  // which leaves out that part.
  return el("div", { class: "tv-version" }, [
    isReleased
      ? outLink(notes, number, "tv-badge tv-version__link")
      : el("span", { class: "tv-badge", text: number }),
    commit !== "" &&
      el("div", { class: "tv-version__build" }, [
        `${t("commitHash")} `,
        outLink(addresses.commit + commit, build, "tv-version__hash"),
      ]),
    age !== "" &&
      el("div", { class: "tv-version__age", title: Tavrin.exactDate(builtAt), text: age }),
  ]);
}
