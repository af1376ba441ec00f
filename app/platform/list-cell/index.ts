/** How a list draws its rows, for `CellRendererComponent`; a device's own way where nothing is amiss with it. */
export { ListCell } from './ListCell';
