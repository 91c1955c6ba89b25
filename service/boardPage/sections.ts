/*
 * Changes sections through the service and then refreshes the board, so `page` is never edited
 * directly here. Request errors reach the caller, except in `renameSection`, which saves after its
 * dialog closes and shows the error itself.
 */
import { html } from '../html';
import { sendToApp } from './bridge';
import { showNotice } from './notices';
import { page } from './page';
import { request, refreshBoard } from './service';

async function changeSection(id: number, changes: object) {
  await request('PUT', `/api/7/wall_sections/${id}`, changes);
  await refreshBoard();
}

/**
 * Swaps `sort_index` with the neighbour: moving a section with 10 past one with 20 saves 20, then
 * 10. Both objects are picked before the first request, since the refresh in between may replace
 * `page.sections`. At either end, or for an unknown ID, a neighbour or the section is undefined
 * and nothing is sent.
 */
export async function moveSection(id: number, step: 1 | -1) {
  const index = page.sections.findIndex((section) => section.id === id);
  const [section, other] = [page.sections[index], page.sections[index + step]];
  if (!section || !other) return;
  await changeSection(id, { sort_index: other.sort_index });
  await changeSection(other.id, { sort_index: section.sort_index });
}

export async function deleteSection(id: number) {
  await request('DELETE', `/api/7/wall_sections/${id}`);
  await refreshBoard();
}

/** Shows a dialog for renaming a section, and asks the app to dim its own bars until the dialog closes. */
export function renameSection(id: number) {
  const section = page.sections.find((one) => one.id === id);
  if (!section) return;
  const dialog = document.createElement('dialog');
  dialog.innerHTML = html`<form method="dialog">
    <label for="section-title">Section title</label>
    <input id="section-title" value="${section.title}" required />
    <button value="cancel" formnovalidate>Cancel</button>
    <button value="save" class="main">Save</button>
  </form>`.text;
  // Runs for both buttons and for Escape, so the app's bars are restored in each case. Only `save`
  // with a title that isn't blank sends a request; `required` alone would accept spaces.
  dialog.addEventListener('close', () => {
    const title = dialog.querySelector('input')!.value.trim();
    dialog.remove();
    sendToApp('overlay_hide');
    if (dialog.returnValue === 'save' && title) {
      changeSection(id, { title }).catch((error: Error) => showNotice(error.message));
    }
  });
  document.body.append(dialog);
  dialog.showModal();
  sendToApp('overlay_show', { payload: { overlayColor: 'rgba(0, 0, 0, 0.4)' } });
}
