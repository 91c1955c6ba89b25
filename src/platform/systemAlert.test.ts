import { Alert, type AlertButton } from 'react-native';
import { appInFront } from './appState';
import { showSystemAlert } from './systemAlert';

jest.mock('./appState', () => ({ appInFront: jest.fn(async () => {}) }));

const turn = () => new Promise(process.nextTick);

it('shows alerts one after the other, and none while the app lies in the background', async () => {
  const alert = jest.spyOn(Alert, 'alert').mockReturnValue();
  const answers: string[] = [];
  const ask = (title: string) =>
    showSystemAlert(title, '', [{ text: 'Yes', onPress: () => answers.push(title) }]);
  let comeBack = () => {};
  jest.mocked(appInFront).mockReturnValueOnce(new Promise((resolve) => (comeBack = resolve)));

  ask('first');
  ask('second');
  await turn();
  expect(alert).not.toHaveBeenCalled();

  const answer = async () => {
    await turn();
    const [title, , buttons, options] = alert.mock.lastCall!;
    if (title === 'first') (buttons as AlertButton[])[0]!.onPress!();
    // The system takes one away with the screen that it lies on, although it could not be dismissed.
    else options!.onDismiss!();
  };
  comeBack();
  await answer();
  await answer();
  ask('third');
  await turn();
  expect(alert.mock.calls.map(([title]) => title)).toEqual(['first', 'second', 'third']);
  expect(answers).toEqual(['first']);
});
