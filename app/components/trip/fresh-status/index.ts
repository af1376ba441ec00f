export { useFreshStatus } from './useFreshStatus';
