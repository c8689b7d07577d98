import { mixColors } from "../../game-kit/boards/mix";
import { about } from "./about";
import type { Ride } from "./ride";
import { DIFF, levelAt, type Scene } from "./road";
import { type Biome, biomeAt } from "./roadside";

export const ACCENT = about.color;
export const RIVAL = "#E2702F";
/** The colour of everything that indicates burning nitro. */
export const NITRO = "#FFB13B";
export const SNOW = "#F4F7FA";
const BLEND = 150; // metres into a new level over which the land changes

/** The colours of the land, which changes from level to level. */
const LAND = {
  fields: {
    grass: "#93C273",
    grass2: "#82B263",
    hill: "#8DB97A",
    hill2: "#A6CB8E",
    mount: "#9FB4C6",
  },
  forest: {
    grass: "#6FA35A",
    grass2: "#62954E",
    hill: "#4F7F4A",
    hill2: "#6A9660",
    mount: "#8BA2B3",
  },
  pass: {
    grass: "#A3AE8A",
    grass2: "#949F7B",
    hill: "#8A8E84",
    hill2: "#A5A89E",
    mount: "#7D8CA2",
  },
  desert: {
    grass: "#E0C48C",
    grass2: "#D4B57A",
    hill: "#D2A266",
    hill2: "#E3BC82",
    mount: "#C6976A",
  },
};
type LandColors = (typeof LAND)["fields"];

const DAY = {
  sky0: "#7EC3EC",
  sky1: "#DCEFF8",
  cloud: "rgba(255,255,255,.75)",
  road: "#5A5862",
  edge: "#F2EFE6",
  dash: "#E9E6DC",
  post: "#F6F4EE",
  reflector: "#E2483D",
  tail: "#E03A34",
  glass: "#33465C",
  tyre: "#1C1B21",
  shadow: "rgba(20,22,34,.26)",
  box: "#ECE8E0",
  cars: ["#E2584D", "#F0A830", "#B4BAC6", "#3FA872", "#E57AAE"],
  can: "#F6B93B",
  star: "",
  moon: "",
  drop: "",
  text: "#23222B",
  textDim: "#5B5868",
  panel: "rgba(255,255,255,.8)",
  bar: "rgba(40,36,60,.18)",
  accent: ACCENT,
  ...LAND.fields,
};
type Colors = typeof DAY;

const NIGHT: Colors = {
  ...DAY,
  sky0: "#0B1230",
  sky1: "#28345E",
  cloud: "",
  road: "#2A2932",
  edge: "#A9A6B4",
  dash: "#918E9E",
  post: "#A7A4B2",
  reflector: "#FF6A55",
  tail: "#FF4A3D",
  glass: "#141A28",
  tyre: "#0C0B10",
  shadow: "rgba(0,0,0,.42)",
  box: "#B8B4C2",
  cars: ["#C9493F", "#D9952E", "#9AA0AC", "#3B9466", "#C86A98"],
  star: "rgba(255,255,240,.8)",
  moon: "#F3E9C8",
  text: "#F5F3FA",
  textDim: "#B9B5C8",
  panel: "rgba(18,20,36,.7)",
  bar: "rgba(255,255,255,.2)",
  accent: "#8791F2",
};

const WET = { star: "", moon: "" };
const WEATHER: Partial<Record<Scene, Record<"light" | "dark", Partial<Colors>>>> = {
  rainy: {
    light: {
      sky0: "#6E7884",
      sky1: "#AEB7C0",
      road: "#45444C",
      cloud: "rgba(92,100,112,.85)",
      drop: "rgba(225,235,248,.55)",
    },
    dark: {
      ...WET,
      sky0: "#141A24",
      sky1: "#323B4A",
      road: "#26252D",
      cloud: "rgba(60,68,82,.85)",
      drop: "rgba(190,205,225,.4)",
    },
  },
  snowy: {
    light: {
      sky0: "#A9B7C4",
      sky1: "#E4EAF0",
      road: "#66656E",
      cloud: "rgba(240,244,248,.9)",
      drop: "rgba(255,255,255,.95)",
      post: "#3E3C46",
      grass: "#EDF1F5",
      grass2: "#DEE5EC",
      hill: "#D3DCE5",
      hill2: "#E9EEF3",
    },
    dark: {
      ...WET,
      sky0: "#121A2A",
      sky1: "#34405A",
      road: "#34333C",
      cloud: "rgba(80,90,110,.8)",
      drop: "rgba(240,244,255,.85)",
      grass: "#8792A5",
      grass2: "#7B8699",
      hill: "#56627A",
      hill2: "#66728A",
    },
  },
};

/** How far the ride is from one landscape to the next. */
export interface LandBlend {
  from: Biome;
  to: Biome;
  t: number; // 0 to 1
}

export interface Palette extends Colors {
  scene: Scene;
  isDark: boolean;
  land: LandBlend;
  snowcap: string; // of the mountains
}

const shades = new Map<number, Map<string, string>>();

/** Darkens a colour if `share` is below 0, and lightens it if above. */
export function shade(color: string, share: number): string {
  const known = shades.get(share) ?? new Map<string, string>();
  const mixed =
    known.get(color) ?? mixColors(color, share < 0 ? "#000000" : "#FFFFFF", Math.abs(share));
  if (known.size === 0) shades.set(share, known);
  known.set(color, mixed);
  return mixed;
}

/** The colour of a thing beside the road in this light. It stands out from the land, even at night. */
export const lit = ({ isDark, scene }: Palette, color: string): string =>
  isDark ? shade(color, -0.58) : scene === "rainy" ? shade(color, -0.15) : color;

/** With a new level, the land gradually changes into the next one. */
function landNow({ p, diff }: Ride): LandBlend {
  const level = levelAt(p, diff);
  const into = p - (level - 1) * DIFF[diff].lap;
  const to = biomeAt(p, diff);
  const from = level > 1 ? biomeAt(p - into - 1, diff) : to;
  return { from, to, t: Math.min(1, into / BLEND) };
}

/** The colours of a frame: those of the theme, adapted to the ride's weather and land. */
export function palette(isDarkTheme: boolean, S: Ride): Palette {
  const isDark = isDarkTheme || S.scene === "night";
  const land = landNow(S);
  const colors = {
    ...(isDark ? NIGHT : DAY),
    ...WEATHER[S.scene]?.[isDark ? "dark" : "light"],
    scene: S.scene,
    isDark,
    land,
    snowcap: "",
  };
  const isWhite = S.scene === "snowy";
  for (const key of Object.keys(LAND.fields) as (keyof LandColors)[]) {
    const color = mixColors(LAND[land.from][key], LAND[land.to][key], land.t);
    if (isWhite && key !== "mount") continue;
    if (isWhite) colors.mount = mixColors(color, "#E8EEF4", isDark ? 0.25 : 0.7);
    else if (isDark) colors[key] = mixColors(color, "#000000", 0.62);
    else colors[key] = S.scene === "rainy" ? mixColors(color, "#000000", 0.22) : color;
  }
  const isHigh = land.from === "pass" || land.to === "pass";
  colors.snowcap = isHigh ? mixColors(colors.mount, "#FFFFFF", isDark ? 0.25 : 0.75) : colors.mount;
  return colors;
}
