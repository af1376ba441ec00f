export type { KeyValueStorage } from './KeyValueStorage';
export { storage } from './storage';
