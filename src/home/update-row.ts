/*
 * Builds the row of the home page that looks for a new version and installs it. In the native app
 * it is just a link, and where updates aren't supported there is no row. Otherwise show() alone
 * decides what the note says and whether the update button is visible, while the click handlers
 * disable the buttons and change their labels.
 */
import type { UpdateResult } from "../core/device/updates";
import { Tavrin } from "../core/tavrin";
import { itemRow, outLink } from "./pieces";

/**
 * The Record type demands a text key for each UpdateResult, so a result added there doesn't
 * compile until it has a note here.
 */
const NOTES: Record<UpdateResult, string> = {
  new: "updNew",
  latest: "updLatest",
  failed: "updFailed",
  downloading: "updDownloading",
};

/** The row that checks for a new version; null where the page can't update itself. */
export function updateRow(): HTMLElement | null {
  const { el, t, updates } = Tavrin;
  // This comes before the test for support, so the native app gets its link whatever
  // updates.supported says.
  if (Tavrin.native) return apkUpdateRow();
  if (!updates.supported) return null;

  const note = el("div", { class: "tv-upd__note", role: "status" });
  const update = el("button", { class: "tv-btn tv-btn--primary tv-btn--sm", text: t("updateNow") });
  const check = el("button", { class: "tv-btn tv-btn--sm", text: t("updCheck") });

  // Without a result, the note is emptied and hidden, and so is the update button; "new" is the
  // one result that shows the button.
  function show(result?: UpdateResult): void {
    note.textContent = result ? t(NOTES[result]) : "";
    note.hidden = !result;
    update.hidden = result !== "new";
  }

  update.addEventListener("click", () => {
    Tavrin.feedback("tap");
    // Disabled before apply() runs, so that a second tap can't call it again.
    update.disabled = true;
    update.textContent = "…";
    updates.apply();
  });

  check.addEventListener("click", async () => {
    Tavrin.feedback("tap");
    check.disabled = true;
    check.textContent = t("updChecking");
    // Clears the previous result, so that an old note or update button doesn't stay while the
    // check is running.
    show();
    show(await updates.check());
    check.disabled = false;
    check.textContent = t("updCheck");
  });

  // If updates.worker is already set, the update is offered straight away, without a check.
  show(updates.worker ? "new" : undefined);
  return el("div", { class: "tv-item" }, [
    el("div", { class: "tv-item__label", text: t("updRow") }),
    el("div", { class: "tv-upd__btns" }, [update, check]),
    note,
  ]);
}

/** The native app can't update itself, so the row links to the latest release. */
const apkUpdateRow = (): HTMLElement =>
  itemRow(Tavrin.t("updRow"), outLink(Tavrin.addresses.latestRelease, Tavrin.t("updCheck")));
