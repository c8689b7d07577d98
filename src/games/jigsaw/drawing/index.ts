// Everything that the painters draw with, except the inks.
export * from "./animals";
export * from "./land";
export * from "./pen";
export * from "./plants";
export * from "./shades";
export * from "./walls";
