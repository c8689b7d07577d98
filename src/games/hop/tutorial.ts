/*
 * Builds the tutorial's three pictures as SVG text: jumping upwards, steering by halves, and the
 * kinds of platform. Small helpers return pieces placed on a field of 200 by 110, and `sky` wraps
 * them with the background. The page passes the function on with three page numbers, so keep the
 * number and order of pictures in step with those.
 */
import { about } from "./about";
import { CRACK, LIGHT as colors } from "./palette";

/**
 * Hop's eyes are lines of no length, which show up only thanks to the round caps set here.
 */
const sky = (scene: string): string => `
  <svg viewBox="0 0 200 110" width="100%" style="direction: ltr" aria-hidden="true"
    stroke-linecap="round" stroke-linejoin="round">
    <rect width="200" height="110" rx="10" fill="#D9F0F8"/>
    <g fill="#FFF"><ellipse cx="34" cy="24" rx="22" ry="7"/><ellipse cx="45" cy="19" rx="13" ry="6"/></g>
    ${scene}
  </svg>`;

/**
 * x is the middle and y the top, as in the game.
 */
const platform = (x: number, y: number, color: string): string => `
  <rect x="${x - 24}" y="${y}" width="48" height="9" rx="4.5" fill="${color}"/>
  <path d="M${x - 18} ${y + 2.5}h36" stroke="rgba(255,255,255,.28)" stroke-width="2"/>`;

const hop = (x: number, y: number): string => `
  <g transform="translate(${x} ${y})">
    <circle cy="-12" r="12" fill="${colors.hop}"/>
    <path d="M-7.5-1h5M2.5-1h5" stroke="${colors.hopDk}" stroke-width="4"/>
    <path d="M-2-15h0M6.5-15h0" stroke="${colors.eye}" stroke-width="7.4"/>
    <path d="M-.7-15h0M7.8-15h0" stroke="${colors.ink}" stroke-width="3.4"/>
  </g>`;

/**
 * `more` replaces the default stroke width, so it has to bring its own.
 */
const mark = (path: string, more = 'stroke-width="3.5"'): string =>
  `<path d="${path}" fill="none" stroke="${about.color}" ${more}/>`;

export function tutorialDrawings(): string[] {
  const climb = `${platform(38, 92, colors.normal)}${platform(104, 66, colors.normal)}${platform(164, 36, colors.normal)}
    ${mark("M38 87Q52 22 86 40", 'stroke-width="2" stroke-dasharray="3 5"')}${hop(104, 58)}`;
  // The tint's outer corners are rounded by 10 like the background's, so it doesn't stick out.
  const halves = `<path d="M100 0v110H10a10 10 0 0 1-10-10V10A10 10 0 0 1 10 0z" fill="${about.color}" opacity=".14"/>
    ${mark("M68 55H32m10-10L32 55l10 10M132 55h36m-10-10 10 10-10 10")}${hop(100, 100)}`;
  // The coil comes before its platform, which covers its foot.
  const kinds = `${platform(36, 70, colors.crumble)}${platform(100, 70, colors.moving)}
    <path d="m30 71 4 5 6-3 3 5" fill="none" stroke="${CRACK}" stroke-width="1.5"/>
    ${mark("M84 90h32M88 86l-4 4 4 4m24-8 4 4-4 4", 'stroke-width="2"')}
    <path d="m158 70 12-4-12-4 12-4-12-4h-2 16" fill="none" stroke="${colors.spring}" stroke-width="3"/>
    ${platform(164, 70, colors.normal)}`;
  return [climb, halves, kinds].map(sky);
}
