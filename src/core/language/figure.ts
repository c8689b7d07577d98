import { el } from "../dom";

/** Neither a space nor a letter that runs from the right; Persian and Arabic digits run from the left. */
const FIGURE = /^[^\s\u0590-\u065F\u066E-\u06EF\u06FA-\u08FF]+$/;

/**
 * Whether a text is one figure, such as 7–1, 5×9 or +6. A figure reads from the left on every page;
 * words and numbers side by side follow one another as the page runs. (`pair` keeps 9 / 7 in order.)
 */
export const isFigure = (text: string): boolean => FIGURE.test(text);

/** Shows a text in which a figure keeps its order, also between right-to-left words. */
export const figure = (text: string): HTMLElement =>
  el("span", { dir: isFigure(text) && "ltr", text });
