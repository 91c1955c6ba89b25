import { createContext, useContext, type Dispatch } from 'react';
import { initialCorkelState, type CorkelAction, type CorkelState } from './corkelStore';

type CorkelContextValue = CorkelState & { dispatch: Dispatch<CorkelAction> };

export const CorkelContext = createContext<CorkelContextValue>({
  ...initialCorkelState,
  dispatch: () => {},
});

/** Returns the state sent by the open board's web page. It is empty outside a board's screen. */
export const useCorkelContext = () => useContext(CorkelContext);
