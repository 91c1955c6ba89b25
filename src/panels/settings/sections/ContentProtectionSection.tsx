import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { QuarnelListDivider } from '@/ui/lists/QuarnelListDivider';
import { DropdownMenuItem } from '../form/DropdownMenuItem';
import { RadioListItem } from '../form/RadioListItem';
import { SectionContainer } from '../form/SectionContainer';
import { SwitchMenuItem } from '../form/SwitchMenuItem';

type ContentModeration = Exclude<Wall['content_moderation'], 'unknown'>;

type ContentProtectionSectionProps = {
  contentModeration: ContentModeration;
  filterProfanityEnabled: boolean;
  isRemakeable: boolean;
  onUpdateContentModeration: (contentModeration: ContentModeration) => void;
  onUpdateFilterProfanityEnabled: (isOn: boolean) => void;
  onUpdateIsRemakeable: (isOn: boolean) => void;
};

export function ContentProtectionSection({
  contentModeration,
  filterProfanityEnabled,
  isRemakeable,
  onUpdateContentModeration,
  onUpdateFilterProfanityEnabled,
  onUpdateIsRemakeable,
}: ContentProtectionSectionProps) {
  const { __ } = useTranslation();
  const { isUsedInEducationalContext, xFilterProfanitySetting } = useSurfaceContext().state;

  return (
    <SectionContainer title={__('Content protection')}>
      <ChoiceMenuItem
        title={__('Moderation')}
        description={__('Which posts require approval?')}
        selected={contentModeration}
        onSelect={onUpdateContentModeration}
        options={[
          {
            value: 'none',
            title: __('None'),
            description: __('No approval required for posts.'),
          },
          {
            value: 'auto',
            title: __('Auto'),
            description: __(
              'Posts detected as inappropriate by our Wardensee AI moderation system require approval.',
            ),
          },
          {
            value: 'students_only',
            title: __('Manual • Students only'),
            description: __('Manually approve all posts from students.'),
            isOffered: isUsedInEducationalContext,
          },
          {
            value: 'all',
            title: __('Manual • All'),
            description: __('Manually approve all posts.'),
          },
        ]}
      />
      <QuarnelListDivider />
      {xFilterProfanitySetting && (
        <>
          <SwitchMenuItem
            title={__('Filter profanity')}
            description={__('Replace bad words with emojis.')}
            value={filterProfanityEnabled}
            onChangeValue={onUpdateFilterProfanityEnabled}
          />
          <QuarnelListDivider />
        </>
      )}
      <ChoiceMenuItem
        title={__('Remakes')}
        description={__('Who can remake this corkel?')}
        selected={isRemakeable}
        onSelect={onUpdateIsRemakeable}
        options={[
          {
            value: true,
            title: __('Everyone'),
            description: __('All visitors can remake this corkel.'),
          },
          {
            value: false,
            title: __('Admins only'),
            description: __('Only admins can remake this corkel.'),
          },
        ]}
      />
    </SectionContainer>
  );
}

type Choice<Value> = {
  value: Value;
  title: string;
  description: string;
  /** Whether the user can choose this value. A board may already have a value that is no longer offered. */
  isOffered?: boolean;
};

type ChoiceMenuItemProps<Value> = {
  title: string;
  description: string;
  options: Choice<Value>[];
  selected: Value;
  onSelect: (value: Value) => void;
};

const ChoiceMenuItem = <Value,>({
  title,
  description,
  options,
  selected,
  onSelect,
}: ChoiceMenuItemProps<Value>) => (
  <DropdownMenuItem
    title={title}
    description={description}
    value={options.find(({ value }) => value === selected)?.title ?? ''}
  >
    {(hideDropdown) =>
      options.map(
        ({ value, isOffered = true, ...texts }) =>
          isOffered && (
            <RadioListItem
              key={texts.title}
              {...texts}
              selected={value === selected}
              onPress={() => {
                onSelect(value);
                hideDropdown();
              }}
            />
          ),
      )
    }
  </DropdownMenuItem>
);
