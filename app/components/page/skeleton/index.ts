export { default, default as Skeleton, type SkeletonProps } from './Skeleton';
