export { firstThrow as begin } from "../throws";
