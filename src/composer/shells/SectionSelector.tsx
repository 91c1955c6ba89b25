import { type ComponentProps, useRef } from 'react';
import { NewSectionDialog, type NewSectionDialogHandle } from '../selectors/NewSectionDialog';
import { SectionPropSelector } from '../selectors/SectionPropSelector';

type SectionSelectorProps = Omit<ComponentProps<typeof SectionPropSelector>, 'createNewSection'>;

/** Selects one of the board's sections or creates a new one. */
export function SectionSelector(props: SectionSelectorProps) {
  const dialog = useRef<NewSectionDialogHandle>(null);
  return (
    <>
      <SectionPropSelector
        {...props}
        createNewSection={async () =>
          (await dialog.current?.createNewSection()) ?? { type: 'cancel' }
        }
      />
      <NewSectionDialog ref={dialog} />
    </>
  );
}
