/**
 * Calls `act` whenever a media query starts or stops matching, and returns the query. Don't check
 * it on `resize` instead: some browsers still have the old answer then.
 */
export function followMedia(query: string, act: () => void): MediaQueryList {
  const media = matchMedia(query);
  // older web views know only `addListener`
  if (media.addEventListener) media.addEventListener("change", act);
  else media.addListener(act);
  return media;
}

/** Calls `act` when the phone has been rotated, which moves and resizes the board. */
export const onTurned = (act: () => void): void => void followMedia("(orientation: portrait)", act);
