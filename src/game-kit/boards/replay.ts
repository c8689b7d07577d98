/** Adds a class with an animation, which starts again even if the element already has the class. */
export function replay(node: Element, name: string): void {
  node.classList.remove(name);
  node.getBoundingClientRect(); // forces a layout, or the browser would see no change
  node.classList.add(name);
}
