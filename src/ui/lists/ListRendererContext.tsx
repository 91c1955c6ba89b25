import { createContext, type ReactElement } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

type RenderList = (props: FlatListProps<any>) => ReactElement;

/** Renders a `QuarnelList`. A draggable drawer replaces this function so that the list can also drag the drawer. */
export const ListRendererContext = createContext<RenderList>((props) => <FlatList {...props} />);
