import { fieldsOf } from "../../game-kit/rules/checks";
import { keepRecord, type RecordStore } from "./record";

export type Slot = "cabeza" | "cuello" | "cuerpo" | "pies";

/** Something that the companion's shop sells. */
export interface Item {
  id: string;
  tipo: "animal" | "diseno" | "prenda" | "consumible";
  /** In coins. Everybody owns what costs nothing. */
  precio: number;
  /** Where a garment is worn. */
  espacio?: Slot;
  /** Only "activo" items are sold. */
  estado: string;
}

/** What the companion is wearing. */
export interface Outfit {
  animal: string;
  diseno: string;
  prendas: Partial<Record<Slot, string>>;
}

interface Inventory {
  version: number;
  /** Permanent purchases, in the order they were bought. */
  permanentes: string[];
  /** Units left, by id. */
  consumibles: Record<string, number>;
  equipado: Outfit;
  /** The latest purchases and uses, oldest first. */
  movimientos: Movement[];
}

interface Movement {
  tipo: "compra" | "uso";
  item: string;
  /** The price if it was bought, 1 if it was used. */
  cantidad: number;
  fecha: string;
}

/** The result of an operation. `motivo` says why it changed nothing. */
export type Answer = { ok: true; yaTenia?: true } | { ok: false; motivo: string };

export interface EconomyOptions {
  store: RecordStore;
  /** The app's wallet. */
  coins: { spend(price: number): boolean };
  /** What is unlocked on the home page, and the mascot chosen there. */
  nucleo?(): { unlocks: string[]; mascot?: string };
  /** The time in ms. */
  ahora?(): number;
}

const VERSION = 1;
/** The app's mascots. The home page sells them; here they can only be worn. */
const CORE_ANIMALS = ["fox", "owl", "cat", "bear"];
/** Buying the same thing again within this time is a double tap. */
const DOUBLE_MS = 400;
const MAX_MOVEMENTS = 200;

const PRICES = {
  animal: { vossamer: 0, conejo: 180, panda: 260, nutria: 340 },
  diseno: { natural: 0, medianoche: 120, arcoiris: 150, manchitas: 180, rayas: 180, dorado: 300 },
  cabeza: { gorra: 90, corona: 220, lentes: 140, diadema: 100, mono: 90 },
  cuello: { lazo: 80, panuelo: 110, perlas: 160 },
  cuerpo: { sueter: 180, capa: 240, vestido: 200, gala: 280, falda: 150 },
  pies: { zapatillas: 110, botas: 140, sandalias: 90 },
  consumible: {
    fruta: 5,
    zanahoria: 8,
    pastel: 15,
    sandia: 6,
    galleta: 7,
    helado: 12,
    te: 9,
    jabon: 10,
  },
};

function rows(prices: Record<string, number>, kind: Pick<Item, "tipo" | "espacio">): Item[] {
  return Object.entries(prices).map(([id, precio]) => ({ id, ...kind, precio, estado: "activo" }));
}

const garments = (espacio: Slot) => rows(PRICES[espacio], { tipo: "prenda", espacio });

const CATALOGO: Item[] = [
  ...rows(PRICES.animal, { tipo: "animal" }),
  ...rows(PRICES.diseno, { tipo: "diseno" }),
  ...garments("cabeza"),
  ...garments("cuello"),
  ...garments("cuerpo"),
  ...garments("pies"),
  ...rows(PRICES.consumible, { tipo: "consumible" }),
];

const refuse = (motivo: string): Answer => ({ ok: false, motivo });

