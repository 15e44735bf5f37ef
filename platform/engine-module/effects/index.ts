export { addEffects } from './addEffects'
