import type { QueryKey } from '@tanstack/react-query';

/** What the developer menu reads of a query in the cache. */
export type CachedQuery = { queryKey: QueryKey; queryHash: string };

type Row<Query> = { name: string; query: Query };
export type CacheSection<Query> = { key: string; namespace: string; data: Row<Query>[] };

/** "@corkel-rn/surface/fetchWall" is the query "fetchWall" of "@corkel-rn/surface". */
const namespacedName = /^(@[^/]+\/[^/]+)\/([^]+)$/;

/** The queries by the namespace of their key; those without one come last. */
export function cacheSections<Query extends CachedQuery>(
  queries: readonly Query[],
): CacheSection<Query>[] {
  const sections = new Map<string, CacheSection<Query>>();
  const others: Row<Query>[] = [];

  const byHash = [...queries].sort((a, b) => (a.queryHash < b.queryHash ? -1 : 1));
  for (const query of byHash) {
    const [first] = query.queryKey;
    const [, namespace, name] = (typeof first === 'string' && namespacedName.exec(first)) || [];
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

/** What a query was asked with, in one line. */
export function parametersOf({ queryKey: [, ...parameters] }: CachedQuery): string {
  if (parameters.length === 0) return 'No parameters';
  return JSON.stringify(parameters.length === 1 ? parameters[0] : parameters) ?? 'undefined';
}
