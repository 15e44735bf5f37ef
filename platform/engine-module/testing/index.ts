export * from './pointer'
export * from './randomNumbers'
export * from './startEngine'
