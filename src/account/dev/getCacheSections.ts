/*
 * Prepares cached queries for display. `getCacheSections` sorts them by hash and collects them
 * into sections, and `formatQueryParams` puts what follows the first element of a query's key on
 * one line.
 */
import type { QueryKey } from '@tanstack/react-query';

type CachedQuery = { queryKey: QueryKey; queryHash: string };

type Row<Query> = { name: string; query: Query };
type CacheSection<Query> = { key: string; namespace: string; data: Row<Query>[] };

/** Splits "@corkel-rn/surface/fetchWall" into the namespace "@corkel-rn/surface" and the name "fetchWall". */
const namespacePattern = /^(@[^/]+\/[^/]+)\/([^]+)$/;

/** Groups queries by the namespace in their key. Queries without a namespace come last. */
export function getCacheSections<Query extends CachedQuery>(
  queries: readonly Query[],
): CacheSection<Query>[] {
  const sections = new Map<string, CacheSection<Query>>();
  const others: Row<Query>[] = [];

  // Sorts a copy, which leaves the caller's array alone. A `Map` keeps insertion order, so the
  // sections follow the order of their first hashes.
  const byHash = [...queries].sort((a, b) => (a.queryHash < b.queryHash ? -1 : 1));
  for (const query of byHash) {
    const [first] = query.queryKey;
    const [, namespace, name] = (typeof first === 'string' && namespacePattern.exec(first)) || [];
    if (!namespace || !name) {
      others.push({ name: query.queryHash, query });
      continue;
    }
    const section = sections.get(namespace) ?? { key: namespace, namespace, data: [] };
    section.data.push({ name, query });
    sections.set(namespace, section);
  }

  const last = { key: 'namespaceless-queries', namespace: 'No namespace', data: others };
  return [...sections.values(), ...(others.length > 0 ? [last] : [])];
}

export function formatQueryParams({ queryKey: [, ...parameters] }: CachedQuery): string {
  if (parameters.length === 0) return 'No parameters';
  // A single parameter loses its array brackets: `['name', { id: 1 }]` gives `{"id":1}`, but
  // `['name', 1, 'two']` gives `[1,"two"]`. A lone undefined has no JSON, hence the fallback.
  return JSON.stringify(parameters.length === 1 ? parameters[0] : parameters) ?? 'undefined';
}
