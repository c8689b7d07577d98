import { Tavrin } from "../../core/tavrin";
import { type MatchChoice, makeTrickMatch } from "../../game-kit/frames/tricks/trick-match";
import { seatName } from "../../game-kit/frames/tricks/trick-table";
import { dayDraws, openPage } from "../../game-kit/page/page";
import { fieldsOf, isWhole, oneOf } from "../../game-kit/rules/checks";
import { readLevel } from "../../game-kit/rules/levels";
import { about } from "./about";
import { HokmEngineFactory } from "./engine";
import type { HandResult, Hokm } from "./rules";
import { isSound } from "./saved";
import { texts } from "./texts";
import { handSheet, makeView, TARGETS } from "./view";

const engine = HokmEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true, scroll: true });
const { ctx, t } = page;

const TRUMP_MS = 700;

const stored = fieldsOf(ctx.store.get("prefs")) ?? {};
const prefs = {
  level: readLevel(stored.level),
  target: oneOf(TARGETS, stored.target, TARGETS[0]),
  games: isWhole(stored.games, 0) ? stored.games : 0, // finished
};

const frame = makeTrickMatch<HandResult, Hokm>(
  page,
  {
    engine,
    targets: TARGETS,
    prefs,
    create: (target) => engine.newMatch(dayDraws(page), target),
    isSound,
    savedBeside: { prefs },
    isBegun: ({ handNo, phase }) => handNo > 1 || phase !== "trump",
    atStake: ({ played }) => played.length > 0,
    isOver: ({ done }) => done,
    beforePlay: ({ hakem }) => (hakem === 0 ? null : { ms: TRUMP_MS, act: botNamesTrump }),
    awardOf: ({ team, kot }) => team === 0 && kot && "hk-kot",
    sheet: (hand, { score }) => handSheet(t, hand, score),
    result({ score, level }) {
      const won = score[0] > score[1];
      change({ games: prefs.games + 1 });
      return { won, pair: score, awards: [won && "hk-win", won && level === "hard" && "hk-hard"] };
    },
  },
  makeView(t, choose),
);

function change(changed: Partial<typeof prefs>): void {
  ctx.store.set("prefs", Object.assign(prefs, changed));
}

/** Another level or length begins a new match. */
function choose(choice: MatchChoice): void {
  frame.askNew(() => change(choice));
}

function botNamesTrump(): void {
  const match = frame.match();
  const { hakem, hands, level, handNo } = match;
  const suit = engine.aiTrump(hands[hakem], level, dayDraws(page, `t${handNo}`));
  engine.chooseTrump(match, suit);
  const title = t("trumpBy", { s: Tavrin.cards.GLYPH[suit], n: seatName(hakem) });
  Tavrin.ui.toast({ icon: "crown", title });
  frame.moved();
}

frame.start();
