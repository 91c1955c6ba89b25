/** Names an account: "user:" or "library:" and a number. People and libraries are counted apart. */
export type NamespaceId = string;

export const getUserNamespaceId = (userId: number): NamespaceId => `user:${userId}`;
export const getLibraryNamespaceId = (libraryId: number): NamespaceId => `library:${libraryId}`;

export const isUserNamespaceId = (id: NamespaceId) => id.startsWith('user:');
export const isLibraryNamespaceId = (id: NamespaceId) => id.startsWith('library:');

/** The number in a namespace id, or not-a-number when there is none. */
export const getNamespaceIdValue = (id: NamespaceId) => parseInt(id.split(':')[1] ?? '', 10);

/** A library entry is known by its key `libraryType`, whatever that holds. */
export const isLibraryNamespace = (namespace: object) => 'libraryType' in namespace;

/** What to compare accounts by. The number alone would take user 7 for library 7. */
export const getNamespaceId = (namespace: { id: number; libraryType?: unknown }): NamespaceId =>
  isLibraryNamespace(namespace)
    ? getLibraryNamespaceId(namespace.id)
    : getUserNamespaceId(namespace.id);
