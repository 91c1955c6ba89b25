import { useEffect, useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { onAppStateChange } from '@/platform/appState';
import { isOnline, onReachabilityChange } from '@/platform/reachability';
import offlinePicture from '../../../assets/images/offline.png';
import { UIColor } from '../legacy/styles';
import { Image, Text, View } from '../primitives';

/** Covers the screen that holds it while the device has no network. */
export function OfflineIndicator() {
  const { __ } = useTranslation();
  const [isConnected, setIsConnected] = useState(true);

  useEffect(() => {
    const endReachability = onReachabilityChange(setIsConnected);
    // Changes while the app lay in the background may have gone unheard.
    const endAppState = onAppStateChange(() => void isOnline().then(setIsConnected));
    return () => {
      endReachability();
      endAppState();
    };
  }, []);

  // Hidden, not absent: once it is needed, a browser could no longer fetch the picture.
  return (
    <View
      accessibilityRole="alert"
      className={
        isConnected ? 'hidden' : 'absolute inset-0 flex-auto justify-center items-center z-50'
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
