import { storage } from '#/platform/storage';

const INSTALLATION_ID_KEY = 'installation-id';
let installationId: Promise<string> | undefined;

const createId = (): string =>
  Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('');

const loadOrCreateId = async (): Promise<string> => {
  const held = await storage.getItem(INSTALLATION_ID_KEY).catch(() => null);
  if (held) return held;
  const id = createId();
  await storage.setItem(INSTALLATION_ID_KEY, id).catch(() => undefined);
  return id;
};

/** A random text made at the first start, which tells this installation from others. */
export const getInstallationId = (): Promise<string> => (installationId ??= loadOrCreateId());
