/** Keeps the app's own page on the device, so that it opens without a connection too. Others never need one. */
export { cachePage, reloadIfUpdated } from './cachePage';
