import { useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';
import { QuarnelListDivider } from '@/ui/lists/QuarnelListDivider';
import { LabeledFormField } from '../form/LabeledFormField';
import { PickerMenuItem } from '../form/PickerMenuItem';
import { SectionContainer } from '../form/SectionContainer';

type HeadingSectionProps = {
  currentTitle: string;
  currentDescription: string;
  iconImageUrl?: string;
  /** Called while the user types, to preview the title on the board. */
  onUpdateTitle: (title: string) => void;
  onSubmitTitle: (title: string) => void;
  onUpdateDescription: (description: string) => void;
  onSubmitDescription: (description: string) => void;
  /** Opens the icon picker. */
  onUpdateActivePanel: () => void;
};

export function HeadingSection({
  currentTitle,
  currentDescription,
  iconImageUrl,
  onUpdateTitle,
  onSubmitTitle,
  onUpdateDescription,
  onSubmitDescription,
  onUpdateActivePanel,
}: HeadingSectionProps) {
  const { __ } = useTranslation();
  const title = useTypedText(currentTitle, onUpdateTitle, (typed) => {
    if (typed) onSubmitTitle(typed);
    else onUpdateTitle(currentTitle);
  });
  const description = useTypedText(currentDescription, onUpdateDescription, onSubmitDescription);

  return (
    <SectionContainer title={__('Heading')}>
      <LabeledFormField
        {...multilineFieldProps}
        {...title}
        label={__('Title')}
        buttonLabel={__('Done')}
        placeholder={__('My brilliant corkel')}
        errorMessage={title.value ? undefined : __('Corkel title cannot be blank')}
        disableSubmit={!title.value}
      />
      <QuarnelListDivider />
      <LabeledFormField
        {...multilineFieldProps}
        {...description}
        label={__('Description')}
        buttonLabel={__('Done')}
        placeholder={__('Made with a dash of wit')}
      />
      <QuarnelListDivider />
      <PickerMenuItem
        title={__('Icon')}
        SelectedItem={
          iconImageUrl ? (
            <ProcessedExpoImage
              source={{ uri: iconImageUrl }}
              className="w-10 aspect-square rounded-lg"
            />
          ) : undefined
        }
        onPress={onUpdateActivePanel}
      />
    </SectionContainer>
  );
}

const multilineFieldProps = { multiline: true, blurOnSubmit: true } as const;

/** Returns the props of a text field that shows the board's value until the user starts typing. */
function useTypedText(
  current: string,
  onUpdate: (text: string) => void,
  onSubmit: (text: string) => void,
) {
  const [typed, setTyped] = useState<string | null>(null);
  return {
    value: typed ?? current,
    shouldShowDone: typed !== null && typed !== current,
    onChangeText(text: string) {
      setTyped(text);
      onUpdate(text);
    },
    onSubmitText() {
      if (typed === null) return;
      setTyped(null);
      onSubmit(typed);
    },
  };
}
