import { Tavrin } from "../../core/tavrin";
import { pointIn, svgElement } from "../../game-kit/boards/svg";
import { chevron, ground, markup, U, vehicle } from "./art";
import type { Board } from "./engine";
import { boxOf, type Car, EXIT_ROW, type Lot } from "./lot";

/** The margin around the picture, and the length of the road beyond the exit. */
const PAD = 8;
const ROAD = 46;

/** A car's rectangle, `grow` larger on every side. */
function frameRect(car: Car, grow: number) {
  const { x, y, width, height } = boxOf(car);
  return {
    x: x * U - grow,
    y: y * U - grow,
    width: width * U + 2 * grow,
    height: height * U + 2 * grow,
  };
}

function setRect(node: SVGElement, car: Car, grow: number): void {
  for (const [name, value] of Object.entries(frameRect(car, grow))) {
    node.setAttribute(name, String(value));
  }
}

/** The car park. It is drawn once per board; after that its cars are only moved and marked. */
export function makeView(label: string) {
  const picture = svgElement("svg", { class: "gl-board", role: "group", "aria-label": label });
  const root = Tavrin.el("div", { class: "gl-frame", dir: "ltr" }, picture);
  const layer = svgElement("g");
  const veil = svgElement("rect", { class: "gl-dim", rx: 18 });
  const ghost = svgElement("rect", { class: "gl-ghost", rx: 13 });
  const ring = svgElement("rect", { class: "gl-cur", rx: 14 });
  let board: Board;
  let nodes: SVGElement[] = [];

  function showGround(lot: Omit<Lot, "cars">): void {
    const width = lot.cols * U + 2 * PAD + ROAD;
    const height = lot.rows * U + 2 * PAD;
    const road = `<rect class="gl-road" x="${lot.cols * U}" y="${EXIT_ROW * U + 4}" width="${ROAD}" height="32" rx="12"/>`;
    const chevrons = [11, 23, 35].map(
      (x, i) =>
        `<path class="gl-chev" style="animation-delay:${i / 4}s" d="${chevron(lot.cols * U + x)}"/>`,
    );
    picture.setAttribute("viewBox", `${-PAD} ${-PAD} ${width} ${height}`);
    picture.innerHTML = road + ground(lot).map(markup).join("") + chevrons.join("");
    root.parentElement?.style.setProperty("--fit-ar", String(width / height));
    root.style.maxWidth = `${3 * width}px`;
  }

  function carNode(car: Car, v: number): SVGElement {
    const atCorner = { ...car, l: 0, p: 0 };
    const wiggle = svgElement(
      "g",
      { class: "gl-wig" },
      markup(vehicle(atCorner, board.look[v], v === 0)),
    );
    const node = svgElement("g", { class: "gl-car" });
    wiggle.prepend(svgElement("rect", { class: "gl-halo", rx: 14, ...frameRect(atCorner, 2) }));
    node.append(wiggle);
    return node;
  }

  function build(next: Board): void {
    board = next;
    showGround(board);
    nodes = board.cars.map(carNode);
    putAll(); // before the cars are on the page, so that they don't glide to their places
    layer.textContent = "";
    layer.append(...nodes);
    picture.append(veil, ghost, layer);
    veil.setAttribute("width", String(board.cols * U));
    veil.setAttribute("height", String(board.rows * U));
  }

  /** Moves a car to a place in its lane. It glides there, unless it is held. */
  function put(v: number, p: number, isHeld = false): void {
    const { x, y } = boxOf({ ...board.cars[v], p });
    nodes[v].classList.toggle("gl-car--still", isHeld);
    nodes[v].style.transform = `translate(${x * U}px, ${y * U}px)`;
  }

  function putAll(): void {
    for (const [v, { p }] of board.cars.entries()) put(v, p);
  }

  /** Dims all but the hinted car. Drawing it above the others would cut its glide short. */
  function drawHint(): void {
    const { hint, cars } = board;
    if (hint) setRect(ghost, { ...cars[hint.v], p: hint.to }, 2);
    picture.classList.toggle("gl-board--hint", hint !== null);
    nodes.forEach(({ classList }, v) => void classList.toggle("gl-car--hint", v === hint?.v));
  }

  /** `cursor` is the car that the keys have picked, or -1. */
  function draw(cursor: number, isClear: boolean): void {
    drawHint();
    putAll();
    picture.classList.toggle("gl-board--clear", isClear);
    if (cursor < 0 || cursor === board.hint?.v) {
      ring.remove();
      return;
    }
    setRect(ring, board.cars[cursor], 3);
    if (!ring.isConnected) picture.append(ring); // otherwise it glides there
  }

  root.addEventListener("contextmenu", (event) => event.preventDefault());
  return {
    root,
    showGround,
    build,
    draw,
    put,
    /** A pointer's position in cells; null while the picture isn't laid out. */
    pointAt: (event: PointerEvent) => pointIn(picture, event, U),
    raise: (v: number) => layer.append(nodes[v]),
    shake: (v: number) => Tavrin.ui.shake(nodes[v].firstElementChild),
    /** Sends the red car down the road after its glide to the exit. */
    driveOut: () => nodes[0].classList.add("gl-car--out"),
  };
}

export type View = ReturnType<typeof makeView>;
