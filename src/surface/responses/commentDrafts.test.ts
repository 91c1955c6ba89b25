it.each([
  ['whoever wrote it', false, 'As wide as an island'],
  ['nobody who uses the app next', true, ''],
])('a comment that an earlier run has left comes back to %s', async (_, isNextPerson, text) => {
  jest.resetModules();
  const { keyValueStore } = await import('@/platform/keyValueStore');
  await keyValueStore.setItem(
    '@corkel/main-app:comment-drafts',
    JSON.stringify({ state: { 5: { text: 'As wide as an island' } }, version: 0 }),
  );
  const { forgetCommentDrafts, takeCommentDraft } = await import('./commentDrafts');
  if (isNextPerson) forgetCommentDrafts(); // while it is still being read
  await new Promise(setImmediate);
  expect(takeCommentDraft(5)).toBe(text);
});
