/** Saves a file to the browser's downloads. Only `.web` files import this. */
export function saveInBrowser(location: string, name: string) {
  const link = document.createElement('a');
  link.href = location;
  link.download = name;
  link.click();
}
