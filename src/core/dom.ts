type Child = Node | string | null | undefined | false;
type Props = Record<string, unknown>;

/**
 * Makes an element. `props` holds attributes and a few special names: `class`, `html` (markup),
 * `text`, `style` and `dataset` (records), and `on...` with a listener. Props and children that are
 * null, undefined or false are skipped.
 */
export function el<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  props?: Props | null,
  kids?: Child | Child[],
): HTMLElementTagNameMap[K];
export function el(tag: string, props?: Props | null, kids?: Child | Child[]): HTMLElement;
export function el(tag: string, props?: Props | null, kids?: Child | Child[]): HTMLElement {
  const node = document.createElement(tag);
  for (const name of Object.keys(props ?? {})) applyProp(node, name, props?.[name]);
  for (const kid of Array.isArray(kids) ? kids : [kids]) {
    if (kid === null || kid === undefined || kid === false) continue;
    node.appendChild(typeof kid === "string" ? document.createTextNode(kid) : kid);
  }
  return node;
}

function applyProp(node: HTMLElement, name: string, value: unknown): void {
  if (value === null || value === undefined || value === false) return;
  if (name === "class") node.className = String(value);
  else if (name === "html") node.innerHTML = String(value);
  else if (name === "text") node.textContent = String(value);
  else if (name === "style" && typeof value === "object") {
    for (const [key, v] of Object.entries(value)) node.style.setProperty(key, String(v));
  } else if (name === "dataset" && typeof value === "object") {
    for (const [key, v] of Object.entries(value)) node.dataset[key] = String(v);
  } else if (name.startsWith("on") && typeof value === "function") {
    node.addEventListener(name.slice(2), value as EventListener);
  } else node.setAttribute(name, value === true ? "" : String(value));
}

/** The first element matching the selector, or null. */
export const $ = <E extends Element = HTMLElement>(
  selector: string,
  root: ParentNode = document,
): E | null => root.querySelector<E>(selector);

/** Every element matching the selector, in document order. */
export const $$ = <E extends Element = HTMLElement>(
  selector: string,
  root: ParentNode = document,
): E[] => Array.from(root.querySelectorAll<E>(selector));
