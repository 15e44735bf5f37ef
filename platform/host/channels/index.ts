import type { Channel } from 'renderer/bridge'
import { accountChannels } from './account'
import { attachmentChannels } from './attachments'
import { conversationChannels } from './conversation'
import { designChannels } from './designs'
import { editorChannels } from './editor'
import type { Handlers } from './Handlers'
import { libraryChannels } from './library'
import { packChannels } from './packs'
import { playgroundChannels } from './playground'
import { settingsChannels } from './settings'
import { styleChannels } from './styles'
import { tabChannels } from './tabs'
import { windowChannels } from './window'

export type { ChannelContext } from './Handlers'

/** Every channel has its handler: one that lacks it doesn't compile. */
export const handlers: Handlers<Channel> = {
  ...windowChannels,
  ...accountChannels,
  ...settingsChannels,
  ...designChannels,
  ...libraryChannels,
  ...packChannels,
  ...tabChannels,
  ...editorChannels,
  ...conversationChannels,
  ...attachmentChannels,
  ...styleChannels,
  ...playgroundChannels,
}
