import type { Image } from 'canvaskit-wasm'
import type { Size } from '../../geometry'
import type { Host } from '../../module/Host'
import { asFailure, Failure } from '../../native/Failure'
import type { Polling } from '../../resources/Polling'
import { codecCodes, takeAnswer } from '../codecAnswer'
import type { VideoTrack } from '../medium/Medium'
import { PacketOrder, type Picture } from './PacketOrder'

/** What readers need of the engine around them. */
export interface VideoContext {
  readonly host: Host
  readonly polling: Polling
  /** The texture as a picture that can be drawn, and that deletes it in the end. */
  readonly imageOf: (texture: WebGLTexture, size: Size) => Image
}

/** A decoded picture of a video, in a texture that holds another one later. */
export interface Frame {
  readonly image: Image
  readonly texture: WebGLTexture
  /** Microseconds. */
  readonly timestamp: number
}

type Slot = Omit<Frame, 'timestamp'> & { readonly name: number; timestamp: number | undefined }

/** Enough for decoders that hold back several pictures to bring them into order. */
const ringLength = 8
const reorderWindow = 4

/** Jumps to one and the same picture before nobody believes in it any more. */
const attempts = 3

/**
 * Reads one video from wherever it is asked to, a few pictures ahead. Packets go to the host's decoder, which puts each picture
 * into the next of a ring of textures; so many are under way that none is overwritten before it has been seen.
 */
export class VideoReader {
  failure: Failure | undefined
  private readonly service: number
  private readonly ring: readonly Slot[]
  private decoder = 0
  private order: PacketOrder | undefined
  private wantedTime = 0
  private goesOn = false
  private target: Picture | undefined
  /** The packet that is decoded next. Nothing until decoding has begun somewhere. */
  private next: number | undefined
  /** Times of pictures that the decoder still owes. */
  private owed: readonly number[] = []
  private isJumping = false
  private isDrained = false
  private jumps = 0
  private isClosed = false
  private shown: Slot | undefined

  constructor(
    private readonly context: VideoContext,
    readonly track: VideoTrack,
    readonly size: Size,
    /** Told when the picture that was asked for is there, or never will be. */
    private readonly onFrame: () => void,
  ) {
    const { host, imageOf } = context
    this.service = host.nextNumber()
    this.ring = Array.from({ length: ringLength }, () => {
      const texture = host.graphics!.createTexture()
      const name = host.nextNumber()
      host.textures.set(name, texture)
      return { name, texture, image: imageOf(texture, size), timestamp: undefined }
    })
    host.services.set(this.service, {
      ozm_codec_onOutputDecodedVideoFrame: (_decoder, count, dropped, timestamp) =>
        this.receive(count, Boolean(dropped), timestamp),
    })
    void this.open()
  }

  /** The picture to be seen at a time in seconds. Until it is there, the one before it stays. `goesOn`: the next ones will be wanted soon. */
  frameAt(time: number, goesOn: boolean): Frame | undefined {
    this.goesOn = goesOn
    this.seek(time)
    this.shown = this.slotOf(this.target) ?? this.latestBefore(this.target) ?? this.shown
    return this.shown?.timestamp === undefined ? undefined : (this.shown as Frame)
  }

  /** Whether the very picture of a time is there, or never will be. */
  isReadyAt(time: number, goesOn = true): boolean {
    this.goesOn = goesOn
    this.seek(time)
    return this.failure !== undefined || this.slotOf(this.target) !== undefined
  }

  close(): void {
    if (this.isClosed) return
    this.isClosed = true
    const { host } = this.context
    if (this.decoder) host.call('importCloseVideoDecoder', this.decoder)
    host.services.delete(this.service)
    for (const { name, image } of this.ring) {
      host.textures.delete(name)
      image.delete()
    }
  }

  private async open(): Promise<void> {
    try {
      const packets = await this.track.packets()
      if (this.isClosed) return
      if (packets.length === 0) throw new Failure('The video holds no pictures.')
      this.order = new PacketOrder(packets)
      this.decoder = this.createDecoder()
      this.seek(this.wantedTime)
    } catch (error) {
      this.fail(asFailure(error))
    }
  }

  private createDecoder(): number {
    const { host } = this.context
    const { codec, codedSize, isHdr, description } = this.track
    const { width, height } = codedSize
    const answer = host.memory.lendText(codec, (...name) =>
      host.memory.lend(description, (...bytes) =>
        host.call('importCreateVideoDecoder', ...name, width, height, isHdr, ...bytes, this.service),
      ),
    )
    const { value, error } = takeAnswer(host, answer)
    if (!value) throw new Failure(`The video cannot be played: ${error}`)
    const names = new Uint8Array(Uint32Array.from(this.ring, ({ name }) => name).buffer)
    host.memory.lend(names, (address) =>
      host.call('importSetVideoTextures', value, address, this.ring.length, this.size.width, this.size.height),
    )
    host.call('importSetReorderWindow', value, reorderWindow)
    return value
  }

