export * from './marks';
export * from './signs';
export * from './travel';
