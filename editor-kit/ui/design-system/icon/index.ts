export { drawIcon, Icon } from './Icon'
