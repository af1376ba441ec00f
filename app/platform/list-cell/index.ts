/** For the prop `CellRendererComponent` of a list. Undefined on phones, where the default works. */
export { ListCell } from './ListCell';
