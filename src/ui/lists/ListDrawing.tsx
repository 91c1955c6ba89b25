import { createContext, type ReactElement } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

type DrawList = (props: FlatListProps<any>) => ReactElement;

/** How a list is drawn: a drawer that can be dragged brings one of its own, which shares the finger with it. */
export const ListDrawing = createContext<DrawList>((props) => <FlatList {...props} />);
