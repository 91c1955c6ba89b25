import { isValidElement, type ComponentType, type ReactElement } from 'react';

/** Content slots take an element, drawn as it is, or a component, drawn by whoever offers the slot. */
export const isReactElement = <Props>(
  content: ReactElement | ComponentType<Props>,
): content is ReactElement => isValidElement(content);
