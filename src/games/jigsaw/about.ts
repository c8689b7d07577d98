/*
 * Supplies the catalogue data for the jigsaw game as plain constants, with nothing computed. The
 * `awards` re-export matters because `GAMES` imports just this module for the game and expects
 * both `about` and `awards` on it; without that line the entry would lack its awards.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The range of 12 to 150 pieces is typed into all nine summaries, in Persian digits for `fa`, and
 * isn't derived from a constant. Changing it therefore means editing each language by hand.
 */
export const about: GameAbout = {
  id: "jigsaw",
  cat: "puzzle",
  people: 1,
  name: {
    fa: "جورچین",
    en: "Jigsaw",
    zh: "拼图",
    de: "Puzzle",
    es: "Rompecabezas",
    pl: "Puzzle",
    fr: "Puzzle",
    ar: "أحجية الصور",
    hi: "जिगसॉ पहेली",
  },
  summary: {
    fa: "تکه‌ها را از ردیف به قاب بکش و تصویر را کامل کن؛ از ۱۲ تا ۱۵۰ تکه، با نقش‌ها و منظره‌های ایرانی که با کد کشیده شده‌اند.",
    en: "Drag the pieces up from the row and finish the picture, 12 to 150 pieces, with Persian patterns and scenes drawn in code.",
    zh: "把拼块从下面一排拖上来，拼完整幅图：12 到 150 块，波斯纹样和风景都由代码绘成。",
    de: "Zieh die Teile aus der Reihe nach oben und vollende das Bild: 12 bis 150 Teile, persische Muster und Szenen, alle mit Code gezeichnet.",
    es: "Arrastra las piezas desde la fila y completa la imagen: de 12 a 150 piezas, con motivos persas y escenas dibujados con código.",
    pl: "Przeciągaj elementy z rzędu i ułóż obrazek: od 12 do 150 elementów, perskie wzory i sceny rysowane kodem.",
    fr: "Fais glisser les pièces de la rangée et termine l’image : de 12 à 150 pièces, avec des motifs persans et des scènes dessinés par du code.",
    ar: "اسحب القطع من الصف وأكمل الصورة: من 12 إلى 150 قطعة، بزخارف فارسية ومشاهد مرسومة بالبرمجة.",
    hi: "कतार से टुकड़े ऊपर खींचें और तस्वीर पूरी करें: 12 से 150 टुकड़े, कोड से बने फ़ारसी नमूनों और नज़ारों के साथ।",
  },
  color: "#127C91",
  soft: "#DFF0F3",
  added: "2026-10-19",
  updated: "2026-11-10",
  between: ["pictures"],
};
