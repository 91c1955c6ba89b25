import { render, screen } from '@testing-library/react-native';
import { useNamespaces } from '@/api/accounts/useNamespaces';
import { aWall } from '@/records/records.testing';
import { Wall } from '@/records/Wall';
import { RemakePanel } from './RemakePanel';
import { useRemake } from './useRemake';

jest.mock('@/api/accounts/useNamespaces');
jest.mock('./useRemake');

it('suggests a complete title for the remake of a board without a title', () => {
  jest.mocked(useNamespaces).mockReturnValue({ namespaces: [] } as never);
  jest.mocked(useRemake).mockReturnValue({ phase: 'options' } as never);
  const corkel = Wall.parse(aWall({ title: '' }));
  const ignore = () => {};
  render(
    <RemakePanel {...{ corkel }} isUserAdmin pushAnimation openCorkelURL={ignore} close={ignore} />,
  );
  expect(screen.getByDisplayValue('Remake of Untitled corkel')).toBeTruthy();
});
