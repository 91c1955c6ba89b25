import type { ComponentType, ReactNode } from 'react';

type Link = { Component: ComponentType<any>; key?: string };
type ContainerProps = { children?: ReactNode } & Record<`${string}Props`, object | undefined>;

/** Nests providers, the first one outermost. The prop KEY + "Props" goes to the link of that key. */
export function buildChainedContainer(links: Link[] = []) {
  return {
    chain: (Component: ComponentType<any>, key?: string) =>
      buildChainedContainer([...links, { Component, key }]),

    build(name: string) {
      const Container = ({ children, ...props }: ContainerProps) =>
        links.reduceRight<ReactNode>(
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
