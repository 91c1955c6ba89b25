import { useTranslation } from '@/i18n/IntlProvider';
import { AudioRecorder } from '@/platform/audioRecorder';
import { ImIcon, type ImIconName } from '@/ui/icons/ImIcon';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import { maxRecordingTime } from './recordingTime';

/** Shown before the recording starts. */
export function RecordingHints() {
  const { __ } = useTranslation();
  return (
    <View className="self-center gap-y-6 px-5 pb-6 max-w-[440px]">
      {AudioRecorder.canPauseResume && (
        <Hint icon="pause_circled_ios">
          {__('You can pause and resume recording any number of times.')}
        </Hint>
      )}
      <Hint icon="watch_ios">
        {__('Your recordings can be up to %{duration} minutes long.', {
          duration: maxRecordingTime / 60,
        })}
      </Hint>
      <Hint icon="play_circled_ios">{__('You can replay the audio before you save.')}</Hint>
      <Hint icon="laughing_ios">{__('You have a beautiful voice.')}</Hint>
    </View>
  );
}

const Hint = ({ icon, children }: { icon: ImIconName; children: string }) => (
  <View className="flex-row-natural items-center gap-x-4">
    <ImIcon name={icon} size={30} color={UIColor.caption} />
    <Text style={{ flexShrink: 1, color: UIColor.body, fontSize: 16 }}>{children}</Text>
  </View>
);
