/*
 * Merges global folders, the user's own account and libraries into one flat list that AccountRows
 * and AccountSideBar can draw. The ids are the same values that the navigation state stores, so
 * they serve as list keys, for finding the active item and for opening one. The kind field tells
 * folders and accounts apart.
 */
import type { ImageSourcePropType } from 'react-native';
import { useSelector } from 'react-redux';
import type { GlobalFolder } from '@/api/accounts/dashboardNavigationState';
import {
  getLibraryNamespaceId,
  getUserNamespaceId,
  isLibraryNamespace,
} from '@/api/accounts/namespaceIds';
import { type GlobalFolderEntry, useGlobalFolder } from '@/api/accounts/useGlobalFolder';
import type { DashboardNamespace } from '@/api/accounts/useNamespaces';
import { isOrganisation } from '@/api/organisations/isOrganisation';
import { useCurrentUser } from '@/api/people/useCurrentUser';
import { useConnectionConfig } from '@/core/connection/connectionConfig';
import { selectHostName } from '@/core/store/selectors';
import type { Tenant } from '@/records/Tenant';
import { avatarSource } from '@/ui/images/Avatar';

type FolderItem = GlobalFolderEntry & { id: GlobalFolder; kind: 'folder' };

type NamespaceItem = {
  id: string;
  kind: 'account';
  title: string;
  subtitle: string;
  picture: ImageSourcePropType;
  /** Libraries and organisations have square pictures, and users have round ones. */
  isSquare: boolean;
};

export type AccountItem = FolderItem | NamespaceItem;

/**
 * Returns the entries for the top level of the dashboard: the accounts, with global folders such as Recents above and
 * below them.
 */
export function useAccountItems(namespaces: readonly DashboardNamespace[]): AccountItem[] {
  const { user } = useCurrentUser();
  const { globalFolders } = useGlobalFolder();
  const { tenant, rootHostName } = useConnectionConfig();
  const hostName = useSelector(selectHostName);

  // The own account's id is derived from the user, so no entries are returned before the user is
  // known.
  if (!user) return [];
  // Outside an organisation this stays undefined, and the fields below fall back to those of the
  // user and the host.
  const organisation = isOrganisation(tenant) ? (tenant as Partial<Tenant>) : undefined;
  const logo = organisation?.assets?.homeLogo;

  // The entries are pairs of id and folder. The id and kind come after the spread, so they win
  // over fields of the same name.
  const folders = [...globalFolders].map(([id, folder]): FolderItem => ({
    ...folder,
    id,
    kind: 'folder',
  }));
  // An empty name also falls back to the username, because || skips empty strings. The subtitle
  // uses ??, so it moves on only from null or undefined: without a domainName and hostName, it is
  // rootHostName.
  const ownAccount: NamespaceItem = {
    id: getUserNamespaceId(user.id),
    kind: 'account',
    title: organisation?.name || user.username || '',
    subtitle: organisation?.domainName ?? hostName ?? rootHostName,
    picture: avatarSource((organisation?.domainName && logo) || user.avatar),
    isSquare: Boolean(logo),
  };
  // A namespace that isn't a library stands for the user's own account, which therefore appears
  // where namespaces places it, and not at all if there is no such entry.
  const accounts = namespaces.map((namespace): NamespaceItem => {
    if (!isLibraryNamespace(namespace)) return ownAccount;
    return {
      id: getLibraryNamespaceId(namespace.id),
      kind: 'account',
      title: namespace.name,
      subtitle: rootHostName,
      picture: avatarSource(namespace.avatar),
      isSquare: true,
    };
  });

  // Filtering keeps the order of globalFolders within each group.
  return [
    ...folders.filter(({ position }) => position === 'before-accounts'),
    ...accounts,
    ...folders.filter(({ position }) => position === 'after-accounts'),
  ];
}
