/** A pupil on a light eye looks larger than its radius by this line round it, and so less startled. */
export const pupilLine = (color: string) => `fill="${color}" stroke="${color}" stroke-width="1.9"`;
