export { default, default as DocumentHelp } from './DocumentHelp';
