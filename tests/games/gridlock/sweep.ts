import type { OwnWays } from "../../player";

export const begin: OwnWays["begin"] = (page) => page.keyboard.press("h");

/** Steps by key after a resume count as a new move. */
export const place: OwnWays["place"] = ({ s }) => ({ ...Object(s), merge: -1 });
