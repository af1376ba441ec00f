export const ListCell = undefined;
