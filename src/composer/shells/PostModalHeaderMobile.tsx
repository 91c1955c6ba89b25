import { type ReactNode, useState } from 'react';
import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import { useTranslation } from '@/i18n/IntlProvider';
import { PlainButton, PlainButtonStyles } from '@/ui/buttons/PlainButton';
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useEditingPost } from '../useEditingPost';
import { ScheduleChip } from './ScheduleChip';
import { useRequiresPostApproval } from './useRequiresPostApproval';
import { useSaveButtonTitle } from './useSaveButtonTitle';

type PostModalHeaderMobileProps = {
  onPressClose: () => void;
  onPressPostDrafts: () => void;
  onPressSchedulePost: () => void;
  onPressSave: () => void;
  /** Rendered below the buttons. */
  children?: ReactNode;
};

const { normal, pressed } = PlainButtonStyles.primary;
const saveStyle = { color: { normal, pressed } };

export function PostModalHeaderMobile(props: PostModalHeaderMobileProps) {
  const { __ } = useTranslation();
  const { postingEnabled } = useEditingPost();
  const supportsPostDrafts = useHasCapability('postDrafts');
  const requiresApproval = useRequiresPostApproval();
  const [isNoteExpanded, setIsNoteExpanded] = useState(false);
  const saveTitle = useSaveButtonTitle();

  return (
    <View className="px-2">
      <View className="flex-row-natural flex-wrap items-center min-h-11">
        {supportsPostDrafts ? (
          <>
            <PlainIconButton
              icon="close-thin"
              iconSize={18}
              accessibilityLabel={__('Close')}
              className="w-11"
              onPress={props.onPressClose}
            />
            <PlainIconButton
              icon="draft_outline"
              iconSize={20}
              accessibilityLabel={__('Drafts')}
              className="w-11"
              onPress={props.onPressPostDrafts}
            />
          </>
        ) : (
          <PlainButton
            title={__('Close')}
            titleVariant="heading-4"
            className="min-h-11 px-2"
            onPress={props.onPressClose}
          />
        )}
        <View className="flex-row-natural flex-shrink items-center justify-end ms-auto">
          <ScheduleChip onPress={props.onPressSchedulePost} />
          {requiresApproval && (
            <PlainIconButton
              icon={isNoteExpanded ? 'info_solid' : 'info_outline'}
              iconSize={20}
              accessibilityLabel={__('Requires approval')}
              accessibilityState={{ expanded: isNoteExpanded }}
              className="w-11"
              onPress={() => setIsNoteExpanded(!isNoteExpanded)}
            />
          )}
          <PlainButton
            title={saveTitle}
            titleVariant="heading-4"
            buttonStyle={saveStyle}
            disabled={!postingEnabled}
            className="min-h-11 px-2"
            style={!postingEnabled && { opacity: 0.4 }}
            onPress={props.onPressSave}
          />
        </View>
      </View>
      {props.children}
      {requiresApproval && isNoteExpanded && (
        <AppText variant="body-sm" className={['min-h-6 px-2 text-end', secondaryTextClass]}>
          {__('Requires approval')}
        </AppText>
      )}
    </View>
  );
}
