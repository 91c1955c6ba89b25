import type { ComponentType, ReactNode } from 'react';

type Entry = { Component: ComponentType<any>; key?: string };
type ContainerProps = { children?: ReactNode } & Record<`${string}Props`, object | undefined>;

/**
 * Nests providers, the first one outermost. A provider with the key "x" gets its props from the container's `xProps`.
 */
export function buildChainedContainer(entries: Entry[] = []) {
  return {
    chain: (Component: ComponentType<any>, key?: string) =>
      buildChainedContainer([...entries, { Component, key }]),

    build(name: string) {
      const Container = ({ children, ...props }: ContainerProps) =>
        entries.reduceRight<ReactNode>(
          (inner, { Component, key }) => (
            <Component {...(key && props[`${key}Props`])}>{inner}</Component>
          ),
          children,
        );
      Container.displayName = name;
      return Container as ComponentType<ContainerProps>;
    },
  };
}
