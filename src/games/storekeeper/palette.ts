/*
 * Supplies the colours for the warehouse drawing, one set for each theme. `palette` chooses when
 * it is called, so painters must ask again after a change of theme.
 */
import { Tavrin } from "../../core/tavrin";

const LIGHT = {
  wall: "#7A5543",
  brick: "#8E6550",
  ledge: "#5F4132",
  floor: "#EDE4D3",
  seam: "#DCD0BA",
  goal: "#A63F73",
  crate: { body: "#CF9455", edge: "#8C5A2A", frame: "#E4B47A" },
  stored: { body: "#A63F73", edge: "#6E2449", frame: "#D98AB3" },
  stuck: "#C62828",
  coat: "#35506F",
  coatEdge: "#22364D",
  skin: "#F0C7A0",
  cap: "#A63F73",
  capEdge: "#76284F",
};

const DARK: Palette = {
  wall: "#3A2A22",
  brick: "#46332A",
  ledge: "#8E6550", // separates dark walls from the floor, which is almost equally dark
  floor: "#3B3631",
  seam: "#312C28",
  goal: "#E58BB8",
  crate: { body: "#B27A43", edge: "#6C431D", frame: "#C99A62" },
  stored: { body: "#C35A8F", edge: "#7A2F55", frame: "#EBA6C9" },
  stuck: "#FF6B6B",
  coat: "#5C7EA6",
  coatEdge: "#3A5675",
  skin: "#E2B48C",
  cap: "#D7669E",
  capEdge: "#9A3F6C",
};

/**
 * Taken from the light set, so a colour added there must also be given in the dark one, or type
 * checking fails.
 */
export type Palette = typeof LIGHT;

export const palette = (): Palette => (Tavrin.isDark() ? DARK : LIGHT);
