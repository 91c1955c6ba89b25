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
  recordingSession,
  type RecordingSettings,
} from './recordingSession';

/** Records with the microphone. */
export const AudioRecorder = {
  canPauseResume: true,

  async requestAuthorization(texts: PermissionTexts): Promise<boolean> {
    if (!isAndroid) return (await requestRecordingPermissionsAsync()).granted;
    const { PERMISSIONS, RESULTS, request } = PermissionsAndroid;
    return (await request(PERMISSIONS.RECORD_AUDIO, texts)) === RESULTS.GRANTED;
  },

  async prepareRecording(settings: RecordingSettings): Promise<RecordingSession> {
    // On iOS the same mode would play everything through the earpiece, so it ends with the take.
    await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
    const recorder = new AudioModule.AudioRecorder(optionsFor(settings));
    await recorder.prepareToRecordAsync();
    let isPaused = false;
    // Android starts every paused take again when the app comes back to the front.
    const stopWatching = onAppStateChange((state) => {
      if (isPaused && state === 'active') recorder.pause();
    });

    function record() {
      recorder.record();
      isPaused = false;
      // With the screen the take would stand still.
      activateKeepAwakeAsync(awakeTag).catch(() => {});
    }

    async function stop() {
      stopWatching();
      letSleep();
      const uri = recorder.uri ?? '';
      try {
        const status = (await recorder.stop()) as { url?: string } | undefined;
        // Where Android fails to finish a file, it leaves one that nobody can play, and names none.
        return { uri, isPlayable: !isAndroid || Boolean(status?.url) };
      } finally {
        recorder.release();
        await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
      }
    }

    return recordingSession({
      start: record,
      pause() {
        recorder.pause();
        isPaused = true;
        letSleep();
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

/** Without a window there is nothing to darken. */
const letSleep = () => void deactivateKeepAwake(awakeTag).catch(() => {});

/** Each system takes only its own options, beside those that all share. */
const optionsFor = ({ bitRate, sampleRate, channels }: RecordingSettings) => ({
  extension: '.m4a',
  bitRate,
  sampleRate,
  numberOfChannels: channels,
  isMeteringEnabled: false,
  ...(isAndroid
    ? { outputFormat: 'mpeg4', audioEncoder: 'aac' }
    : { outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.LOW }),
});
