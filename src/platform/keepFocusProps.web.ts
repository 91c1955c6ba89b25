/** Browsers blur a text field when the user presses a button. Prevent that so that the user can continue typing. */
export const keepFocusProps: object = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
};
