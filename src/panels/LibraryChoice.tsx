import { useEffect, useEffectEvent, useState } from 'react';
import { isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { type DashboardNamespace, useNamespaces } from '@/api/accounts/useNamespaces';
import { NamespaceList } from '@/ui/legacy/NamespaceList';

type LibraryChoiceProps = {
  /**
   * Called with the chosen library's ID, or with undefined for the user's own account. That account's ID isn't passed,
   * because a library could have the same ID.
   */
  onChoose: (libraryId?: number) => void;
};

/** Lets the user choose the account in which to create a board. */
export function LibraryChoice({ onChoose }: LibraryChoiceProps) {
  const namespaces = useNamespaces().namespaces.filter(({ canMakeWalls }) => canMakeWalls);
  const [selected = namespaces[0], setSelected] = useState<DashboardNamespace>();
  const libraryId = selected && isLibraryNamespace(selected) ? selected.id : undefined;

  // The preselected account may be a library, so report it even if the user never changes the selection.
  const reportLibrary = useEffectEvent(onChoose);
  useEffect(() => reportLibrary(libraryId), [libraryId]);

  return (
    <NamespaceList namespaces={namespaces} selected={selected} onSelectNamespace={setSelected} />
  );
}
