/** An account's ID: "user:" or "library:" and a number. A user and a library can have the same number. */
export type NamespaceId = string;

export const getUserNamespaceId = (userId: number): NamespaceId => `user:${userId}`;
export const getLibraryNamespaceId = (libraryId: number): NamespaceId => `library:${libraryId}`;

export const isUserNamespaceId = (id: NamespaceId) => id.startsWith('user:');
export const isLibraryNamespaceId = (id: NamespaceId) => id.startsWith('library:');

/** Returns the number in a namespace ID, or NaN if there is none. */
export const getNamespaceIdValue = (id: NamespaceId) => parseInt(id.split(':')[1] ?? '', 10);

/** Libraries are recognised by their `libraryType` key, even if its value is undefined. */
export const isLibraryNamespace = (namespace: object) => 'libraryType' in namespace;

/** Returns an ID for comparing accounts. The number alone would mix up user 7 and library 7. */
export const getNamespaceId = (namespace: { id: number; libraryType?: unknown }): NamespaceId =>
  isLibraryNamespace(namespace)
    ? getLibraryNamespaceId(namespace.id)
    : getUserNamespaceId(namespace.id);
