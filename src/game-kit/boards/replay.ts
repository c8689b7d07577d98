/** Gives an element a class with an animation, which starts anew even if the class is there already. */
export function replay(node: Element, name: string): void {
  node.classList.remove(name);
  node.getBoundingClientRect(); // without a look at the layout the browser sees no change
  node.classList.add(name);
}
