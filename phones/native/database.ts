import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';
import { Emitter } from './emitter.ts';

/** Stands in for what the key-value store of `expo-sqlite` needs. `storedValues` is its content at the start. */
export const database = (storedValues: Record<string, string>) => {
  const base = new DatabaseSync(':memory:');
  base.exec('CREATE TABLE storage (key TEXT PRIMARY KEY NOT NULL, value TEXT)');
  for (const [key, value] of Object.entries(storedValues))
    base.prepare('INSERT INTO storage VALUES (?, ?)').run(key, value);

  class NativeStatement extends Emitter {
    prepared?: StatementSync;
    rows: unknown[][] = [];
    columns: string[] = [];

    async runAsync(_database: unknown, params: Record<string, SQLInputValue>) {
      if (!this.prepared) throw new Error('The statement was not prepared');
      this.columns = this.prepared.columns().map(({ name }) => name);
      const rows = this.prepared.all(...Object.values(params));
      this.rows = rows.map((row) => Object.values(row));
      return { lastInsertRowId: 0, changes: 1, firstRowValues: this.rows.shift() ?? [] };
    }
    async stepAsync() {
      return this.rows.shift();
    }
    async getColumnNamesAsync() {
      return this.columns;
    }
    async finalizeAsync() {}
  }

  class NativeDatabase extends Emitter {
    async initAsync() {}
    async execAsync(sql: string) {
      base.exec(sql);
    }
    async prepareAsync(statement: NativeStatement, sql: string) {
      statement.prepared = base.prepare(sql);
    }
  }
  return { NativeDatabase, NativeStatement, ensureDatabasePathExistsAsync: async () => {} };
};
