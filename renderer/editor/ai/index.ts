export { EditorAi } from './EditorAi'
export { offerBackgroundRemoval } from './offerBackgroundRemoval'
