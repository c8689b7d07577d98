import { type Mood, noteFreq } from "./moods";
import { oscillator, SILENT } from "./voices";

const TICK_MS = 120; // how often new notes are scheduled
const AHEAD_SECONDS = 0.6; // how far ahead of the clock notes are scheduled
const STEPS_PER_BAR = 8; // a step is half a beat

/**
 * Starts an endless soft loop: a chord in every bar, and a few notes of a random melody over it.
 * Notes are scheduled ahead on the audio clock, so a late timer never delays one.
 */
export function startLoop(bus: AudioNode, mood: Mood): { stop(): void } {
  const stepTime = 60 / mood.bpm / 2;
  let step = 0;
  let next = bus.context.currentTime + 0.15;

  function schedule(): void {
    while (next < bus.context.currentTime + AHEAD_SECONDS) {
      const chord = mood.chords[Math.floor(step / STEPS_PER_BAR) % mood.chords.length];
      const position = step % STEPS_PER_BAR;
      if (position === 0) playChord(chord, next);
      if (position % 2 === 0 && Math.random() < 0.55) {
        playNote(chord + 2 * Math.floor(Math.random() * 4), next);
      }
      step++;
      next += stepTime;
    }
  }

  function playChord(chord: number, start: number): void {
    const end = start + STEPS_PER_BAR * stepTime;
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

  const timer = setInterval(schedule, TICK_MS);
  schedule();
  return { stop: () => clearInterval(timer) };
}

/**
 * Returns a function that fades a level in a straight line, starting from its current value even
 * during another fade. That value is calculated here, because browsers disagree on what they report
 * during a fade.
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
