import type { Voice } from "./voices";

const voices = (count: number, make: (i: number) => Voice): Voice[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** A hard knock: a click with a short note under it. */
const knock = (click: number, note: number, at: number): Voice[] => [
  { filter: "lowpass", freq: click, to: 0.6 * click, dur: 0.035, gain: 0.22, at },
  { type: "triangle", freq: note, to: 0.8 * note, dur: 0.05, gain: 0.1, at },
];

/**
 * The sounds that pages play by name. It is a function, so that the table is built when a page
 * first plays a sound, not when the page opens.
 */
export const soundTable = () =>
  ({
    // the four pads of Echo, which also serve as rising notes
    simon0: [{ type: "triangle", freq: 392, dur: 0.32, gain: 0.24, attack: 0.01 }],
    simon1: [{ type: "triangle", freq: 523.25, dur: 0.32, gain: 0.22, attack: 0.01 }],
    simon2: [{ type: "triangle", freq: 659.25, dur: 0.32, gain: 0.2, attack: 0.01 }],
    simon3: [{ type: "triangle", freq: 783.99, dur: 0.32, gain: 0.18, attack: 0.01 }],
    simonWrong: [{ type: "sawtooth", freq: 196, to: 98, dur: 0.6, gain: 0.26 }],

    // squeaky pops, one of which is picked at random, so that quick taps sound different
    pgPop0: [{ type: "sine", freq: 620, to: 1250, dur: 0.1, gain: 0.2 }],
    pgPop1: [{ type: "triangle", freq: 800, to: 1500, dur: 0.09, gain: 0.18 }],
    pgPop2: [
      { type: "sine", freq: 480, to: 980, dur: 0.12, gain: 0.2 },
      { filter: "lowpass", freq: 2600, to: 1200, dur: 0.04, gain: 0.06 },
    ],

    tap: [{ type: "sine", freq: 620, to: 520, dur: 0.07, gain: 0.16 }],
    select: [{ type: "triangle", freq: 880, dur: 0.06, gain: 0.13 }],
    place: [{ type: "triangle", freq: 300, to: 460, dur: 0.11, gain: 0.22 }],
    pop: [{ type: "sine", freq: 700, to: 1100, dur: 0.09, gain: 0.18 }],
    flag: [{ type: "square", freq: 520, to: 760, dur: 0.08, gain: 0.16 }],
    dig: [{ filter: "lowpass", freq: 1400, to: 500, dur: 0.1, gain: 0.12 }],
    coin: [
      { type: "triangle", freq: 988, dur: 0.07, gain: 0.16 },
      { type: "triangle", freq: 1319, dur: 0.14, gain: 0.14, at: 0.06 },
    ],
    good: [523, 659, 784].map((freq, i) => ({
      type: "sine",
      freq,
      dur: 0.17,
      gain: 0.16,
      at: 0.055 * i,
    })),
    bad: [{ type: "sawtooth", freq: 220, to: 130, dur: 0.28, gain: 0.2 }],
    error: [{ type: "square", freq: 300, to: 200, dur: 0.16, gain: 0.16 }],
    boom: [
      { filter: "lowpass", freq: 800, to: 60, dur: 0.55, gain: 0.4 },
      { type: "sine", freq: 90, to: 40, dur: 0.5, gain: 0.3 },
    ],
    shoot: [{ type: "square", freq: 1200, to: 700, dur: 0.05, gain: 0.07 }],
    hit: [{ filter: "lowpass", freq: 2200, to: 900, dur: 0.05, gain: 0.06 }],
    build: [
      { type: "triangle", freq: 392, dur: 0.1, gain: 0.18 },
      { type: "triangle", freq: 587, dur: 0.16, gain: 0.15, at: 0.08 },
    ],
    chain: voices(4, (i) => ({
      type: "triangle",
      freq: 440 * 1.18 ** i,
      dur: 0.09,
      gain: 0.12,
      at: 0.05 * i,
    })),
    win: [523, 659, 784, 1047].map((freq, i) => ({
      type: "triangle",
      freq,
      dur: 0.4,
      gain: 0.2,
      at: 0.1 * i,
    })),
    lose: [392, 349, 294, 220].map((freq, i) => ({
      type: "sine",
      freq,
      dur: 0.36,
      gain: 0.18,
      at: 0.13 * i,
    })),
    tick: [{ type: "square", freq: 1400, dur: 0.03, gain: 0.06 }],

    // shuffling a deck: flicks of paper that slow down and fade, then the deck is squared up
    riffle: [
      ...voices(18, (i) => ({
        filter: "lowpass",
        freq: 4200 - 60 * i,
        to: 2200,
        dur: 0.022,
        gain: 0.07 * (1 - i / 24),
        at: 0.028 * i + 0.01 * Math.max(0, i - 12),
      })),
      { filter: "lowpass", freq: 1800, to: 600, dur: 0.08, gain: 0.08, at: 0.6 },
    ],
    // flint striking steel, then sparks
    flint: [
      { filter: "lowpass", freq: 3400, to: 2000, dur: 0.03, gain: 0.24 },
      { type: "triangle", freq: 1600, to: 1200, dur: 0.05, gain: 0.1 },
      ...voices(6, (i) => ({
        filter: "lowpass",
        freq: 6500 + 300 * i,
        to: 8000,
        dur: 0.012,
        gain: 0.07 * (1 - i / 7),
        at: 0.03 + 0.022 * i,
      })),
    ],
    clack: [...knock(3200, 1500, 0), ...knock(2600, 1250, 0.055)],
    // a throw: the rush of air rises, then fades
    whoosh: [
      { filter: "bandpass", freq: 500, to: 2200, dur: 0.22, gain: 0.1 },
      { filter: "bandpass", freq: 2200, to: 800, dur: 0.22, gain: 0.07, at: 0.18 },
    ],
    // an impact, a knock that is high enough for phone speakers, and a rustle of fibres
    thud: [
      { filter: "lowpass", freq: 2600, to: 500, dur: 0.05, gain: 0.45 },
      { type: "triangle", freq: 340, to: 180, dur: 0.14, gain: 0.3, attack: 0.002 },
      { type: "sine", freq: 210, to: 160, dur: 0.18, gain: 0.24, attack: 0.003 },
      { filter: "bandpass", freq: 900, to: 400, dur: 0.12, gain: 0.12, at: 0.01 },
    ],
    roll: [
      { filter: "lowpass", freq: 320, to: 140, dur: 2.4, gain: 0.16 },
      { type: "sine", freq: 70, to: 52, dur: 0.35, gain: 0.18 },
    ],
    pin: [
      { filter: "bandpass", freq: 2400, to: 1300, dur: 0.05, gain: 0.24 },
      { type: "triangle", freq: 820, to: 520, dur: 0.07, gain: 0.11 },
    ],
    nitro: [
      { type: "sawtooth", freq: 180, to: 520, dur: 0.45, gain: 0.14, attack: 0.02 },
      { type: "square", freq: 270, to: 780, dur: 0.4, gain: 0.07, attack: 0.02, at: 0.02 },
      { filter: "bandpass", freq: 800, to: 3200, dur: 0.5, gain: 0.12, at: 0.05 },
    ],
    // one puff of an engine; pages repeat it while the engine burns, so there is no loop to stop
    jet: [{ filter: "bandpass", freq: 900, to: 380, dur: 0.16, gain: 0.07 }],
  }) satisfies Record<string, Voice[]>;

export type Sound = keyof ReturnType<typeof soundTable>;
