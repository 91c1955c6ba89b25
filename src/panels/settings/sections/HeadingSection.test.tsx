import { fireEvent, render, screen } from '@testing-library/react-native';
import { HeadingSection } from './HeadingSection';

function renderSection() {
  const calls: [string, string][] = [];
  const tell = (name: string) => (text: string) => void calls.push([name, text]);
  const section = (title: string) => (
    <HeadingSection
      currentTitle={title}
      currentDescription=""
      onUpdateTitle={tell('show')}
      onSubmitTitle={tell('save')}
      onUpdateDescription={tell('show description')}
      onSubmitDescription={tell('save description')}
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

it('a title that somebody else changes is not put back by a look into its field', () => {
  const { calls, field, renameElsewhere } = renderSection();
  fireEvent(field, 'focus', {});
  renameElsewhere('Etna');
  expect(field.props.value).toBe('Etna');
  fireEvent(field, 'blur', {});
  expect(calls).toEqual([]);
});

it('saves what was typed, and never an empty title', () => {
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
