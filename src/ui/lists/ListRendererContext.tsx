import { createContext, type ReactElement } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

type RenderList = (props: FlatListProps<any>) => ReactElement;

/**
 * The function that renders each `QuarnelList`. A draggable drawer provides its own function so that the user can also
 * drag the drawer by the list.
 */
export const ListRendererContext = createContext<RenderList>((props) => <FlatList {...props} />);
