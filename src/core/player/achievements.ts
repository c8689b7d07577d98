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

/** The sources of the award table. A game's rows are only read when they are needed. */
export interface AwardSources {
  app: AwardRows; // the awards of the whole app
  games: Record<string, AwardRows>; // by game id
  /**
   * Ids of games in table order, separated by spaces. An award's id among them places only that
   * award.
   */
  order: string;
}

export interface Award extends AwardRow {
  id: string;
}

const NOTICE_MS = 7000;
/** Storage key: the ids of awards that the player hasn't been told about yet. */
const NEWS_KEY = "news";

export function makeAchievements(core: AchievementsNeeds, app: AppStore, rows: AwardSources) {
  let owners: Map<string, string> | undefined;
  let table: Award[] | undefined;

  /** Maps each award of a game to that game's id. */
  function gamesOfAwards(): Map<string, string> {
    owners ??= new Map(
      Object.keys(rows.games).flatMap((game) =>
        Object.keys(rows.games[game]).map((id): [string, string] => [id, game]),
      ),
    );
    return owners;
  }

  /** The game that an award belongs to; null for an award of the whole app. */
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

  /** Gives the player an award. False if they already have it, or if there is no such award. */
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

  /** Awards that the player hasn't been told about. Usually none: then no game's rows are read. */
  function news(): Award[] {
    const ids = app.store.get(NEWS_KEY);
    return Array.isArray(ids) ? ids.flatMap((id) => def(String(id)) ?? []) : [];
  }

  function keepNews(awards: Award[]): void {
    const ids = awards.map(({ id }) => id);
    if (ids.length) app.store.set(NEWS_KEY, ids);
    else app.store.remove(NEWS_KEY);
  }

  let told: Node | null = null; // the last notice about an award

  /**
   * Shows a notice for each new award, one after the other. For result sheets and the home page.
   * Returns false if there are no new awards.
   */
  function announceAwards(): boolean {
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
      onGone: announceAwards,
    });
    return true;
  }

  /** Shows a single notice for all new awards. For pages on which a game is about to start. */
  function announceAwardsBriefly(): void {
    const titles = news().map((award) => achText(award).title);
    if (!titles.length) return;
    keepNews([]);
    const sub = titles.join(core.t("sep"));
    core.ui.toast({ title: core.t("achievements"), sub, ms: NOTICE_MS });
  }

  /** Gives the player all awards of the app whose conditions are met now. */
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
      /** The whole table, built on first use. */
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
      announceAwards,
      announceAwardsBriefly,
    },
    achText,
  };
}
