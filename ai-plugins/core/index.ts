/** What every AI plugin of the editor is made with: how providers are asked, where results go, and what they share. */
export * from './contract'
export * from './flows'
export * from './history'
export * from './initialise'
export * from './media'
export * from './registries'
export * from './results'
export * from './run'
