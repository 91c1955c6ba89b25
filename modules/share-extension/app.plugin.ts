import { copyFileSync } from 'node:fs';
import path from 'node:path';
import {
  AndroidConfig,
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
} from 'expo/config-plugins';

const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;

const sharePackage = 'com.kestrovane.corkel.share';
const activityName = `${sharePackage}.ShareActivity`;

/**
 * Lets other apps share content with this one. In app.json, this must be the first plugin, because the first one runs
 * last: the share screen's activity then gets everything that the others have set for the main one.
 */
const withShareExtension: ConfigPlugin = (config) => withShareActivity(withActivitySource(config));

const withShareActivity: ConfigPlugin = (config) =>
  withAndroidManifest(config, (config) => {
    const application = getMainApplicationOrThrow(config.modResults);
    const others = application.activity!.filter(({ $ }) => $['android:name'] !== activityName);
    const shareActivity = {
      $: {
        ...getMainActivityOrThrow(config.modResults).$,
        'android:name': activityName,
        'android:theme': '@style/AppTheme', // without the splash screen
        // A separate task so that the user returns to the other app and the main screen stays as it was. Don't hide
        // this task from the list of recent apps, or Android would end it as soon as the user switches to another app.
        'android:taskAffinity': sharePackage,
      },
      'intent-filter': ['SEND', 'SEND_MULTIPLE'].map((action) => ({
        action: [{ $: { 'android:name': `android.intent.action.${action}` } }],
        category: [{ $: { 'android:name': 'android.intent.category.DEFAULT' } }],
        data: [{ $: { 'android:mimeType': '*/*' } }],
      })),
    };
    application.activity = [...others, shareActivity];
    return config;
  });

/**
 * Copies the activity's source into the app itself, because the classes that it extends are built after the modules.
 */
const withActivitySource: ConfigPlugin = (config) =>
  withDangerousMod(config, [
    'android',
    async (config) => {
      const { path: mainActivity } = await AndroidConfig.Paths.getMainActivityAsync(
        config.modRequest.projectRoot,
      );
      copyFileSync(
        path.join(__dirname, 'ShareActivity.kt'),
        path.join(path.dirname(mainActivity), 'ShareActivity.kt'),
      );
      return config;
    },
  ]);

export default withShareExtension;
