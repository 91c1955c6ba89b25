/** In a browser a row is found by its title, whatever else it says. */
export const rowLabel = (title?: string) => title;
