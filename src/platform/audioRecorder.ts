import {
  AudioModule,
  AudioQuality,
  IOSOutputFormat,
  requestRecordingPermissionsAsync,
  setAudioModeAsync,
} from 'expo-audio';
import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { PermissionsAndroid } from 'react-native';
import { onAppStateChange } from './appState';
import { isAndroid } from './device';
import { localFiles } from './localFiles';
import {
  type PermissionTexts,
  type RecordingSession,
  createRecordingSession,
  type RecordingSettings,
} from './createRecordingSession';

export const AudioRecorder = {
  canPauseResume: true,

  async requestAuthorization(texts: PermissionTexts): Promise<boolean> {
    if (!isAndroid) return (await requestRecordingPermissionsAsync()).granted;
    const { PERMISSIONS, RESULTS, request } = PermissionsAndroid;
    return (await request(PERMISSIONS.RECORD_AUDIO, texts)) === RESULTS.GRANTED;
  },

  async prepareRecording(settings: RecordingSettings): Promise<RecordingSession> {
    // While recording is allowed, iOS plays all sound through the earpiece, so `stop` disallows it again.
    await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
    const recorder = new AudioModule.AudioRecorder(getOptions(settings));
    await recorder.prepareToRecordAsync();
    let isPaused = false;
    // expo-audio resumes even paused recordings when the app returns to the foreground, so pause them again.
    const unsubscribe = onAppStateChange((state) => {
      if (isPaused && state === 'active') recorder.pause();
    });

    function record() {
      recorder.record();
      isPaused = false;
      // Keep the screen on, because recording pauses when it turns off.
      activateKeepAwakeAsync(awakeTag).catch(() => {});
    }

    async function stop() {
      unsubscribe();
      allowScreenOff();
      const uri = recorder.uri ?? '';
      try {
        const status = (await recorder.stop()) as { url?: string } | undefined;
        // If Android can't complete a recording, it leaves an unplayable file and returns no URL.
        return { uri, isPlayable: !isAndroid || Boolean(status?.url) };
      } finally {
        recorder.release();
        await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
      }
    }

    return createRecordingSession({
      start: record,
      pause() {
        recorder.pause();
        isPaused = true;
        allowScreenOff();
      },
      resume: record,
      async stop() {
        const { uri, isPlayable } = await stop();
        const size = await localFiles.size(uri);
        if (!isPlayable || size === 0) throw new Error('Nothing was recorded');
        return { uri, size, mimeType: 'audio/mp4' };
      },
      async discard() {
        const { uri } = await stop();
        await localFiles.delete(uri);
      },
      seconds: () => recorder.getStatus().durationMillis / 1000,
    });
  },
};

const awakeTag = 'recording';

/**
 * Lets the screen turn off again. This fails if the app has no window, but the screen can turn off in that case anyway,
 * so ignore the error.
 */
const allowScreenOff = () => void deactivateKeepAwake(awakeTag).catch(() => {});

/** Each system accepts only its own options. */
const getOptions = ({ bitRate, sampleRate, channels }: RecordingSettings) => ({
  extension: '.m4a',
  bitRate,
  sampleRate,
  numberOfChannels: channels,
  isMeteringEnabled: false,
  ...(isAndroid
    ? { outputFormat: 'mpeg4', audioEncoder: 'aac' }
    : { outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.LOW }),
});
