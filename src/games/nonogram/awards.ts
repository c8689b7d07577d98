/*
 * Holds the texts and icons of three awards as plain data, each with a title and a condition in
 * seven languages; nothing here tests whether a condition is met.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * Each key is the award's id, so code that refers to an award has to use the same string. The
 * conditions are written out in the texts, such as 10×10 in under three minutes, so a change to a
 * size or a time limit has to be made in every language, including those that write their digits
 * differently.
 */
export const awards: AwardRows = {
  "ng-win": {
    icon: "grid",
    title: {
      fa: "تصویر اول",
      en: "First picture",
      zh: "第一幅图",
      de: "Das erste Bild",
      es: "Primera imagen",
      ar: "الصورة الأولى",
      hi: "पहली तस्वीर",
    },
    sub: {
      fa: "یک نونوگرام را کامل کن",
      en: "Complete a nonogram",
      zh: "完成一个数织",
      de: "Löse ein Nonogramm",
      es: "Completa un nonograma",
      ar: "أكمل لغز نونوغرام",
      hi: "एक नॉनोग्राम पूरा करें",
    },
  },
  "ng-large": {
    icon: "gem",
    title: {
      fa: "بوم بزرگ",
      en: "Big canvas",
      zh: "大画布",
      de: "Große Leinwand",
      es: "Lienzo grande",
      ar: "لوحة كبيرة",
      hi: "बड़ा कैनवास",
    },
    sub: {
      fa: "یک نونوگرام ۱۵×۱۵ را کامل کن",
      en: "Complete a 15×15 nonogram",
      zh: "完成一个 15×15 的数织",
      de: "Löse ein 15×15-Nonogramm",
      es: "Completa un nonograma de 15×15",
      ar: "أكمل نونوغرام 15×15",
      hi: "15×15 का नॉनोग्राम पूरा करें",
    },
  },
  "ng-fast": {
    icon: "bolt",
    title: {
      fa: "نقاش تیزدست",
      en: "Quick brush",
      zh: "快笔画家",
      de: "Flinker Pinsel",
      es: "Pincel veloz",
      ar: "ريشة سريعة",
      hi: "फुर्तीला ब्रश",
    },
    sub: {
      fa: "یک نونوگرام ۱۰×۱۰ را زیر سه دقیقه کامل کن",
      en: "Complete a 10×10 nonogram in under three minutes",
      zh: "在三分钟内完成一个 10×10 的数织",
      de: "Löse ein 10×10-Nonogramm in unter drei Minuten",
      es: "Completa un nonograma de 10×10 en menos de tres minutos",
      ar: "أكمل نونوغرام 10×10 في أقل من ثلاث دقائق",
      hi: "10×10 का नॉनोग्राम तीन मिनट से कम में पूरा करें",
    },
  },
};
