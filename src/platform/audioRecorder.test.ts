import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { AppState } from 'react-native';
import { AudioRecorder } from './audioRecorder';

/** Behaves like Android's recorder. Tests set `isRecording` to simulate that expo-audio resumes a recording. */
class MockRecorder {
  static isRecording = false;
  /** The result of `stop`. It contains the file's URL only if Android has finished the file. */
  static status = {};
  uri = 'file:///take.m4a';
  getStatus = () => ({ durationMillis: 0 });
  prepareToRecordAsync = async () => {};
  record = () => void (MockRecorder.isRecording = true);
  pause = () => void (MockRecorder.isRecording = false);
  stop = async () => {
    this.pause();
    return MockRecorder.status;
  };
  release = () => {};
}
jest.mock('expo-audio', () => ({
  AudioModule: {
    get AudioRecorder() {
      return MockRecorder;
    },
  },
  setAudioModeAsync: async () => {},
}));
jest.mock('./localFiles', () => ({ localFiles: { delete: async () => {}, size: async () => 28 } }));
jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: jest.fn(async () => {}),
  deactivateKeepAwake: jest.fn(async () => {}),
}));

const prepare = () =>
  AudioRecorder.prepareRecording({
    bitRate: 32_000,
    audioQuality: 'low',
    sampleRate: 22_050,
    channels: 1,
  });

it('keeps the screen on while recording, because a recording pauses when the screen turns off', async () => {
  let isOn = false;
  jest.mocked(activateKeepAwakeAsync).mockImplementation(async () => void (isOn = true));
  jest.mocked(deactivateKeepAwake).mockImplementation(async () => void (isOn = false));
  const session = await prepare();
  const statesAfterSteps: boolean[] = [];
  for (const step of [
    session.startRecording,
    session.pauseRecording,
    session.resumeRecording,
    session.stopRecordingAndDiscard,
  ]) {
    await step();
    statesAfterSteps.push(isOn);
  }
  expect(statesAfterSteps).toEqual([true, false, true, false]);
});

it('returns a recording only if Android has finished its file', async () => {
  await expect((await prepare()).stopRecording()).rejects.toThrow('Nothing was recorded');
  MockRecorder.status = { url: 'file:///take.m4a' };
  expect(await (await prepare()).stopRecording()).toMatchObject({ uri: 'file:///take.m4a' });
});

it('keeps a paused recording paused when the user leaves the app and returns', async () => {
  const addListener = jest.spyOn(AppState, 'addEventListener');
  const session = await prepare();
  const returnToApp = () => {
    MockRecorder.isRecording = true;
    addListener.mock.lastCall![1]('active');
  };
  await session.startRecording();
  returnToApp();
  expect(MockRecorder.isRecording).toBe(true);

  await session.pauseRecording();
  returnToApp();
  expect(MockRecorder.isRecording).toBe(false);

  await session.resumeRecording();
  returnToApp();
  expect(MockRecorder.isRecording).toBe(true);
  await session.stopRecordingAndDiscard();
});
