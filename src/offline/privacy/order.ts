import { pageLang } from "./language";

/** Whoever does not read the app in Persian finds the English text first. */
const main = document.querySelector("main");
const english = main?.querySelector("section[lang=en]");
const rule = main?.querySelector("hr");
if (main && english && rule && pageLang() !== "fa") {
  main.insertBefore(rule, main.firstChild);
  main.insertBefore(english, main.firstChild);
}
