import { storage } from '#/platform/storage';

const ENTRY = 'installation-id';
let installationId: Promise<string> | undefined;

const make = (): string =>
  Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('');

const readOrMake = async (): Promise<string> => {
  const held = await storage.getItem(ENTRY).catch(() => null);
  if (held) return held;
  const id = make();
  await storage.setItem(ENTRY, id).catch(() => undefined);
  return id;
};

/** A random text made at the first start, which tells this installation from others. */
export const getInstallationId = (): Promise<string> => (installationId ??= readOrMake());
