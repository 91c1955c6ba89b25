import { fireEvent, render, screen } from '@testing-library/react-native';
import * as locales from '@/i18n/locales';
import * as copyPanel from './copyPanelControls';
import * as login from './loginControls';
import { NamespaceList } from './NamespaceList';
import * as panel from './panelControls';

it('updates an input when its value changes, except in the panels for copying', () => {
  const fields = (value: string) => (
    <>
      <panel.Input label="Title" value={value} />
      <copyPanel.Input label="Copy" value={value} />
    </>
  );
  render(fields('One'));
  screen.rerender(fields('Two'));
  expect(screen.getByLabelText('Title').props.value).toBe('Two');
  expect(screen.getByLabelText('Copy').props).toMatchObject({ defaultValue: 'One' });
});

it("uppercases labels by the device language's rules on login pages and copy panels, and by the app language's rules elsewhere", () => {
  jest.spyOn(locales, 'getDeviceLocale').mockReturnValue('tr');
  render(
    <>
      <login.Button title="Sign in" uppercase />
      <login.Button title="Sign in" />
      <copyPanel.TextButton text="Find it" action={jest.fn()} />
      <panel.TextButton text="Find it" action={jest.fn()} />
    </>,
  );
  for (const label of ['SİGN İN', 'Sign in', 'FİND İT', 'FIND IT']) {
    expect(screen.getByText(label)).toBeOnTheScreen();
  }
});

it('shows an Add button in place of the clear button when onPressAdd is set', () => {
  const clear = jest.fn();
  const add = jest.fn();
  render(<panel.SearchBar clear={clear} />);
  fireEvent.press(screen.getByLabelText('Cancel search'));
  expect(clear).toHaveBeenCalledTimes(1);

  screen.rerender(<panel.SearchBar clear={clear} onPressAdd={add} />);
  expect(screen.queryByLabelText('Cancel search')).toBeNull();
  fireEvent.press(screen.getByText('ADD'));
  expect([clear, add].map((call) => call.mock.calls.length)).toEqual([1, 1]);
});

it('distinguishes a user from a library with the same ID', () => {
  const onSelect = jest.fn();
  const accounts = [
    { id: 7, name: 'Ada', avatar: '' },
    { id: 7, name: 'Riverside', avatar: '', libraryType: 'school' },
  ];
  const chosen = () => screen.getByRole('button', { selected: true }).props.accessibilityLabel;
  const list = { namespaces: accounts, onSelectNamespace: onSelect };
  render(<NamespaceList {...list} selected={accounts[0]} />);
  expect(chosen()).toBe('Ada');
  fireEvent.press(screen.getByLabelText('Riverside'));
  expect(onSelect.mock.calls).toEqual([[accounts[1]]]);
  screen.rerender(<NamespaceList {...list} selected={accounts[1]} />);
  expect(chosen()).toBe('Riverside');
});
