export { CustomIcon, type CustomIconSource } from './CustomIcon'
