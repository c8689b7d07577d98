/*
 * Builds the tutorial's pictures as strings of SVG markup. Small helpers return fragments placed
 * by x and y, and card puts a scene of them on the same road, in a view of 200 by 120 units.
 * Fragments rely on card for the svg element and its round line ends, so they can't stand alone.
 * Later markup covers earlier, which makes the order inside a scene matter.
 */
import { about } from "./about";
import { NITRO } from "./colors";

const INK = "#1F1D24";
const GLASS = "#33465C";

/** The road up to the horizon, with a scene on it. */
const card = (scene: string): string => `
  <svg viewBox="0 0 200 120" width="100%" style="direction: ltr; border-radius: 10px" aria-hidden="true"
    stroke-linecap="round" stroke-linejoin="round">
    <path fill="#CBE6F4" d="M0 0h200v22H0z"/>
    <path fill="#8DB97A" d="M0 22q30-13 64-5t62-2 74 7z"/>
    <path fill="#93C273" d="M0 21h200v99H0z"/>
    <path fill="#5A5862" d="M84 21h32l74 99H10z"/>
    <path fill="none" stroke="#F2EFE6" stroke-width="1.5" d="M85.5 21 15 120M114.5 21 185 120"/>
    <path fill="none" stroke="#E9E6DC" stroke-width="2" stroke-dasharray="9 8" d="M100 120V21M57 120 92 21M143 120 108 21"/>
    ${scene}
  </svg>`;

/** The rider from behind, with the wheel on the ground at x, y. */
const bike = (x: number, y: number): string => `
  <g transform="translate(${x} ${y}) scale(.8)">
    <ellipse rx="16" ry="4" fill="rgba(20,22,34,.3)"/>
    <rect x="-3.4" y="-15" width="6.8" height="15" rx="3" fill="${INK}"/>
    <rect x="-7" y="-30" width="14" height="12" rx="4" fill="${about.color}"/>
    <path d="M-2.5-21h5" stroke="#FF3B3B" stroke-width="3"/>
    <path d="M-7.8-28v8M7.8-28v8" stroke="#2A3550" stroke-width="4.5"/>
    <path d="M-8.8-18h1.5M7.3-18h1.5" stroke="${INK}" stroke-width="4"/>
    <path d="M-15-40h30" stroke="${INK}" stroke-width="2.6"/>
    <path d="M-7-40l-6-1M7-40l6-1" stroke="#2B3494" stroke-width="5"/>
    <path d="M-8.5-29-7.5-44q7.5-3 15 0l1 15z" fill="${about.color}"/>
    <path d="M-7.6-35.7H7.6" stroke="#FFF" stroke-width="1.6" opacity=".8"/>
    <circle cy="-50" r="6.4" fill="#FFF" stroke="#B9B5C8" stroke-width="1.2"/>
    <path d="M0-55v10" stroke="${about.color}" stroke-width="2.6" stroke-linecap="butt"/>
  </g>`;

/** A car from behind, w wide, with the wheels on the ground at x, y. */
const car = (x: number, y: number, w: number, color: string): string => `
  <g transform="translate(${x} ${y}) scale(${w / 20})">
    <ellipse rx="11.5" ry="1.8" fill="rgba(20,22,34,.3)"/>
    <path d="M-7.5-1v1M7.5-1v1" stroke="${INK}" stroke-width="3.6"/>
    <path d="M-9.3-11-7-14.5H7L9.3-11z" fill="${color}"/>
    <path d="M-9.3-11-7-14.5H7L9.3-11z" fill="#FFF" opacity=".25"/>
    <rect x="-10" y="-12" width="20" height="11" rx="2.5" fill="${color}"/>
    <rect x="-7.5" y="-10.5" width="15" height="4" rx="1" fill="${GLASS}" opacity=".85"/>
    <path d="M-8-4.3h1.8M6.2-4.3H8" stroke="#C4201F" stroke-width="1.9"/>
  </g>`;

/**
 * Multiplying the horizontal steps by way mirrors the arrow. From x = 150 with way 1, the shaft
 * ends at 170 and the head runs through 164, 170 and 164; from 102 with way -1, the shaft ends at
 * 82.
 */
function arrow(x: number, y: number, way: -1 | 1): string {
  const d = `M${x} ${y}h${20 * way}m${-6 * way}-6l${6 * way} 6l${-6 * way} 6`;
  // The same path is stroked twice: white 7 wide below colour 4 wide leaves an outline of 1.5 on
  // either side.
  return `<g fill="none"><path d="${d}" stroke="#FFF" stroke-width="7"/><path d="${d}" stroke="${about.color}" stroke-width="4"/></g>`;
}

/**
 * Stands on y = 0, centred on x = 0, so the scene that uses it has to move it into place.
 */
const CAN = `
  <circle cy="-9" r="14" fill="#F6B93B" opacity=".3"/>
  <rect x="-2.5" y="-20" width="5" height="4" rx="1" fill="#A07826"/>
  <rect x="-7" y="-17.5" width="14" height="17.5" rx="2.6" fill="#F6B93B"/>
  <path d="m1.5-15.5-5.5 8h3.4l-1 5.5 5.6-8H.6z" fill="#FFF"/>`;

export function tutorialDrawings(): string[] {
  // Car widths must suit the road at their y. At y = 46 the road is about 69 wide, so each of its
  // four lanes has about 17 and the car takes 15; at y = 80 a lane has about 30 and the car 26.
  // The arrows start 24 to either side of the bike.
  const lanes = `
    ${car(112, 46, 15, "#F0A830")}${car(66, 80, 26, "#4F9BF5")}
    ${bike(126, 112)}${arrow(102, 98, -1)}${arrow(150, 98, 1)}`;
  // The car's body ends at x = 86 and the handlebar begins at 92, so the two nearly touch without
  // overlapping.
  const close = `
    ${car(66, 112, 40, "#E2584D")}${bike(104, 114)}
    <path d="M70 70q18-16 34-3" fill="none" stroke="#FFF" stroke-width="3.5"/>
    <path d="M78 62q14-9 25-3" fill="none" stroke="#FFF" stroke-width="2" opacity=".7"/>
    <rect x="146" y="30" width="40" height="24" rx="12" fill="${about.color}"/>
    <text x="166" y="47.5" text-anchor="middle" font-size="15" font-weight="800" fill="#FFF">×2</text>`;
  // The gauge is two bars with the same origin, the upper one 47 of 62 wide, so about three
  // quarters full. The flames follow the bike to lie over its wheel, with a thinner, shorter pale
  // core on top.
  const nitro = `
    <g transform="translate(100 51)">${CAN}</g>
    <rect x="12" y="30" width="62" height="11" rx="5.5" fill="#8F8C99"/>
    <rect x="12" y="30" width="47" height="11" rx="5.5" fill="#F6B93B"/>
    ${bike(100, 108)}
    <path d="m96 107-3 9M104 107l3 9" stroke="${NITRO}" stroke-width="5"/>
    <path d="m96 107-1.5 5M104 107l1.5 5" stroke="#FFF2B0" stroke-width="2"/>`;
  return [card(lanes), card(close), card(nitro)];
}
