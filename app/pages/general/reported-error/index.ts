export { default } from './ReportedError';