  private seek(time: number): void {
    this.wantedTime = time
    const { order } = this
    if (!order || !this.decoder || this.failure) return
    const target = order.at(time)
    if (target.index !== this.target?.index) {
      this.target = target
      this.jumps = 0
      const { place, index, packet } = target
      this.context.host.call('importRequestVideoFrame', this.decoder, place, index, packet.timestamp)
    }
    this.goOn(order, target)
  }

  /** Decodes towards the target: from where decoding stands, or from the nearest place where it can begin. */
  private goOn(order: PacketOrder, target: Picture): void {
    if (this.isJumping || this.failure || this.isClosed) return
    if (!this.slotOf(target)) {
      const key = order.keyBefore(target)
      const isPassed = (next: number) => target.index < next && !this.owed.includes(target.packet.timestamp)
      if (this.next === undefined || isPassed(this.next) || key.index > this.next) {
        void this.jump(order, target, key)
        return
      }
    }
    while (this.mayDecode(order, target)) if (!this.decode(order, target)) return
    if (this.next !== order.packets.length || this.owed.length === 0 || this.isDrained) return
    // Nothing more will push out what the decoder holds back.
    this.isDrained = true
    this.context.host.call('importFlushVideoDecoder', this.decoder, order.packets.length, 0, 0)
  }

  /** A picture that comes too early would take the place of one that is still to be seen. */
  private mayDecode({ packets }: PacketOrder, target: Picture): boolean {
    if (!this.goesOn && this.slotOf(target)) return false
    const { packet } = target
    const isLater = (time: number | undefined) => time !== undefined && time > packet.timestamp
    const ahead = this.owed.filter(isLater).length + this.ring.filter((slot) => isLater(slot.timestamp)).length
    return this.next! < packets.length && this.owed.length < ringLength && ahead < ringLength - 2
  }

  private async jump(order: PacketOrder, target: Picture, key: Picture): Promise<void> {
    if (++this.jumps > attempts) {
      this.fail(new Failure('The video cannot be played: some of its pictures are damaged.'))
      return
    }
    const { host, polling } = this.context
    this.isJumping = true
    host.call('importFlushVideoDecoder', this.decoder, key.place, 1, target.packet.timestamp)
    await polling.until(() => this.isClosed || !host.call('importVideoDecoderFlushing', this.decoder) || undefined)
    if (this.isClosed) return
    for (const slot of this.ring) if (slot !== this.shown) slot.timestamp = undefined
    this.next = key.index
    this.owed = []
    this.isJumping = false
    this.isDrained = false
    // Somebody may want another picture by now; this one is on the way to it, or else there is another jump.
    this.goOn(order, this.target ?? target)
  }

  /** False when decoding can't go on from here. */
  private decode(order: PacketOrder, target: Picture): boolean {
    const { host } = this.context
    const { data, alpha = noBytes, timestamp, duration, isKey } = order.packets[this.next!]!
    this.next!++
    this.owed = [...this.owed, timestamp]
    const answer = host.memory.lend(data, (...bytes) =>
      host.memory.lend(alpha, (address, length) =>
        host.call(
          'importDecodeVideoChunk',
          this.decoder,
          isKey,
          timestamp,
          duration,
          ...bytes,
          length > 0 ? address : 0,
          length,
        ),
      ),
    )
    const { value, error } = takeAnswer(host, answer)
    if (value === codecCodes.done) return true
    if (value === codecCodes.failed) this.fail(new Failure(`The video cannot be played: ${error}`))
    // The decoder has been made anew, or wants to begin elsewhere.
    else void this.jump(order, target, order.keyBefore(target))
    return false
  }

  private receive(count: number, isDropped: boolean, timestamp: number): void {
    if (this.isClosed || this.isJumping) return
    if (!isDropped) this.ring[(count - 1) % ringLength]!.timestamp = timestamp
    // Pictures come in the order in which they are seen: those before this one won't come any more.
    this.owed = this.owed.filter((owed) => owed > timestamp)
    if (this.order && this.target) this.goOn(this.order, this.target)
    if (timestamp === this.target?.packet.timestamp) this.onFrame()
  }

  private slotOf(picture: Picture | undefined): Slot | undefined {
    return picture && this.ring.find(({ timestamp }) => timestamp === picture.packet.timestamp)
  }

  private latestBefore(picture: Picture | undefined): Slot | undefined {
    const end = picture?.packet.timestamp ?? Number.NEGATIVE_INFINITY
    const before = this.ring.filter(({ timestamp }) => timestamp !== undefined && timestamp <= end)
    return before.toSorted((a, b) => b.timestamp! - a.timestamp!)[0]
  }

  private fail(failure: Failure): void {
    if (this.isClosed) return
    this.failure = failure
    this.onFrame()
  }
}

const noBytes = new Uint8Array()
