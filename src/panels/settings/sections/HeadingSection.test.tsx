import { fireEvent, render, screen } from '@testing-library/react-native';
import { HeadingSection } from './HeadingSection';

function renderSection() {
  const calls: [string, string][] = [];
  const record = (name: string) => (text: string) => void calls.push([name, text]);
  const section = (title: string) => (
    <HeadingSection
      currentTitle={title}
      currentDescription=""
      onUpdateTitle={record('show')}
      onSubmitTitle={record('save')}
      onUpdateDescription={record('show description')}
      onSubmitDescription={record('save description')}
      onUpdateActivePanel={() => {}}
    />
  );
  const { rerender } = render(section('Volcanoes'));
  return {
    calls,
    field: screen.getByLabelText('Title'),
    renameElsewhere: (title: string) => rerender(section(title)),
  };
}

it('does not overwrite a title that another user changes while the field has focus', () => {
  const { calls, field, renameElsewhere } = renderSection();
  fireEvent(field, 'focus', {});
  renameElsewhere('Etna');
  expect(field.props.value).toBe('Etna');
  fireEvent(field, 'blur', {});
  expect(calls).toEqual([]);
});

it('saves the typed title, unless it is empty', () => {
  const { calls, field } = renderSection();
  fireEvent(field, 'focus', {});
  fireEvent.changeText(field, ' ');
  fireEvent(field, 'blur', {});
  expect(calls.splice(0)).toEqual([
    ['show', ' '],
    ['save', ' '],
  ]);
  fireEvent.changeText(field, '');
  expect(screen.getByText('Corkel title cannot be blank')).toBeTruthy();
  fireEvent(field, 'blur', {});
  expect(calls).toEqual([
    ['show', ''],
    ['show', 'Volcanoes'],
  ]);
  expect(field.props.value).toBe('Volcanoes');
});
