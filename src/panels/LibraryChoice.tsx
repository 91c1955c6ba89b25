import { isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { NamespaceList } from '@/ui/legacy/NamespaceList';

type LibraryChoiceProps = {
  /** Gets nothing for the person's own account, whose number could be that of a library, too. */
  onChoose: (libraryId?: number) => void;
};

/** Where a new board is to lie: one of the accounts in which the person can make boards. */
export function LibraryChoice({ onChoose }: LibraryChoiceProps) {
  const { namespaces } = useNamespaces();
  return (
    <NamespaceList
      namespaces={namespaces.filter(({ canMakeWalls }) => canMakeWalls)}
      onSelectNamespace={(namespace) =>
        onChoose(isLibraryNamespace(namespace) ? namespace.id : undefined)
      }
    />
  );
}
