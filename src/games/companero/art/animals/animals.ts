import { bear } from "./bear";
import { capybara } from "./capybara";
import { cat } from "./cat";
import type { Animal } from "./figure";
import { fox } from "./fox";
import { otter } from "./otter";
import { owl } from "./owl";
import { panda } from "./panda";
import { rabbit } from "./rabbit";

/** The companions, by the id that is stored. */
export const ANIMALS: Record<string, Animal> = {
  fox,
  owl,
  cat,
  bear,
  vossamer: capybara,
  conejo: rabbit,
  panda,
  nutria: otter,
};
