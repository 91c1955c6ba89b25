/** A browser takes the focus away from a text as soon as the mouse goes down on a button. */
export const keepFocus: object = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
};
