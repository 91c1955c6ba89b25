import { startParameters } from './startParameters';

export const systemName: string = startParameters.device ?? 'android';
export const systemVersion = '15';
export const isIOS = systemName === 'ios';
export const isAndroid = systemName === 'android';

export const isKindle = false;
export const isChromebook = false;
export const isIphoneX = false;

// Check the shorter side, as Android does, so that a phone in landscape doesn't count as a tablet.
export const isTabletDevice = () => Math.min(window.innerWidth, window.innerHeight) >= 600;

const rootFontSize = parseFloat(getComputedStyle(document.documentElement).fontSize);
const textScale = rootFontSize / 16 || 1;
export const useTextScale = () => textScale;
export const scaledTextSize = (points: number) => points * textScale;
