import { AppState } from 'react-native';
import { AudioRecorder } from './audioRecorder';

/** What Android's recorder does, on its own account too. */
class MockRecorder {
  static isRecording = false;
  uri = 'file:///take.m4a';
  prepareToRecordAsync = async () => {};
  record = () => void (MockRecorder.isRecording = true);
  pause = () => void (MockRecorder.isRecording = false);
  stop = async () => this.pause();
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
jest.mock('./localFiles', () => ({ localFiles: { delete: async () => {} } }));

it('keeps the microphone off while a take is paused, also for whoever has left the app meanwhile', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const take = await AudioRecorder.prepareRecording({
    bitRate: 32_000,
    audioQuality: 'low',
    sampleRate: 22_050,
    channels: 1,
  });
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
