export { firstRoll as begin } from "../races";
