/**
 * Joins slices of one variable TrueType font into one font again. The package of a web font holds it
 * cut by script, so that Polish letters lie in another file than "a" to "z".
 *
 * The first slice gives the font's general tables and its kerning. Advance variations are left out:
 * they follow from the outlines' own.
 */
export function joinFonts(slices: Buffer[]): Buffer {
  const fonts = slices.map(readTables);
  const [first] = fonts;
  if (!first) throw new Error("No font to join");
  const starts: number[] = []; // where each slice's glyphs begin
  let glyphs = 0;
  for (const font of fonts) {
    starts.push(glyphs);
    glyphs += glyphCount(font);
  }

  const outlines = fonts.flatMap((font, i) => readOutlines(font, starts[i] ?? 0));
  const variations = fonts.flatMap((font) => readVariations(font, first));
  const metrics = fonts.map(readMetrics);

  const head = Buffer.from(table(first, "head"));
  head.writeInt16BE(1, 50); // outline offsets of 32 bits
  const hhea = Buffer.from(table(first, "hhea"));
  hhea.writeUInt16BE(glyphs, 34);
  const { HVAR: _, ...general } = first;
  return writeTables({
    ...general,
    head,
    hhea,
    maxp: joinLimits(fonts, glyphs),
    hmtx: Buffer.concat(metrics),
    glyf: Buffer.concat(outlines),
    loca: offsets(outlines),
    gvar: joinVariations(first, variations),
    cmap: joinCharacters(fonts, starts),
  });
}

type Tables = Record<string, Buffer>;

function table(font: Tables, tag: string): Buffer {
  const found = font[tag];
  if (!found) throw new Error(`The font has no table "${tag}"`);
  return found;
}

function readTables(font: Buffer): Tables {
  const tables: Tables = {};
  for (let at = 12; at < 12 + 16 * font.readUInt16BE(4); at += 16) {
    const start = font.readUInt32BE(at + 8);
    const end = start + font.readUInt32BE(at + 12);
    tables[font.toString("latin1", at, at + 4)] = font.subarray(start, end);
  }
  return tables;
}

/** Check sums stay 0: the subsetter that takes the font next writes its own. */
function writeTables(tables: Tables): Buffer {
  const entries = Object.entries(tables).sort(([a], [b]) => (a < b ? -1 : 1));
  const directory = Buffer.alloc(12 + 16 * entries.length);
  directory.writeUInt32BE(0x00010000, 0);
  directory.writeUInt16BE(entries.length, 4);
  let start = directory.length;
  const parts = entries.map(([tag, content], i) => {
    const at = 12 + 16 * i;
    directory.write(tag, at, "latin1");
    directory.writeUInt32BE(start, at + 8);
    directory.writeUInt32BE(content.length, at + 12);
    const padded = pad(content, 4);
    start += padded.length;
    return padded;
  });
  return Buffer.concat([directory, ...parts]);
}

const pad = (content: Buffer, to: number) =>
  Buffer.concat([content, Buffer.alloc((to - (content.length % to)) % to)]);

const glyphCount = (font: Tables) => table(font, "maxp").readUInt16BE(4);

/** The running start of each part and the end of the last. */
function offsets(parts: Buffer[]): Buffer {
  const list = Buffer.alloc(4 * (parts.length + 1));
  let end = 0;
  parts.forEach((part, i) => {
    end += part.length;
    list.writeUInt32BE(end, 4 * (i + 1));
  });
  return list;
}

/** Cuts `content` at offsets of 16 bits (counting pairs of bytes) or 32 bits. */
function cut(content: Buffer, list: Buffer, count: number, wide: boolean): Buffer[] {
  const offset = (i: number) => (wide ? list.readUInt32BE(4 * i) : 2 * list.readUInt16BE(2 * i));
  return Array.from({ length: count }, (_, i) => content.subarray(offset(i), offset(i + 1)));
}

/** The glyphs' outlines; those made of other glyphs name them by their new numbers. */
function readOutlines(font: Tables, start: number): Buffer[] {
  const wide = table(font, "head").readInt16BE(50) === 1;
  return cut(table(font, "glyf"), table(font, "loca"), glyphCount(font), wide).map((source) => {
    const glyph = pad(source, 2);
    if (!glyph.length || glyph.readInt16BE(0) >= 0) return glyph;
    let at = 10;
    let flags = 0;
    do {
      flags = glyph.readUInt16BE(at);
      glyph.writeUInt16BE(glyph.readUInt16BE(at + 2) + start, at + 2);
      at += 4 + (flags & 0x1 ? 4 : 2);
      at += flags & 0x80 ? 8 : flags & 0x40 ? 4 : flags & 0x8 ? 2 : 0; // its scale
    } while (flags & 0x20); // more parts follow
    return glyph;
  });
}

