/*
 * Holds the texts and icons of two chess awards as plain data, keyed by award id, which the chess
 * description exports again beside its own data.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * Each sub tells the player the condition in words, and no logic here tests it, so rewording one
 * changes only what is read. The two conditions overlap: by their texts, checkmating the hard AI
 * fits both, while a win over it without mate fits only the second.
 */
export const awards: AwardRows = {
  "cs-mate": {
    icon: "crown",
    title: {
      fa: "کیش و مات",
      en: "Checkmate",
      zh: "将死",
      de: "Schachmatt",
      es: "Jaque mate",
      pl: "Szach i mat",
      fr: "Échec et mat",
      ar: "كش مات",
      hi: "शह और मात",
    },
    sub: {
      fa: "یک بازی شطرنج را با مات ببر",
      en: "Win a game of chess by checkmate",
      zh: "以将死赢下一局国际象棋",
      de: "Gewinne eine Schachpartie durch Matt",
      es: "Gana una partida de ajedrez por jaque mate",
      pl: "Wygraj partię szachów matem",
      fr: "Gagne une partie d’échecs par échec et mat",
      ar: "اربح مباراة شطرنج بكش مات",
      hi: "मात देकर शतरंज का एक खेल जीतें",
    },
  },
  "cs-bot": {
    icon: "brain",
    title: {
      fa: "ماشین‌شکن",
      en: "Beat the machine",
      zh: "战胜机器",
      de: "Stärker als die Maschine",
      es: "Vence a la máquina",
      pl: "Lepiej niż maszyna",
      fr: "Mieux que la machine",
      ar: "قاهر الآلة",
      hi: "मशीन को मात",
    },
    sub: {
      fa: "شطرنج را در سطح سخت از هوش مصنوعی ببر",
      en: "Beat the hard AI at chess",
      zh: "在国际象棋中战胜困难 AI",
      de: "Schlag die schwere KI im Schach",
      es: "Vence a la IA difícil al ajedrez",
      pl: "Pokonaj trudną SI w szachach",
      fr: "Bats l’IA difficile aux échecs",
      ar: "اهزم الذكاء الاصطناعي الصعب في الشطرنج",
      hi: "शतरंज में कठिन AI को हराएँ",
    },
  },
};
