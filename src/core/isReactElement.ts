import { isValidElement, type ComponentType, type ReactElement } from 'react';

/** Returns whether a prop is an element. Use this for props that accept either an element or a component. */
export const isReactElement = <Props>(
  content: ReactElement | ComponentType<Props>,
): content is ReactElement => isValidElement(content);
