/*
 * Holds the words that games with black and white stones share, in nine languages, and derives
 * from the English table the type of the keys that a text lookup may ask for. English is the
 * reference: the whole set is checked against its keys when the program is compiled.
 */
import type { Strings } from "../../../core/language/locale";

/**
 * Stands apart from `stoneTexts` because `StoneText` is taken from it and then checks that table;
 * a type taken from the table itself would refer back to itself.
 */
const en = {
  renameP2: "Player two name",
  black: "Black",
  playBlack: "You black",
  playWhite: "You white",
  vsMedium: "against the medium AI",
  place: "Place a stone",
};

/** Texts that games with black and white stones share. They come after `matchTexts`. */
export const stoneTexts = {
  en,
  fa: {
    renameP2: "نام بازیکن دوم",
    black: "سیاه",
    playBlack: "تو سیاه",
    playWhite: "تو سفید",
    vsMedium: "با هوش مصنوعی متوسط",
    place: "گذاشتن مهره",
  },
  zh: {
    renameP2: "玩家 2 的名字",
    black: "黑方",
    playBlack: "执黑",
    playWhite: "执白",
    vsMedium: "对战中等 AI",
    place: "落子",
  },
  de: {
    renameP2: "Name von Spieler zwei",
    black: "Schwarz",
    playBlack: "Du: Schwarz",
    playWhite: "Du: Weiß",
    vsMedium: "gegen die mittlere KI",
    place: "Stein setzen",
  },
  es: {
    renameP2: "Nombre del jugador 2",
    black: "Negro",
    playBlack: "Con negras",
    playWhite: "Con blancas",
    vsMedium: "contra la IA media",
    place: "Colocar una piedra",
  },
  pl: {
    renameP2: "Imię gracza 2",
    black: "Czarny",
    playBlack: "Ty czarne",
    playWhite: "Ty białe",
    vsMedium: "ze średnią SI",
    place: "Postaw kamień",
  },
  fr: {
    renameP2: "Nom du joueur 2",
    black: "Noir",
    playBlack: "Toi en noir",
    playWhite: "Toi en blanc",
    vsMedium: "contre l’IA moyenne",
    place: "Poser une pierre",
  },
  ar: {
    renameP2: "اسم اللاعب الثاني",
    black: "الأسود",
    playBlack: "بالأسود",
    playWhite: "بالأبيض",
    vsMedium: "ضد الذكاء الاصطناعي المتوسط",
    place: "وضع حجر",
  },
  hi: {
    renameP2: "दूसरे खिलाड़ी का नाम",
    black: "काला पक्ष",
    playBlack: "काली आपकी",
    playWhite: "सफ़ेद आपकी",
    vsMedium: "मध्यम AI के साथ",
    place: "गोटी रखें",
  },
} satisfies Strings<StoneText>;

/**
 * Grows with `en`: a key added there becomes valid here by itself, and needs its translations in
 * the table above.
 */
export type StoneText = keyof typeof en;
