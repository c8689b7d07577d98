/** Calls back whenever a media query begins or ceases to hold. */
export function followMedia(query: string, act: () => void): void {
  const media = matchMedia(query);
  // older web views know only `addListener`
  if (media.addEventListener) media.addEventListener("change", act);
  else media.addListener(act);
}

/** Calls back when the phone has been turned: the board has another place and size now. */
export const onTurned = (act: () => void): void => followMedia("(orientation: portrait)", act);
