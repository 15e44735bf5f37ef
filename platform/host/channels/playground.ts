import { Refusal } from '../Refusal'
import type { Handlers } from './Handlers'

type PlaygroundChannels = 'flowReplays' | 'flowReplay' | 'agentViewer' | 'agentOverview'

const notYet = () => {
  throw new Refusal('Nothing is recorded for the playground yet.')
}

export const playgroundChannels: Handlers<PlaygroundChannels> = {
  flowReplays: () => [],
  flowReplay: notYet,
  agentViewer: notYet,
  agentOverview: notYet,
}
