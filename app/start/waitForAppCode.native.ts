export const waitForAppCode = (): Promise<void> => Promise.resolve();
