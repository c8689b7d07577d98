import type { Design } from "../disenos";

/** The coats in the shop, in the order of their cards. */
export const DESIGNS: Design[] = [
  { id: "natural" },
  {
    id: "medianoche",
    colores: { base: "#7583D6", oscuro: "#3D3F86", claro: "#D5DBFA" },
    patron: "brillitos",
  },
  {
    id: "arcoiris",
    colores: {
      base: ["#F9AFC6", "#FBCB9F", "#B2E3BF", "#A4D5F4", "#C9B2EE"],
      oscuro: "#8A69B4",
      claro: "#FFF4F9",
    },
  },
  { id: "manchitas", patron: "manchitas" },
  { id: "rayas", patron: "rayas" },
  { id: "dorado", colores: { base: "#F3C43A", oscuro: "#B9801F", claro: "#FFF5D2" } },
];
