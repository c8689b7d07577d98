/** Attributes of a pupil on a light eye. The outline enlarges it, so the eye looks less startled. */
export const pupilLine = (color: string) => `fill="${color}" stroke="${color}" stroke-width="1.9"`;
