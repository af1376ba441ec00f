export * from './logos';
export * from './services';
export * from './signs';
export * from './travel';