function crear({ store, coins, nucleo, ahora = Date.now }: EconomyOptions) {
  const home = () => nucleo?.() ?? { unlocks: [], mascot: undefined };
  const inventory = keepRecord(store, "inventario", (stored) => usable(stored) ?? fresh());
  let lastBought = { id: "", at: 0 };

  const rowOf = (id: string) => CATALOGO.find((row) => row.id === id);

  function fresh(): Inventory {
    const { mascot = "" } = home();
    return {
      version: VERSION,
      permanentes: [],
      consumibles: {},
      equipado: {
        animal: CORE_ANIMALS.includes(mascot) ? mascot : "fox",
        diseno: "natural",
        prendas: {},
      },
      movimientos: [],
    };
  }

  function poseido(id: string): boolean {
    if (id === "fox") return true;
    if (CORE_ANIMALS.includes(id)) return home().unlocks.includes(`mascot.${id}`);
    const row = rowOf(id);
    if (!row || row.tipo === "consumible") return false;
    return row.precio === 0 || inventory.get().permanentes.includes(id);
  }

  function cantidad(id: string): number {
    if (rowOf(id)?.tipo !== "consumible") return 0;
    const units: unknown = inventory.get().consumibles[id];
    return typeof units === "number" && units > 0 ? Math.floor(units) : 0;
  }

  function log(tipo: Movement["tipo"], item: string, amount: number): void {
    const record = inventory.get();
    const fecha = new Date(ahora()).toISOString();
    record.movimientos = [...record.movimientos, { tipo, item, cantidad: amount, fecha }].slice(
      -MAX_MOVEMENTS,
    );
  }

  /** Buys one unit of a consumable, or anything else permanently, without putting it on. */
  function comprar(id: string): Answer {
    if (CORE_ANIMALS.includes(id)) return refuse("nucleo");
    const row = rowOf(id);
    if (row?.estado !== "activo") return refuse("desconocido");
    inventory.takeUp();
    if (poseido(id)) return { ok: true, yaTenia: true };
    if (lastBought.id === id && ahora() - lastBought.at < DOUBLE_MS) return refuse("doble");
    if (row.precio > 0 && !coins.spend(row.precio)) return refuse("saldo");

    const { consumibles, permanentes } = inventory.get();
    if (row.tipo === "consumible") consumibles[id] = cantidad(id) + 1;
    else permanentes.push(id);
    log("compra", id, row.precio);
    inventory.save();
    lastBought = { id, at: ahora() };
    return { ok: true };
  }

  /** Uses up one unit of a food, or of soap. */
  function usar(id: string): Answer {
    inventory.takeUp();
    const units = cantidad(id);
    if (units < 1) return refuse("sin unidades");
    inventory.get().consumibles[id] = units - 1;
    log("uso", id, 1);
    inventory.save();
    return { ok: true };
  }

  /** Puts on something that the player owns. A garment replaces the one in its slot. */
  function equipar(id: string): Answer {
    inventory.takeUp();
    if (!poseido(id)) return refuse("no lo tiene");
    const outfit = inventory.get().equipado;
    const row = rowOf(id);
    if (row?.espacio) outfit.prendas[row.espacio] = id;
    else if (row?.tipo === "diseno") outfit.diseno = id;
    else outfit.animal = id;
    inventory.save();
    return { ok: true };
  }

  /** Takes off the garment in a slot. */
  function quitar(espacio: string): Answer {
    inventory.takeUp();
    delete inventory.get().equipado.prendas[espacio as Slot];
    inventory.save();
    return { ok: true };
  }

  /** A copy of the current outfit. */
  function equipado(): Outfit {
    const { equipado } = inventory.get();
    return { ...equipado, prendas: { ...equipado.prendas } };
  }

  const { takeUp } = inventory;
  return { poseido, cantidad, comprar, usar, equipar, quitar, equipado, takeUp };
}

/** The stored inventory, or null if its version or shape is wrong. */
function usable(stored: unknown): Inventory | null {
  const record = fieldsOf(stored);
  const outfit = fieldsOf(record?.equipado);
  if (!record || !outfit || record.version !== VERSION || !fieldsOf(record.consumibles)) {
    return null;
  }
  if (!Array.isArray(record.permanentes) || !Array.isArray(record.movimientos)) return null;
  outfit.prendas = fieldsOf(outfit.prendas) ?? {};
  return record as unknown as Inventory;
}

export type Economy = ReturnType<typeof crear>;

/** What the companion's shop sells, what the player owns, and what the companion wears. */
export const CompaneroEconomia = { VERSION, CATALOGO, crear };
