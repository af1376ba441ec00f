export { default } from './FrequentFlyerNumber';
