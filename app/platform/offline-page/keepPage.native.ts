export const keepPage = async (): Promise<void> => {};
