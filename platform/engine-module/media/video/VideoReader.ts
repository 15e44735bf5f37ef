import { inTurn } from 'basics/lists'
import type { Image } from 'canvaskit-wasm'
import type { Size } from '../../geometry'
import type { Host } from '../../module/Host'
import { asFailure, Failure } from '../../native/Failure'
import type { Polling } from '../../resources/Polling'
import type { VideoTrack } from '../medium/Medium'
import { PacketOrder, type Picture } from './PacketOrder'
import { noPictures, TextureDecoder } from './TextureDecoder'

/** What readers need of the engine around them. */
interface VideoContext {
  readonly host: Host
  readonly polling: Polling
  /** The texture as a picture that can be drawn, and that deletes it in the end. */
  readonly imageOf: (texture: WebGLTexture, size: Size) => Image
}

/** A decoded picture of a video, in a texture that holds another one later. */
interface Frame {
  readonly image: Image
  readonly texture: WebGLTexture
  /** Microseconds. */
  readonly timestamp: number
}

type Slot = Omit<Frame, 'timestamp'> & { readonly name: number; timestamp: number | undefined }

/** Enough for decoders that hold back several pictures to bring them into order. */
const ringLength = 8

/** Jumps to one and the same picture before nobody believes in it any more. */
const attempts = 3

/**
 * Packets that are under way at most. With more than a ring of them waiting, pictures are dropped as soon as they are decoded:
 * a slow decoder gets to the target sooner, and none that is still wanted has so many behind it.
 */
const longestQueue = 2 * ringLength

/** Milliseconds without news after which a decoder is asked whether it still works. */
const patience = 1000

/**
 * Reads one video from wherever it is asked to, a few pictures ahead. Packets go to the host's decoder, which puts each picture
 * into the next of a ring of textures; so many are under way that none is overwritten before it has been seen.
 */
export class VideoReader {
  /** Set when the video can't be played at all. */
  failure: Failure | undefined
  private readonly service: number
  private readonly ring: readonly Slot[]
  private decoder: TextureDecoder | undefined
  private order: PacketOrder | undefined
  private wantedTime = 0
  private goesOn = false
  private target: Picture | undefined
  /** The packet that is decoded next. Nothing until decoding has begun somewhere. */
  private next: number | undefined
  /** Times of pictures that the decoder still owes. */
  private owed: readonly number[] = []
  /** Packets with which damaged stretches begin. The picture before them stays until they are over. */
  private readonly damaged = new Set<number>()
  private isJumping = false
  private isDrained = false
  private jumps = 0
  private isClosed = false
  private shown: Slot | undefined
  private watch: ReturnType<typeof setTimeout> | undefined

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
      const texture = host.needGraphics().createTexture()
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

