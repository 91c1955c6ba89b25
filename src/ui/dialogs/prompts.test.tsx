import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createAlertModule } from './createAlertModule';
import { PromptModal } from './PromptModal';

const type = (text: string) => fireEvent.changeText(screen.getByDisplayValue(/.*/), text);
const press = (title: string) => fireEvent.press(screen.getByText(title));

async function wait(milliseconds: number) {
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each<[string, (prompt: { hideAlert: () => void }) => void, result: object]>([
  ['submitted unchanged', () => press('Create'), { type: 'success', text: 'Monday' }],
  [
    'submitted with a new text',
    () => (type(' Tuesday '), press('Create')),
    { type: 'success', text: ' Tuesday ' },
  ],
  ['cancelled', () => press('Cancel'), { type: 'cancel' }],
  ['dismissed', () => fireEvent.press(screen.getByLabelText('Dismiss modal')), { type: 'cancel' }],
  ['closed by the code that opened it', ({ hideAlert }) => act(hideAlert), { type: 'cancel' }],
])('returns a result when the prompt is %s', async (_, close, result) => {
  const { AlertDialogContainer, AlertModule } = createAlertModule();
  render(<AlertDialogContainer />);
  const prompt = await act(async () =>
    AlertModule.showPrompt({
      title: 'New section',
      submitTitle: 'Create',
      cancelTitle: 'Cancel',
      textFieldProps: { value: 'Monday' },
    }),
  );
  await wait(1000);

  close(prompt);
  await wait(1000);

  await expect(prompt.promptResult).resolves.toEqual(result);
});

it('cancels a prompt if no container is mounted', async () => {
  const { promptResult } = createAlertModule().AlertModule.showPrompt({
    title: 'New section',
    submitTitle: 'Create',
    cancelTitle: 'Cancel',
  });
  await expect(promptResult).resolves.toEqual({ type: 'cancel' });
});

describe('PromptModal', () => {
  const onPressSubmit = jest.fn();
  const onDismiss = jest.fn();
  const prompt = (value?: string) => (
    <PromptModal visible title="Folder" {...{ value, onPressSubmit, onDismiss }} />
  );

  it('does not submit a blank name', () => {
    render(prompt());
    type('  ');
    press('Submit');
    expect(onPressSubmit).not.toHaveBeenCalled();
  });

  it('stays open if a slow submission succeeds after the user has closed and reopened it', async () => {
    const close = jest.fn();
    const props = { title: 'Folder', dismissDialogOnPressSubmit: false, onDismiss: close };
    render(<PromptModal {...props} visible onPressSubmit={onPressSubmit} />);
    type('Monday');
    press('Submit');
    fireEvent.press(screen.getByLabelText('Dismiss modal'));
    await wait(1000);
    screen.rerender(<PromptModal {...props} visible={false} />);
    screen.rerender(<PromptModal {...props} visible />);

    act(() => onPressSubmit.mock.lastCall[1].dismissDialog());
    await wait(1000);

    expect(close).toHaveBeenCalledTimes(1);
  });

  it.each<[string, string, value: string | undefined, next: string]>([
    ['Submit', 'without text for the next new folder', undefined, ''],
    ['Submit', 'with the new name of a renamed folder', 'Old name', 'New name'],
    ['Cancel', 'with the old name of the folder', 'Old name', 'Old name'],
  ])('after "%s", reopens %s', async (button, _, value, next) => {
    render(prompt(value));
    type('New name');
    press(button);
    await wait(1000);

    expect(onDismiss).toHaveBeenCalled();
    expect(screen.getByDisplayValue(next)).toBeOnTheScreen();
  });

  it.each(['Submit', 'Cancel'])(
    'after "%s", reopens with the name of another folder, even if it arrives while the prompt is closing',
    async (button) => {
      const { rerender } = render(prompt('Old name'));
      type('New name');
      press(button);
      rerender(prompt('Other folder'));
      await wait(1000);

      expect(screen.getByDisplayValue('Other folder')).toBeOnTheScreen();
    },
  );
});
