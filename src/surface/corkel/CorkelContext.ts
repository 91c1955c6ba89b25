import { createContext, useContext, type Dispatch } from 'react';
import { initialCorkelState, type CorkelAction, type CorkelState } from './corkelStore';

type CorkelContextValue = CorkelState & { dispatch: Dispatch<CorkelAction> };

export const CorkelContext = createContext<CorkelContextValue>({
  ...initialCorkelState,
  dispatch: () => {},
});

/** What the open board's web page has told; outside of a board screen, nothing. */
export const useCorkelContext = () => useContext(CorkelContext);
