import { fireEvent, render, screen } from '@testing-library/react-native';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { CreatePanel } from './CreatePanel';

jest.mock('@/api/accounts/useNamespaces');

it('creates the board in the library chosen before a failed attempt', () => {
  const account = { name: '', slug: '', avatar: '', canMakeWalls: true };
  const namespaces = [
    { ...account, id: 7 },
    { ...account, id: 7, libraryType: 'school' as const },
  ];
  jest.mocked(useNamespaces).mockReturnValue({ namespaces } as never);
  const previousInput = { title: 'Volcanoes', libraryId: 7 };
  const action = jest.fn();
  render(<CreatePanel {...{ previousInput, action }} isCopy hasAccount close={() => {}} />);
  fireEvent.press(screen.getByText('COPY'));
  expect(action).toHaveBeenCalledWith(previousInput);
});
