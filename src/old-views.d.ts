/** Web views before Chrome 86 lack it: nothing can be handed in, so that no call compiles. */
interface Element {
  replaceChildren(missing: never): void;
}
