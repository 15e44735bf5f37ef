import type { Size } from '../../geometry'
import type { Host } from '../../module/Host'
import { Failure } from '../../native/Failure'
import { codecCodes, takeAnswer } from '../codecAnswer'
import type { Packet, VideoTrack } from '../medium/Medium'
import type { Picture } from './PacketOrder'

/** What exactly is wrong, the host writes to the console. */
export const noPictures = 'The video cannot be played: it is damaged, or there is no decoder for it here.'

/** The most pictures that decoders hold back to bring them into order. */
const reorderWindow = 4

/** A decoder of the host, which puts one picture of a video after the other into a ring of textures. */
export class TextureDecoder {
  private readonly handle: number
  private isClosed = false

  constructor(
    private readonly host: Host,
    { codec, codedSize, description, isHdr }: VideoTrack,
    /** Told of every picture. */
    service: number,
    /** By their names. */
    textures: readonly number[],
    { width, height }: Size,
  ) {
    const answer = host.memory.lendText(codec, (...name) =>
      host.memory.lend(description, (...bytes) =>
        host.call('importCreateVideoDecoder', ...name, codedSize.width, codedSize.height, isHdr, ...bytes, service),
      ),
    )
    this.handle = takeAnswer(host, answer).value
    if (!this.handle) throw new Failure(noPictures)
    host.memory.lend(new Uint8Array(Uint32Array.from(textures).buffer), (address) =>
      host.call('importSetVideoTextures', this.handle, address, textures.length, width, height),
    )
    host.call('importSetReorderWindow', this.handle, reorderWindow)
  }

  /** The picture that will be seen next: those before it may be dropped. */
  request({ place, index, packet }: Picture): void {
    this.host.call('importRequestVideoFrame', this.handle, place, index, packet.timestamp)
  }

  /** `refused`: it wants to begin with a picture that needs no others. `failed`: it won't decode anything any more. */
  decode({ data, alpha = noBytes, timestamp, duration, isKey }: Packet): 'done' | 'refused' | 'failed' {
    const { handle, host } = this
    const answer = host.memory.lend(data, (...bytes) =>
      host.memory.lend(alpha, (address, length) => {
        const place = length > 0 ? address : 0
        return host.call('importDecodeVideoChunk', handle, isKey, timestamp, duration, ...bytes, place, length)
      }),
    )
    const { value } = takeAnswer(host, answer)
    const { done, refused } = codecCodes
    return value === done ? 'done' : value === refused ? 'refused' : 'failed'
  }

  /** Pushes out what is held back. */
  drain(): void {
    this.host.call('importFlushVideoDecoder', this.handle, 0, 0, 0)
  }

  /** Throws away what is under way, to go on with another picture and without those before `wanted`. Ends with `isFlushing`. */
  restart(from: Picture, wanted: Picture): void {
    this.host.call('importFlushVideoDecoder', this.handle, from.place, 1, wanted.packet.timestamp)
  }

  get isFlushing(): boolean {
    return !this.isClosed && Boolean(this.host.call('importVideoDecoderFlushing', this.handle))
  }

  close(): void {
    this.isClosed = true
    this.host.call('importCloseVideoDecoder', this.handle)
  }
}

const noBytes = new Uint8Array()
