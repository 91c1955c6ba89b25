import { fireEvent, render, screen } from '@testing-library/react-native';
import { aDashboardWall } from '@/records/records.testing';
import { WallDialogs } from './WallDialogs';

jest.mock('@/api/folders/useFolders', () => ({ useFolders: () => ({ folders: new Map() }) }));
jest.mock('@/panels/folders/FolderListModal', () => ({ FolderListModal: () => null }));
jest.mock('@/panels/ModalHeader', () => ({ ModalHeader: () => null }));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it("doesn't delete a board with the code that was typed for another one", () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.1234);
  const deleteCorkel = jest.fn();
  const dialogs = (id: number, openWindow?: 'deletion') => (
    <WallDialogs
      corkel={aDashboardWall({ id })}
      dateSortingType="updatedAt"
      openWindow={openWindow}
      closeWindow={() => {}}
      deleteCorkel={deleteCorkel}
    />
  );
  render(dialogs(1, 'deletion'));
  fireEvent.changeText(screen.getByLabelText('Delete this corkel?'), '1234');
  screen.rerender(dialogs(1));
  screen.rerender(dialogs(2, 'deletion'));
  fireEvent.press(screen.getByText('Delete'));
  expect(deleteCorkel).not.toHaveBeenCalled();
});
