/*
 * Holds the icon and the translated title and condition of each award for this game. It is plain
 * data: ending() in result.ts decides when one is unlocked.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The keys have to match the strings that ending() passes to achievements.unlock(). The numbers in
 * the texts repeat its limits of 10, 20 and DAILY_WIN_ROUNDS, so both places change together. The
 * limits apply to completed rounds: a game lost during round 10 has completed 9 and doesn't unlock
 * "smn-10".
 */
export const awards: AwardRows = {
  "smn-10": {
    icon: "sparkle",
    title: {
      fa: "ده‌تا پشت سر هم",
      en: "Ten in a row",
      zh: "连过十轮",
      de: "Zehn in Folge",
      es: "Diez seguidas",
      ar: "عشر على التوالي",
      hi: "लगातार दस",
    },
    sub: {
      fa: "در سایمون به دور ۱۰ برس",
      en: "Reach round 10 in Echo",
      zh: "在《闪灯记忆》中完成第 10 轮",
      de: "Erreiche Runde 10 in „Echo“",
      es: "Llega a la ronda 10 en Eco",
      ar: "ابلغ الجولة 10 في الصدى",
      hi: "गूँज में राउंड 10 तक पहुँचें",
    },
  },
  "smn-20": {
    icon: "brain",
    title: {
      fa: "حافظهٔ آهنین",
      en: "Iron memory",
      zh: "过目不忘",
      de: "Eisernes Gedächtnis",
      es: "Memoria de hierro",
      ar: "ذاكرة حديدية",
      hi: "फ़ौलादी याददाश्त",
    },
    sub: {
      fa: "در سایمون به دور ۲۰ برس",
      en: "Reach round 20 in Echo",
      zh: "在《闪灯记忆》中完成第 20 轮",
      de: "Erreiche Runde 20 in „Echo“",
      es: "Llega a la ronda 20 en Eco",
      ar: "ابلغ الجولة 20 في الصدى",
      hi: "गूँज में राउंड 20 तक पहुँचें",
    },
  },
  "smn-daily": {
    icon: "calendar",
    title: {
      fa: "پژواک روز",
      en: "Echo of the day",
      zh: "今日回声",
      de: "Echo des Tages",
      es: "Eco del día",
      ar: "صدى اليوم",
      hi: "आज की गूँज",
    },
    sub: {
      fa: "در سایمون روز به دور ۸ برس",
      en: "Reach round 8 in a daily Echo",
      zh: "在每日闪灯记忆中完成第 8 轮",
      de: "Erreiche Runde 8 im Echo des Tages",
      es: "Llega a la ronda 8 en un Eco del día",
      ar: "ابلغ الجولة 8 في صدى اليوم",
      hi: "आज की गूँज में राउंड 8 तक पहुँचें",
    },
  },
};
