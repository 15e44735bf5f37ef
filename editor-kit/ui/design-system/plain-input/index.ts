export { PlainInput } from './PlainInput'
