import { type Fields, fieldsOf, isNumber } from "../../game-kit/rules/checks";
import type { Answer } from "./economia";
import { keepRecord, type RecordStore } from "./record";

export type Craving = "comer" | "jugar" | "banio";

/** What the companion asks for during one visit. */
export interface Wish {
  id: string;
  cumplido: boolean;
}

/** A free action, a used food or soap, or a garment put on. */
export type CareEvent = { accion: string } | { usar: string } | { equipar: "prenda" };

export interface CareResult {
  ok: true;
  /** Bond points gained. */
  suma: number;
  cumplioDeseo: boolean;
  /** The craving that was satisfied. */
  atendio: Craving | null;
}

interface Care {
  version: number;
  /** The bond, from 0 to 100. */
  puntos: number;
  /** When each free action last added a point, in ms. */
  ultimas: Fields;
  deseo: Wish | null;
  /** The previous visit's wish, which the next visit must not repeat. */
  ultimoDeseo: string | null;
  /** The number of finished games when each craving was last satisfied. */
  ganas: Record<Craving, number>;
}

export interface CareOptions {
  store: RecordStore;
  economia: { usar(id: string): Answer };
  /** How many games the player has finished in the whole app. */
  partidas?(): unknown;
  /** The time in ms. */
  ahora?(): number;
  /** A random number from 0 to 1. */
  azar?(): number;
}

const VERSION = 1;
const FOODS = ["fruta", "zanahoria", "pastel", "sandia", "galleta", "helado", "te"];
const SOAP = "jabon";

/** What the companion may wish for, and what fulfils it. */
const DESEOS: { id: string; cumple: (event: CareEvent) => boolean }[] = [
  ...FOODS.map((id) => ({ id, cumple: (event: CareEvent) => uses(event, id) })),
  { id: "banio", cumple: (event) => uses(event, SOAP) },
  { id: "ropa", cumple: (event) => "equipar" in event },
  { id: "jugar", cumple: (event) => does(event, "jugar") },
  { id: "caricias", cumple: (event) => does(event, "acariciar") || does(event, "cepillar") },
];
/**
 * All kinds of wishes are drawn equally often, and so are the wishes within a kind. A wish that would
 * be the same as the last one is replaced by the next in `DESEOS`.
 */
const KINDS = [FOODS, ["banio"], ["ropa"], ["jugar"], ["caricias"]];

/** The care buttons. */
const ACCIONES = ["acariciar", "cepillar", "jugar"];
/** All free actions: touching the companion is care too. */
const FREE_ACTIONS = [...ACCIONES, "tocar"];

/** The points needed for each level of the bond. */
const NIVELES = [0, 10, 25, 50, 100];
const MAXIMO = 100;
const CARE_POINTS = 1;
const WISH_POINTS = 3;
const CRAVING_POINTS = 2; // for satisfying a craving of level 2 or more
/** How long until the same free action earns another point. */
const REPEAT_MS = 30_000;

/** How many finished games raise each craving by one level. */
const GANAS: Record<Craving, number> = { comer: 3, jugar: 4, banio: 5 };
const CRAVINGS: Craving[] = ["comer", "jugar", "banio"];
const MAX_CRAVING = 3;

const uses = (event: CareEvent, id: string) => "usar" in event && event.usar === id;
const does = (event: CareEvent, action: string) => "accion" in event && event.accion === action;

/** The craving that an event satisfies. */
function satisfiedBy(event: CareEvent): Craving | null {
  if ("usar" in event) return event.usar === SOAP ? "banio" : "comer";
  return does(event, "jugar") ? "jugar" : null;
}

