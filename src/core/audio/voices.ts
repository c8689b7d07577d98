/** A gliding tone. Times in seconds, frequencies in Hz. */
export interface Tone {
  type?: OscillatorType;
  freq: number;
  to?: number; // where the frequency glides to
  dur?: number;
  gain?: number; // the level's peak
  attack?: number; // time to the peak
  at?: number; // offset from the start of the sound
}

/** A filtered burst of noise that fades to nothing. */
export interface Noise {
  filter: BiquadFilterType;
  freq?: number; // the filter's cut-off or centre
  to?: number;
  dur?: number;
  gain?: number;
  at?: number;
}

export type Voice = Tone | Noise;

/** Practically silent. Exponential ramps can't reach zero. */
export const SILENT = 0.0001;

/** Plays one voice of a sound that starts at `now`, in the time of the audio context. */
export function play(bus: AudioNode, voice: Voice, now: number): void {
  if ("filter" in voice) noise(bus, voice, now);
  else tone(bus, voice, now);
}

function tone(bus: AudioNode, voice: Tone, now: number): void {
  const { type = "sine", freq, to, dur = 0.15, gain = 0.3, attack = 0.008, at = 0 } = voice;
  const start = now + at;
  const end = start + dur;
  const { frequency, level } = oscillator(bus, type, start, end + 0.03);
  frequency.setValueAtTime(freq, start);
  if (to) frequency.exponentialRampToValueAtTime(Math.max(1, to), end);
  level.setValueAtTime(SILENT, start);
  level.exponentialRampToValueAtTime(gain, start + attack);
  level.exponentialRampToValueAtTime(SILENT, end);
}

function noise(bus: AudioNode, voice: Noise, now: number): void {
  const { filter: type, freq = 900, to, dur = 0.2, gain = 0.25, at = 0 } = voice;
  const { context } = bus;
  const start = now + at;
  const end = start + dur;

  const source = context.createBufferSource();
  source.buffer = fadingNoise(context, dur);
  const filter = context.createBiquadFilter();
  filter.type = type;
  filter.frequency.setValueAtTime(freq, start);
  if (to) filter.frequency.exponentialRampToValueAtTime(Math.max(40, to), end);
  const level = context.createGain();
  level.gain.setValueAtTime(gain, start);
  level.gain.exponentialRampToValueAtTime(SILENT, end);

  source.connect(filter).connect(level).connect(bus);
  source.start(start);
  source.stop(end + 0.02);
}

function fadingNoise(context: BaseAudioContext, seconds: number): AudioBuffer {
  const length = Math.max(1, Math.floor(context.sampleRate * seconds));
  const buffer = context.createBuffer(1, length, context.sampleRate);
  const samples = buffer.getChannelData(0);
  for (let i = 0; i < length; i++) samples[i] = (Math.random() * 2 - 1) * (1 - i / length);
  return buffer;
}

/** Makes an oscillator that runs from `start` to `stop`. Callers set its frequency and level. */
export function oscillator(bus: AudioNode, type: OscillatorType, start: number, stop: number) {
  const source = bus.context.createOscillator();
  const stage = bus.context.createGain();
  source.type = type;
  source.connect(stage).connect(bus);
  source.start(start);
  source.stop(stop);
  return { frequency: source.frequency, level: stage.gain };
}
