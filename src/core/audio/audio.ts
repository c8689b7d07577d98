import type { AppStore } from "../player/state";
import { type MoodName, moodOf } from "./moods";
import { makeFader, startLoop } from "./music";
import { type Sound, soundTable } from "./sounds";
import { play, SILENT, type Voice } from "./voices";

/** The page's audio nodes. Effects and music each have a volume, below the master volume. */
interface Graph {
  context: AudioContext;
  sfxBus: GainNode;
  musBus: GainNode;
  fadeMusic: (level: number, seconds: number) => void;
}

/**
 * Plays effects and music. All sound is generated as it plays; there are no sound files. A page is
 * silent until the player's first gesture unlocks it. On a device that can't play, it stays
 * silent.
 */
export function makeAudio(app: AppStore) {
  let graph: Graph | null = null; // made by the first `unlock`
  let sounds: Record<Sound, Voice[]> | undefined;
  let moodName: MoodName | undefined; // the last one requested, even if music couldn't play then
  let loop: { stop(): void } | null = null;

  /**
   * Lets the page play sound. Call this during a gesture. Not every gesture allows it (the start of
   * a touch doesn't), so call it again during the next ones until `running` returns true.
   */
  function unlock(): void {
    graph = graph ?? openGraph();
    if (!graph) return;
    wake(graph);
    if (moodName && !loop) music();
  }

  function sfx(name: Sound): void {
    if (!app.state.settings.sfx || !graph || isBlocked(graph)) return;
    wake(graph);
    sounds = sounds ?? soundTable();
    try {
      const now = graph.context.currentTime;
      for (const voice of sounds[name] ?? []) play(graph.sfxBus, voice, now);
    } catch {
      // a failed sound must not stop the game
    }
  }

  function setSfx(on: boolean): void {
    app.state.settings.sfx = Boolean(on);
    app.saveSettings();
  }

  /**
   * Plays a mood from its first bar, or remembers it for later if the page is locked or music is
   * off. The default is the last mood, or else the menu's.
   */
  function music(name?: MoodName): void {
    moodName = name || moodName || "menu";
    if (!app.state.settings.music || !graph) return;
    wake(graph);
    loop?.stop();
    const mood = moodOf(moodName);
    graph.fadeMusic(mood.air, 1.6);
    loop = startLoop(graph.musBus, mood);
  }

  /** Stops the music. Notes that are already scheduled fade out, in `fade` seconds. */
  function stopMusic(fade = 0.6): void {
    if (!loop) return;
    graph?.fadeMusic(SILENT, fade);
    loop.stop();
    loop = null;
  }

  function setMusic(on: boolean): void {
    app.state.settings.music = Boolean(on);
    app.saveSettings();
    if (on) music();
    else stopMusic(0.25);
  }

  return {
    /** Whether a gesture has unlocked the page's sound. */
    ready: () => graph !== null,
    /** Whether the device is really playing: the browser can block a page even after `unlock`. */
    running: () => graph?.context.state === "running",
    unlock,
    sfx,
    setSfx,
    music,
    stopMusic,
    setMusic,
  };
}

function openGraph(): Graph | null {
  try {
    const page: { AudioContext?: typeof AudioContext; webkitAudioContext?: typeof AudioContext } =
      window;
    const Context = page.AudioContext ?? page.webkitAudioContext;
    if (!Context) return null;
    const context = new Context();
    const master = stage(0.9, context.destination);
    const musBus = stage(0, master);
    return {
      context,
      sfxBus: stage(0.5, master),
      musBus,
      fadeMusic: makeFader(musBus.gain, context),
    };
  } catch {
    return null;
  }
}

function stage(level: number, into: AudioNode): GainNode {
  const node = into.context.createGain();
  node.gain.value = level;
  node.connect(into);
  return node;
}

/**
 * Whether the browser doesn't allow sound yet, as during a drag that is the player's first touch.
 * All sounds scheduled by then would play at once when the finger is lifted.
 */
const isBlocked = ({ context }: Graph): boolean =>
  context.state !== "running" && navigator.userActivation?.hasBeenActive === false;

/** Resumes sound after the device has suspended it, for example during a phone call. */
function wake({ context }: Graph): void {
  if (context.state === "running") return;
  context.resume().catch(() => {
    // the page stays silent until the next try
  });
}