/** Advance and side bearing of every glyph; trailing glyphs may share the last advance. */
function readMetrics(font: Tables): Buffer {
  const source = table(font, "hmtx");
  const full = table(font, "hhea").readUInt16BE(34);
  const metrics = Buffer.alloc(4 * glyphCount(font));
  source.copy(metrics, 0, 0, 4 * full);
  for (let i = full; i < glyphCount(font); i++) {
    metrics.writeUInt16BE(source.readUInt16BE(4 * (full - 1)), 4 * i);
    metrics.writeInt16BE(source.readInt16BE(4 * full + 2 * (i - full)), 4 * i + 2);
  }
  return metrics;
}

/** The largest of each limit (points, contours, parts ...) that the slices name. */
function joinLimits(fonts: Tables[], glyphs: number): Buffer {
  const limits = Buffer.from(table(fonts[0] ?? {}, "maxp"));
  for (let at = 6; at < limits.length; at += 2) {
    const largest = Math.max(...fonts.map((font) => table(font, "maxp").readUInt16BE(at)));
    limits.writeUInt16BE(largest, at);
  }
  limits.writeUInt16BE(glyphs, 4);
  return limits;
}

/** The part of the variation table that all glyphs share: axes and common peaks. */
function sharedPeaks(font: Tables): Buffer {
  const gvar = table(font, "gvar");
  const start = gvar.readUInt32BE(8);
  return gvar.subarray(start, start + 2 * gvar.readUInt16BE(4) * gvar.readUInt16BE(6));
}

function readVariations(font: Tables, first: Tables): Buffer[] {
  if (!sharedPeaks(font).equals(sharedPeaks(first)) || !font.fvar?.equals(table(first, "fvar"))) {
    throw new Error("The slices are not of one variable font");
  }
  const gvar = table(font, "gvar");
  const content = gvar.subarray(gvar.readUInt32BE(16));
  const wide = (gvar.readUInt16BE(14) & 1) === 1;
  return cut(content, gvar.subarray(20), gvar.readUInt16BE(12), wide).map((part) => pad(part, 2));
}

function joinVariations(first: Tables, variations: Buffer[]): Buffer {
  const list = offsets(variations);
  const peaks = sharedPeaks(first);
  const header = Buffer.from(table(first, "gvar").subarray(0, 20));
  header.writeUInt32BE(header.length + list.length, 8);
  header.writeUInt16BE(variations.length, 12);
  header.writeUInt16BE(1, 14); // offsets of 32 bits
  header.writeUInt32BE(header.length + list.length + peaks.length, 16);
  return Buffer.concat([header, list, peaks, ...variations]);
}

/** One map from characters to glyphs; where two slices have a character, the first one's counts. */
function joinCharacters(fonts: Tables[], starts: number[]): Buffer {
  const glyphOf = new Map<number, number>();
  fonts.forEach((font, i) => {
    for (const [character, glyph] of readCharacters(table(font, "cmap"))) {
      if (!glyphOf.has(character)) glyphOf.set(character, glyph + (starts[i] ?? 0));
    }
  });
  const pairs = [...glyphOf].sort(([a], [b]) => a - b);
  const map = Buffer.alloc(28 + 12 * pairs.length);
  map.writeUInt16BE(1, 2); // one table: Windows, all of Unicode, groups
  map.writeUInt16BE(3, 4);
  map.writeUInt16BE(10, 6);
  map.writeUInt32BE(12, 8);
  map.writeUInt16BE(12, 12);
  map.writeUInt32BE(map.length - 12, 16);
  map.writeUInt32BE(pairs.length, 24);
  pairs.forEach(([character, glyph], i) => {
    map.writeUInt32BE(character, 28 + 12 * i);
    map.writeUInt32BE(character, 32 + 12 * i);
    map.writeUInt32BE(glyph, 36 + 12 * i);
  });
  return map;
}

/** Reads the segments of a character map's table for the first 65,536 characters. */
function* readCharacters(cmap: Buffer): Generator<[character: number, glyph: number]> {
  const tables = Array.from({ length: cmap.readUInt16BE(2) }, (_, i) =>
    cmap.subarray(cmap.readUInt32BE(8 + 8 * i)),
  );
  const map = tables.find((candidate) => candidate.readUInt16BE(0) === 4);
  if (!map) throw new Error("The font has no character map that this reads");
  const size = map.readUInt16BE(6); // bytes of each of the four lists
  for (let at = 14; at < 14 + size; at += 2) {
    const end = map.readUInt16BE(at);
    const start = map.readUInt16BE(at + size + 2);
    const delta = map.readUInt16BE(at + 2 * size + 2);
    const rangeAt = at + 3 * size + 2;
    const range = map.readUInt16BE(rangeAt);
    for (let character = start; character <= end && character < 0xffff; character++) {
      const listed = range
        ? map.readUInt16BE(rangeAt + range + 2 * (character - start))
        : character;
      const glyph = range && !listed ? 0 : (listed + delta) & 0xffff;
      if (glyph) yield [character, glyph];
    }
  }
}
