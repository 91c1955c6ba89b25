/** Puts a file of the page into the browser's downloads; only `.web` files import this. */
export function saveInBrowser(location: string, name: string) {
  const link = document.createElement('a');
  link.href = location;
  link.download = name;
  link.click();
}
