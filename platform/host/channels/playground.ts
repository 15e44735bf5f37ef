/*
 * Serves recordings of the stored designs: replays, a viewer page and an overview. These handlers
 * read the records directly and change nothing, so they don't go through `host.change`.
 */
import { agentOverview } from '../recordings/agentOverview'
import { flowReplay, isReplayable, setupBuilt } from '../recordings/flowReplay'
import { viewerPage } from '../recordings/viewer/viewerPage'
import { found } from '../store/Draft'
import type { ChannelContext, Handlers } from './Handlers'

type PlaygroundChannels = 'flowReplays' | 'flowReplay' | 'agentViewer' | 'agentOverview'

/**
 * Shared by the requests for one design; the id must be among the stored ones.
 */
const designOf = (host: ChannelContext['host'], id: string) => found(host.store.records.designs.get(id), 'design')

export const playgroundChannels: Handlers<PlaygroundChannels> = {
  // Lists only designs that `isReplayable` accepts, each with its setup.
  flowReplays: (_, { host }) =>
    [...host.store.records.designs.values()]
      .filter(isReplayable)
      .map((design) => ({ id: design.id, setup: setupBuilt(design) })),
  flowReplay: ({ id }, { host }) => flowReplay(designOf(host, id)),
  agentViewer: ({ id }, { host }) => ({ html: viewerPage(designOf(host, id), host.servedAddress) }),
  agentOverview: (_, { host }) => agentOverview([...host.store.records.designs.values()]),
}
