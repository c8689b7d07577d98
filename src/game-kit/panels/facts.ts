import { Tavrin } from "../../core/tavrin";

type Fact = string | false | null | undefined;

/** Joins several facts in one text, without the missing ones. */
export const facts = (...parts: Fact[]): string => parts.filter(Boolean).join(Tavrin.t("sep"));

/** The same for short facts, such as numbers: lines break only between them. */
export const inLine = (...parts: Fact[]): string =>
  facts(...parts.map((part) => (part || "").replace(/ /g, "\u00a0")));
