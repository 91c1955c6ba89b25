import {
  type PermissionTexts,
  type RecordingSession,
  recordingSession,
  type RecordingSettings,
} from './recordingSession';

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
      return false; // refused, or there is none
    }
  },

  async prepareRecording(settings: RecordingSettings): Promise<RecordingSession> {
    const { sampleRate, channels: channelCount, bitRate } = settings;
    const stream = await openMicrophone({ sampleRate, channelCount });
    const recorder = new MediaRecorder(stream, { audioBitsPerSecond: bitRate });
    const pieces: Blob[] = [];
    recorder.addEventListener('dataavailable', ({ data }) => pieces.push(data));
    const clock = stopwatch();

    async function stop() {
      clock.stop();
      if (recorder.state !== 'inactive') {
        const stopped = new Promise((resolve) => recorder.addEventListener('stop', resolve));
        recorder.stop();
        await stopped;
      }
      closeMicrophone(stream);
    }

    return recordingSession({
      start() {
        recorder.start();
        clock.start();
      },
      pause() {
        recorder.pause();
        clock.stop();
      },
      resume() {
        recorder.resume();
        clock.start();
      },
      async stop() {
        await stop();
        const [mimeType = 'audio/webm'] = recorder.mimeType.split(';');
        const file = new Blob(pieces, { type: mimeType });
        return { uri: URL.createObjectURL(file), size: file.size, mimeType };
      },
      discard: stop,
      // The file itself does not tell how long it is.
      seconds: clock.seconds,
    });
  },
};

function stopwatch() {
  let earlier = 0;
  let startedAt: number | undefined;
  const seconds = () =>
    earlier + (startedAt === undefined ? 0 : (performance.now() - startedAt) / 1000);
  return {
    seconds,
    start() {
      startedAt = performance.now();
    },
    stop() {
      earlier = seconds();
      startedAt = undefined;
    },
  };
}
