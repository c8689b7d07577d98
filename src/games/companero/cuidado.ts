import { type Fields, fieldsOf, isNumber } from "../../game-kit/rules/checks";
import type { Answer } from "./economia";
import { keepRecord, type RecordStore } from "./record";

export type Craving = "comer" | "jugar" | "banio";

/** What the companion asks for on a visit: one opening of its page. */
export interface Wish {
  id: string;
  cumplido: boolean;
}

/** A free action, a food or soap that was used, or a garment that was put on. */
export type CareEvent = { accion: string } | { usar: string } | { equipar: "prenda" };

export interface CareResult {
  ok: true;
  /** Bond points that it added. */
  suma: number;
  cumplioDeseo: boolean;
  /** The craving that it stilled. */
  atendio: Craving | null;
}

interface Care {
  version: number;
  /** The bond, from 0 to 100. */
  puntos: number;
  /** When each free action last added a point, in ms. */
  ultimas: Fields;
  deseo: Wish | null;
  /** The wish of the last visit, which does not come again at once. */
  ultimoDeseo: string | null;
  /** How many games were finished when each craving was last stilled. */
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
/** Wishes of one kind share its chance; the kinds are equally likely. */
const KINDS = [FOODS, ["banio"], ["ropa"], ["jugar"], ["caricias"]];

/** The care buttons. */
const ACCIONES = ["acariciar", "cepillar", "jugar"];
/** What costs nothing: a touch of the companion is care too. */
const FREE = [...ACCIONES, "tocar"];

/** The points at which each level of the bond begins. */
const NIVELES = [0, 10, 25, 50, 100];
const MAXIMO = 100;
const FOR_CARE = 1;
const FOR_WISH = 3;
const FOR_CRAVING = 2; // when it had reached level 2
/** The same free action adds its next point after so many ms. */
const WAIT_MS = 30_000;

/** So many finished games raise each craving by a level. */
const GANAS: Record<Craving, number> = { comer: 3, jugar: 4, banio: 5 };
const CRAVINGS: Craving[] = ["comer", "jugar", "banio"];
const MOST_CRAVING = 3;

const uses = (event: CareEvent, id: string) => "usar" in event && event.usar === id;
const does = (event: CareEvent, action: string) => "accion" in event && event.accion === action;

/** The craving that an event stills. */
function stilledBy(event: CareEvent): Craving | null {
  if ("usar" in event) return event.usar === SOAP ? "banio" : "comer";
  return does(event, "jugar") ? "jugar" : null;
}

function crear({ store, economia, partidas, ahora = Date.now, azar = Math.random }: CareOptions) {
  /** Whether a craving had no count, or one that the app has not reached. */
  let isMended = false;
  const care = keepRecord(store, "cuidado", read);
  if (isMended) care.save();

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
      isMended = true;
    }
    return { ...record, ganas: counts } as Care;
  }

  /** Takes up what another page has stored; this visit keeps its own wish. */
  function takeUp(): void {
    const { deseo } = care.get();
    if (care.takeUp()) care.get().deseo = deseo;
  }

  /** Draws the wish of a new visit, never the last one's. */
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

  /** The points for the care itself: a free action adds none while its last one is recent. */
  function forCare(record: Care, event: CareEvent): number {
    if ("usar" in event) return FOR_CARE;
    if (!("accion" in event)) return 0;
    const now = ahora();
    const last = record.ultimas[event.accion];
    if (isNumber(last) && now >= last && now - last < WAIT_MS) return 0;
    record.ultimas[event.accion] = now;
    return FOR_CARE;
  }

  function fulfils(wish: Wish | null, event: CareEvent): boolean {
    if (!wish || wish.cumplido) return false;
    return DESEOS.some(({ id, cumple }) => id === wish.id && cumple(event));
  }

  /** Counts a care event. */
  function hecho(event: CareEvent): CareResult | { ok: false } {
    if ("accion" in event && !FREE.includes(event.accion)) return { ok: false };
    takeUp();
    const record = care.get();
    let suma = forCare(record, event);

    const cumplioDeseo = fulfils(record.deseo, event);
    if (cumplioDeseo && record.deseo) {
      record.deseo.cumplido = true;
      suma += FOR_WISH;
    }

    const craving = stilledBy(event);
    const level = craving ? levelOf(craving) : 0;
    if (craving) record.ganas[craving] = gamesPlayed();
    if (level >= 2) suma += FOR_CRAVING;

    record.puntos = Math.min(MAXIMO, record.puntos + suma);
    care.save();
    return { ok: true, suma, cumplioDeseo, atendio: level > 0 ? craving : null };
  }

  /** Gives the companion one unit of a food, or a bath with one of soap. */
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
    return Math.min(MOST_CRAVING, Math.max(0, Math.floor(games / GANAS[craving])));
  }

  const ganas = (): Record<Craving, number> => ({
    comer: levelOf("comer"),
    jugar: levelOf("jugar"),
    banio: levelOf("banio"),
  });

  /** The first craving that can grow no more. */
  const ganaFuerte = (): Craving | null =>
    CRAVINGS.find((craving) => levelOf(craving) === MOST_CRAVING) ?? null;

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

/** The stored record, or null when it is not of this version and shape. */
function usable(stored: unknown): Fields | null {
  const record = fieldsOf(stored);
  if (record?.version !== VERSION || !isNumber(record.puntos, 0)) return null;
  if (!fieldsOf(record.ultimas)) return null;
  return record;
}

export type CompanionCare = ReturnType<typeof crear>;

/**
 * What the companion wishes for and how close it has grown to the player. It may want things but needs
 * nothing: time alone changes nothing here.
 */
export const CompaneroCuidado = { VERSION, DESEOS, ACCIONES, NIVELES, MAXIMO, GANAS, crear };
