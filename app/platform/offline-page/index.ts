export { cachePage, reloadIfUpdated } from './cachePage';
