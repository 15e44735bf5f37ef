import type { EngineModule, HostEntries } from 'editor-kit/module'
import { capabilityEntries } from './capabilities/capabilityEntries'
import { audioDecoderEntries } from './codecs/decoding/audioDecoderEntries'
import { videoDecoderEntries } from './codecs/decoding/videoDecoderEntries'
import { audioEncoderEntries } from './codecs/encoding/audioEncoderEntries'
import { videoEncoderEntries } from './codecs/encoding/videoEncoderEntries'
import { fetchEntries } from './fetch/AsyncFetchManager'
import { fileEntries } from './files/fileEntries'
import { hostFactEntries } from './hostFacts'
import { imageEntries } from './images/imageEntries'
import { localFiles } from './localFiles'
import { ModuleLink } from './ModuleLink'

interface HostLibrary {
  readonly entries: Partial<HostEntries>
  /** Lets the entries reach the module that they were made for. */
  readonly attach: (module: EngineModule) => void
}

/** What one engine module asks of the web view around it. Every module has a library with a state of its own. */
export function createHostLibrary(): HostLibrary {
  const link = new ModuleLink()
  const everywhere = {
    ...capabilityEntries(link, localFiles),
    ...fetchEntries(link),
    ...fileEntries(link, localFiles),
    ...hostFactEntries(link, localFiles),
  }
  return {
    // In Node the module decodes pictures itself, and nobody codes videos.
    entries: localFiles ? everywhere : ({ ...everywhere, ...mediaEntries(link) } satisfies HostEntries),
    attach: (module) => link.attach(module),
  }
}

const mediaEntries = (link: ModuleLink) => ({
  ...imageEntries(link),
  ...videoDecoderEntries(link),
  ...videoEncoderEntries(link),
  ...audioDecoderEntries(link),
  ...audioEncoderEntries(link),
})
