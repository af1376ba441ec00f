import type { SecretStorage } from '#/platform/secrets';

const values = new Map<string, string>();

export const secrets: SecretStorage = {
  getSecret: async (name) => values.get(name) ?? null,
  setSecret: async (name, value) => void values.set(name, value),
  removeSecret: async (name) => void values.delete(name),
  removePreviousInstall: async () => values.clear(),
};
