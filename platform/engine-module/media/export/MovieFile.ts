import type { EncodedAudioPacketSource, EncodedPacket, EncodedVideoPacketSource, Output } from 'mediabunny'
import { Failure } from '../../native/Failure'
import { type SoundFormat, soundCodecs } from './SoundEncoding'
import type { VideoFormat } from './VideoEncoding'

interface MovieParts {
  /** Seconds, from which the room for the table of contents follows: it comes first in the file. */
  readonly duration: number
  readonly video?: VideoFormat
  readonly sound?: SoundFormat
  /** A JPEG that stands for the file where it isn't played. */
  readonly cover?: Uint8Array
}

type Library = typeof import('./library')

/** An MP4 file that is written while its pictures and sounds come in, so that nothing but the file itself is kept. */
export class MovieFile {
  private writes: Promise<unknown> = Promise.resolve()
  private frames = 0
  private soundFrames = 0
  private soundDescription: Uint8Array | undefined

  private constructor(
    private readonly library: Library,
    private readonly output: Output,
    private readonly parts: MovieParts,
    private readonly video: EncodedVideoPacketSource | undefined,
    private readonly sound: EncodedAudioPacketSource | undefined,
  ) {}

  static async start(parts: MovieParts): Promise<MovieFile> {
    const library = await import('./library')
    const { BufferTarget, EncodedAudioPacketSource, EncodedVideoPacketSource, Mp4OutputFormat, Output } = library
    const { cover, duration, sound, video } = parts
    const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'reserve' }), target: new BufferTarget() })
    const pictures = video && new EncodedVideoPacketSource('avc')
    const sounds = sound && new EncodedAudioPacketSource(sound.codec)
    if (pictures)
      output.addVideoTrack(pictures, {
        frameRate: video.frameRate,
        maximumPacketCount: Math.ceil(duration * video.frameRate) + 2,
      })
    if (sounds) {
      const chunks = (duration * sound.sampleRate) / soundCodecs[sound.codec].chunkFrames
      output.addAudioTrack(sounds, { maximumPacketCount: Math.ceil(chunks) + 16 })
    }
    if (cover) output.setMetadataTags({ images: [{ data: cover, mimeType: 'image/jpeg', kind: 'coverFront' }] })
    await output.start()
    return new MovieFile(library, output, parts, pictures, sounds)
  }

  /** Chunks come in the order of their pictures. */
  addPicture(bytes: Uint8Array): void {
    const { parts, video } = this
    if (!parts.video || !video) throw new Failure('The film was begun without pictures.')
    const { codec, frameRate, size } = parts.video
    const type = isKeyPicture(bytes) ? 'key' : 'delta'
    const packet = new this.library.EncodedPacket(bytes, type, this.frames / frameRate, 1 / frameRate, this.frames)
    const decoderConfig = { codec, codedWidth: size.width, codedHeight: size.height }
    const first = this.frames === 0 ? { decoderConfig } : undefined
    this.write(() => video.add(packet, first))
    this.frames++
  }

  describeSound(bytes: Uint8Array): void {
    this.soundDescription ??= bytes
  }

  /** `priming` is how many frames the encoder has put before the first one. */
  addSound(bytes: Uint8Array, priming: number): void {
    const { parts, sound } = this
    if (!parts.sound || !sound) throw new Failure('The film was begun without sound.')
    const { channels, codec, sampleRate } = parts.sound
    const { chunkFrames, codec: name } = soundCodecs[codec]
    const time = (this.soundFrames - priming) / sampleRate
    const packet = new this.library.EncodedPacket(bytes, 'key', time, chunkFrames / sampleRate)
    const description = this.soundDescription && { description: this.soundDescription }
    const decoderConfig = { codec: name, sampleRate, numberOfChannels: channels, ...description }
    const first = this.soundFrames === 0 ? { decoderConfig } : undefined
    this.write(() => sound.add(packet, first))
    this.soundFrames += chunkFrames
  }

  async finish(): Promise<Uint8Array> {
    await this.writes
    await this.output.finalize()
    const { buffer } = this.output.target as InstanceType<Library['BufferTarget']>
    if (!buffer) throw new Failure('The video could not be written.')
    return new Uint8Array(buffer)
  }

  /** Gives up what has been written. */
  cancel(): void {
    void this.output.cancel().catch(() => {})
  }

  private write(add: () => Promise<void>): void {
    this.writes = this.writes.then(add)
    // Whoever finishes the file hears of it.
    this.writes.catch(() => {})
  }
}

/** Whether a picture can be shown without those before it: its parts begin with 0 0 1, then their kind. */
function isKeyPicture(bytes: EncodedPacket['data']): boolean {
  for (let at = bytes.indexOf(1); at >= 0; at = bytes.indexOf(1, at + 1))
    if (bytes[at - 1] === 0 && bytes[at - 2] === 0) {
      // biome-ignore lint/style/noNonNullAssertion: no part is empty.
      const kind = bytes[at + 1]! & 0x1f
      if (kind === 5) return true
      if (kind === 1) return false
    }
  return false
}
