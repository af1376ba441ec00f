export { default, default as ConnectivityStatus } from './ConnectivityStatus';
