import { Settings } from '@/core/Settings';

// Fixed colours and sizes of the older screens and panels, the same in both colour schemes. Newer screens use the
// classes of the design kit instead.

export const UIColor = {
  tint: '#FF4081',
  text: '#FFFFFF',
  subtext: 'rgba(0,0,0,0.54)',
  page: '#34495E',
  white: '#ffffff',
  white20: 'rgba(255,255,255,0.2)',
  textGray: 'rgba(0,0,0,0.54)',
  darkGray: '#ddd',
  regGray: 'gray',
  background: { white: '#F4F4F4', gray: '#F8F8F8' },
  caption: 'rgba(0,0,0,0.54)',
  inverseMuted: 'rgba(255,255,255,0.34)',
  inverseCaption: 'rgba(255,255,255,0.7)',
  inverseMutedCaption: 'rgba(255,255,255,0.5)',
  white90: 'rgba(255,255,255,0.90)',
  muted: 'rgba(0,0,0,0.38)',
  accent: '#FF4081',
  indigo: '#202339',
  primary: '#5f3075',
  transparent: 'transparent',
  borderColor: '#e3e3e3',
  overlayBackground: 'rgba(0, 0, 0, 0.5)',
  dimOverlay: 'rgba(0,0,0,0.3)',
  blackOverlay: 'rgba(0,0,0,0.12)',
  blurOverlay: 'rgba(255,255,255,0.3)',
  mellowYellow: 'rgba(254,192,6,0.1)',
  seperator: '#D9D9D9',
  lineGray: '#EBEBF1',
  yellow: '#FEC006',
  lightYellow: '#FEC006',
  orange: '#FF9800',
  lightGreen: '#6abf69',
  green: '#78B657',
  body: 'rgba(0,0,0,0.87)',
  inverseBody: 'rgba(255,255,255,0.95)',
  black: 'rgba(0,0,0,0.87)',
  realBlack: 'black',
  e9: '#e9e9e9',
  e3: '#E3E3E3',
  gray: '#F8F8F8',
  gray2: '#F4F4F4',
  alertRed: '#F44336',
  placeholderiOS: '#C7C7CD',
  red: 'red',
  /** `dark` is for text on a light background, `light` for text on a dark one. */
  textColor: {
    dark: {
      primary: 'rgba(0, 0, 0, 0.87)',
      secondary: 'rgba(0, 0, 0, 0.54)',
      disabled: 'rgba(0, 0, 0, 0.38)',
    },
    light: {
      primary: 'rgba(255, 255, 255, 1)',
      secondary: 'rgba(255, 255, 255, 0.7)',
      disabled: 'rgba(255, 255, 255, 0.5)',
    },
  },
} as const;

export const UIStyle = {
  shadow: {
    shadowColor: UIColor.black,
    shadowOpacity: 0.3,
    shadowRadius: 1,
    shadowOffset: { width: 0, height: 1 },
    elevation: 2,
  },
} as const;

const panelWidth = Settings.isPhone() ? Settings.width() : 420;

/** Sizes in points. They are computed when the app starts, and don't change when the window is resized. */
export const UISize = {
  loginBorder: Settings.isSmallPhone() ? 0 : 14,
  loginWidth: panelWidth,
  panelWidth,
  iPhoneXBot: Settings.isIphoneX() ? 16 : 0,
  iPhoneXTop: Settings.isIphoneX() ? 12 : 0,
  statusBarHeight: Settings.iOS() ? 20 : 0,
  borderRadius: Settings.iOS() ? 16 : 8,
  fontWeight: 'bold',
  padding: 8,
} as const;
