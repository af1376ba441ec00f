import { storage } from '#/platform/storage';

const INSTALLATION_ID_KEY = 'installation-id';
let installationId: Promise<string> | undefined;

const createId = (): string =>
  Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('');

const loadOrCreateId = async (): Promise<string> => {
  const storedId = await storage.getItem(INSTALLATION_ID_KEY).catch(() => null);
  if (storedId) return storedId;
  const id = createId();
  await storage.setItem(INSTALLATION_ID_KEY, id).catch(() => undefined);
  return id;
};

export const getInstallationId = (): Promise<string> => (installationId ??= loadOrCreateId());
