import { type Cell, cellKey, type Geometry, pathGeometry } from "./path";
import type { Kind } from "./towers";
import type { EnemyType, WaveScale } from "./waves";

export interface Tower extends Cell {
  id: number;
  kind: Kind;
  level: number; // from 0
  cd: number; // seconds until it can fire again
  kills: number;
}

export interface Enemy {
  id: number;
  type: EnemyType;
  t: number; // distance walked, in cells
  hp: number;
  max: number;
  sp: number; // speed factor of its wave
  ar: number; // additional armour of its wave
  slow: number; // fraction of its speed lost to frost
  slowT: number; // seconds until the frost wears off
}

/** Enemies of one type that are still to come. */
export interface Spawner {
  type: EnemyType;
  left: number;
  gap: number; // seconds
  next: number; // when the next one comes, on the battle's clock
  scale: WaveScale;
}

/** A shot, or one arc of a chain. Coordinates are in cells. */
export interface Shot {
  kind: Kind;
  x1: number;
  y1: number;
  x2: number;
  y2: number;
  color: string;
}

export interface Kill {
  kind: "kill";
  x: number;
  y: number;
  r: number;
  color: string;
  gain: number; // gold
}

export interface Battle {
  path: Cell[];
  blocked: Record<string, 1>; // the cells of the path, by `cellKey`
  geo: Geometry;
  towers: Tower[]; // in the order they were built, which is also the order they fire in
  enemies: Enemy[]; // in the order they appeared
  effects: (Shot | Kill)[]; // of the last step
  money: number;
  lives: number;
  maxLives: number;
  wave: number; // the last one started
  waveActive: boolean;
  queue: Spawner[];
  time: number; // seconds; stops between waves
  nextId: number;
  kills: number;
  leaked: number; // enemies that reached the keep
  spent: number;
  endless: boolean; // whether it continues after the last wave
  over: boolean;
  won: boolean;
  lastWave: number;
}

export function createGame(options: {
  path: Cell[];
  money?: number;
  lives?: number;
  lastWave?: number;
}): Battle {
  const { path } = options;
  const lives = options.lives || 20;
  const blocked: Battle["blocked"] = {};
  for (const cell of path) blocked[cellKey(cell)] = 1;
  return {
    path,
    blocked,
    geo: pathGeometry(path),
    towers: [],
    enemies: [],
    effects: [],
    queue: [],
    money: options.money || 200,
    lives,
    maxLives: lives,
    lastWave: options.lastWave || 20,
    wave: 0,
    time: 0,
    nextId: 1,
    kills: 0,
    leaked: 0,
    spent: 0,
    waveActive: false,
    endless: false,
    over: false,
    won: false,
  };
}
