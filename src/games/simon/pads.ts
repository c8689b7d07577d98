export const RING = "#2B2622";

/** Top left, top right, bottom left, bottom right. A shape fills a square of 24 units. */
export const PADS = [
  {
    name: "green",
    color: "#22A846",
    note: "simon0",
    letter: "q",
    shape: "M1 12a11 11 0 1 0 22 0a11 11 0 1 0-22 0",
  },
  { name: "red", color: "#E0322F", note: "simon1", letter: "w", shape: "M12 1 24 22H0Z" },
  {
    name: "yellow",
    color: "#F2BE0F",
    note: "simon2",
    letter: "a",
    shape: "M6 2h12a4 4 0 0 1 4 4v12a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4",
  },
  {
    name: "blue",
    color: "#1E6FE8",
    note: "simon3",
    letter: "s",
    shape: "M12 0l3.4 8.2 8.6.7-6.5 5.8 2 8.6L12 18.7 4.5 23.3l2-8.6L0 8.9l8.6-.7Z",
  },
] as const;
