/** A colour as stored in a pixel of image data: its bytes are red, green, blue and opacity. */
type PixelColor = number;

const rgb = (red: number, green: number, blue: number): PixelColor =>
  (255 << 24) | (blue << 16) | (green << 8) | red;

/** The picture's colours in a theme. Those of the land are written directly into its pixels. */
export interface Palette {
  road: PixelColor;
  kerbR: PixelColor;
  kerbW: PixelColor;
  grassA: PixelColor;
  grassB: PixelColor;
  wallA: PixelColor;
  wallB: PixelColor;
  out: PixelColor; // beyond the wall
  outB: PixelColor;
  tree: PixelColor;
  treeHi: PixelColor; // the lit side of a tree
  lineW: PixelColor;
  lineB: PixelColor;
  cars: readonly string[]; // the player's first
  glass: string;
  tyre: string;
  shadow: string;
  text: string; // text over the picture
  shade: string; // outline of that text
  frame: string; // around the picture on the share card
}

export const LIGHT: Palette = {
  road: rgb(98, 98, 106),
  kerbR: rgb(214, 60, 52),
  kerbW: rgb(242, 238, 230),
  grassA: rgb(114, 180, 86),
  grassB: rgb(104, 168, 78),
  wallA: rgb(40, 40, 46),
  wallB: rgb(222, 222, 218),
  out: rgb(84, 148, 68),
  outB: rgb(78, 140, 63),
  tree: rgb(40, 98, 46),
  treeHi: rgb(60, 126, 60),
  lineW: rgb(246, 246, 246),
  lineB: rgb(32, 32, 32),
  cars: ["#BE004B", "#2F6FD0", "#E8B820", "#F4F4F4"],
  glass: "#A8DCF6",
  tyre: "#141416",
  shadow: "rgba(0,0,0,.3)",
  text: "rgba(31,26,23,.92)",
  shade: "rgba(255,255,255,.8)",
  frame: "#54943F",
};

export const DARK: Palette = {
  road: rgb(58, 58, 66),
  kerbR: rgb(158, 46, 42),
  kerbW: rgb(176, 172, 166),
  grassA: rgb(44, 88, 48),
  grassB: rgb(40, 81, 44),
  wallA: rgb(22, 22, 26),
  wallB: rgb(128, 128, 124),
  out: rgb(31, 64, 37),
  outB: rgb(28, 59, 34),
  tree: rgb(15, 38, 22),
  treeHi: rgb(27, 56, 31),
  lineW: rgb(206, 206, 206),
  lineB: rgb(22, 22, 22),
  cars: ["#F0447F", "#4A86E0", "#E0B030", "#D2D2D2"],
  glass: "#6A9AB8",
  tyre: "#0E0E10",
  shadow: "rgba(0,0,0,.45)",
  text: "rgba(244,238,228,.96)",
  shade: "rgba(0,0,0,.6)",
  frame: "#1F4025",
};
