import type { AppStore } from "../player/state";
import { localeOf } from "./locale";

export interface Country {
  code: string;
  name: string; // in the current language, or the code
}

/** The officially assigned region codes, and Kosovo. */
const CODES = `
  AD AE AF AG AI AL AM AO AQ AR AS AT AU AW AX AZ BA BB BD BE BF BG BH BI BJ BL BM BN BO BQ BR
  BS BT BV BW BY BZ CA CC CD CF CG CH CI CK CL CM CN CO CR CU CV CW CX CY CZ DE DJ DK DM DO DZ
  EC EE EG EH ER ES ET FI FJ FK FM FO FR GA GB GD GE GF GG GH GI GL GM GN GP GQ GR GS GT GU GW
  GY HK HM HN HR HT HU ID IE IL IM IN IO IQ IR IS IT JE JM JO JP KE KG KH KI KM KN KP KR KW KY
  KZ LA LB LC LI LK LR LS LT LU LV LY MA MC MD ME MF MG MH MK ML MM MN MO MP MQ MR MS MT MU MV
  MW MX MY MZ NA NC NE NF NG NI NL NO NP NR NU NZ OM PA PE PF PG PH PK PL PM PN PR PS PT PW PY
  QA RE RO RS RU RW SA SB SC SD SE SG SH SI SJ SK SL SM SN SO SR SS ST SV SX SY SZ TC TD TF TG
  TH TJ TK TL TM TN TO TR TT TV TW TZ UA UG UM US UY UZ VA VC VE VG VI VN VU WF WS XK YE YT ZA
  ZM ZW`;

const FLAG_LETTER_A = 0x1f1e6;

export function makeCountries(app: AppStore) {
  /** Every region, sorted by its name in the current language. */
  function countries(): Country[] {
    const { tag } = localeOf(app.state.settings.lang);
    const names = regionNames(tag);
    const codes = CODES.trim().split(/\s+/);
    const list = codes.map((code) => ({ code, name: names?.of(code) || code }));
    const { compare } = new Intl.Collator(tag);
    return list.sort((a, b) => compare(a.name, b.name));
  }

  return { flag, countries };
}

/** Null in older web views, which show the codes instead of names. */
function regionNames(tag: string): Intl.DisplayNames | null {
  try {
    return new Intl.DisplayNames([tag], { type: "region" });
  } catch {
    return null;
  }
}

/** The two characters that fonts show as a region's flag; empty unless the code has two letters. */
function flag(code: string): string {
  if (code?.length !== 2) return "";
  const letters = code.toUpperCase().split("");
  return letters
    .map((letter) => String.fromCodePoint(FLAG_LETTER_A + letter.charCodeAt(0) - 65))
    .join("");
}
