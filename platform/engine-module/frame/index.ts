export { Channel } from './Channel'
export { Commands } from './Commands'
export { Events, type Notice } from './Events'
export { Frame, type Phase } from './Frame'
