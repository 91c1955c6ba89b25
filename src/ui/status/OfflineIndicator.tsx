import { useTranslation } from '@/i18n/IntlProvider';
import offlinePicture from '../../../assets/images/offline.png';
import { UIColor } from '../legacy/styles';
import { Image, Text, View } from '../primitives';
import { spokenAlert } from './spokenAlert';
import { useIsOffline } from './useIsOffline';

/** Covers the screen that holds it while the device has no network. */
export function OfflineIndicator() {
  const { __ } = useTranslation();
  const isOffline = useIsOffline();

  // Hidden, not absent: once it is needed, a browser could no longer fetch the picture.
  return (
    <View
      {...spokenAlert}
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
