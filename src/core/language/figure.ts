import { el } from "../dom";

/** No spaces or right-to-left letters. Persian and Arabic digits run from left to right. */
const FIGURE = /^[^\s\u0590-\u065F\u066E-\u06EF\u06FA-\u08FF]+$/;

/**
 * Whether a text is a single figure, such as 7–1, 5×9 or +6. Figures read from left to right on
 * every page; words and separate numbers follow the page's direction. (`pair` is for two numbers.)
 */
export const isFigure = (text: string): boolean => FIGURE.test(text);

/** Shows a text. If it is a figure, it keeps its order even between right-to-left words. */
export const figure = (text: string): HTMLElement =>
  el("span", { dir: isFigure(text) && "ltr", text });
