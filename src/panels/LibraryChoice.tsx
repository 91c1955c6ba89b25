import { useEffect, useEffectEvent, useState } from 'react';
import { isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { type DashboardNamespace, useNamespaces } from '@/api/accounts/useNamespaces';
import { NamespaceList } from '@/ui/legacy/NamespaceList';

type LibraryChoiceProps = {
  /** Gets nothing for the person's own account, whose number could be that of a library, too. */
  onChoose: (libraryId?: number) => void;
};

/** Where a new board is to lie: one of the accounts in which the person can make boards, at first the first. */
export function LibraryChoice({ onChoose }: LibraryChoiceProps) {
  const namespaces = useNamespaces().namespaces.filter(({ canMakeWalls }) => canMakeWalls);
  const [selected = namespaces[0], setSelected] = useState<DashboardNamespace>();
  const libraryId = selected && isLibraryNamespace(selected) ? selected.id : undefined;

  // The first can be a library, and another one once all accounts have come.
  const tell = useEffectEvent(onChoose);
  useEffect(() => tell(libraryId), [libraryId]);

  return (
    <NamespaceList namespaces={namespaces} selected={selected} onSelectNamespace={setSelected} />
  );
}
