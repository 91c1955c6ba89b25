import { type ComponentProps, useRef } from 'react';
import { NewSectionDialog, type NewSectionDialogHandle } from '../selectors/NewSectionDialog';
import { SectionPropSelector } from '../selectors/SectionPropSelector';

type SectionSelectorProps = Omit<ComponentProps<typeof SectionPropSelector>, 'createNewSection'>;

/** `SectionPropSelector` with the dialog for creating a section. */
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
