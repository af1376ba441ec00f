export { LastUpdate } from './LastUpdate';
