import type { Context } from 'hono';

export type Body = Record<string, unknown>;

/** The JSON object that a call sent, or an empty one. */
export const readBody = async (c: Context): Promise<Body> => {
  try {
    return recordOf(await c.req.json());
  } catch {
    return {};
  }
};

export const recordOf = (value: unknown): Body => (isRecord(value) ? value : {});

export const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** A text or number as trimmed text; empty for anything else. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).trim() : '';

const isRecord = (value: unknown): value is Body =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
