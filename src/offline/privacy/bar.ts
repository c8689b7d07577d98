/*
 * Adapts the top bar of a privacy page to the player's language when the script loads, and makes
 * its back control return through the history if the player came from the app. The elements must
 * already be in the document by then; one that is absent is skipped.
 */
import type { ByLang, Lang } from "../../core/language/locale";
import { pageLang } from "./language";

const TITLES: ByLang<string> = {
  fa: "حریم خصوصی",
  en: "Privacy",
  zh: "隐私",
  de: "Datenschutz",
  es: "Privacidad",
  pl: "Prywatność",
  fr: "Confidentialité",
  ar: "الخصوصية",
  hi: "निजता",
};

/** Whether the player came from this app: then going back is faster than loading the home page. */
function cameFromApp(): boolean {
  try {
    // Without a referrer this is new URL(""), which throws, so the answer is false. The history
    // must also hold an earlier entry to go back to.
    return new URL(document.referrer).origin === location.origin && history.length > 1;
  } catch {
    return false;
  }
}

const at = (id: string) => document.getElementById(id);
const lang = pageLang();
// Persian and Arabic keep the direction and the arrow of the markup; other languages get a
// left-to-right bar with an arrow pointing left.
if (lang !== "fa" && lang !== "ar") {
  at("bar")?.setAttribute("dir", "ltr");
  at("backPath")?.setAttribute("d", "m15.2 5-7 7 7 7");
}
const title = at("barTitle");
// pageLang() returns any stored string, so the cast proves nothing at run time, and a code without
// a title gets the English one.
if (title) title.textContent = TITLES[lang as Lang] ?? TITLES.en;
at("back")?.addEventListener("click", (event) => {
  if (!cameFromApp()) return;
  // Without this, the control's own navigation would run as well as the step back.
  event.preventDefault();
  history.back();
});
