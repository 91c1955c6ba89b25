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
 * Lets other apps share with this one. It stands first among the plugins, since the first has the last word: the share
 * screen's activity then takes over all that the others say of the main one.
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
        // A task of its own, which goes back to the other app and leaves the main screen as it was. The recent apps
        // list it until it is done: Android ends a hidden one as soon as the person has gone on to another app.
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

/** The activity belongs to the app itself: what it extends is built after the modules. */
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
