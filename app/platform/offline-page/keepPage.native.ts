export const keepPage = async (): Promise<void> => {};
/** A device has all code with it. */
export const openNewerPage = async (_keepWork: () => Promise<void>): Promise<boolean> => false;
