import { useTranslation } from '@/i18n/IntlProvider';
import offlinePicture from '../../../assets/images/offline.png';
import { UIColor } from '../legacy/styles';
import { Image, Text, View } from '../primitives';
import { alertAccessibilityProps } from './alertAccessibilityProps';
import { useIsOffline } from './useIsOffline';

/** Covers the surrounding screen while the device is offline. */
export function OfflineIndicator() {
  const { __ } = useTranslation();
  const isOffline = useIsOffline();

  // Always render this, even while it's hidden, because a browser can't load the picture once it's offline.
  return (
    <View
      {...alertAccessibilityProps}
      className={
        isOffline ? 'absolute inset-0 flex-auto justify-center items-center z-50' : 'hidden'
      }
      style={{ backgroundColor: UIColor.background.gray }}
    >
      <Image
        aria-hidden
        source={offlinePicture}
        resizeMode="contain"
        className="opacity-40 h-37.5"
      />
      <Text
        className="text-dark-text-200 mt-4 pl-8 pr-8 text-lg text-center"
        style={{ fontFamily: 'Inter' }}
      >
        {`${__('You are offline.')}\n${__('Please connect to the internet to use Corkel.')}`}
      </Text>
    </View>
  );
}
