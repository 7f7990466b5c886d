/** A browser has no safe place for secrets: they last as long as the page. */
const secrets = new Map<string, string>();

export const readSecret = async (name: string): Promise<string | null> => secrets.get(name) ?? null;

export const writeSecret = async (name: string, text: string): Promise<void> => {
  secrets.set(name, text);
};

export const removeSecret = async (name: string): Promise<void> => {
  secrets.delete(name);
};
