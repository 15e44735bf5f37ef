export { Commands } from './Commands'
export { Events } from './Events'
export { Frame } from './Frame'