function crear({ store, economia, partidas, ahora = Date.now, azar = Math.random }: CareOptions) {
  /** Whether a craving's count was missing, or higher than the number of games finished in the app. */
  let wasRepaired = false;
  const care = keepRecord(store, "cuidado", read);
  if (wasRepaired) care.save();

  function gamesPlayed(): number {
    const games = partidas?.();
    return isNumber(games, 0) ? Math.floor(games) : 0;
  }

  function read(stored: unknown): Care {
    const record = usable(stored) ?? {
      version: VERSION,
      puntos: 0,
      ultimas: {},
      deseo: null,
      ultimoDeseo: null,
    };
    const counts = fieldsOf(record.ganas) ?? {};
    const games = gamesPlayed();
    for (const craving of CRAVINGS) {
      if (isNumber(counts[craving], 0, games)) continue;
      counts[craving] = games;
      wasRepaired = true;
    }
    return { ...record, ganas: counts } as Care;
  }

  /** Loads what another page has stored, but keeps this visit's wish. */
  function takeUp(): void {
    const { deseo } = care.get();
    if (care.takeUp()) care.get().deseo = deseo;
  }

  /** Starts a visit and picks its wish, never the previous visit's. */
  function visitar(): Wish {
    takeUp();
    const record = care.get();
    const draw = Math.min(Math.max(azar(), 0), 0.999999) * KINDS.length;
    const kind = KINDS[Math.floor(draw)];
    const drawn = kind[Math.floor((draw % 1) * kind.length)];
    const place = DESEOS.findIndex(({ id }) => id === drawn);
    const { id } = DESEOS[(place + (drawn === record.ultimoDeseo ? 1 : 0)) % DESEOS.length];
    record.deseo = { id, cumplido: false };
    record.ultimoDeseo = id;
    care.save();
    return { ...record.deseo };
  }

  function deseo(): Wish | null {
    const wish = care.get().deseo;
    return wish && { ...wish };
  }

  /** Points for the care itself. Repeating a free action too soon earns none. */
  function forCare(record: Care, event: CareEvent): number {
    if ("usar" in event) return CARE_POINTS;
    if (!("accion" in event)) return 0;
    const now = ahora();
    const last = record.ultimas[event.accion];
    if (isNumber(last) && now >= last && now - last < REPEAT_MS) return 0;
    record.ultimas[event.accion] = now;
    return CARE_POINTS;
  }

  function fulfils(wish: Wish | null, event: CareEvent): boolean {
    if (!wish || wish.cumplido) return false;
    return DESEOS.some(({ id, cumple }) => id === wish.id && cumple(event));
  }

  /** Records a care event and returns what it achieved. */
  function hecho(event: CareEvent): CareResult | { ok: false } {
    if ("accion" in event && !FREE_ACTIONS.includes(event.accion)) return { ok: false };
    takeUp();
    const record = care.get();
    let suma = forCare(record, event);

    const cumplioDeseo = fulfils(record.deseo, event);
    if (cumplioDeseo && record.deseo) {
      record.deseo.cumplido = true;
      suma += WISH_POINTS;
    }

    const craving = satisfiedBy(event);
    const level = craving ? levelOf(craving) : 0;
    if (craving) record.ganas[craving] = gamesPlayed();
    if (level >= 2) suma += CRAVING_POINTS;

    record.puntos = Math.min(MAXIMO, record.puntos + suma);
    care.save();
    return { ok: true, suma, cumplioDeseo, atendio: level > 0 ? craving : null };
  }

  /** Feeds the companion one unit of a food, or bathes it with one of soap. */
  function alimentar(id: string): CareResult | { ok: false; motivo?: string } {
    const used = economia.usar(id);
    return used.ok ? hecho({ usar: id }) : used;
  }

  function vinculo() {
    const { puntos } = care.get();
    const nivel = NIVELES.filter((from) => puntos >= from).length;
    return { puntos, nivel, niveles: NIVELES.length, maximo: MAXIMO };
  }

  function levelOf(craving: Craving): number {
    const games = gamesPlayed() - care.get().ganas[craving];
    return Math.min(MAX_CRAVING, Math.max(0, Math.floor(games / GANAS[craving])));
  }

  const ganas = (): Record<Craving, number> => ({
    comer: levelOf("comer"),
    jugar: levelOf("jugar"),
    banio: levelOf("banio"),
  });

  /** The first craving that is at its highest level. */
  const ganaFuerte = (): Craving | null =>
    CRAVINGS.find((craving) => levelOf(craving) === MAX_CRAVING) ?? null;

  /** The companion's face while nothing happens. */
  const expresionAlAbrir = (): "antojado" | "contento" =>
    care.get().deseo?.cumplido === false || ganaFuerte() ? "antojado" : "contento";

  return {
    visitar,
    deseo,
    hecho,
    alimentar,
    vinculo,
    ganas,
    ganaFuerte,
    expresionAlAbrir,
    takeUp,
  };
}

/** The stored record, or null if its version or shape is wrong. */
function usable(stored: unknown): Fields | null {
  const record = fieldsOf(stored);
  if (record?.version !== VERSION || !isNumber(record.puntos, 0)) return null;
  if (!fieldsOf(record.ultimas)) return null;
  return record;
}

export type CompanionCare = ReturnType<typeof crear>;

/**
 * The companion's wishes, and its bond with the player. It may want things but never needs any: nothing
 * here changes just because time passes.
 */
export const CompaneroCuidado = { VERSION, DESEOS, ACCIONES, NIVELES, MAXIMO, GANAS, crear };
