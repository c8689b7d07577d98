/*
 * Holds the game's fixed facts, such as its id, its colours and its name and summary in nine
 * languages, and passes the awards on. The page titles its shared results with the Persian name,
 * and the tutorial draws its marks in the main colour.
 */
import type { GameAbout } from "../../core/game/about";

export { awards } from "./awards";

/**
 * The id is also the key for best heights and daily results, so under a new id the earlier ones
 * wouldn't be found.
 */
export const about: GameAbout = {
  id: "hop",
  cat: "skill",
  people: 1,
  name: {
    fa: "جهش",
    en: "Hop",
    zh: "跳跳",
    de: "Hüpf",
    es: "Salto",
    pl: "Hop",
    fr: "Hop",
    ar: "القفزة",
    hi: "उछाल",
  },
  summary: {
    fa: "از سکویی به سکوی دیگر بپر و تا می‌توانی بالا برو؛ با لمس یا کج کردن گوشی.",
    en: "Bounce from platform to platform as high as you can, by touch or by tilting the phone.",
    zh: "从一块平台跳上另一块，能跳多高跳多高；可以触摸，也可以倾斜手机。",
    de: "Hüpfe von Plattform zu Plattform so hoch du kannst, mit dem Finger oder durch Neigen.",
    es: "Salta de plataforma en plataforma lo más alto que puedas, tocando o inclinando el móvil.",
    pl: "Skacz z platformy na platformę jak najwyżej, sterując dotykiem lub przechylaniem.",
    fr: "Bondis de plateforme en plateforme le plus haut possible, au doigt ou en inclinant le téléphone.",
    ar: "اقفز من منصة إلى أخرى إلى أعلى ما تستطيع، باللمس أو بإمالة الهاتف.",
    hi: "एक तख़्ते से दूसरे पर उछलकर जितना हो सके ऊपर जाएँ, छूकर या फ़ोन झुकाकर।",
  },
  color: "#1971C2",
  soft: "#E3EEF8",
  added: "2026-10-20",
  updated: "2026-10-20",
};
