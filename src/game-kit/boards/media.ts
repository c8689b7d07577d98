/**
 * Calls back whenever a media query begins or ceases to hold, and gives it to be asked: on `resize` some
 * browsers still have the old answer.
 */
export function followMedia(query: string, act: () => void): MediaQueryList {
  const media = matchMedia(query);
  // older web views know only `addListener`
  if (media.addEventListener) media.addEventListener("change", act);
  else media.addListener(act);
  return media;
}

/** Calls back when the phone has been turned: the board has another place and size now. */
export const onTurned = (act: () => void): void => void followMedia("(orientation: portrait)", act);
