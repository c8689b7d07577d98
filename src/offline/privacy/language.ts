import { storedSettings } from "../settings";

/** The stored code of the player's language; Persian if they haven't chosen one. */
export const pageLang = () => String(storedSettings().lang ?? "fa");
