/*
 * Checks the generated music without a browser. `recordingBus` imitates an audio output whose
 * oscillators write their times and frequency into `notes`, while the test moves its clock and a
 * mocked timer by hand. The fader gets a parameter that only logs its calls, and unknown moods are
 * compared with the menu's.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { type MoodName, moodOf } from "./moods";
import { makeFader, startLoop } from "./music";

interface Note {
  freq: number;
  start: number;
  stop: number;
}

/** An output that records the notes instead of playing them. */
function recordingBus() {
  const notes: Note[] = [];
  const level = {
    setValueAtTime() {},
    linearRampToValueAtTime() {},
    exponentialRampToValueAtTime() {},
  };
  const stage = { gain: level, connect() {} };
  const context = {
    currentTime: 0,
    createGain: () => stage,
    createOscillator() {
      const note = { freq: 0, start: 0, stop: 0 };
      notes.push(note);
      return {
        frequency: { setValueAtTime: (freq: number) => Object.assign(note, { freq }) },
        connect: () => stage,
        start: (start: number) => Object.assign(note, { start }),
        stop: (stop: number) => Object.assign(note, { stop }),
      };
    },
  };
  return { notes, context, bus: { context } as unknown as AudioNode };
}

test("the loop schedules its chords in time, ahead of the clock, with a melody over them", (t) => {
  t.mock.timers.enable({ apis: ["setInterval"] });
  const { notes, context, bus } = recordingBus();
  const loop = startLoop(bus, moodOf("minesweeper"));
  const bar = (8 * 60) / 74 / 2;
  for (let run = 0; run < 4 * bar; run += 0.12) {
    const known = notes.length;
    context.currentTime += 0.12;
    t.mock.timers.tick(120);
    for (const { start } of notes.slice(known)) {
      // The previous tick, 0.12 s earlier, scheduled everything up to 0.6 s ahead, so new notes
      // start 0.48 to 0.6 s ahead.
      assert(start > context.currentTime + 0.4 && start < context.currentTime + 0.6, `${start}`);
    }
  }
  loop.stop();

  const pads = notes.filter(({ start, stop }) => stop - start > bar);
  const rounded = pads.map(({ freq, start }) => [
    +freq.toFixed(1),
    +((start - 0.15) / bar).toFixed(3),
  ]);
  // With three notes per chord, index 9 begins bar 3. Its chord, degree 6 of a five-note scale, is
  // 3 semitones up once the wrap cancels octave -1: 174.61 * 2 ** (3 / 12) = 207.6.
  assert.deepEqual(rounded.slice(9, 12), [
    [207.6, 3],
    [523.2, 3],
    [698.4, 3],
  ]);
  const melody = notes.filter((note) => !pads.includes(note));
  // Four even steps in each of four bars, plus the first step of the fifth, give 17 chances of a
  // note.
  assert(melody.length > 0 && melody.length <= 17, `${melody.length} notes in four bars`);

  const count = notes.length;
  // The clock must move too: with it standing still, even a running loop would add nothing.
  context.currentTime += 5;
  t.mock.timers.tick(5000);
  assert.equal(notes.length, count, "a stopped loop schedules no more notes");
});

test("an unknown mood falls back to the menu's", () => {
  assert.deepEqual(moodOf("chess" as MoodName), moodOf("menu"));
});

test("a fade that starts during another one continues from the current level", () => {
  const calls: [string, number, number?][] = [];
  const log = (name: string) => (value: number, at?: number) => calls.push([name, value, at]);
  const param = {
    cancelScheduledValues: log("cancel"),
    setValueAtTime: log("hold"),
    linearRampToValueAtTime: log("ramp"),
  };
  const clock = { currentTime: 0 };
  const fade = makeFader(param as unknown as AudioParam, clock as BaseAudioContext);
  fade(0.2, 2);
  clock.currentTime = 1;
  fade(0, 0.5);
  clock.currentTime = 1.25;
  fade(0.2, 2);
  // Halfway from 0 to 0.2 is 0.1, and halfway from there to 0 is 0.05.
  assert.deepEqual(
    calls.filter(([name]) => name === "hold"),
    [
      ["hold", 0, 0],
      ["hold", 0.1, 1],
      ["hold", 0.05, 1.25],
    ],
  );
  assert.deepEqual(calls[calls.length - 1], ["ramp", 0.2, 3.25]);
});
