import * as texts from '@/i18n/texts';
import { commonKeys } from './keys';

type Rules = {
  /** The language's plural forms, such as "one other". Every counted text needs all of them. */
  forms: string;
  /** How many texts a partial catalog contains. If omitted, the catalog must be complete. */
  size?: number;
  /** The only texts that are the same as in English, or how many there are. */
  unchanged?: string[] | number;
  /** Matches a character of the language's script. Every sentence must contain one. */
  script?: RegExp;
  /** Characters that must not occur outside placeholders. */
  never?: RegExp;
  /** Some of the texts that must stay the same as in English. Used where `unchanged` is omitted. */
  kept?: string[];
  /** How a translation must end if the English text ends with three dots. */
  dots?: RegExp;
  /** Patterns that the translations of certain texts must match. */
  texts?: Record<string, RegExp>;
  /** Characters that must occur in exactly these texts, or in exactly this number of texts. */
  only?: [sign: RegExp, keys: string[] | number][];
};

const samples = [texts.sampleOrganizationText, texts.sampleEmailText];
const arabic = /\p{Script=Arabic}/u;
const cyrillic = /\p{Script=Cyrillic}/u;
const han = /\p{Script=Han}/u;
// No-break spaces, zero-width characters and direction marks. They are invisible, so translators may add them by
// accident.
const invisible = /[\u00a0\u200b-\u200f\u202a-\u202f\u2060-\u2069]/;

const cameraPermission = texts.cameraPermissionText;
const mediaPermission = texts.mediaLibraryPermissionText;
const storagePermission =
  "Sorry, you need to have the 'Read external storage' permission enabled to use this feature.";

const each = (keys: string[], form: RegExp) => Object.fromEntries(keys.map((key) => [key, form]));

/** Patterns for number ranges. `sign` is the character that the language uses between the numbers. */
const ranges = (sign: string) => ({
  'Give posts 1-5 stars': new RegExp(`1${sign}5`),
  'Must be between 1-100': new RegExp(`1${sign}100`),
});

/**
 * Matches a placeholder without its percent sign, such as "{num}". Some translations contain these, and screens fill
 * them in like "%{num}".
 */
const bare = (name: string) => new RegExp(`(?<!%)\\{${name}\\}`);

