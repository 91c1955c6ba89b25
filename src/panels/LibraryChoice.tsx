import { useEffect, useEffectEvent, useState } from 'react';
import { isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { type DashboardNamespace, useNamespaces } from '@/api/accounts/useNamespaces';
import { NamespaceList } from '@/ui/legacy/NamespaceList';

type LibraryChoiceProps = {
  /** The ID of the library to preselect. Defaults to the first account in the list. */
  initialId?: number;
  /**
   * Called with the chosen library's ID, or with undefined for the user's own account. That account's ID isn't passed,
   * because a library could have the same ID.
   */
  onChoose: (libraryId?: number) => void;
};

/** Lets the user choose the account in which to create a board. */
export function LibraryChoice({ initialId, onChoose }: LibraryChoiceProps) {
  const namespaces = useNamespaces().namespaces.filter(({ canMakeWalls }) => canMakeWalls);
  const [chosen, setChosen] = useState<DashboardNamespace>();
  const isInitial = (account: DashboardNamespace) =>
    isLibraryNamespace(account) && account.id === initialId;
  const selected = chosen ?? namespaces.find(isInitial) ?? namespaces[0];
  const libraryId = selected && isLibraryNamespace(selected) ? selected.id : undefined;

  // The preselected account may be a library, so report it even if the user never changes the selection.
  const reportLibrary = useEffectEvent(onChoose);
  useEffect(() => reportLibrary(libraryId), [libraryId]);

  return (
    <NamespaceList namespaces={namespaces} selected={selected} onSelectNamespace={setChosen} />
  );
}
