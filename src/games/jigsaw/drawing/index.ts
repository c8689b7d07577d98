// All that the painters draw with, but for the inks.
export * from "./animals";
export * from "./land";
export * from "./pen";
export * from "./plants";
export * from "./shades";
export * from "./walls";
