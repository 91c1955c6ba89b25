import type { Report } from '../report';
import { SharedObject } from './objects';

type Row = unknown[];
type Result = { rows?: Row[]; changes?: number };

/**
 * Simulates the phone's database. Supports only the statements of the key-value store, because the app uses no others.
 */
export function databaseModule(report: Report) {
  const stores = new Map<string, Map<unknown, unknown>>();

  class NativeDatabase extends SharedObject {
    version = 0;
    stored: Map<unknown, unknown>;
    constructor(path: string) {
      super();
      this.stored = stores.get(path) ?? new Map();
      stores.set(path, this.stored);
    }
    execSync(source: string) {
      this.version = Number(/PRAGMA user_version = (\d+)/.exec(source)?.[1] ?? this.version);
    }
    async execAsync(source: string) {
      this.execSync(source);
    }
    prepareSync(statement: NativeStatement, source: string) {
      statement.source = source;
    }
    async prepareAsync(statement: NativeStatement, source: string) {
      statement.source = source;
    }
  }

  function execute({ stored, version }: NativeDatabase, source: string, [key, value]: Row): Result {
    if (source.includes('PRAGMA user_version')) return { rows: [[version]] };
    if (source.startsWith('SELECT value FROM storage WHERE')) {
      return { rows: stored.has(key) ? [[stored.get(key)]] : [] };
    }
    if (source.startsWith('SELECT key FROM storage;')) {
      return { rows: [...stored.keys()].map((name) => [name]) };
    }
    if (source.startsWith('INSERT INTO storage')) {
      stored.set(key, value);
      return { changes: 1 };
    }
    if (source.startsWith('DELETE FROM storage WHERE')) {
      return { changes: Number(stored.delete(key)) };
    }
    report.add(`The simulated database does not support: ${source}`);
    return {};
  }

  class NativeStatement extends SharedObject {
    source = '';
    private rest: Row[] = [];
    private run(database: NativeDatabase, parameters: Record<string, unknown>) {
      const values = Object.keys(parameters)
        .sort()
        .map((name) => parameters[name]);
      const { rows = [], changes = 0 } = execute(database, this.source, values);
      this.rest = rows.slice(1);
      return { lastInsertRowId: 0, changes, firstRowValues: rows[0] ?? [] };
    }
    runSync(database: NativeDatabase, parameters: Record<string, unknown>) {
      return this.run(database, parameters);
    }
    async runAsync(database: NativeDatabase, parameters: Record<string, unknown>) {
      return this.run(database, parameters);
    }
    getAllSync() {
      return this.rest;
    }
    async getAllAsync() {
      return this.rest;
    }
    getColumnNamesSync() {
      return [/(?:SELECT|PRAGMA) (\w+)/.exec(this.source)?.[1]];
    }
    async getColumnNamesAsync() {
      return this.getColumnNamesSync();
    }
  }

  return { defaultDatabaseDirectory: '/data/SQLite', NativeDatabase, NativeStatement };
}
