import { type Cell, cellKey, type Geometry, pathGeometry } from "./path";
import type { Kind } from "./towers";
import type { EnemyType, WaveScale } from "./waves";

export interface Tower extends Cell {
  id: number;
  kind: Kind;
  level: number; // from 0
  cd: number; // seconds until it may fire
  kills: number;
}

export interface Enemy {
  id: number;
  type: EnemyType;
  t: number; // cells walked
  hp: number;
  max: number;
  sp: number; // its wave's factor on speed
  ar: number; // its wave's added armour
  slow: number; // the share of its speed that frost takes
  slowT: number; // seconds left of that
}

/** Enemies of one type that are still to come. */
export interface Spawner {
  type: EnemyType;
  left: number;
  gap: number; // seconds
  next: number; // on the battle's clock
  scale: WaveScale;
}

/** A shot, or an arc of a chain. Places are in cells. */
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
  blocked: Record<string, 1>; // the path's cells, by their keys
  geo: Geometry;
  towers: Tower[]; // in the order in which they were built, and fire
  enemies: Enemy[]; // in the order in which they came
  effects: (Shot | Kill)[]; // of the last step
  money: number;
  lives: number;
  maxLives: number;
  wave: number; // the last one that was started
  waveActive: boolean;
  queue: Spawner[];
  time: number; // seconds; it runs only in waves
  nextId: number;
  kills: number;
  leaked: number; // enemies that reached the keep
  spent: number;
  endless: boolean; // it goes on after the last wave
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
