import { useEffect, useEffectEvent, useState } from 'react';
import { isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { type DashboardNamespace, useNamespaces } from '@/api/accounts/useNamespaces';
import { NamespaceList } from '@/ui/legacy/NamespaceList';

type LibraryChoiceProps = {
  /** Called with undefined if the user chooses their own account, because a library could have the same ID. */
  onChoose: (libraryId?: number) => void;
};

/** Lists the accounts in which the user can create a board, and preselects the first one. */
export function LibraryChoice({ onChoose }: LibraryChoiceProps) {
  const namespaces = useNamespaces().namespaces.filter(({ canMakeWalls }) => canMakeWalls);
  const [selected = namespaces[0], setSelected] = useState<DashboardNamespace>();
  const libraryId = selected && isLibraryNamespace(selected) ? selected.id : undefined;

  // Report the preselected account too, because it can be a library.
  const reportLibrary = useEffectEvent(onChoose);
  useEffect(() => reportLibrary(libraryId), [libraryId]);

  return (
    <NamespaceList namespaces={namespaces} selected={selected} onSelectNamespace={setSelected} />
  );
}
