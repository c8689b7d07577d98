/** Whether a key presses what is selected, as a tap would. */
export const isPress = ({ key }: KeyboardEvent): boolean => key === " " || key === "Enter";
