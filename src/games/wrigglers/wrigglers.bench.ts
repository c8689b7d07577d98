import { measureFrames } from "../../../tools/bench/frames";
import { measure } from "../../../tools/bench/rows";
import { type Arena, drawPlace, REMAINS } from "./arena";
import { WrigglersEngineFactory } from "./engine";

const engine = WrigglersEngineFactory();

/** Fifteen long wrigglers side by side, and as much food as there can be. */
function crowdedArena() {
  const S = engine.newGame(1, "hard");
  S.snakes = S.snakes.map(({ bot }, i) =>
    engine.makeSnake(S, 150 * (i - 7), -400, -Math.PI / 2, 400, bot),
  );
  while (engine.addFood(S, ...drawPlace(S, 1400), 1, REMAINS));
  return S;
}

/** The same, after another game has warmed up the code. */
function warmArena() {
  const other = crowdedArena();
  for (let i = 0; i < 600; i++) engine.step(other);
  return crowdedArena();
}

let S: Arena | undefined;

measure("wrigglers: one step of a crowded hard arena", { limit: 1, runs: 15 }, () => {
  S ??= warmArena();
  engine.step(S);
});

measureFrames("wrigglers", "one frame of a new hard run", {
  limit: 15,
  count: 120,
  stored: { "wrigglers.prefs": { level: "hard" } },
});
