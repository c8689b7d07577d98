export const LIGHT = {
  floor: "#EEF6F4",
  hedge: "#2F7F90",
  hedge2: "#56A3B2", // its lighter top
  leaf: "rgba(255,255,255,.22)",
  gate: "#C2557A",
  seed: "#B8762A",
  berry: "#D93B57",
  berry2: "#3E9A4E", // its leaf
  me: "#F2B33D", // the muncher
  me2: "#B9771A", // its lower rim
  sprout: "#3E9A4E",
  mouth: "#5A2A12",
  eyeW: "#FFFFFF",
  eye: "#241A15",
  bugs: ["#D8423D", "#8A55D6", "#2F72D8", "#3F9A36"], // one for each beetle, in the order of KINDS
  pale: "#9DB3CF", // a frightened beetle
  pale2: "#FFFFFF", // what it flashes in before it calms down
  leg: "#2A2730",
  text: "rgba(31,26,23,.92)",
  shade: "rgba(255,255,255,.8)", // outline of the words
};

export type Palette = typeof LIGHT;

export const DARK: Palette = {
  floor: "#0D1A1F",
  hedge: "#1C5867",
  hedge2: "#2A7486",
  leaf: "rgba(160,220,200,.16)",
  gate: "#E7A0B0",
  seed: "#E9C27E",
  berry: "#FF6F86",
  berry2: "#7DD08A",
  me: "#F5B941",
  me2: "#C8862A",
  sprout: "#7DD08A",
  mouth: "#3A1A0A",
  eyeW: "#FFFFFF",
  eye: "#1B1310",
  bugs: ["#F0625C", "#B07CF0", "#4C8FEF", "#62C25A"],
  pale: "#8EA6C6",
  pale2: "#E8F0FF",
  leg: "#7B8F98", // black would be lost on this floor
  text: "rgba(244,238,228,.96)",
  shade: "rgba(0,0,0,.6)",
};
