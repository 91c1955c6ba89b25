/** Nothing else is shown as a page: the address can come from a server or an organisation. */
export const isWebAddress = (address: string) => /^https?:\/\//i.test(address);

/** What the system may open. With other schemes a link could start anything that is installed. */
export const opensOutside = (address: string) =>
  isWebAddress(address) || /^(mailto|tel):/i.test(address);
