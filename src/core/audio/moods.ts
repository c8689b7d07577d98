/** The settings from which music is generated. */
export interface Mood {
  root: number; // Hz of scale degree 0
  scale: number[]; // semitones above the root
  bpm: number;
  pad: OscillatorType; // the chords
  lead: OscillatorType; // the melody
  chords: number[]; // scale degrees, one per bar
  air: number; // volume of the music
}

const moodTable = () =>
  ({
    menu: {
      root: 261.63,
      scale: [0, 2, 4, 7, 9],
      bpm: 68,
      pad: "sine",
      lead: "triangle",
      chords: [0, 5, 3, 4],
      air: 0.22,
    },
    "tower-defence": {
      root: 196,
      scale: [0, 2, 3, 5, 7, 10],
      bpm: 92,
      pad: "sawtooth",
      lead: "square",
      chords: [0, 3, 5, 3],
      air: 0.16,
    },
    sudoku: {
      root: 220,
      scale: [0, 2, 4, 7, 11],
      bpm: 58,
      pad: "sine",
      lead: "sine",
      chords: [0, 4, 5, 2],
      air: 0.26,
    },
    minesweeper: {
      root: 174.61,
      scale: [0, 3, 5, 7, 10],
      bpm: 74,
      pad: "triangle",
      lead: "triangle",
      chords: [0, 5, 2, 6],
      air: 0.2,
    },
    dots: {
      root: 293.66,
      scale: [0, 2, 4, 7, 9],
      bpm: 104,
      pad: "triangle",
      lead: "square",
      chords: [0, 3, 4, 5],
      air: 0.18,
    },
  }) satisfies Record<string, Mood>;

export type MoodName = keyof ReturnType<typeof moodTable>;

/** The mood with that name, or the menu's if there is none. */
export function moodOf(name: MoodName): Mood {
  const moods = moodTable();
  return moods[name] ?? moods.menu;
}

/**
 * Returns a note's frequency in Hz. Degrees beyond the end of the scale continue in the next
 * octave, negative ones in the octave below.
 */
export function noteFreq({ root, scale }: Mood, degree: number, octave: number): number {
  const shift = octave + Math.floor(degree / scale.length);
  const index = ((degree % scale.length) + scale.length) % scale.length;
  return root * 2 ** (shift + scale[index] / 12);
}
