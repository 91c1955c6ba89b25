import { isValidElement, type ComponentType, type ReactElement } from 'react';

/** Returns whether the content of a slot is an element, and not a component that still has to be rendered. */
export const isReactElement = <Props>(
  content: ReactElement | ComponentType<Props>,
): content is ReactElement => isValidElement(content);
