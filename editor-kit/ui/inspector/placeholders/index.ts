export { PlaceholderSettings } from './PlaceholderSettings'
