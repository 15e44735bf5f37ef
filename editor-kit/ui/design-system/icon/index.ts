export { drawIcon, Icon, type IconProps } from './Icon'
