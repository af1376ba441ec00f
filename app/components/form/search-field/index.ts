export { SearchField, useSearchFieldScale } from './SearchField';
