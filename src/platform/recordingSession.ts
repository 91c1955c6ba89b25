export type RecordingSettings = {
  /** In bits per second. */
  bitRate: number;
  audioQuality: 'low';
  /** In hertz. */
  sampleRate: number;
  channels: number;
};

/** Why the app needs the microphone, for whoever refused it once. */
export type PermissionTexts = { title: string; message: string; buttonPositive: string };

type AudioFile = { uri: string; size: number; mimeType: string };

/** A finished take; its duration is in seconds. */
export type Recording = AudioFile & { duration: number };

/** What the system must be able to do for a session. */
type Recorder = {
  start: () => void;
  pause: () => void;
  resume: () => void;
  stop: () => Promise<AudioFile>;
  /** Ends it without a take, also when it has never started. */
  discard: () => Promise<void>;
  seconds: () => number;
};

export type RecordingSession = ReturnType<typeof recordingSession>;

/** One take from its start to its end, the same on every system. */
export function recordingSession(recorder: Recorder) {
  const listeners = new Set<(seconds: number) => void>();
  let timer: ReturnType<typeof setInterval> | undefined;

  const rest = () => clearInterval(timer);
  const follow = () => {
    rest();
    timer = setInterval(() => listeners.forEach((tell) => tell(recorder.seconds())), 250);
  };

  return {
    addEventListener: (_event: 'progress', listener: (seconds: number) => void) =>
      void listeners.add(listener),
    async startRecording() {
      recorder.start();
      follow();
    },
    async pauseRecording() {
      recorder.pause();
      rest();
    },
    async resumeRecording() {
      recorder.resume();
      follow();
    },
    async stopRecording(): Promise<Recording> {
      rest();
      const duration = recorder.seconds();
      return { ...(await recorder.stop()), duration };
    },
    async stopRecordingAndDiscard() {
      rest();
      await recorder.discard();
    },
  };
}
