export { default } from './HazardousMaterials';
