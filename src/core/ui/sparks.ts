import { clamp } from "../random";
import { openSurface, type Surface } from "./surface";

export interface BurstOptions {
  colors?: string[]; // used in turn
  count?: number;
  speed?: number; // of the fastest spark, px/s
  life?: number; // ms
  size?: number; // a spark's radius, px
  gravity?: number; // px/s²
  ring?: number; // radius of a ring that spreads out, px
  ringColor?: string;
}

/** A spark or a ring. Lengths in page pixels, speeds in px/s, times in ms. */
interface Particle {
  x: number;
  y: number;
  radius: number;
  color: string;
  birth: number;
  life: number;
}

interface Spark extends Particle {
  vx: number;
  vy: number;
  gravity: number;
}

interface Layer extends Surface {
  sparks: Spark[];
  rings: Particle[];
  lastFrame: number;
}

const COLORS = ["#F2B84B", "#E07A5F", "#FFF1C9"];

/** All bursts on a page share one layer, which exists only while there are sparks or rings. */
export function makeSparks() {
  let layer: Layer | null = null;

  function openLayer(): Layer | null {
    const surface = openSurface("tv-fx");
    if (!surface) return null;
    requestAnimationFrame(frame);
    return { ...surface, sparks: [], rings: [], lastFrame: performance.now() };
  }

  function frame(now: number): void {
    if (!layer) return;
    const { canvas, pen, sparks, rings, ratio } = layer;
    const seconds = clamp((now - layer.lastFrame) / 1000, 0, 0.05);
    layer.lastFrame = now;
    pen.clearRect(0, 0, canvas.width, canvas.height);
    showAlive(sparks, now, (spark, age) => {
      fly(spark, seconds);
      drawSpark(spark, age, pen, ratio);
    });
    showAlive(rings, now, (ring, age) => drawRing(ring, age, pen, ratio));
    if (sparks.length || rings.length) {
      requestAnimationFrame(frame);
    } else {
      canvas.remove();
      layer = null;
    }
  }

  /** Throws sparks from a point in the window. Returns false if nothing can be drawn. */
  return function spray(x: number, y: number, options: BurstOptions): boolean {
    layer = layer ?? openLayer();
    if (!layer) return false;
    const { colors = COLORS, count = 18, gravity = 520, ring } = options;
    const birth = performance.now();
    for (let i = 0; i < count; i++) {
      const direction = 2 * Math.PI * Math.random();
      const speed = (options.speed || 240) * (0.35 + 0.65 * Math.random());
      layer.sparks.push({
        x,
        y,
        vx: Math.cos(direction) * speed,
        vy: Math.sin(direction) * speed,
        radius: (options.size || 3.5) * (0.6 + 0.8 * Math.random()),
        color: colors[i % colors.length],
        birth,
        life: (options.life || 650) * (0.6 + 0.4 * Math.random()),
        gravity,
      });
    }
    if (ring) {
      const color = options.ringColor ?? colors[0];
      layer.rings.push({ x, y, radius: ring, color, birth, life: 380 });
    }
    return true;
  };
}

/** Shows each particle that is still alive, with its age from 0 to 1, and removes the others. */
function showAlive<P extends Particle>(
  particles: P[],
  now: number,
  show: (particle: P, age: number) => void,
): void {
  let kept = 0;
  for (const particle of particles) {
    const age = Math.max(0, (now - particle.birth) / particle.life);
    if (age >= 1) continue;
    show(particle, age);
    particles[kept++] = particle;
  }
  particles.length = kept;
}

function fly(spark: Spark, seconds: number): void {
  spark.vy += spark.gravity * seconds;
  spark.vx *= 0.98;
  spark.vy *= 0.98;
  spark.x += spark.vx * seconds;
  spark.y += spark.vy * seconds;
}

function drawSpark(
  { x, y, radius, color }: Spark,
  age: number,
  pen: CanvasRenderingContext2D,
  ratio: number,
): void {
  pen.globalAlpha = 1 - age * age;
  pen.fillStyle = color;
  pen.beginPath();
  pen.arc(x * ratio, y * ratio, radius * ratio * (1 - 0.5 * age), 0, 2 * Math.PI);
  pen.fill();
}

function drawRing(
  { x, y, radius, color }: Particle,
  age: number,
  pen: CanvasRenderingContext2D,
  ratio: number,
): void {
  pen.globalAlpha = 1 - age;
  pen.strokeStyle = color;
  pen.lineWidth = 3 * ratio * (1 - age) + 0.5;
  pen.beginPath();
  pen.arc(x * ratio, y * ratio, radius * ratio * (0.3 + 0.9 * age), 0, 2 * Math.PI);
  pen.stroke();
}
