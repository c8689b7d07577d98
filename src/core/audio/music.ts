import { type Mood, noteFreq } from "./moods";
import { oscillator, SILENT } from "./voices";

const TICK = 120; // ms between two looks at the clock
const AHEAD = 0.6; // seconds of notes that are always scheduled
const BAR = 8; // steps of half a beat

/**
 * An endless soft loop: a chord on every bar and a few notes of a random melody over it. Notes are
 * placed ahead of time on the clock of the bus, so a late timer never shifts one.
 */
export function startLoop(bus: AudioNode, mood: Mood): { stop(): void } {
  const stepTime = 60 / mood.bpm / 2;
  let step = 0;
  let next = bus.context.currentTime + 0.15;

  function schedule(): void {
    while (next < bus.context.currentTime + AHEAD) {
      const chord = mood.chords[Math.floor(step / BAR) % mood.chords.length];
      const position = step % BAR;
      if (position === 0) playChord(chord, next);
      if (position % 2 === 0 && Math.random() < 0.55) {
        playNote(chord + 2 * Math.floor(Math.random() * 4), next);
      }
      step++;
      next += stepTime;
    }
  }

  function playChord(chord: number, start: number): void {
    const end = start + BAR * stepTime;
    for (const degree of [chord, chord + 2, chord + 4]) {
      const octave = degree === chord ? -1 : 0;
      const { frequency, level } = oscillator(bus, mood.pad, start, end + 0.1);
      frequency.setValueAtTime(noteFreq(mood, degree, octave), start);
      level.setValueAtTime(SILENT, start);
      level.linearRampToValueAtTime(0.06, start + 0.4);
      level.linearRampToValueAtTime(SILENT, end);
    }
  }

  function playNote(degree: number, start: number): void {
    const { frequency, level } = oscillator(bus, mood.lead, start, start + 2 * stepTime);
    frequency.setValueAtTime(noteFreq(mood, degree, 1), start);
    level.setValueAtTime(SILENT, start);
    level.exponentialRampToValueAtTime(0.035, start + 0.02);
    level.exponentialRampToValueAtTime(SILENT, start + 1.6 * stepTime);
  }

  const timer = setInterval(schedule, TICK);
  schedule();
  return { stop: () => clearInterval(timer) };
}

/**
 * A level that moves in straight lines and can turn round on the way. It keeps its own account of
 * where it is, because browsers disagree on what a moving level reads as.
 */
export function makeFader(param: AudioParam, clock: BaseAudioContext) {
  let from = 0;
  let to = 0;
  let start = 0;
  let end = 0;

  return function fade(level: number, seconds: number): void {
    const now = clock.currentTime;
    from = now < end ? from + ((to - from) * (now - start)) / (end - start) : to;
    to = level;
    start = now;
    end = now + seconds;
    param.cancelScheduledValues(now);
    param.setValueAtTime(from, now);
    param.linearRampToValueAtTime(to, end);
  };
}
