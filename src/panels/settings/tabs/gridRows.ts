import type { ReactElement } from 'react';
import { splitIntoRows } from '@/ui/lists/splitIntoRows';
import type { TabSection } from './TabHeader';

export type GridItems<Item> = { items: Item[]; numColumns: number };

export type GridSection<Item> = TabSection & (GridItems<Item> | { CustomComponent: ReactElement });

export type GridRow<Item> = { section: number } & (
  | { type: 'title'; title: string }
  | { type: 'items'; items: Item[]; numColumns: number }
  | { type: 'custom'; Component: ReactElement }
);

export const toGridRows = <Item>(sections: GridSection<Item>[]): GridRow<Item>[] =>
  sections.flatMap((section, index) => [
    { section: index, type: 'title', title: section.title },
    ...('items' in section
      ? toItemRows(section, index)
      : [{ section: index, type: 'custom', Component: section.CustomComponent } as const]),
  ]);

export const toItemRows = <Item>(
  { items, numColumns }: GridItems<Item>,
  section = 0,
): GridRow<Item>[] =>
  splitIntoRows(items, numColumns).map((row) => ({
    section,
    type: 'items',
    items: row,
    numColumns,
  }));
