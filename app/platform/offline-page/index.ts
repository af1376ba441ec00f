/**
 * Caches the app's web page, so that it opens offline, too. Does nothing on phones, where the app
 * is installed.
 */
export { cachePage, reloadIfUpdated } from './cachePage';
