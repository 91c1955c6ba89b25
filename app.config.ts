import type { ConfigContext, ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidStyles,
  withGradleProperties,
  withMainActivity,
} from 'expo/config-plugins';

/** "inter" and "Inter_600SemiBold" make "inter/600SemiBold/Inter_600SemiBold.ttf". */
const googleFont = (name: string, face: string) =>
  `node_modules/@expo-google-fonts/${name}/${face.slice(face.indexOf('_') + 1)}/${face}.ttf`;

type Font = { family: string; file: string; weight?: number; style?: 'italic' };

/** By the names that texts give them. They lie in the native project, so that no text waits for its font. */
export const fonts: Font[] = [
  { family: 'Glyphara', file: 'assets/fonts/Glyphara.ttf' },
  { family: 'Vessamit', file: 'assets/fonts/Vessamit.ttf' },
  { family: 'Inter', file: googleFont('inter', 'Inter_400Regular') }, // older texts name no weight
  { family: 'Inter-Regular', file: googleFont('inter', 'Inter_400Regular') },
  { family: 'Inter-Italic', file: googleFont('inter', 'Inter_400Regular_Italic'), style: 'italic' },
  { family: 'Inter-Medium', file: googleFont('inter', 'Inter_500Medium'), weight: 500 },
  { family: 'Inter-SemiBold', file: googleFont('inter', 'Inter_600SemiBold'), weight: 600 },
  { family: 'Inter-Bold', file: googleFont('inter', 'Inter_700Bold'), weight: 700 },
  { family: 'Lora-Regular', file: googleFont('lora', 'Lora_400Regular') },
  { family: 'Lora-Italic', file: googleFont('lora', 'Lora_400Regular_Italic'), style: 'italic' },
  { family: 'Lora-Bold', file: googleFont('lora', 'Lora_700Bold'), weight: 700 },
  { family: 'RobotoMono-Regular', file: googleFont('roboto-mono', 'RobotoMono_400Regular') },
];

const nativeFonts = {
  android: {
    fonts: fonts.map(({ family, file, weight = 400, style }) => ({
      fontFamily: family,
      fontDefinitions: [{ path: file, weight, style }],
    })),
  },
  // There the files themselves name their families.
  ios: { fonts: [...new Set(fonts.map(({ file }) => file))] },
};

/** What the generated project has by itself does not suffice for a release build. */
const withBuildMemory = (config: ExpoConfig) =>
  withGradleProperties(config, ({ modResults, ...config }) => ({
    ...config,
    modResults: AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      modResults,
      'org.gradle.jvmargs',
      '-Xmx4g -XX:MaxMetaspaceSize=1g',
    ),
  }));

/** Lines of the generated main activity, and what stands in their place. */
const activityLines = [
  // Android makes an activity that it has ended with its first intent, and hands it a newer one only after that. So an
  // old link or notice would be followed again, and a new one not at all.
  [
    'super.onCreate(null)',
    `val isReturn = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isReturn) intent = Intent()
    super.onCreate(null)
  }

  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)`,
  ],
  ['import android.os.Build\n', 'import android.content.Intent\nimport android.os.Build\n'],
  // expo-web-browser puts an activity before it, so that the app's icon leads back to an open sign-in page. Android would
  // therefore end this one with the back button.
  ['if (Build.VERSION.SDK_INT <= Build.VERSION_CODES.R) {', 'if (isTaskRoot) {'],
] as const;

const withActivityLines = (config: ExpoConfig) =>
  withMainActivity(config, (config) => {
    for (const [line, ownLine] of activityLines) {
      const { contents } = config.modResults;
      if (contents.includes(ownLine)) continue; // the project was there before
      if (!contents.includes(line)) throw new Error(`The main activity has no line "${line}"`);
      config.modResults.contents = contents.replace(line, ownLine);
    }
    return config;
  });

/**
 * Each activity has a window of its own, and Android gives it back this look of the system's signs when the splash
 * screen ends. The app speaks up only when their style changes.
 */
const withReadableBars = (config: ExpoConfig) =>
  withAndroidStyles(config, (config) => {
    for (const bar of ['StatusBar', 'NavigationBar']) {
      config.modResults = AndroidConfig.Styles.assignStylesValue(config.modResults, {
        add: true,
        parent: AndroidConfig.Styles.getAppThemeGroup(),
        name: `android:windowLight${bar}`,
        value: '?attr/isLightTheme',
      });
    }
    return config;
  });

const withOwnProject = (config: ExpoConfig) =>
  withReadableBars(withActivityLines(withBuildMemory(config)));

/** Adds to app.json what differs from build to build, and what is easier said in code. */
export default function configure({ config }: ConfigContext): ExpoConfig {
  return withOwnProject({
    ...(config as ExpoConfig),
    plugins: [...(config.plugins ?? []), ['expo-font', nativeFonts]],
    android: {
      ...config.android,
      // Without the file a device gets no notifications.
      googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
      // Links to the service's own hosts open the app.
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: [
            { scheme: 'https', host: process.env.EXPO_PUBLIC_ROOT_HOST },
            { scheme: 'https', host: `*${process.env.EXPO_PUBLIC_TENANT_SUFFIX}` },
          ],
        },
      ],
    },
  });
}
