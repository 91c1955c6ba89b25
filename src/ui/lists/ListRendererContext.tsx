import { createContext, type ReactElement } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

type RenderList = (props: FlatListProps<any>) => ReactElement;

/** Renders a list. A draggable drawer provides its own list, which can both scroll and drag the drawer. */
export const ListRendererContext = createContext<RenderList>((props) => <FlatList {...props} />);
