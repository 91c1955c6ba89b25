import { useEffect, useEffectEvent, useState } from 'react';
import { isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { type DashboardNamespace, useNamespaces } from '@/api/accounts/useNamespaces';
import { NamespaceList } from '@/ui/legacy/NamespaceList';

type LibraryChoiceProps = {
  /** Called with undefined for the user's own account, because its ID could also be the ID of a library. */
  onChoose: (libraryId?: number) => void;
};

/** Lists the accounts in which the user can create a board, and preselects the first one. */
export function LibraryChoice({ onChoose }: LibraryChoiceProps) {
  const namespaces = useNamespaces().namespaces.filter(({ canMakeWalls }) => canMakeWalls);
  const [selected = namespaces[0], setSelected] = useState<DashboardNamespace>();
  const libraryId = selected && isLibraryNamespace(selected) ? selected.id : undefined;

  // Report the preselected account too: it can be a library, and it can change once all accounts have loaded.
  const reportLibrary = useEffectEvent(onChoose);
  useEffect(() => reportLibrary(libraryId), [libraryId]);

  return (
    <NamespaceList namespaces={namespaces} selected={selected} onSelectNamespace={setSelected} />
  );
}
