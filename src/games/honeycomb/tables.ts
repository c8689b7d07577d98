/*
 * Builds the pieces once, on loading; trays store indices into this list.
 */
import { makeShapes } from "./shapes";

export const SHAPES = makeShapes();
