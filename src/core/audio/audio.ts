import type { AppStore } from "../player/state";
import { type MoodName, moodOf } from "./moods";
import { makeFader, startLoop } from "./music";
import { type Sound, soundTable } from "./sounds";
import { play, SILENT, type Voice } from "./voices";

/** The page's sound: effects and music have a level each, under the master's. */
interface Graph {
  context: AudioContext;
  sfxBus: GainNode;
  musBus: GainNode;
  fadeMusic: (level: number, seconds: number) => void;
}

/**
 * Every sound is made while it plays; there are no sound files. A page stays silent until the
 * player's first gesture unlocks it, and where a device can't play, nothing ever fails.
 */
export function makeAudio(app: AppStore) {
  let graph: Graph | null = null; // made by the first unlock, then kept for the page's life
  let sounds: Record<Sound, Voice[]> | undefined;
  let moodName: MoodName | undefined; // the last one asked for, also while the music waits
  let loop: { stop(): void } | null = null;

  /**
   * Called from a gesture. Not every gesture lets a page play (the beginning of a touch does not):
   * call again from the next ones until `running` says yes.
   */
  function unlock(): void {
    graph = graph ?? openGraph();
    if (!graph) return;
    wake(graph);
    if (moodName && !loop) music();
  }

  function sfx(name: Sound): void {
    if (!app.state.settings.sfx || !graph || isHeldBack(graph)) return;
    wake(graph);
    sounds = sounds ?? soundTable();
    try {
      const now = graph.context.currentTime;
      for (const voice of sounds[name] ?? []) play(graph.sfxBus, voice, now);
    } catch {
      // a sound never stops a game
    }
  }

  function setSfx(on: boolean): void {
    app.state.settings.sfx = Boolean(on);
    app.saveSettings();
  }

  /**
   * Plays a mood from its first bar, or names it for later while the page is locked or music is
   * off. Without a name it is the last one, or the menu's.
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

  /** Notes that are already placed die away with the fade. */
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
    /** Whether the device really plays: an unlocked page can still be held back. */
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
 * Whether the page may not sound yet, as during a drag that is the player's first touch. What it
 * placed on the clock now would all play at once when the finger goes up.
 */
const isHeldBack = ({ context }: Graph): boolean =>
  context.state !== "running" && navigator.userActivation?.hasBeenActive === false;

/** The device suspends sound, for a call or in the background; any sound or gesture wakes it. */
function wake({ context }: Graph): void {
  if (context.state === "running") return;
  context.resume().catch(() => {
    // it stays silent until the next try
  });
}
