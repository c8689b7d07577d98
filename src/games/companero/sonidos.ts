/** A tone gliding from one pitch to another. Times are in seconds, pitches in Hz. */
interface Tone {
  at: number;
  lasts: number;
  from: number;
  to: number;
  wave?: OscillatorType;
  volume?: number;
}

/** A bite, made of a short burst of noise. */
interface Bite {
  at: number;
}

export interface SoundOptions {
  /** Whether the app's sound effects are on. Checked before every sound. */
  activo?(): boolean;
  Contexto?: new () => AudioContext;
}

const BITE_SECONDS = 0.07;
const MASTER = 0.35;
const SILENT = 0.0001; // an exponential ramp cannot reach zero
const LEAD = 0.01;

const SOUNDS: Record<string, (Tone | Bite)[]> = {
  crunch: [{ at: 0 }, { at: 0.22 }, { at: 0.44 }],
  burbujas: [0, 0.12, 0.2, 0.34, 0.45].map((at, i) => ({
    at,
    lasts: 0.09,
    from: 500 + 140 * i,
    to: 1100 + 160 * i,
    volume: 0.35,
  })),
  rebote: [
    { at: 0, lasts: 0.16, from: 320, to: 140, wave: "triangle", volume: 0.5 },
    { at: 0.42, lasts: 0.13, from: 280, to: 130, wave: "triangle", volume: 0.35 },
    { at: 0.72, lasts: 0.1, from: 250, to: 125, wave: "triangle", volume: 0.2 },
  ],
  risa: [0, 0.11, 0.22].map((at, i) => ({
    at,
    lasts: 0.08,
    from: 700 - 40 * i,
    to: 900 - 60 * i,
    volume: 0.4,
  })),
  bostezo: [{ at: 0, lasts: 0.9, from: 420, to: 190, volume: 0.18 }],
};
const SONIDOS = Object.keys(SOUNDS);

function crear({ activo = () => false, Contexto = deviceContext() }: SoundOptions = {}) {
  let master: GainNode | null = null; // created by the first sound that a touch triggers

  function open(): GainNode | null {
    if (!Contexto) return null;
    try {
      const context = new Contexto();
      const level = context.createGain();
      level.gain.value = MASTER;
      level.connect(context.destination);
      return level;
    } catch {
      return null;
    }
  }

  /** Plays a sound and returns whether it will be heard. `suelto`: no touch triggered it. */
  function tocar(nombre: string, suelto = false): boolean {
    if (!activo() || !SONIDOS.includes(nombre) || (suelto && !master)) return false;
    master = master ?? open();
    if (!master) return false;
    const { context } = master;
    try {
      if (context.state === "suspended") wake(context as AudioContext);
      const start = context.currentTime + LEAD;
      for (const part of SOUNDS[nombre]) {
        if ("lasts" in part) tone(master, part, start + part.at);
        else bite(master, start + part.at);
      }
      return true;
    } catch {
      return false; // sound errors must never stop the page
    }
  }

  return { tocar };
}

function deviceContext(): (new () => AudioContext) | undefined {
  const page: {
    AudioContext?: typeof AudioContext;
    webkitAudioContext?: typeof AudioContext;
  } = window;
  return page.AudioContext ?? page.webkitAudioContext;
}

function wake(context: AudioContext): void {
  context.resume().catch(() => {
    // stays silent; the next sound tries again
  });
}

function tone(
  into: AudioNode,
  { lasts, from, to, wave = "sine", volume = 0.5 }: Tone,
  start: number,
): void {
  const end = start + lasts;
  const source = into.context.createOscillator();
  source.type = wave;
  source.frequency.setValueAtTime(from, start);
  source.frequency.exponentialRampToValueAtTime(to, end);
  const level = into.context.createGain();
  level.gain.setValueAtTime(SILENT, start);
  level.gain.exponentialRampToValueAtTime(volume, start + 0.015);
  level.gain.exponentialRampToValueAtTime(SILENT, end);
  source.connect(level).connect(into);
  source.start(start);
  source.stop(end + 0.02);
}

/** Plays noise that fades evenly. It is random, so no two bites sound the same. */
function bite(into: AudioNode, start: number): void {
  const { context } = into;
  const length = Math.floor(context.sampleRate * BITE_SECONDS);
  const buffer = context.createBuffer(1, length, context.sampleRate);
  const samples = buffer.getChannelData(0);
  for (let i = 0; i < length; i++) samples[i] = (Math.random() * 2 - 1) * (1 - i / length);

  const source = context.createBufferSource();
  source.buffer = buffer;
  const filter = context.createBiquadFilter();
  filter.type = "bandpass";
  filter.frequency.value = 1800;
  filter.Q.value = 0.9;
  const level = context.createGain();
  level.gain.value = 0.7;
  source.connect(filter).connect(level).connect(into);
  source.start(start);
}

export type CompanionSounds = ReturnType<typeof crear>;

/** The companion's sounds, synthesised as they play. */
export const CompaneroSonidos = { SONIDOS, crear };