  /**
   * The picture to be seen at a time in seconds. Until it is there, the one before it stays. `goesOn`: the next ones will be wanted
   * soon.
   */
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
    return this.failure !== undefined || this.isSettled
  }

  close(): void {
    if (this.isClosed) return
    this.isClosed = true
    this.endWatch()
    const { host } = this.context
    this.decoder?.close()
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

  private createDecoder(): TextureDecoder {
    const textures = this.ring.map(({ name }) => name)
    return new TextureDecoder(this.context.host, this.track, this.service, textures, this.size)
  }

  private seek(time: number): void {
    this.wantedTime = time
    const { decoder, order } = this
    if (!order || !decoder || this.failure) return
    const target = order.at(time)
    if (target.index !== this.target?.index) {
      this.target = target
      this.jumps = 0
      decoder.request(target)
    }
    this.goOn()
  }

  private get isSettled(): boolean {
    const { order, target } = this
    if (!order || !target) return false
    if (this.slotOf(target)) return true
    return this.damaged.size > 0 && this.damaged.has(order.keyBefore(target).index)
  }

  /** Decodes towards the target: from where decoding stands, or from the nearest place where it can begin. */
  private goOn(): void {
    const { decoder, order, target } = this
    if (!order || !decoder || !target || this.isJumping || this.failure || this.isClosed) return
    if (!this.isSettled) {
      this.watchDecoder()
      const key = order.keyBefore(target)
      const isPassed = (next: number) => target.index < next && !this.owed.includes(target.packet.timestamp)
      if (this.next === undefined || isPassed(this.next) || key.index > this.next) {
        void this.jump(decoder, target, key)
        return
      }
    }
    while (this.mayDecode(order, target)) if (!this.decodeNext(order, target)) return
    const isAtEnd = this.next !== undefined && (this.next === order.packets.length || this.damaged.has(this.next))
    if (!isAtEnd || this.owed.length === 0 || this.isDrained) return
    // Nothing more will push out what the decoder holds back.
    this.isDrained = true
    decoder.drain()
  }

  /** A picture that comes too early would take the place of one that is still to be seen. */
  private mayDecode({ packets }: PacketOrder, target: Picture): boolean {
    const { next } = this
    if (next === undefined || next >= packets.length || this.damaged.has(next)) return false
    if (!this.goesOn && this.slotOf(target)) return false
    const isLater = (time: number | undefined) => time !== undefined && time > target.packet.timestamp
    const ahead = this.owed.filter(isLater).length + this.ring.filter((slot) => isLater(slot.timestamp)).length
    return this.owed.length < longestQueue && ahead < ringLength - 2
  }

  private async jump(decoder: TextureDecoder, target: Picture, key: Picture): Promise<void> {
    if (++this.jumps > attempts) {
      this.passOver(key)
      return
    }
    this.isJumping = true
    decoder.restart(key, target)
    await this.context.polling.until(() => !decoder.isFlushing || undefined)
    if (this.isClosed) return
    for (const slot of this.ring) if (slot !== this.shown) slot.timestamp = undefined
    this.next = key.index
    this.owed = []
    this.isJumping = false
    this.isDrained = false
    // Somebody may want another picture by now; this one is on the way to it, or else there is another jump.
    this.goOn()
  }

  /** False when decoding can't go on from here. */
  private decodeNext(order: PacketOrder, target: Picture): boolean {
    const { decoder, next } = this
    const packet = next === undefined ? undefined : order.packets[next]
    if (!decoder || next === undefined || !packet) return false
    this.next = next + 1
    this.owed = [...this.owed, packet.timestamp]
    const outcome = decoder.decode(packet)
    if (outcome === 'done') return true
    // The decoder has been made anew, or wants to begin elsewhere.
    if (outcome === 'refused') void this.jump(decoder, target, order.keyBefore(target))
    else {
      decoder.close()
      this.decoder = this.createDecoder()
      this.passOver(order.keyBefore(order.at(Math.max(...this.owed) / 1e6)))
    }
    return false
  }

  /** Goes on behind a stretch that can't be decoded. A video of which nothing can has failed. */
  private passOver(key: Picture): void {
    if (!this.track.isPlayable) {
      this.fail(new Failure(noPictures))
      return
    }
    this.damaged.add(key.index)
    this.next = undefined
    this.owed = []
    this.onFrame()
    this.goOn()
  }

  /** A decoder that has failed says so only when it gets more to decode. */
  private watchDecoder(): void {
    this.watch ??= setTimeout(() => {
      this.watch = undefined
      const { decoder, order, target } = this
      if (!decoder || !order || !target || this.isSettled || this.isJumping || this.failure || this.isClosed) return
      if (this.next !== undefined && this.next < order.packets.length) this.decodeNext(order, target)
      else void this.jump(decoder, target, order.keyBefore(target))
    }, patience)
  }

  private endWatch(): void {
    clearTimeout(this.watch)
    this.watch = undefined
  }

  private receive(count: number, isDropped: boolean, timestamp: number): void {
    if (this.isClosed || this.isJumping) return
    this.endWatch()
    this.track.isPlayable = true
    if (!isDropped) inTurn(this.ring, count - 1).timestamp = timestamp
    // Pictures come in the order in which they are seen: those before this one won't come any more.
    this.owed = this.owed.filter((owed) => owed > timestamp)
    this.goOn()
    if (timestamp === this.target?.packet.timestamp) this.onFrame()
  }

  private slotOf(picture: Picture | undefined): Slot | undefined {
    return picture && this.ring.find(({ timestamp }) => timestamp === picture.packet.timestamp)
  }

  private latestBefore(picture: Picture | undefined): Slot | undefined {
    const end = picture?.packet.timestamp ?? Number.NEGATIVE_INFINITY
    const timeOf = ({ timestamp = Number.POSITIVE_INFINITY }: Slot) => timestamp
    return this.ring.filter((slot) => timeOf(slot) <= end).toSorted((a, b) => timeOf(b) - timeOf(a))[0]
  }

  private fail(failure: Failure): void {
    if (this.isClosed) return
    this.failure = failure
    this.onFrame()
  }
}
