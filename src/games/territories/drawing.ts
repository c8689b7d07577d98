const INK = "#3A2E28";

const disc = (x: number, y: number, radius: number, color: string): string =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${color}"/>`;

const oval = (x: number, y: number, width: number, height: number, color: string): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${width / 2}" ry="${height / 2}" fill="${color}"/>`;

const shape = (path: string, color: string): string => `<path d="${path}" fill="${color}"/>`;
const line = (path: string): string => shape(path, "none");

/** Leaves out the outline that shapes normally have. */
const plain = (markup: string): string => `<g stroke="none">${markup}</g>`;

/** Something on the left, and its mirror image on the right. */
const both = (left: string): string => `${left}<g transform="scale(-1 1)">${left}</g>`;

const eyes = (y: number): string => plain(both(disc(-4.5, y, 1.9, INK)));
const smile = (y: number, width = 6.4, depth = 2.6): string =>
  line(`M${-width / 2} ${y}q${width / 2} ${2 * depth} ${width} 0`);

const blush = (y: number): string =>
  `<g fill-opacity=".35">${plain(both(oval(-8, y, 4, 2.6, "#E8506A")))}</g>`;

/** Thin hairs beside the nose. */
const whiskers = (y: number): string =>
  `<g stroke-width="1">${both(line(`M-7.5 ${y}l-7-1.2m7 3.4l-6.6 1.2`))}</g>`;

const CAT =
  both(
    shape("M-11.8-1-11.6-14.5-2.6-9z", "#F2A65A") +
      plain(shape("M-10-5.5-9.9-11-5.8-8.3z", "#FBD9B5")),
  ) +
  disc(0, 2.5, 12, "#F2A65A") +
  line("M0-9.5v4.2m-3.6-3.4.6 2.6m6-2.6-.6 2.6") +
  eyes(1) +
  shape("M-1.6 5h3.2l-1.6 1.9z", INK) +
  smile(8.2) +
  whiskers(5.6);

const BEAR =
  both(disc(-9, -8.5, 5, "#B07A52") + plain(disc(-8.8, -8.3, 2.4, "#EBD3BC"))) +
  disc(0, 1.5, 12, "#B07A52") +
  plain(oval(0, 6.5, 12.5, 9.5, "#EBD3BC")) +
  eyes(-0.5) +
  plain(oval(0, 4.2, 4.6, 3.2, INK)) +
  smile(7.2, 5, 1.8);

const RABBIT =
  both(
    `<g transform="rotate(-8 -5 -10)">${oval(-5, -9.5, 7, 18, "#F7F3EE")}${plain(oval(-5, -9, 2.8, 11, "#F2B8C6"))}</g>`,
  ) +
  disc(0, 6.5, 11, "#F7F3EE") +
  blush(9) +
  eyes(5) +
  plain(oval(0, 8.4, 3.6, 2.6, "#E88AA2")) +
  smile(10.8);

const FROG =
  both(disc(-7.5, -7, 5.2, "#7CC46A")) +
  oval(0, 3, 27, 20, "#7CC46A") +
  both(plain(disc(-7.5, -7, 3.4, "#fff") + disc(-7.2, -6.8, 1.9, INK) + disc(-1.6, 0, 0.8, INK))) +
  smile(5, 14, 4);

const MOUSE =
  both(disc(-10, -7, 7, "#B9BAC8") + plain(disc(-10, -7, 4.2, "#F2B8C6"))) +
  disc(0, 4.5, 10.5, "#B9BAC8") +
  eyes(3) +
  plain(disc(0, 7.2, 1.9, "#E88AA2")) +
  smile(9.8) +
  whiskers(7.4);

const PIG =
  both(
    shape("M-2.6-9.5c-2.5-3.5-6-4.8-10-4.3-.3 4.5 0 8 1.6 11.2z", "#F4A7B9") +
      line("M-12.6-13.8c1 2.6 2.4 4.2 4.6 5.4"),
  ) +
  disc(0, 2, 12, "#F4A7B9") +
  eyes(-2) +
  oval(0, 5.5, 11, 8, "#F7C3CF") +
  plain(both(oval(-2.2, 5.5, 1.8, 3, INK)));

const CHICK =
  line("M0-10.5c-1-3.5 1-6 3.4-5.2 1.8.7 1.2 3-.4 2.7") +
  disc(0, 2, 12, "#FFD45C") +
  blush(4) +
  eyes(0) +
  shape("M-4.2 3.4h8.4l-4.2 5.6z", "#F08A24");

const PANDA =
  both(disc(-9, -8.5, 4.6, INK)) +
  disc(0, 1.5, 12, "#FAFAF7") +
  both(
    plain(
      `<g transform="rotate(35 -5 0)">${oval(-5, 0, 5.6, 7.6, INK)}</g>${disc(-4.4, -0.8, 1.3, "#fff")}`,
    ),
  ) +
  plain(oval(0, 5, 3.8, 2.6, INK)) +
  smile(7.4, 5.4, 1.8);

/**
 * The faces of the animals, by region. They are drawn in a 40 x 40 box centred on 0, 0, and must be
 * easy to tell apart on the small cells of a phone.
 */
const FACES = [CAT, BEAR, RABBIT, FROG, MOUSE, PIG, CHICK, PANDA];

/** The SVG markup for the face of a region's animal. */
export const face = (region: number): string =>
  `<g stroke="${INK}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${FACES[region % FACES.length]}</g>`;

/** A cross centred on 0, 0, which extends by `reach` in each direction. */
export const cross = (reach: number, width: number): string =>
  `<path stroke="currentColor" stroke-width="${width}" stroke-linecap="round" d="M${-reach} ${-reach}L${reach} ${reach}M${reach} ${-reach}L${-reach} ${reach}"/>`;
