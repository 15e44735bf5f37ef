/** What AI does in the studio's editors. Its code comes later than theirs. */
export { EditorAi } from './EditorAi'
export type { AiWork } from './GenerationsUnderWay'
export { offerBackgroundRemoval } from './offerBackgroundRemoval'
export { removeUnfinished } from './removeUnfinished'
