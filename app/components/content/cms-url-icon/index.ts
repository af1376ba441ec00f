export { default as CmsUrlIcon } from './CmsUrlIcon';
