import type { SecretStorage } from '#/platform/secrets';

const held = new Map<string, string>();

/** Stands in for the device's protected storage, which a test machine lacks. */
export const secrets: SecretStorage = {
  getSecret: async (name) => held.get(name) ?? null,
  setSecret: async (name, value) => void held.set(name, value),
  removeSecret: async (name) => void held.delete(name),
  removePreviousInstall: async () => held.clear(),
};
