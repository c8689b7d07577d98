import type { AwardRow, AwardRows } from "../game/about";
import { own } from "../own";
import type { ToastOptions } from "../ui/notices";
import type { AppStore } from "./state";

interface AchievementsNeeds {
  t(key: string): string;
  counter(key: string): number;
  ui: { toast(notice: ToastOptions): Node };
  audio: { sfx(name: "coin"): void };
  haptic(pattern: "success"): void;
}

/** What the table is made of. The games' rows are read when the first of their awards is asked for. */
export interface AwardSources {
  app: AwardRows; // the awards of the whole app
  games: Record<string, AwardRows>; // by game id
  /** Game ids in table order, with blanks between; an award's id among them places that one alone. */
  order: string;
}

export interface Award extends AwardRow {
  id: string;
}

const NOTICE_MS = 7000;
/** Where the ids of awards are kept of which the player has not been told. */
const NEWS = "news";

export function makeAchievements(core: AchievementsNeeds, app: AppStore, rows: AwardSources) {
  let owners: Map<string, string> | undefined;
  let table: Award[] | undefined;

  /** The game of each game's award. */
  function gamesOfAwards(): Map<string, string> {
    owners ??= new Map(
      Object.keys(rows.games).flatMap((game) =>
        Object.keys(rows.games[game]).map((id): [string, string] => [id, game]),
      ),
    );
    return owners;
  }

  /** The game that an award belongs to; null for one of the whole app. */
  const game = (id: string): string | null => gamesOfAwards().get(id) ?? null;

  function def(id: string): Award | null {
    const group = own(rows.app, id) ? rows.app : rows.games[game(id) ?? ""];
    return group ? { id, ...group[id] } : null;
  }

  function makeTable(): Award[] {
    const places = new Map(rows.order.split(/\s+/).map((name, i) => [name, i]));
    const place = (id: string) => places.get(id) ?? places.get(game(id) ?? "") ?? places.size;
    const ofGames = Array.from(gamesOfAwards().keys()).sort((a, b) => place(a) - place(b));
    return [...Object.keys(rows.app), ...ofGames].map((id) => def(id) as Award);
  }

  const has = (id: string): boolean => own(app.state.achievements, id);

  /** Earns an award; false when the player has it already or the table lacks it. */
  function unlock(id: string): boolean {
    if (has(id)) return false;
    const award = def(id);
    if (!award) return false;
    app.mutate("achievements", (earned) => {
      earned[id] = Date.now();
    });
    keepNews([...news(), award]);
    return true;
  }

  /** Most pages have none, and leave the games' rows unread. */
  function news(): Award[] {
    const ids = app.store.get(NEWS);
    return Array.isArray(ids) ? ids.flatMap((id) => def(String(id)) ?? []) : [];
  }

  function keepNews(awards: Award[]): void {
    const ids = awards.map(({ id }) => id);
    if (ids.length) app.store.set(NEWS, ids);
    else app.store.remove(NEWS);
  }

  let told: Node | null = null; // the notice that was shown last

  /**
   * Tells of the awards that wait, one after the other: over a result, or on the home page. False when
   * there is nothing to tell.
   */
  function tellNews(): boolean {
    if (told?.isConnected) return true;
    const [award, ...later] = news();
    if (!award) return false;
    keepNews(later);
    core.audio.sfx("coin");
    core.haptic("success");
    told = core.ui.toast({
      icon: award.icon,
      ...achText(award),
      ms: NOTICE_MS,
      onGone: tellNews,
    });
    return true;
  }

  /** The same in a single notice, where a game is about to be played. */
  function tellInShort(): void {
    const titles = news().map((award) => achText(award).title);
    if (!titles.length) return;
    keepNews([]);
    const sub = titles.join(core.t("sep"));
    core.ui.toast({ title: core.t("achievements"), sub, ms: NOTICE_MS });
  }

  /** Earns the app's awards whose conditions hold now. */
  function check(): void {
    const { plays, byGame, streak } = app.state.stats;
    const reached = (value: number, levels: Record<string, number>) => {
      for (const id of Object.keys(levels)) if (value >= levels[id]) unlock(id);
    };
    reached(plays, { "first-play": 1, "play-10": 10, "play-50": 50, "play-200": 200 });
    reached(Object.keys(byGame).length, { sampler: 4 });
    reached(core.counter("coinsEarned"), { "coins-100": 100, "coins-1000": 1000 });
    reached(core.counter("dailyDone"), { "daily-1": 1, "daily-25": 25 });
    reached(streak.count, { "streak-3": 3, "streak-7": 7, "streak-30": 30 });
    const hour = new Date().getHours();
    if (hour >= 2 && hour < 5) unlock("night-owl");
  }

  /** An award's title and description in the current language. */
  function achText({ title, sub }: AwardRow): { title: string; sub: string } {
    const { lang } = app.state.settings;
    return { title: title[lang], sub: sub[lang] };
  }

  return {
    achievements: {
      /** The whole table, made when it is first read. */
      get all(): readonly Award[] {
        table ??= makeTable();
        return table;
      },
      game,
      def,
      has,
      count: () => Object.keys(app.state.achievements).length,
      unlock,
      check,
      tellNews,
      tellInShort,
    },
    achText,
  };
}
