export type RecordingSettings = {
  /** In bits per second. */
  bitRate: number;
  audioQuality: 'low';
  /** In hertz. */
  sampleRate: number;
  channels: number;
};

/** Android shows this explanation to users who have previously denied access to the microphone. */
export type PermissionTexts = { title: string; message: string; buttonPositive: string };

type AudioFile = { uri: string; size: number; mimeType: string };

/** `duration` is in seconds. */
export type Recording = AudioFile & { duration: number };

/** Devices and browsers each have their own implementation. */
type Recorder = {
  start: () => void;
  pause: () => void;
  resume: () => void;
  stop: () => Promise<AudioFile>;
  /** Stops without saving a recording. Also works before `start`. */
  discard: () => Promise<void>;
  seconds: () => number;
};

export type RecordingSession = ReturnType<typeof createRecordingSession>;

/**
 * Adds a timer to a recorder. During a recording, it reports the duration so far to the listeners every 250
 * milliseconds.
 */
export function createRecordingSession(recorder: Recorder) {
  const listeners = new Set<(seconds: number) => void>();
  let timer: ReturnType<typeof setInterval> | undefined;

  const stopTimer = () => clearInterval(timer);
  const startTimer = () => {
    stopTimer();
    timer = setInterval(() => listeners.forEach((listener) => listener(recorder.seconds())), 250);
  };

  return {
    addEventListener: (_event: 'progress', listener: (seconds: number) => void) =>
      void listeners.add(listener),
    async startRecording() {
      recorder.start();
      startTimer();
    },
    async pauseRecording() {
      recorder.pause();
      stopTimer();
    },
    async resumeRecording() {
      recorder.resume();
      startTimer();
    },
    async stopRecording(): Promise<Recording> {
      stopTimer();
      const duration = recorder.seconds();
      return { ...(await recorder.stop()), duration };
    },
    async stopRecordingAndDiscard() {
      stopTimer();
      await recorder.discard();
    },
  };
}
