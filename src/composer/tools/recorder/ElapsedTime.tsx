import { useTranslation } from '@/i18n/IntlProvider';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { View } from '@/ui/primitives';
import { getTimeText, isNearTimeLimit } from './recordingTime';

type ElapsedTimeProps = { duration: number; paused: boolean };

export function ElapsedTime({ duration, paused }: ElapsedTimeProps) {
  const { __ } = useTranslation();
  return (
    <View className="items-center">
      <Text
        style={{
          color: isNearTimeLimit(duration) ? UIColor.red : UIColor.body,
          fontSize: 64,
          fontVariant: ['tabular-nums'],
        }}
      >
        {getTimeText(duration)}
      </Text>
      <Text accessibilityLiveRegion="polite" style={{ color: UIColor.caption, fontSize: 16 }}>
        {paused ? __('Paused') : __('Recording')}
      </Text>
    </View>
  );
}
