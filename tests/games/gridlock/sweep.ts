import type { OwnWays } from "../../player";

export const begin: OwnWays["begin"] = (page) => page.keyboard.press("h");

/** Key steps after a resume begin a move of their own. */
export const place: OwnWays["place"] = ({ s }) => ({ ...Object(s), merge: -1 });
