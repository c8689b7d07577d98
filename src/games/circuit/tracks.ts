import type { Random } from "../../game-kit/rules/draws";
import { build, type Corner, type Track, VH, VW } from "./track";

export type TrackId = "oval" | "kidney" | "hook" | "zigzag";

/** The hand-made tracks, in the order in which players see them. */
export const TRACKS: readonly { id: TrackId; ctrl: readonly Corner[] }[] = [
  {
    id: "oval",
    ctrl: [
      [40, 40, 70],
      [200, 40, 70],
      [200, 280, 70],
      [40, 280, 70],
    ],
  },
  {
    id: "kidney",
    ctrl: [
      [35, 35, 50],
      [205, 35, 50],
      [205, 110, 40],
      [165, 160, 36],
      [205, 210, 40],
      [205, 285, 50],
      [35, 285, 50],
    ],
  },
  {
    id: "hook",
    ctrl: [
      [35, 35, 45],
      [205, 35, 45],
      [205, 135, 36],
      [105, 135, 34],
      [105, 215, 34],
      [205, 215, 34],
      [205, 295, 34],
      [35, 295, 45],
    ],
  },
  {
    id: "zigzag",
    ctrl: [
      [30, 30, 34],
      [125, 30, 34],
      [125, 105, 34],
      [210, 105, 34],
      [210, 295, 40],
      [120, 295, 34],
      [120, 210, 34],
      [30, 210, 34],
    ],
  },
];

const MAX_TRIES = 400;

export interface GeneratedTrack extends Track {
  ctrl: Corner[];
  tries: number; // number of the successful attempt, from 1
}

/** Generates a random track; null if no attempt can be raced. Dailies depend on its draws. */
export function generate(random: Random): GeneratedTrack | null {
  for (let tries = 1; tries <= MAX_TRIES; tries++) {
    const ctrl = drawCorners(random);
    const track = build(ctrl);
    if (!("bad" in track) && track.check.ok) return { ...track, ctrl, tries };
  }
  return null;
}

/** Draws roughly evenly spaced corners around the centre of the world, in either direction. */
function drawCorners(random: Random): Corner[] {
  const count = 5 + Math.floor(random() * 4);
  const turned = random() * 2 * Math.PI;
  const corners = Array.from({ length: count }, (_, i): Corner => {
    const angle = turned + ((i + (random() - 0.5) * 0.6) * 2 * Math.PI) / count;
    const reach = Math.min(1, 0.45 + 0.6 * random());
    const radius = 32 + Math.floor(random() * 24);
    return [
      Math.round(VW / 2 + Math.cos(angle) * 92 * reach),
      Math.round(VH / 2 + Math.sin(angle) * 130 * reach),
      radius,
    ];
  });
  return random() < 0.5 ? corners.reverse() : corners;
}

/** Builds the track for a race. If none can be generated for a daily, it is the oval. */
export function layTrack(id: TrackId | "daily", random: Random): Track {
  const { ctrl } = TRACKS.find((one) => one.id === id) ?? TRACKS[0];
  const track = id === "daily" ? generate(random) : build(ctrl);
  return track && !("bad" in track) && track.check.ok ? track : layTrack("oval", random);
}
