export * from './skillRows'
