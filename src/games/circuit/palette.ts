type Rgb = readonly [number, number, number];

/** The picture's colours by day and by night. Those of the land are written into its pixels. */
export interface Palette {
  road: Rgb;
  kerbR: Rgb;
  kerbW: Rgb;
  grassA: Rgb;
  grassB: Rgb;
  wallA: Rgb;
  wallB: Rgb;
  out: Rgb; // beyond the wall
  outB: Rgb;
  tree: Rgb;
  treeHi: Rgb; // its lit side
  lineW: Rgb;
  lineB: Rgb;
  cars: readonly string[]; // the player's first
  glass: string;
  tyre: string;
  shadow: string;
  text: string; // words over the picture
  shade: string; // and their outline
  frame: string; // around the picture on a shared card
}

export const LIGHT: Palette = {
  road: [98, 98, 106],
  kerbR: [214, 60, 52],
  kerbW: [242, 238, 230],
  grassA: [114, 180, 86],
  grassB: [104, 168, 78],
  wallA: [40, 40, 46],
  wallB: [222, 222, 218],
  out: [84, 148, 68],
  outB: [78, 140, 63],
  tree: [40, 98, 46],
  treeHi: [60, 126, 60],
  lineW: [246, 246, 246],
  lineB: [32, 32, 32],
  cars: ["#BE004B", "#2F6FD0", "#E8B820", "#F4F4F4"],
  glass: "#A8DCF6",
  tyre: "#141416",
  shadow: "rgba(0,0,0,.3)",
  text: "rgba(31,26,23,.92)",
  shade: "rgba(255,255,255,.8)",
  frame: "#54943F",
};

export const DARK: Palette = {
  road: [58, 58, 66],
  kerbR: [158, 46, 42],
  kerbW: [176, 172, 166],
  grassA: [44, 88, 48],
  grassB: [40, 81, 44],
  wallA: [22, 22, 26],
  wallB: [128, 128, 124],
  out: [31, 64, 37],
  outB: [28, 59, 34],
  tree: [15, 38, 22],
  treeHi: [27, 56, 31],
  lineW: [206, 206, 206],
  lineB: [22, 22, 22],
  cars: ["#F0447F", "#4A86E0", "#E0B030", "#D2D2D2"],
  glass: "#6A9AB8",
  tyre: "#0E0E10",
  shadow: "rgba(0,0,0,.45)",
  text: "rgba(244,238,228,.96)",
  shade: "rgba(0,0,0,.6)",
  frame: "#1F4025",
};
