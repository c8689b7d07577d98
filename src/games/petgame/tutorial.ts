/*
 * Builds the tutorial picture as a string of SVG, with the game's own colour for the corners and
 * the light palette for the rest, in dark mode too.
 */
import { about } from "./about";
import { LIGHT } from "./palette";

/**
 * The path is a quarter disc of radius 34 that opens to the right and down from the origin. It is
 * turned first and moved second, so one turn at (200, 0) makes it open to the left and down, into
 * the picture.
 */
const corner = (turns: number, x: number, y: number): string =>
  `<path d="M0 0H34A34 34 0 0 1 0 34Z" transform="translate(${x} ${y}) rotate(${90 * turns})"/>`;

/** A mouse between the four corners that are held to leave. */
export const cornersDrawing = (): string => `
  <svg viewBox="0 0 200 110" width="100%" style="direction: ltr" aria-hidden="true">
    <clipPath id="pgFloor"><rect width="200" height="110" rx="12"/></clipPath>
    <g clip-path="url(#pgFloor)">
      <rect width="200" height="110" fill="${LIGHT.floorTop}"/>
      <g fill="${about.color}" fill-opacity=".22" stroke="${about.color}" stroke-opacity=".7" stroke-width="2">
        ${corner(0, 0, 0)}${corner(1, 200, 0)}${corner(2, 200, 110)}${corner(3, 0, 110)}
      </g>
    </g>
    <path d="M82 55Q70 46 60 57" fill="none" stroke="${LIGHT.skin}" stroke-width="3" stroke-linecap="round"/>
    <g fill="${LIGHT.mouse}">
      <circle cx="96" cy="55" r="16"/>
      <circle cx="110" cy="46" r="5"/>
      <circle cx="110" cy="64" r="5"/>
      <circle cx="115" cy="55" r="8"/>
    </g>
    <g fill="${LIGHT.skin}">
      <circle cx="110" cy="46" r="2.6"/>
      <circle cx="110" cy="64" r="2.6"/>
      <circle cx="123" cy="55" r="2.2"/>
    </g>
    <path d="M117 52h0M117 58h0" stroke="${LIGHT.eye}" stroke-width="2.4" stroke-linecap="round"/>
  </svg>`;
