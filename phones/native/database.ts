/*
 * Keeps the app's key-value store in an in-memory SQLite database and offers it through classes
 * shaped like the native ones of `expo-sqlite`. A statement is first filled in by `prepareAsync`,
 * then run by `runAsync`, which loads all rows at once; the other methods hand out those rows.
 */
import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';
import { Emitter } from './emitter.ts';

/** What the app's key-value store contains, with these values at the start. */
export const createStorage = (values: Record<string, string>) => {
  const storage = new DatabaseSync(':memory:');
  storage.exec('CREATE TABLE storage (key TEXT PRIMARY KEY NOT NULL, value TEXT)');
  // Bound parameters let keys and values contain quotes.
  for (const [key, value] of Object.entries(values))
    storage.prepare('INSERT INTO storage VALUES (?, ?)').run(key, value);
  return storage;
};

export const storedKeys = (storage: DatabaseSync) =>
  storage
    .prepare('SELECT key FROM storage ORDER BY key')
    .all()
    .map(({ key }) => String(key));

/** Stands in for what the key-value store of `expo-sqlite` needs. */
export const database = (storage: DatabaseSync) => {
  class NativeStatement extends Emitter {
    prepared?: StatementSync;
    rows: unknown[][] = [];
    columns: string[] = [];

    async runAsync(_database: unknown, params: Record<string, SQLInputValue>) {
      if (!this.prepared) throw new Error('The statement was not prepared');
      this.columns = this.prepared.columns().map(({ name }) => name);
      // Values are bound by position, in the object's key order: `{ 0: 'a', 1: 'b' }` gives `a` to
      // the first placeholder.
      const rows = this.prepared.all(...Object.values(params));
      this.rows = rows.map((row) => Object.values(row));
      // The first row leaves the queue here. Of three rows, `getAllAsync` then returns the other
      // two.
      return { lastInsertRowId: 0, changes: 1, firstRowValues: this.rows.shift() ?? [] };
    }
    async stepAsync() {
      // Gives undefined once the rows are used up.
      return this.rows.shift();
    }
    async getAllAsync() {
      // Empties the queue too, so a second call returns an empty list.
      return this.rows.splice(0);
    }
    async getColumnNamesAsync() {
      return this.columns;
    }
    async finalizeAsync() {}
  }

  class NativeDatabase extends Emitter {
    async initAsync() {}
    async execAsync(sql: string) {
      storage.exec(sql);
    }
    async prepareAsync(statement: NativeStatement, sql: string) {
      statement.prepared = storage.prepare(sql);
    }
  }
  return { NativeDatabase, NativeStatement, ensureDatabasePathExistsAsync: async () => {} };
};
