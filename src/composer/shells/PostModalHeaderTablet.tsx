import { useTranslation } from '@/i18n/IntlProvider';
import { setAccessibilityFocus } from '@/platform/setAccessibilityFocus';
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useEditingPost } from '../useEditingPost';
import { ScheduleChip } from './ScheduleChip';
import { useRequiresPostApproval } from './useRequiresPostApproval';
import { useSaveButtonTitle } from './useSaveButtonTitle';

type PostModalHeaderTabletProps = {
  onPressClose: () => void;
  onPressMinimize: () => void;
  onPressSchedulePost: () => void;
  onPressSave: () => void;
};

export function PostModalHeaderTablet({
  onPressClose,
  onPressMinimize,
  ...props
}: PostModalHeaderTabletProps) {
  const { __ } = useTranslation();
  const { isNewPost, autoPublishActivated } = useEditingPost();

  return (
    <View className="flex-row-natural flex-wrap items-center min-h-14 px-2 py-2">
      <PlainIconButton
        ref={setAccessibilityFocus}
        icon="close"
        iconSize={20}
        accessibilityLabel={__('Close')}
        onPress={onPressClose}
      />
      {isNewPost && (
        <PlainIconButton
          icon="minimize"
          iconSize={20}
          accessibilityLabel={__('Minimize')}
          onPress={onPressMinimize}
        />
      )}
      <View className="flex-row-natural flex-shrink items-center justify-end gap-x-3 ms-auto pe-2">
        {autoPublishActivated ? <AutoPublishNote /> : <SaveControls {...props} />}
      </View>
    </View>
  );
}

function SaveControls({
  onPressSchedulePost,
  onPressSave,
}: Pick<PostModalHeaderTabletProps, 'onPressSchedulePost' | 'onPressSave'>) {
  const { __ } = useTranslation();
  const { postingEnabled } = useEditingPost();
  const requiresApproval = useRequiresPostApproval();
  const saveTitle = useSaveButtonTitle();
  return (
    <>
      <ScheduleChip onPress={onPressSchedulePost} />
      {requiresApproval && (
        <AppText variant="body-xs" className={['flex-shrink', secondaryTextClass]}>
          {__('Requires approval')}
        </AppText>
      )}
      <TextButton
        title={saveTitle}
        buttonStyle="primary"
        disabled={!postingEnabled}
        onPress={onPressSave}
      />
    </>
  );
}

/** Tells the user that the post will be published once its file has been uploaded, and lets them cancel this. */
function AutoPublishNote() {
  const { __ } = useTranslation();
  const { scheduledDate, deactivateAutoPublish } = useEditingPost();
  const requiresApproval = useRequiresPostApproval();

  function texts() {
    if (requiresApproval) {
      return [__('Will auto-submit upon upload completion.'), __('Undo auto-submit')];
    }
    if (scheduledDate) {
      return [__('Will auto-schedule upon upload completion.'), __('Undo auto-schedule')];
    }
    return [__('Will auto-publish upon upload completion.'), __('Undo auto-publish')];
  }
  const [notice, undo] = texts();
  return (
    <>
      <AppText variant="body-xs" className={['flex-shrink', secondaryTextClass]}>
        {notice}
      </AppText>
      <TextButton
        title={undo}
        titleVariant="body-sm-bold"
        buttonStyle="primary"
        onPress={() => deactivateAutoPublish()}
      />
    </>
  );
}
