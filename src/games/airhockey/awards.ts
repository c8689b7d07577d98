/*
 * Holds the icons and wording of three awards for beating the bot, as data keyed by award id. The
 * conditions appear here only as text in `sub`, so editing that text doesn't change when an award
 * is earned.
 */
import type { AwardRows } from "../../core/game/about";

/**
 * The awards overlap: a 7–0 win over the hard bot fits the wording of all three. The 7 in
 * `air-shut` is the winning score of a match, written out in each language, so a different match
 * length means changing each text by hand.
 */
export const awards: AwardRows = {
  "air-win": {
    icon: "trophy",
    title: {
      fa: "دروازهٔ باز",
      en: "Open goal",
      zh: "空门",
      de: "Freies Tor",
      es: "Portería vacía",
      ar: "مرمى مفتوح",
      hi: "खुला गोल",
    },
    sub: {
      fa: "یک مسابقهٔ ایرهاکی را از ربات ببر",
      en: "Win an Air Hockey match against the bot",
      zh: "在桌上冰球中赢机器人一场",
      de: "Gewinne ein Airhockey-Match gegen den Bot",
      es: "Gana un partido de hockey de aire contra el bot",
      ar: "اربح مباراة هوكي الهواء ضد الروبوت",
      hi: "एयर हॉकी में बॉट से एक मैच जीतें",
    },
  },
  "air-hard": {
    icon: "brain",
    title: {
      fa: "دست‌های نئونی",
      en: "Neon hands",
      zh: "霓虹之手",
      de: "Neonhände",
      es: "Manos de neón",
      ar: "يدان من نيون",
      hi: "नियॉन हाथ",
    },
    sub: {
      fa: "ایرهاکی را در سطح سخت از ربات ببر",
      en: "Beat the hard bot at Air Hockey",
      zh: "在桌上冰球中战胜困难机器人",
      de: "Schlag den schweren Bot im Airhockey",
      es: "Gana un partido de hockey de aire al bot difícil",
      ar: "اهزم الروبوت الصعب في هوكي الهواء",
      hi: "एयर हॉकी में कठिन बॉट को हराएँ",
    },
  },
  "air-shut": {
    icon: "shield",
    title: {
      fa: "دروازهٔ بسته",
      en: "Clean sheet",
      zh: "零失球",
      de: "Zu null",
      es: "Portería a cero",
      ar: "شباك نظيفة",
      hi: "एक भी गोल नहीं",
    },
    sub: {
      fa: "ایرهاکی را ۷–۰ از ربات ببر",
      en: "Win Air Hockey 7–0 against the bot",
      zh: "在桌上冰球中以 7–0 战胜机器人",
      de: "Gewinne im Airhockey 7:0 gegen den Bot",
      es: "Gana al bot por 7–0 un partido de hockey de aire",
      ar: "اهزم الروبوت 7–0 في هوكي الهواء",
      hi: "एयर हॉकी में बॉट को 7–0 से हराएँ",
    },
  },
};
