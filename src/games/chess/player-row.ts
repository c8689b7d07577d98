import { Tavrin } from "../../core/tavrin";
import { facts } from "../../game-kit/panels/facts";
import { ownName } from "../../game-kit/panels/seats";
import { smallPiece } from "./controls";
import type { Game } from "./game";
import { type Row, sideName, type Table } from "./play";
import { letterOf, otherSide, type Position, type Side } from "./position";

/** How many pieces of each kind a side starts with. */
const ARMY = { q: 1, r: 2, b: 2, n: 2, p: 8 };

function playerName({ t }: Table, { mode, human, level }: Game, side: Side): string {
  if (mode === "two") return sideName(side);
  return side === human ? ownName() : facts(t("bot"), t(level));
}

/** Returns the letters of the pieces that a side is missing. Promoted pawns count as missing. */
const missing = ({ board }: Position, side: Side): string[] =>
  Object.entries(ARMY).flatMap(([kind, count]) => {
    const letter = letterOf(kind, side);
    const left = board.filter((piece) => piece === letter).length;
    return Array<string>(Math.max(0, count - left)).fill(letter);
  });

/** Creates the row of a side, with its name, the pieces it has captured, and its lead. */
export function playerRow(table: Table, game: Game, side: Side): Row {
  const { el, num } = Tavrin;
  const { engine } = table;
  const position = engine.current(game.line);
  const lead = engine.material(position, side) - engine.material(position, otherSide(side));
  const taken = missing(position, otherSide(side)).map((letter) => smallPiece(letter, 18));
  return {
    isOn: !game.result && position.turn === side,
    parts: [
      smallPiece(letterOf("k", side), 22),
      el("bdi", { class: "cs-player__name", text: playerName(table, game, side) }),
      el("span", { class: "cs-player__caps" }, taken),
      el("span", { class: "cs-player__diff", dir: "ltr", text: lead > 0 ? `+${num(lead)}` : "" }),
    ],
  };
}
