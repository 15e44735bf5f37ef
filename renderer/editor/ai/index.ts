/** What AI does in the studio's editors. Its code comes later than theirs. */
export { EditorAi } from './EditorAi'
export { offerBackgroundRemoval } from './offerBackgroundRemoval'
export { removeUnfinished } from './removeUnfinished'
