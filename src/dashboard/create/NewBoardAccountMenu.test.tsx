/*
 * Renders the menu with a single library that is also the current one, and looks for its slug
 * without opening the list.
 */
import { render, screen } from '@testing-library/react-native';
import { NewBoardAccountMenu } from './NewBoardAccountMenu';

it('shows the slug of a library without a name', () => {
  const libraryType = 'school' as const;
  const library = { id: 7, name: '', slug: 'maple', avatar: '', canMakeWalls: true, libraryType };
  render(
    <NewBoardAccountMenu namespaces={[library]} current={library} disabled onChoose={() => {}} />,
  );
  expect(screen.getByText('maple')).toBeVisible();
});
