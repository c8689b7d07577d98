/** The app's names as players see them. In code and stored data, it is always `tavrin`. */
export const NAMES = {
  app: "Vossamer",
  appPersian: "dezez", // on Persian pages, in every shared text, and on right-to-left share cards
  plus: "Tavrin Plus", // the store edition
  plusPersian: "تاورین پلاس",
  collection: "Tavrin", // in some languages, where a launcher describes the collection
  collectionPersian: "تاورین", // in a game's title until its page has started
} as const;
