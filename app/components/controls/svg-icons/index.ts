export * from './logos';
export * from './services';
export * from './symbols';
export * from './travel';
