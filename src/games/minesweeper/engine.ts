import { counts, floodOpen, layMines, makeNeighbors, safeHint } from "./field";
import { clampZoom, fit, scrollEdges, step, ZOOM_MAX, zoomStep } from "./fit";
import { generate } from "./generator";
import { solvable } from "./solver";

/** Lays out boards of Minesweeper that need no guessing, and fits them on the screen. */
export const MinesEngineFactory = () => ({
  makeNeighbors,
  layMines,
  counts,
  floodOpen,
  solvable,
  generate,
  safeHint,
  step,
  fit,
  clampZoom,
  zoomStep,
  scrollEdges,
  ZOOM_MAX,
});

export type MinesEngine = ReturnType<typeof MinesEngineFactory>;
