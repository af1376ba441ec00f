export { DocumentNotices } from './DocumentNotices';
