import type { Sample } from "./sample";

export const homeSamples: Sample[] = [];
