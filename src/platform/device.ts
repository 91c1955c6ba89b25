import { brand, deviceType, DeviceType, modelId, osVersion } from 'expo-device';
import { Platform, useWindowDimensions } from 'react-native';

// Use these constants instead of `Platform.OS`, which is "web" in browsers. There, `device.web.ts` simulates Android by
// default.
export const systemName: string = Platform.OS;
/** The version that users know, such as "14". On Android, React Native's own `Platform.Version` is the API level. */
export const systemVersion = osVersion ?? '';
export const isIOS = systemName === 'ios';
export const isAndroid = systemName === 'android';

export const isKindle = brand === 'Amazon';
export const isChromebook = deviceType === DeviceType.DESKTOP && isAndroid;
/** Whether this is an iPhone X or newer. "iPhone10,3" and "iPhone10,6" are the two models of the iPhone X. */
export const isIphoneX = isIOS && /^iPhone(10,[36]|1[1-9],|[2-9]\d,)/.test(modelId ?? '');

export const isTabletDevice = () => deviceType === DeviceType.TABLET;

/**
 * Returns the factor by which the user has enlarged text in the device's settings. Elements that contain text must grow
 * by the same factor.
 */
export const useTextScale = () => useWindowDimensions().fontScale;

/**
 * Returns the `fontSize` for a text size from the design. Phones and tablets apply the user's text scale automatically,
 * but in browsers the app has to do it.
 */
export const scaledTextSize = (points: number) => points;
