import {
  type PermissionTexts,
  type RecordingSession,
  createRecordingSession,
  type RecordingSettings,
} from './createRecordingSession';

const openMicrophone = (audio: MediaTrackConstraints | true = true) =>
  navigator.mediaDevices.getUserMedia({ audio });

const closeMicrophone = (stream: MediaStream) =>
  stream.getTracks().forEach((track) => track.stop());

export const AudioRecorder = {
  canPauseResume: true,

  async requestAuthorization(_texts: PermissionTexts): Promise<boolean> {
    try {
      closeMicrophone(await openMicrophone());
      return true;
    } catch {
      return false; // permission refused, or no microphone
    }
  },

  async prepareRecording(settings: RecordingSettings): Promise<RecordingSession> {
    const { sampleRate, channels: channelCount, bitRate } = settings;
    const stream = await openMicrophone({ sampleRate, channelCount });
    const recorder = new MediaRecorder(stream, { audioBitsPerSecond: bitRate });
    const chunks: Blob[] = [];
    recorder.addEventListener('dataavailable', ({ data }) => chunks.push(data));
    const stopwatch = createStopwatch();

    async function stop() {
      stopwatch.stop();
      if (recorder.state !== 'inactive') {
        const stopped = new Promise((resolve) => recorder.addEventListener('stop', resolve));
        recorder.stop();
        await stopped;
      }
      closeMicrophone(stream);
    }

    return createRecordingSession({
      start() {
        recorder.start();
        stopwatch.start();
      },
      pause() {
        recorder.pause();
        stopwatch.stop();
      },
      resume() {
        recorder.resume();
        stopwatch.start();
      },
      async stop() {
        await stop();
        const [mimeType = 'audio/webm'] = recorder.mimeType.split(';');
        const file = new Blob(chunks, { type: mimeType });
        return { uri: URL.createObjectURL(file), size: file.size, mimeType };
      },
      discard: stop,
      // Measured here, because the recorded file doesn't contain its duration.
      seconds: stopwatch.seconds,
    });
  },
};

function createStopwatch() {
  let elapsed = 0;
  let startedAt: number | undefined;
  const seconds = () =>
    elapsed + (startedAt === undefined ? 0 : (performance.now() - startedAt) / 1000);
  return {
    seconds,
    start() {
      startedAt = performance.now();
    },
    stop() {
      elapsed = seconds();
      startedAt = undefined;
    },
  };
}
