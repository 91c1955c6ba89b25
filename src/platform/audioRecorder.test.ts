import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { AppState } from 'react-native';
import { AudioRecorder } from './audioRecorder';

/** What Android's recorder does, on its own account too. */
class MockRecorder {
  static isRecording = false;
  /** Names the file only when that is finished. */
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

it('keeps the screen on as long as it records, since the take would stand still without it', async () => {
  let isOn = false;
  jest.mocked(activateKeepAwakeAsync).mockImplementation(async () => void (isOn = true));
  jest.mocked(deactivateKeepAwake).mockImplementation(async () => void (isOn = false));
  const take = await prepare();
  const seen: boolean[] = [];
  for (const step of [
    take.startRecording,
    take.pauseRecording,
    take.resumeRecording,
    take.stopRecordingAndDiscard,
  ]) {
    await step();
    seen.push(isOn);
  }
  expect(seen).toEqual([true, false, true, false]);
});

it('takes a recording for done when Android has finished its file, whatever lies there', async () => {
  await expect((await prepare()).stopRecording()).rejects.toThrow('Nothing was recorded');
  MockRecorder.status = { url: 'file:///take.m4a' };
  expect(await (await prepare()).stopRecording()).toMatchObject({ uri: 'file:///take.m4a' });
});

it('keeps the microphone off while a take is paused, also for whoever has left the app meanwhile', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const take = await prepare();
  const comeBack = () => {
    MockRecorder.isRecording = true;
    listen.mock.lastCall![1]('active');
  };
  await take.startRecording();
  comeBack();
  expect(MockRecorder.isRecording).toBe(true);

  await take.pauseRecording();
  comeBack();
  expect(MockRecorder.isRecording).toBe(false);

  await take.resumeRecording();
  comeBack();
  expect(MockRecorder.isRecording).toBe(true);
  await take.stopRecordingAndDiscard();
});
