export { firstFlick as begin } from "../../cue-games";
