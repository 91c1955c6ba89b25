import { useEffect, useEffectEvent, useState } from 'react';
import { isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { type DashboardNamespace, useNamespaces } from '@/api/accounts/useNamespaces';
import { NamespaceList } from '@/ui/legacy/NamespaceList';

type LibraryChoiceProps = {
  /**
   * Called with undefined for the user's own account. Its ID isn't passed, because a library could have the same one.
   */
  onChoose: (libraryId?: number) => void;
};

/** Lets the user choose the account in which to create a board. */
export function LibraryChoice({ onChoose }: LibraryChoiceProps) {
  const namespaces = useNamespaces().namespaces.filter(({ canMakeWalls }) => canMakeWalls);
  const [selected = namespaces[0], setSelected] = useState<DashboardNamespace>();
  const libraryId = selected && isLibraryNamespace(selected) ? selected.id : undefined;

  // Also report the preselected account, because it might be a library.
  const reportLibrary = useEffectEvent(onChoose);
  useEffect(() => reportLibrary(libraryId), [libraryId]);

  return (
    <NamespaceList namespaces={namespaces} selected={selected} onSelectNamespace={setSelected} />
  );
}
