export * from './marks';
export * from './services';
export * from './signs';
export * from './travel';
