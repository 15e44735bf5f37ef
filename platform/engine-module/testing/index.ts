export * from './startEngine'
