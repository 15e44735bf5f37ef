import type { EngineModule, HostEntries } from 'editor-kit/module'
import { capabilityEntries } from './capabilities/capabilityEntries'
import { audioDecoderEntries } from './codecs/audioDecoderEntries'
import { audioEncoderEntries } from './codecs/audioEncoderEntries'
import { videoDecoderEntries } from './codecs/videoDecoderEntries'
import { videoEncoderEntries } from './codecs/videoEncoderEntries'
import { fetchEntries } from './fetch/AsyncFetchManager'
import { fileEntries } from './files/fileEntries'
import { hostFactEntries } from './hostFacts'
import { imageEntries } from './images/imageEntries'
import { localFiles } from './localFiles'
import { ModuleLink } from './ModuleLink'

export interface HostLibrary {
  readonly entries: HostEntries
  /** Lets the entries reach the module that they were made for. */
  readonly attach: (module: EngineModule) => void
}

/** What one engine module asks of the web view around it. Every module has a library with a state of its own. */
export function createHostLibrary(): HostLibrary {
  const link = new ModuleLink()
  return {
    entries: {
      ...capabilityEntries(link, localFiles),
      ...fetchEntries(link),
      ...fileEntries(link, localFiles),
      ...hostFactEntries(link, localFiles),
      ...imageEntries(link),
      ...videoDecoderEntries(link),
      ...videoEncoderEntries(link),
      ...audioDecoderEntries(link),
      ...audioEncoderEntries(link),
    },
    attach: (module) => link.attach(module),
  }
}
