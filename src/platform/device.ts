import { brand, deviceType, DeviceType, modelId, osVersion } from 'expo-device';
import { Platform, useWindowDimensions } from 'react-native';

// The only module that asks for the system. In the browser its other half plays Android.
export const systemName: string = Platform.OS;
/** As people know it, "14": the toolkit's own answer on Android is the number of the programming interface. */
export const systemVersion = osVersion ?? '';
export const isIOS = systemName === 'ios';
export const isAndroid = systemName === 'android';

export const isKindle = brand === 'Amazon';
export const isChromebook = deviceType === DeviceType.DESKTOP && isAndroid;
/** An iPhone whose screen reaches around the notch; those before it have model ids up to "10,5". */
export const isIphoneX = isIOS && /^iPhone(10,[36]|1[1-9],|[2-9]\d,)/.test(modelId ?? '');

export const isTabletDevice = () => deviceType === DeviceType.TABLET;

/** How much larger than designed the person reads text. What holds a text grows by as much. */
export const useTextScale = () => useWindowDimensions().fontScale;

/** The size to give a text of so many points: here the toolkit enlarges it by itself, a browser does not. */
export const scaledTextSize = (points: number) => points;
