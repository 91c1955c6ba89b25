import type { ComponentType } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Action, Dispatch } from 'redux';
import type { RootState } from './state';

export type StoreProps = {
  store: RootState;
  dispatch: Dispatch<Action>;
  action: (type: string, fields?: Record<string, unknown>) => void;
};

/**
 * Passes three props to an older screen: the whole state as `store`, `dispatch`, and `action`, a shorthand for
 * `dispatch`.
 */
export function connectToStore<Props extends object>(View: ComponentType<Props & StoreProps>) {
  function ConnectedToStore(props: Props) {
    const store = useSelector((state: RootState) => state);
    const dispatch = useDispatch();
    const action: StoreProps['action'] = (type, fields) => dispatch({ type, ...fields });
    return <View {...props} store={store} dispatch={dispatch} action={action} />;
  }
  ConnectedToStore.displayName = `connectToStore(${View.displayName ?? View.name})`;
  return ConnectedToStore;
}
