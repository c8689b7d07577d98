import { storedSettings } from "../settings";

/** The language that the player chose, as it is stored; Persian before a choice. */
export const pageLang = () => String(storedSettings().lang ?? "fa");
