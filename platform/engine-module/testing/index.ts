export * from './pointer'
export * from './startEngine'
