/** The app's names as players see them. In code and stored data, it is always `tavrin`. */
export const NAMES = {
  app: "Vossamer",
  appPersian: "dezez", // on Persian pages, and on the share card of any right-to-left page
  plus: "Tavrin Plus", // the store edition
  plusPersian: "تاورین پلاس",
  collection: "Tavrin", // where a store or launcher describes the collection
  collectionPersian: "تاورین", // in a game's title until its page has started
} as const;
