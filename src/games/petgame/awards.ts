/*
 * Lists the game's one award, with its icon and its title and condition in nine languages.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The goal is written into each `sub`, as a word in Persian and as 100 in the other languages, so
 * a different goal changes all nine texts.
 */
export const awards: AwardRows = {
  "pet-hundred": {
    icon: "star",
    title: {
      fa: "شکارچی کوچولو",
      en: "Little hunter",
      zh: "小小猎手",
      de: "Kleiner Jäger",
      es: "Pequeño cazador",
      pl: "Mały łowca",
      fr: "Petit chasseur",
      ar: "الصياد الصغير",
      hi: "नन्हा शिकारी",
    },
    sub: {
      fa: "در بازی حیوانات خانگی صد جانور را بترکان",
      en: "Pop 100 critters in Pet Game",
      zh: "在《宠物游戏》中点掉 100 只小动物",
      de: "Lass im Tierspiel 100 Tierchen verpuffen",
      es: "Haz desaparecer 100 animalitos en Juego para mascotas",
      pl: "Traf 100 zwierzątek w Grze dla zwierząt",
      fr: "Fais éclater 100 bestioles dans Jeu pour animaux",
      ar: "فرقع 100 كائن في لعبة الحيوانات الأليفة",
      hi: "पालतू खेल में 100 जीव फुर्र करें",
    },
  },
};
