import type { CarId, SceneId } from "./choices";
import { look } from "./looks";

/** The colours of a sunny day. `pedal` leaves out its opacity and the closing bracket. */
const LIGHT = {
  sky0: "#A9DCF2",
  sky1: "#F4F8EE",
  mtn: "#7F9BB0",
  near: "#8DBF8F",
  dirt: "#9A6B45",
  dirtDk: "#7A5233",
  grass: "#3E9C3A",
  grassLt: "#6CC25A",
  text: "#1F1A17",
  pedal: "rgba(31,26,23,",
  gauge: "#E9E2D6",
  post: "#5A5F68",
  body: "#D94F2B",
  bodyDk: "#9E3418",
  stripe: "#FFFFFF",
  cage: "#4A505A",
  tyre: "#1A1A1C",
  hub: "#B8BEC6",
  tread: "#44484E",
  lamp: "#FFE27A",
  exhaust: "#8B919A",
  steer: "#22262C",
  skin: "#E3AE82",
  skinDk: "#C4906A",
  shirt: "#3E9C6A",
  shirtDk: "#2C7550",
  legs: "#2F3B57",
  cap: "#2D5BA8",
  helmet: "#E8B21A",
  mouth: "#8A4A33",
  eye: "#1A1A1A",
  can: "#D8382C",
  canDk: "#8E231B",
  coin: "#F0BC1C",
  coinDk: "#A67C0A",
  tree: "#2F7A3A",
  treeDk: "#245E2D",
  trunk: "#6B4A2E",
  bush: "#3E8A3C",
  stone: "#9A9CA2",
  stoneDk: "#7A7C82",
  sign: "#E8B21A",
  signDk: "#1F1A17",
  fence: "#8A6A48",
  rabbit: "#A88B6E",
  bird: "#3B3F48",
  deer: "#9A6A3E",
  deerDk: "#6E4A2A",
  rock: "#8D8F94",
  rockDk: "#6C6E73",
  branch: "#6B4A2E",
};

type BaseColors = typeof LIGHT;

const DARK: BaseColors = {
  ...LIGHT,
  sky0: "#121A30",
  sky1: "#2B3354",
  mtn: "#3A4766",
  near: "#1F3A2C",
  dirt: "#3B2A1E",
  dirtDk: "#2C1F16",
  grass: "#3F8A3A",
  grassLt: "#5FA954",
  text: "#F4EEE4",
  pedal: "rgba(255,255,255,",
  gauge: "#2A2F3A",
  post: "#C9CED6",
  body: "#E0603A",
  bodyDk: "#A8401F",
  stripe: "#F4EEE4",
  cage: "#C9CED6",
  tyre: "#0E0E10",
  hub: "#9AA1AB",
  tread: "#3A3E45",
  steer: "#AEB4BD",
  skin: "#E8B98F",
  skinDk: "#C99A70",
  shirt: "#4FB07D",
  shirtDk: "#3A8A60",
  legs: "#3A4868",
  cap: "#4A78C8",
  helmet: "#F2C230",
  can: "#E04236",
  canDk: "#9E2A22",
  coin: "#F2C230",
  coinDk: "#B88A12",
  tree: "#2C6B34",
  treeDk: "#1F5128",
  trunk: "#5A3E28",
  bush: "#346E30",
  stone: "#6E7079",
  stoneDk: "#55575F",
  sign: "#D9A417",
  signDk: "#1A1A1A",
  fence: "#7A5C40",
  rabbit: "#B49A80",
  bird: "#C9CED6",
  rockDk: "#5E6066",
};

/** The colours of a scene; some only exist in one kind of weather. */
export interface Palette extends BaseColors {
  /** Snow. */
  flake?: string;
  /** Rain, and the shine on wet things. */
  drop?: string;
  sheen?: string;
  /** Night. `beam` is the headlamp's light, without its opacity and the closing bracket. */
  star?: string;
  moon?: string;
  beam?: string;
}

/** The colours of a theme, regardless of the weather. */
export const basePalette = (isDark: boolean): Palette => ({ ...(isDark ? DARK : LIGHT) });

let last = { scene: "", dark: false, colors: basePalette(false) };

export function paletteOf(scene: SceneId, isDark: boolean): Palette {
  if (scene !== last.scene || isDark !== last.dark) {
    last = { scene, dark: isDark, colors: { ...basePalette(isDark), ...look(scene, isDark) } };
  }
  return last.colors;
}

/** The paint of each car, the same in all scenes. The buggy uses the palette's own colours. */
const PAINT: Record<CarId, Partial<Palette>> = {
  buggy: {},
  jeep: { body: "#3F7F3A", bodyDk: "#2A5A27", stripe: "#F2C230" },
  truck: { body: "#2E6BBF", bodyDk: "#1D4A87", stripe: "#FFFFFF" },
  racer: { body: "#F2B01E", bodyDk: "#A8780A", stripe: "#1A1A1A" },
};

export const paintOf = (car: CarId, { body, bodyDk, stripe }: Palette) => ({
  body,
  bodyDk,
  stripe,
  ...PAINT[car],
});
