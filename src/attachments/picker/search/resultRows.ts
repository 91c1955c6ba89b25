import type {
  ContentPickerSearchProvider,
  ResultLayout,
  SearchResultItem,
} from '../providers/searchProvider';

export type ContentPickerResultRow =
  { type: 'result'; result: SearchResultItem } | { type: 'filler'; id: string };

export function getColumnCount(provider: ContentPickerSearchProvider | null, layout: ResultLayout) {
  const columns = provider?.numberOfResultColumns ?? 1;
  return typeof columns === 'number' ? columns : columns[layout];
}

/** Fills the last row with empty cells. Without them, its results would be wider than those in the other rows. */
export function resultRows(results: SearchResultItem[], columns: number): ContentPickerResultRow[] {
  const missing = (columns - (results.length % columns)) % columns;
  return [
    ...results.map((result) => ({ type: 'result', result }) as const),
    ...Array.from({ length: missing }, (_, n) => ({ type: 'filler', id: `filler-${n}` }) as const),
  ];
}
