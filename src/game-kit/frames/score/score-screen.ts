import { Tavrin } from "../../../core/tavrin";
import { middleRow } from "../../panels/elements";
import { scoreCard } from "../../panels/score-card";
import { boardWithSide } from "../../panels/side";
import { makeStatusLine } from "../../panels/status-line";

export interface ScoreScreenParts {
  /** Prefix of the game's CSS classes. The game's style sets `--fit-ar`. */
  prefix: string;
  /** Takes the focus. Its label tells screen readers the state of the game. */
  board: HTMLElement;
  /** The element that holds the board, if there is one. */
  box?: HTMLElement;
  /** Cards between those for the score and the best. */
  cards?: HTMLElement[];
  /** Controls below the status line. */
  controls?: HTMLElement[];
}

/** The screen of a game that is played for points. Its style is `score.css`. */
export function makeScoreScreen(parts: ScoreScreenParts, badge: HTMLElement | false) {
  const { prefix, board, box = board, cards = [], controls = [] } = parts;
  const { el, t, num } = Tavrin;
  const score = el("b", { class: `${prefix}-score` });
  const best = el("b");
  const first = scoreCard(t("score"), score);
  const status = makeStatusLine(prefix);
  const top = badge && middleRow(badge);
  if (top) top.classList.add("tv-above");
  board.tabIndex = 0;
  board.setAttribute("role", "application");

  const root = boardWithSide(
    box,
    [
      top,
      el("div", { class: "tv-score__cards" }, [first, ...cards, scoreCard(t("best"), best)]),
      status.root,
      ...controls,
    ],
    `tv-score ${prefix}-wrap`,
  );

  function show(points: number, most: number, label: string): void {
    score.textContent = num(points);
    best.textContent = num(most);
    board.setAttribute("aria-label", label);
  }

  function floatGain(gain: number): void {
    if (Tavrin.ui.reduceMotion()) return;
    const text = `+${num(gain)}`;
    const word = el("i", { class: "tv-score__gain", dir: "ltr", "aria-hidden": "true", text });
    first.append(word);
    const away = { transform: ["none", "translateY(-28px)"], opacity: [1, 0] };
    word.animate(away, { duration: 650, easing: "ease-out" }).onfinish = () => word.remove();
  }

  return { root, show, floatGain, say: (text: string) => status.say(text) };
}