/** Rules for each catalog. They catch mistakes that can be found without knowing the language. */
export const catalogRules: Record<string, Rules> = {
  _e: { forms: 'one other', unchanged: [] },
  ar: {
    forms: 'zero one two few many other',
    unchanged: ['GIF', 'Corkel', 'Spotify', 'YouTube', 'CSV', 'PDF', '%{percent}%', samples[1]!],
    script: arabic,
    never: new RegExp(`[,?\u0660-\u0669]|${invisible.source}`),
    texts: {
      'Search corkels ...': /[^.…]$/,
      ...each(['Manual • All', 'Manual • Students only'], /•/),
      [texts.sampleOrganizationText]: arabic,
    },
  },
  bg: {
    forms: 'one other',
    unchanged: [
      ...['GIF', 'OK', 'Corkel', 'Spotify', 'YouTube', 'CSV', 'Excel', 'PDF', '%{percent}%'],
      ...samples,
    ],
    script: cyrillic,
    never: new RegExp(`["«»]|${invisible.source}`),
    texts: {
      Ok: /^OK$/,
      Corkels: /^Corkel$/,
      ...each(['Manual • All', 'Manual • Students only'], /•/),
    },
  },
  bn: {
    forms: 'one other',
    size: 275,
    unchanged: ['Corkel'],
    script: /\p{Script=Bengali}/u,
    never: /[\u09e6-\u09ef]|[^.]\.$/,
    only: [[/\u00a0/, ['Transfer post']]],
  },
  ca: {
    forms: 'one other',
    unchanged: [
      ...['Avatar', 'GIF', 'Gradients', 'Corkel', 'Corkels', 'Recents', 'Secret', 'Spotify'],
      ...['Web', 'YouTube', 'CSV', 'Colors', 'Emojis', 'Error', 'Excel', 'No', 'PDF', 'Color'],
      ...['URL', 'Manual', '%{percent}%', 'Recents (%{count})', ...samples],
    ],
    texts: {
      '%{user_name} doesn’t have access to this corkel': /\u00a0\S+$/,
      'Search corkels ...': /\S…$/,
    },
    only: [
      [/"/, 4],
      [/’/, 2],
    ],
  },
  cs: {
    forms: 'one few many other',
    unchanged: 19,
    never: new RegExp(`"|${invisible.source}`),
    texts: { ...ranges('–'), 'Preparing ...': /…$/ },
  },
  cy: {
    forms: 'one two many other',
    unchanged: [
      ...['Camera', 'GIF', 'Hybrid', 'Map', 'Corkel', 'Corkels', 'Spotify', 'YouTube', 'CSV'],
      ...['Emojis', 'Excel', 'PDF', 'URL', '%{percent}%', 'E.g. %{address}', 'E.g %{address}'],
      ...samples,
    ],
    texts: {
      'By signing up, you agree to our %{termsOfService} and %{privacyPolicy}. You also admit that you are beautiful.':
        /(?<!%)\{termsOfService\}.*(?<!%)\{privacyPolicy\}/,
    },
  },
  da: {
    forms: 'one other',
    unchanged: 28,
    never: invisible,
    texts: {
      '%{percent}%': /\} %$/,
      ...each([cameraPermission, mediaPermission], /».+«/),
      ...each(['Ask a question...', 'Search corkels ...'], /…$/),
    },
  },
  de: {
    forms: 'one other',
    unchanged: 32,
    never: /\.\.\.|"/,
    dots: /\u00a0…$/,
    texts: { '%{percent}%': /\}\u00a0%$/ },
  },
  el: {
    forms: 'one other',
    unchanged: [
      ...['Avatar', 'Email', 'GIF', 'OK', 'Corkel', 'Spotify', 'YouTube', 'CSV', 'Excel', 'PDF'],
      ...['%{percent}%', ...samples],
    ],
    script: /\p{Script=Greek}/u,
    never: /[?\u037e"]/,
    texts: { 'Overachiever! The maximum grade is %{max_grade}': bare('max_grade') },
  },
  en_GB: { forms: '', size: 140, unchanged: 140 },
  es: {
    forms: 'one many other',
    unchanged: 18,
    texts: each(
      [
        'This corkel has a file size limit of %{advertisedMaxFileSize}MB. The file you are trying to upload is %{currentUploadFileSize}MB in size.',
        'This corkel has a file size limit of %{advertised_max_file_size}MB. The file you are trying to upload is %{current_upload_file_size}MB in size.',
        'The items you are trying to upload are over the quota limit of %{quota} MB',
        ...['%{percent}%', 'Minimum of %{min_char_count} characters', 'Up to 50 characters.'],
        ...['Give posts 1-5 stars', 'Get QR code', 'Scan QR code', 'Invalid QR code detected.'],
        ...['Choice %{choice_number}', 'Choice %{choice_number} (optional)'],
        ...['Poll choice %{choice_number}', 'Poll choice %{choice_number} (optional)'],
      ],
      /\u00a0/,
    ),
    only: [
      [
        /…/,
        [
          ...['Say something ...', 'Preparing ...', 'Uploading ...', 'Uploading...'],
          ...['Creating section...', 'Starting your corkel ...', 'Downloading...'],
          'Drawing your words...',
        ],
      ],
      [/"/, [cameraPermission, mediaPermission, storagePermission, 'Vanilla Corkel user?']],
    ],
  },
  et: {
    forms: 'one other',
    unchanged: [
      ...['Auto', 'Avatar', 'Corkel', 'CSV', 'Excel', 'Font', 'OK', 'PDF', 'Spotify', 'URL'],
      ...['Video', 'YouTube', '%{percent}%', ...samples],
    ],
    never: invisible,
    texts: ranges('–'),
  },
  fa: {
    forms: 'one other',
    unchanged: ['CSV', 'GIF', 'PDF', 'Spotify', 'YouTube', ...samples],
    script: arabic,
    // Translators may type the Arabic letters yeh and kaf by mistake, because they look like the Persian ones.
    never: /[,?"\u064a\u0643\u0660-\u0669\u06f0-\u06f9]|\.\.\./,
    texts: {
      'Are you sure you want to clear all the posts on %{corkelTitle}? This action cannot be undone.':
        bare('corkelTitle'),
    },
    only: [[/\u200f.*\u200f/, ['Search images, GIFs, YouTube, Spotify, websites, or paste URL']]],
  },
  fi: { forms: 'one other', never: /[…“”’]/, texts: ranges('–') },
  fr: {
    forms: 'one many other',
    never: /(?<![\u00a0?!])[?!:]|\.\.\.|[\u202f\u2019]/,
    dots: /[^\s\u00a0]…$/,
  },
  gl_ES: { forms: 'one other', never: /[¿¡“”]| \.\.\./ },
  he: {
    forms: 'one two other',
    script: /\p{Script=Hebrew}/u,
    never: /[\u200e\u200f\u202a-\u202e\u2066-\u2069]/,
    texts: {
      'Happy %{num} year anniversary on corkel!': bare('num'),
      // Hebrew addresses men and women differently, so the text contains both forms with a slash in between.
      'Please enter your password.': /\p{L}\/\p{L}/u,
    },
  },
  hi: {
    forms: 'one other',
    script: /\p{Script=Devanagari}/u,
    never: /।.*[^.]\.$|[^.]\. .*।/,
    texts: { 'Give numeric scores to posts': /\u094d\u200d/ },
  },
  hr: { forms: 'one few other', never: / \.\.\./ },
  hu: {
    forms: 'one other',
    never: / (\.\.\.|…)/,
    texts: { ...ranges('–'), ...each(['Made by', 'Made on', 'Last updated on'], /:$/) },
  },
  id: {
    forms: 'other',
    never: /\P{ASCII}/u,
    kept: 'Audio Avatar Domain Edit Email Transfer Wallpaper Web'.split(' '),
    texts: {
      'Are you sure you want to delete %{corkelTitle}? This cannot be undone!': bare('corkelTitle'),
    },
  },
  it: {
    forms: 'one many other',
    never: /’.*'|'.*’/,
    kept: ['Feedback', 'Following', 'Privacy', 'Timeline'],
  },
  ja: {
    forms: 'other',
    script: /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}]/u,
    never: /corkel|[?!…]/,
    dots: /\S\.\.\.$/,
    texts: each(['Corkels', 'Search corkels', 'No shared corkels yet.'], /Corkelボード/),
  },
  ko: {
    forms: 'other',
    script: /\p{Script=Hangul}/u,
    never: /corkel|[…“”’]/,
    dots: /\S\.\.\.$/,
    texts: ranges('~'),
  },
  lv: {
    forms: 'zero one other',
    kept: ['Live'],
    dots: / (\.\.\.|…)$/,
    texts: ranges('–'),
  },
  ms: {
    forms: 'other',
    never: /\P{ASCII}/u,
    texts: each(
      commonKeys.filter((key) => key.endsWith(' ...')),
      / \.\.\.$/,
    ),
  },
  nl: {
    forms: 'one other',
    never: /[^\p{ASCII}ëé]| \.\.\./u,
    kept: 'Audio Avatar Camera Canvas Feedback Help Info Link Live Privacy Web'.split(' '),
  },
  no: {
    forms: 'one other',
    dots: / \.\.\.$/,
    texts: {
      "Please enter a password that's at least %{length} characters long.": bare('length'),
      'E.g. 5th Period': /«.+»/,
    },
  },
  pl: { forms: 'one few many other' },
  pt_BR: { forms: 'one many other' },
  ro: { forms: 'one few other' },
  ru: { forms: 'one few many other', script: cyrillic },
  sk: { forms: 'one few many other' },
  sr: { forms: 'one few other', never: cyrillic },
  sv: { forms: 'one other', texts: { 'Sign up with %{method}': bare('method') } },
  th: { forms: 'other', script: /\p{Script=Thai}/u },
  tl: { forms: 'one other' },
  tr: { forms: 'one other' },
  uk: { forms: 'one few many other', script: cyrillic },
  ur: {
    forms: 'one other',
    size: 171,
    script: arabic,
    // Latin letters may occur only in web addresses.
    never: /(?<![\w.])(?!wordpress\.(?:com|org))[A-Za-z]/,
  },
  vi: { forms: 'other' },
  zh_CN: { forms: 'other', script: han },
  zh_TW: {
    forms: 'other',
    script: han,
    texts: {
      'Hi, %{name}': bare('name'),
      'Happy %{num} year anniversary on corkel!': bare('num'),
    },
  },
};
