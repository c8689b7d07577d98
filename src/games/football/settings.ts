/*
 * Keeps the player's choice of goals to win and formation, supplies them as options for new
 * matches, and shows the dialog that changes them. Each choice is stored first and then applied to
 * the running match as far as its state allows; otherwise a note appears in the dialog. The dialog
 * changes the page's match object directly, so `field.changed()` has to follow each change.
 */
import { Tavrin } from "../../core/tavrin";
import type { Flicking } from "../../game-kit/frames/flick/flick-parts";
import { makeChoices } from "../../game-kit/page/choices";
import type { GamePage } from "../../game-kit/page/page";
import { caption } from "../../game-kit/panels/choice-dialog";
import { openSettings, settingRow } from "../../game-kit/panels/settings";
import type { Sides } from "../../game-kit/panels/two-sides";
import { type Match, readWinTo, WIN_TO } from "./match";
import { FORM_IDS, FORMS, type FormId, L, lineup, readForm } from "./pitch";
import type { texts } from "./texts";

/** What the settings need from the page. */
interface Field {
  current(): Flicking<Match>;
  isAtRest(): boolean;
  changed(): void;
}

/** An icon of the player's half, with the player's goal at the bottom. */
function formIcon(id: FormId): HTMLElement {
  // Formations use the coordinates of the whole pitch, so half its length is taken off: the keeper
  // at y 164 lands at 76.5 in a half that is 87.5 high.
  const dots = FORMS[id].base.map(([x, y]) => `<circle cx="${x}" cy="${y - L / 2}" r="7.5"/>`);
  const html = `
    <svg viewBox="-4 -4 108 104.5" width="40" height="36" fill="currentColor" aria-hidden="true">
      <path d="M0 0h100v87.5H0zM34 87.5v9h32v-9" fill="none" stroke="currentColor" stroke-width="3"
        opacity=".35"/>${dots.join("")}
    </svg>`;
  return Tavrin.el("span", { class: "fb-form", html });
}

/** The settings for goals and formation. They apply to the current match as soon as that is fair. */
export function makeSettings({ ctx, t }: GamePage<keyof typeof texts.en>) {
  const { num, ui } = Tavrin;

  // Both readers turn an unknown value into a default: 3 goals, and the 2-2 formation.
  const choices = makeChoices<{ winTo: number; form: FormId }>(ctx, {
    winTo: readWinTo,
    form: readForm,
  });
  const prefs = choices.last;

  /** Options for a new match. The bot always uses the first formation. */
  function options({ mode }: Sides): { winTo: number; form: FormId[] } {
    const { winTo, form } = prefs();
    // Indexed by team. Without a bot, both teams get the same formation.
    return { winTo, form: [form, mode === "bot" ? FORM_IDS[0] : form] };
  }

  function showGear(field: Field): void {
    const play = field.current();
    const { M } = play;
    const goalsNote = caption("");
    const formNote = caption("");

    function applyGoals(): void {
      const { winTo } = prefs();
      // The new target must be above both scores, or a team would already have reached it without
      // being declared the winner. At 3-1, a change from 5 to 3 is stored, but this match goes on
      // to 5.
      if (winTo !== M.winTo && M.winner < 0 && Math.max(...M.score) < winTo) {
        M.winTo = winTo;
        field.changed();
      }
      goalsNote.textContent = winTo === M.winTo ? "" : t("fbNext");
    }

    function setGoals(winTo: number): void {
      choices.keep({ winTo });
      applyGoals();
    }

    function setForm(form: FormId): void {
      choices.keep({ form });
      if (M.winner >= 0) return;
      // `turns` rises only when a flick is resolved, so it is still 0 while the first one is
      // moving. Without the second test, the discs would be lined up anew in the middle of that
      // flick.
      const isUnplayed = M.turns === 0 && field.isAtRest();
      M.form = options(play).form;
      // Keeps the same team kicking off. In a match under way the discs stay put, and the new
      // formation is used at the next line-up after a goal.
      if (isUnplayed) M.b = lineup(M.turn, M.form);
      formNote.textContent = isUnplayed ? "" : t("fbNextKick");
      field.changed();
    }

    const goals = WIN_TO.map((value) => ({ value, label: num(value) }));
    const forms = FORM_IDS.map((value) => ({ value, node: formIcon(value), title: num(value) }));
    const formChoice = ui.segmented(forms, prefs().form, setForm, t("fbForm"));
    formChoice.classList.add("fb-forms");
    // Also run on opening, so that the note is there at once if the match has another target than
    // the stored choice.
    applyGoals();
    openSettings(
      [
        settingRow(t("fbGoals"), ui.segmented(goals, prefs().winTo, setGoals, t("fbGoals"))),
        settingRow(t("fbForm"), formChoice),
      ],
      Tavrin.el("div", { role: "status" }, [goalsNote, formNote]),
    );
  }

  return { options, showGear };
}
