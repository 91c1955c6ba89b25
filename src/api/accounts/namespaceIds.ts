/**
 * An account's ID, such as "user:7" or "library:7". The prefix is needed because a user and a library can have the same
 * number.
 */
export type NamespaceId = string;

export const getUserNamespaceId = (userId: number): NamespaceId => `user:${userId}`;
export const getLibraryNamespaceId = (libraryId: number): NamespaceId => `library:${libraryId}`;

export const isUserNamespaceId = (id: NamespaceId) => id.startsWith('user:');
export const isLibraryNamespaceId = (id: NamespaceId) => id.startsWith('library:');

/** Returns the number in a namespace ID, or NaN if there is none. */
export const getNamespaceIdValue = (id: NamespaceId) => parseInt(id.split(':')[1] ?? '', 10);

/**
 * Returns whether an account is a library. Checks only whether the key exists, because a library's `libraryType` can be
 * undefined.
 */
export const isLibraryNamespace = (namespace: object) => 'libraryType' in namespace;

export const getNamespaceId = (namespace: { id: number; libraryType?: unknown }): NamespaceId =>
  isLibraryNamespace(namespace)
    ? getLibraryNamespaceId(namespace.id)
    : getUserNamespaceId(namespace.id);
