/*
 * Chooses how a sound track is read: one with a PCM format gets along without the host's audio
 * decoder and so is looked for first, every other one depends on it.
 */
import type { Engine } from '../../Engine'
import type { SoundTrack } from '../medium/Medium'
import { DecodedReader } from './DecodedReader'
import { PcmReader, pcmFormatOf } from './PcmReader'
import type { SoundReader } from './SoundReader'

/** Nothing where there is no decoder, as in a script. */
export function openSound({ host, resources }: Engine, track: SoundTrack): SoundReader | undefined {
  const onReady = () => resources.polling.look()
  const format = pcmFormatOf(track)
  if (format) return new PcmReader(track, format, onReady)
  return host.has('importCreateAudioDecoder') ? new DecodedReader(host, track, onReady) : undefined
}
