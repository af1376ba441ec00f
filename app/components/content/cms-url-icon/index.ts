export { default, default as CmsUrlIcon } from './CmsUrlIcon';
