import { createContext, type ReactElement } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

type RenderList = (props: FlatListProps<any>) => ReactElement;

/**
 * Renders the list of a `QuarnelList`. Inside a draggable drawer, this is replaced by a list that can also drag the
 * drawer.
 */
export const ListRendererContext = createContext<RenderList>((props) => <FlatList {...props} />);
