import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { Mixer } from '../sound/Mixer'
import { voicesFor } from '../sound/voices'
import type { MovieFile } from './MovieFile'
import { type SoundCodec, SoundEncoding, type SoundFormat, soundCodecs } from './SoundEncoding'

/** Part of a block's time. */
export interface MediaStretch {
  /** Seconds from the start of the block. */
  readonly offset: number
  readonly duration: number
}

interface SoundWishes {
  /** 0 automatic, 1 AAC, 2 Opus. */
  readonly audioCodec: number
  readonly audioBitrate?: number
  readonly sampleRate?: number
  readonly numberOfChannels?: number
}

const usualBitrate = 128_000

/** The only rate that both codecs take everywhere. */
const usualSampleRate = 48_000

export async function soundFormat({ host }: Engine, wishes: SoundWishes): Promise<SoundFormat> {
  const { audioBitrate = 0, audioCodec, numberOfChannels = 2, sampleRate = usualSampleRate } = wishes
  const codec = audioCodec === 1 ? 'aac' : audioCodec === 2 ? 'opus' : await bestCodec(host)
  return {
    codec,
    sampleRate: codec === 'opus' ? usualSampleRate : sampleRate,
    channels: numberOfChannels,
    bitrate: audioBitrate > 0 ? audioBitrate : usualBitrate,
  }
}

/** More players know AAC, but not every web view can write it. */
async function bestCodec(host: Engine['host']): Promise<SoundCodec> {
  if (!host.capabilities.has('aacEncode')) await host.detect(['codec'])
  return host.capabilities.get('aacEncode') === false && host.capabilities.get('opusEncode') ? 'opus' : 'aac'
}

/** What a block sounds like, on its way into a file. */
export class Soundtrack {
  /** In blocks, each as long as a chunk of the codec. */
  rendered = 0
  encoded = 0
  readonly total: number
  private readonly mixer: Mixer
  private readonly encoding: SoundEncoding
  private readonly blockFrames: number

  constructor(
    engine: Engine,
    block: Block,
    private readonly stretch: MediaStretch,
    format: SoundFormat,
    file: MovieFile,
    onChunk = () => {},
  ) {
    this.blockFrames = soundCodecs[format.codec].chunkFrames
    this.total = Math.ceil((stretch.duration * format.sampleRate) / this.blockFrames)
    this.encoding = new SoundEncoding(
      engine.host,
      format,
      (bytes) => {
        file.addSound(bytes, this.encoding.primingFrames)
        this.encoded++
        onChunk()
      },
      (bytes) => file.describeSound(bytes),
    )
    this.mixer = new Mixer(engine, format.sampleRate, () => voicesFor(engine, block))
  }

  /** Encodes the sound up to a time, counted from the start of the file. False while some of it is still to be decoded. */
  encodeUpTo(time: number): boolean {
    const { blockFrames, mixer, stretch } = this
    const seconds = blockFrames / mixer.sampleRate
    const end = Math.min(this.total, Math.ceil(time / seconds))
    for (; this.rendered < end; this.rendered++) {
      const sound = mixer.mix(stretch.offset + this.rendered * seconds, blockFrames)
      if (!sound) return false
      this.encoding.encode(sound)
    }
    return true
  }

  finish(): void {
    this.encoding.finish()
  }

  get isOver(): boolean {
    return this.encoding.isOver
  }

  close(): void {
    this.encoding.close()
    this.mixer.close()
  }
}
