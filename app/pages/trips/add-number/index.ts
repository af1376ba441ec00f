export { default } from './AddFrequentFlyerNumber';
