/** The colours of all pictures, one letter each; capitals are darker. All work in both themes. */
export const PAINTS: Record<string, string> = {
  r: "#E4574C", // red
  R: "#AE3A40",
  o: "#F2994A", // orange
  O: "#D5732C",
  y: "#F7CE55", // yellow
  Y: "#DDA22F",
  l: "#A4CF5F", // lime
  g: "#66B35A", // green
  G: "#3C8750",
  t: "#38AFA4", // turquoise
  T: "#23807F",
  a: "#86CDEE", // azure
  b: "#4B93DB", // blue
  B: "#3363AB",
  v: "#A487DB", // violet
  V: "#7150AE",
  p: "#F4A3BC", // pink
  P: "#DB5C8E",
  c: "#F2D3A0", // cream
  n: "#B98154", // nut
  N: "#84573A",
  i: "#CBDDE8", // ice, also used for white
  s: "#AEB8C2", // silver
  S: "#7C8896",
  K: "#7D758F",
  k: "#575068", // black, but light enough for the dark theme
};
