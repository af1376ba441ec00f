export const cachePage = async (): Promise<void> => {};
export const reloadIfUpdated = async (_saveWork: () => Promise<void>): Promise<boolean> => false;
