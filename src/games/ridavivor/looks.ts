/*
 * Holds the colours that each kind of weather changes, separately for the light and dark themes,
 * and picks the right set through `look`. The sets are partial: sunshine changes nothing, so its
 * two are empty, and the others list only what differs. Night starts from the shared `NIGHT`
 * colours and adds its own sky, earth and grass for each theme. Since keys are plain strings, the
 * compiler does not notice a misspelt colour name.
 */
import { type SceneId, sceneOf } from "./choices";

/** Colours by name. `pedal` and `beam` leave out their opacity and the closing bracket. */
export type Look = Readonly<Record<string, string>>;

/** The colours that night changes in both themes. */
const NIGHT: Look = {
  text: "#F4EEE4",
  mtn: "#1D2645",
  pedal: "rgba(255,255,255,",
  gauge: "#2A2F3A",
  post: "#AEB4BD",
  star: "#F4EEE4",
  moon: "#F2E6C4",
  beam: "rgba(255,226,122,",
  tree: "#173322",
  treeDk: "#10261A",
  trunk: "#2E2018",
  bush: "#1B3A22",
  stone: "#3A3D48",
  stoneDk: "#2A2C35",
  sign: "#8A7020",
  signDk: "#0E0E10",
  fence: "#3E3024",
  rabbit: "#5A4E44",
  bird: "#C9CED6",
  deer: "#4E3826",
  deerDk: "#36261A",
  rock: "#4A4D58",
  rockDk: "#33353E",
  branch: "#3E2C1E",
};

/** The colours that each kind of weather changes. */
const LOOKS: Record<SceneId, { light: Look; dark: Look }> = {
  sun: { light: {}, dark: {} },
  snow: {
    light: {
      sky0: "#B9CCDD",
      sky1: "#EEF3F7",
      near: "#C9D8E3",
      dirt: "#DCE5EC",
      dirtDk: "#B5C3CF",
      grass: "#FFFFFF",
      grassLt: "#F2F6FA",
      text: "#1F1A17",
      mtn: "#B4C6D5",
      flake: "#FFFFFF",
    },
    dark: {
      sky0: "#141C2B",
      sky1: "#33415A",
      near: "#5D6E86",
      dirt: "#8E9CAD",
      dirtDk: "#6F7D8E",
      grass: "#E3EAF1",
      grassLt: "#C9D3DE",
      text: "#F4EEE4",
      mtn: "#55657C",
      flake: "#E8EEF5",
    },
  },
  rain: {
    light: {
      sky0: "#8E9BA8",
      sky1: "#CDD4DA",
      near: "#6F8F74",
      dirt: "#6E4B30",
      dirtDk: "#553921",
      grass: "#2F7A30",
      grassLt: "#4F9B48",
      text: "#1F1A17",
      mtn: "#5F737E",
      drop: "rgba(40,60,90,0.45)",
      sheen: "rgba(255,255,255,0.55)",
    },
    dark: {
      sky0: "#151B23",
      sky1: "#323C49",
      near: "#22362C",
      dirt: "#33251A",
      dirtDk: "#261A12",
      grass: "#2E6E2E",
      grassLt: "#4A8E44",
      text: "#F4EEE4",
      mtn: "#2A3440",
      drop: "rgba(190,210,235,0.4)",
      sheen: "rgba(220,235,255,0.45)",
    },
  },
  night: {
    light: {
      ...NIGHT,
      sky0: "#0A0F24",
      sky1: "#27325C",
      near: "#17302A",
      dirt: "#3A2A1E",
      dirtDk: "#2A1E15",
      grass: "#2C6A2A",
      grassLt: "#438A3E",
    },
    dark: {
      ...NIGHT,
      sky0: "#06091A",
      sky1: "#1E2748",
      near: "#132823",
      dirt: "#2E2218",
      dirtDk: "#211810",
      grass: "#275E26",
      grassLt: "#3C7C37",
    },
  },
};

/**
 * `scene` may be anything, so `sceneOf` first turns it into a key of the table. The result is the
 * table's own object, not a copy, and lacks the colours that stay unchanged, so it has to be laid
 * over a full palette and not modified.
 */
export const look = (scene: unknown, isDark: boolean): Look =>
  LOOKS[sceneOf(scene)][isDark ? "dark" : "light"];
