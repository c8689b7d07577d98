import type { Strings } from "../../../core/language/locale";

const en = {
  livesN: "Lives: {n}",
  ptsL: "Score",
  outLives: "Out of lives",
};

/** What a run says that is played for points, on a few lives. */
export const livesTexts = {
  en,
  fa: {
    livesN: "جان: {n}",
    ptsL: "امتیاز",
    outLives: "جان‌هایت تمام شد",
  },
  zh: {
    livesN: "生命：{n}",
    ptsL: "得分",
    outLives: "生命用完了",
  },
  de: {
    livesN: "Leben: {n}",
    ptsL: "Punkte",
    outLives: "Keine Leben mehr",
  },
  es: {
    livesN: "Vidas: {n}",
    ptsL: "Puntos",
    outLives: "Sin vidas",
  },
  pl: {
    livesN: "Życia: {n}",
    ptsL: "Punkty",
    outLives: "Koniec żyć",
  },
  fr: {
    livesN: "Vies : {n}",
    ptsL: "Score",
    outLives: "Plus de vies",
  },
  ar: {
    livesN: "الأرواح: {n}",
    ptsL: "النقاط",
    outLives: "نفدت الأرواح",
  },
  hi: {
    livesN: "जान: {n}",
    ptsL: "स्कोर",
    outLives: "जानें ख़त्म",
  },
} satisfies Strings<keyof typeof en>;
