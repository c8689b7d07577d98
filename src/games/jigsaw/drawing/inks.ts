// The paint box of all pictures. Each picture mixes its own shades from it (see `shades.ts`).

export const white = "#fdfdfb";
/**
 * `peak` fills its cap with this after the rock but before the translucent gullies, so that the
 * shading falls on the snow as well.
 */
export const snow = "#f1f7fc";
export const ivory = "#fbf3df";
export const cream = "#f4e6c4";
export const linen = "#eadbc0";
export const mist = "#dfe9e6";

export const primrose = "#fdf0b0";
export const lemon = "#f9dc5c";
export const yellow = "#f7c93c";
export const gold = "#e2ab3b";
export const amber = "#f2a229";
export const brass = "#c8922f";
export const ochre = "#d19a3f";
export const straw = "#edcf88";
export const sand = "#e6c48f";
export const tan = "#c99e68";

export const peach = "#fbcfa8";
export const apricot = "#f9b273";
export const orange = "#ef7f2a";
export const salmon = "#f29078";
export const coral = "#ee6a58";
export const terracotta = "#c8633b";
export const rust = "#a9482a";

export const red = "#d6382f";
export const crimson = "#bb2240";
export const ruby = "#961632";
export const brick = "#a63d2f";
export const maroon = "#661a24";
export const wine = "#6d2442";

export const blush = "#fbdde0";
export const pink = "#f39ab5";
export const hotPink = "#ee5590";
/**
 * Shares its name with the function `rose` in `plants.ts`. Exporting both through
 * `drawing/index.ts` with `export *` would make the name ambiguous, so inks are reached as
 * `ink.rose` through a namespace import.
 */
export const rose = "#d9798a";
export const dustyRose = "#cf9a9b";
export const magenta = "#c93488";
export const mauve = "#a8739a";

export const lilac = "#c9b3e6";
export const lavender = "#aaa2d8";
export const violet = "#7b55c0";
export const purple = "#62368f";
export const plum = "#54285a";
export const indigo = "#30307a";
export const dusk = "#2b1b4d";

export const ice = "#dff2fa";
export const paleBlue = "#bfe0f2";
export const skyBlue = "#7fc0ea";
export const azure = "#3f9ada";
export const blue = "#2a6fc0";
export const cobalt = "#1e4ba3";
export const ocean = "#11608f";
export const steel = "#4f7ca8";
export const greyBlue = "#8ba3bd";
/**
 * `peak` shades with this at low opacity. At 0.13 over `snow`, red drops from 241 to about 213 but
 * blue only from 252 to about 231, so the shadows turn bluish instead of grey.
 */
export const navy = "#172a5a";
export const midnight = "#0b1330";

export const aqua = "#a6e6df";
export const mint = "#86dcb4";
export const cyan = "#45c6e2";
export const turquoise = "#2cb5b2";
export const teal = "#1b8a8c";
export const deepTeal = "#0f4f58";

export const lime = "#b5d660";
export const grass = "#7fb84e";
export const green = "#469a4c";
export const forest = "#256b3e";
export const fir = "#16452f";
export const sage = "#a3bd8c";
export const olive = "#76863a";
export const moss = "#557a3c";

export const wood = "#9a6638";
export const brown = "#74482a";
/**
 * The default wood of `bush` and `pine`, which callers can override. `cypress` uses it directly
 * and takes no wood colour, so a change here recolours the foot of every cypress.
 */
export const bark = "#4b2e1f";
export const umber = "#2e1d16";

export const silver = "#c9ced4";
export const stone = "#a59d92";
export const grey = "#7d838c";
export const slate = "#46556b";
export const charcoal = "#2b303b";
/**
 * Slightly blue and not quite black; `beadyEye` sets a `white` glint on it.
 */
export const black = "#14151b";
