export const cachePage = async (): Promise<void> => {};
/** A device has all code with it. */
export const reloadIfUpdated = async (_keepWork: () => Promise<void>): Promise<boolean> => false;
