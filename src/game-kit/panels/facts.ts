import { Tavrin } from "../../core/tavrin";

type Fact = string | false | null | undefined;

/** Says several things side by side, and leaves out those that are missing. */
export const facts = (...parts: Fact[]): string => parts.filter(Boolean).join(Tavrin.t("sep"));

/** The same for short ones, such as figures: the line breaks only between them. */
export const inLine = (...parts: Fact[]): string =>
  facts(...parts.map((part) => (part || "").replace(/ /g, "\u00a0")));
