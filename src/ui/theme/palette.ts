/**
 * The design kit's colours. Colours with a purpose, such as "light-ui", have one version for each colour scheme. Hues,
 * such as "grape", have steps from the lightest tint (0) to the darkest shade (900). The name without a number is the
 * main colour.
 *
 * Pink and danger red are the same in both schemes. The backgrounds must stay pure white and pure black so that text in
 * these colours is legible on both.
 */
export const palette = {
  transparent: 'transparent',
  black: '#000000',
  white: '#FFFFFF',

  // Backgrounds of screens, dialogs and sheets
  'light-ui': '#FFFFFF',
  'light-ui-100': '#F7F6F9',
  'light-ui-200': '#EFEEF2',
  'dark-ui': '#000000',
  'dark-ui-100': '#0F0E11',
  'dark-ui-200': '#1D1B20',
  // These replace the three dark colours above in dialogs and sheets, because a black dialog would have no visible
  // edges on a black screen.
  'dark-raised': '#1D1B20',
  'dark-raised-100': '#25232A',
  'dark-raised-200': '#302D36',

  // Texts and icons. The prefix is the colour of the text, so dark text belongs to the light scheme.
  'dark-text': '#17151B',
  'dark-text-100': '#242129',
  'dark-text-200': '#4D4954',
  'dark-text-300': '#605D68',
  'dark-text-400': '#928F99',
  'light-text': '#FFFFFF',
  'light-text-100': '#FCFBFD',
  'light-text-200': '#D0CDD6',
  'light-text-300': '#AAA7B1',
  'light-text-400': '#736F7B',

  // Active, selected or focused elements
  'selection-light': '#742FC0',
  'selection-dark': '#FFDF92',

  // Backdrops of dialogs and popovers
  'light-modal': 'rgba(23, 21, 27, 0.48)',
  'dark-modal': 'rgba(0, 0, 0, 0.64)',
  'light-modal-popover': 'rgba(23, 21, 27, 0.32)',
  'dark-modal-popover': 'rgba(0, 0, 0, 0.56)',
  'light-modal-overlay': '#D3C2EC',
  'dark-modal-overlay': '#6B5C33',

  // Buttons. The "overlay" colours are for buttons on a board's own background: light for white icons, dark for black
  // ones.
  'light-button': '#F3F2F6',
  'light-button-disabled': '#F7F6F9',
  'light-button-hover': '#DFDDE2',
  'light-button-muted': '#FAF9FB',
  'light-button-overlay': 'rgba(255, 255, 255, 0.24)',
  'dark-button': '#222026',
  'dark-button-disabled': '#1D1B20',
  'dark-button-hover': '#3D3B42',
  'dark-button-muted': '#121115',
  'dark-button-raised': '#35323B',
  'dark-button-raised-disabled': '#29272E',
  'dark-button-overlay': 'rgba(0, 0, 0, 0.08)',

  'line-dark': '#DFDDE2',
  'line-light': '#3D3B42',
  'nav-bar-light': 'rgba(255, 255, 255, 0.9)',
  'nav-bar-dark': 'rgba(0, 0, 0, 0.9)',
  'popover-light': '#FFFFFF',
  'popover-dark': '#1D1B20',
  'overlay-text-bg-light-hover': '#F0E9FE',
  'overlay-text-bg-dark-hover': '#28262B',

  'corkel-pink': '#DF236A',
  'corkel-pink-0': '#FEF5F6',
  'corkel-pink-100': '#FFE6EB',
  'corkel-pink-200': '#FFCDD6',
  'corkel-pink-300': '#FEAEBE',
  'corkel-pink-400': '#F4638B',
  'corkel-pink-500': '#DF236A',
  'corkel-pink-600': '#C21B5B',
  'corkel-pink-700': '#9F184A',
  'corkel-pink-800': '#6A2237',
  'corkel-pink-900': '#441824',

  scarlet: '#E32631',
  'scarlet-0': '#FEF5F4',
  'scarlet-100': '#FEE7E5',
  'scarlet-200': '#FFCFCA',
  'scarlet-300': '#FFB0A9',
  'scarlet-400': '#FF8078',
  'scarlet-500': '#FE6863',
  'scarlet-600': '#FB5755',
  'scarlet-700': '#B93434',
  'scarlet-800': '#6C2321',
  'scarlet-900': '#451816',

  tangerine: '#BD5801',
  'tangerine-0': '#FFF5F0',
  'tangerine-100': '#FEE8DC',
  'tangerine-200': '#FED1B8',
  'tangerine-300': '#FFB288',
  'tangerine-400': '#FE914F',
  'tangerine-500': '#FF8432',
  'tangerine-600': '#E06903',
  'tangerine-700': '#9E4903',
  'tangerine-800': '#642C01',
  'tangerine-900': '#431C02',

  canary: '#FFC706',
  'canary-0': '#FEF9EC',
  'canary-100': '#FEF0D0',
  'canary-200': '#FFE5A7',
  'canary-300': '#FFDF92',
  'canary-400': '#FFC706',
  'canary-500': '#E8B505',
  'canary-600': '#C39806',
  'canary-700': '#8B6B04',
  'canary-800': '#4C3900',
  'canary-900': '#322500',

  park: '#078744',
  'park-0': '#EDFBF0',
  'park-100': '#D5F4DC',
  'park-200': '#ADE8BC',
  'park-300': '#7AD795',
  'park-400': '#29C66B',
  'park-500': '#06AB58',
  'park-600': '#068E48',
  'park-700': '#007137',
  'park-800': '#004620',
  'park-900': '#012E13',

  oceanic: '#047AC0',
  'oceanic-0': '#F1F8FF',
  'oceanic-100': '#DDEFFF',
  'oceanic-200': '#BADEFE',
  'oceanic-300': '#8CCAFF',
  'oceanic-400': '#56B4FF',
  'oceanic-500': '#099BF2',
  'oceanic-600': '#0281CB',
  'oceanic-700': '#0466A1',
  'oceanic-800': '#003F67',
  'oceanic-900': '#002945',

  grape: '#742FC0',
  'grape-0': '#F8F6FF',
  'grape-100': '#F0E9FE',
  'grape-200': '#E1D3FF',
  'grape-300': '#B696EF',
  'grape-400': '#9362DB',
  'grape-500': '#742FC0',
  'grape-600': '#6724AE',
  'grape-700': '#582493',
  'grape-800': '#452B69',
  'grape-900': '#2E1F45',

  'gray-0': '#FFFFFF',
  'gray-50': '#FAF9FB',
  'gray-100': '#F0EFF2',
  'gray-200': '#DFDDE2',
  'gray-300': '#C5C3C9',
  'gray-400': '#A3A1A8',
  'gray-500': '#828088',
  'gray-600': '#66646B',
  'gray-700': '#3D3B42',
  'gray-800': '#28262B',
  'gray-850': '#121115',
  'gray-900': '#0F0E11',
  'gray-1000': '#000000',

  'danger-50': '#DA3558',
  'danger-100': '#E1233B',
} as const;

export type PaletteColor = keyof typeof palette;

export const getColor = (name: PaletteColor): string => palette[name];
