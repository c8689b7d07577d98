import { pageLang } from "./language";

/** Moves the English text to the top, unless the app's language is Persian. */
const main = document.querySelector("main");
const english = main?.querySelector("section[lang=en]");
const rule = main?.querySelector("hr");
if (main && english && rule && pageLang() !== "fa") {
  main.insertBefore(rule, main.firstChild);
  main.insertBefore(english, main.firstChild);
}
