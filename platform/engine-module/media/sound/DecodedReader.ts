import type { Host } from '../../module/Host'
import { codecCodes, takeAnswer } from '../codecAnswer'
import type { Packet, SoundTrack } from '../medium/Medium'
import type { SoundReader } from './SoundReader'

/** Frames in each of the two rings: more than two seconds. */
const ringLength = 2 ** 17

/** How far decoding is ahead, since a busy window gets few packets decoded. The rest of the rings has been heard already. */
const aheadFrames = (ringLength * 3) / 4

/** Packets before the one that is wanted first: decoders need a few to find their way. */
const leadPackets = 2

/** Milliseconds without news after which a decoder has given all that it had. */
const patience = 200

/** Has the host decode a sound into two rings of the exchange memory, and reads it from there. What can't be decoded is silent. */
export class DecodedReader implements SoundReader {
  isMute = false
  private packets: readonly Packet[] | undefined
  /** 0 until decoding has begun somewhere. */
  private decoder = 0
  private hasFailed = false
  private readonly left: number
  private readonly right: number
  /** The packet that is decoded next. */
  private next = 0
  /** Where the first frame in the rings lies in the medium. */
  private origin = 0
  private writtenBefore = 0
  private heardAt = 0
  private isClosed = false

  constructor(
    private readonly host: Host,
    private readonly track: SoundTrack,
    onReady: () => void,
  ) {
    const { memory } = host
    this.left = memory.allocate(ringLength * 4)
    this.right = memory.allocate(ringLength * 4)
    void this.open().then(onReady)
  }

  get sampleRate(): number {
    return this.track.sampleRate
  }

  read(from: number, left: Float32Array, right: Float32Array): boolean {
    const { packets } = this
    if (!packets) return false
    const first = Math.max(0, from)
    if (packets.length > 0 && !this.isWithinReach(packets, first)) this.restart(packets, first)
    while (this.next < packets.length && this.startOf(packets, this.next) < first + aheadFrames)
      this.decodeNext(packets)
    const written = this.writtenFrames
    if (this.origin + written < from + left.length) {
      if (!this.hasFailed && !this.isOver(packets, written)) return false
      this.isMute = written === 0
    }
    this.copy(this.left, from, left, written)
    this.copy(this.right, from, right, written)
    return true
  }

  close(): void {
    if (this.isClosed) return
    this.isClosed = true
    this.closeDecoder()
    this.host.memory.release(this.left)
    this.host.memory.release(this.right)
  }

  private async open(): Promise<void> {
    const packets = await this.track.packets().catch(() => [])
    const hasRings = this.left > 0 && this.right > 0
    this.packets = hasRings ? packets : []
    this.hasFailed = this.packets.length === 0
  }

  private get writtenFrames(): number {
    return this.decoder ? this.host.need('importAudioDecoderWrittenFrames', this.decoder) : 0
  }

  private isWithinReach(packets: readonly Packet[], from: number): boolean {
    const isKept = from >= this.origin + Math.max(0, this.writtenFrames - ringLength)
    return this.decoder > 0 && isKept && from <= this.startOf(packets, this.next) + ringLength
  }

  /** Begins somewhere else, with a new decoder: the present one would finish all that it has been given. */
  private restart(packets: readonly Packet[], from: number): void {
    const wanted = packets.findLastIndex((_, index) => this.startOf(packets, index) <= from)
    this.next = Math.max(0, wanted - leadPackets)
    this.origin = this.startOf(packets, this.next)
    this.closeDecoder()
    this.decoder = this.createDecoder()
    this.hasFailed = this.decoder === 0
    this.writtenBefore = 0
    this.heardAt = performance.now()
  }

  /** 0 when the host refuses. */
  private createDecoder(): number {
    const { host, left, right } = this
    const { codec, sampleRate, channels, description } = this.track
    const answer = host.memory.lendText(codec, (...name) =>
      host.memory.lend(description, (address, length) =>
        host.call('importCreateAudioDecoder', ...name, sampleRate, channels, address, length, left, right, ringLength),
      ),
    )
    return takeAnswer(host, answer).value
  }

  private closeDecoder(): void {
    if (this.decoder) this.host.call('importCloseAudioDecoder', this.decoder)
    this.decoder = 0
  }

  private decodeNext(packets: readonly Packet[]): void {
    const { decoder, host } = this
    const { data, timestamp, duration, isKey } = packets[this.next++]!
    const answer = host.memory.lend(data, (...bytes) =>
      host.call('importDecodeAudioChunk', decoder, isKey, timestamp, duration, ...bytes),
    )
    if (takeAnswer(host, answer).value === codecCodes.done) return
    this.hasFailed = true
    this.next = packets.length
  }

  /** Whether nothing more comes: the medium has ended, or its decoder has failed. */
  private isOver(packets: readonly Packet[], written: number): boolean {
    const now = performance.now()
    if (written !== this.writtenBefore || this.host.need('importAudioDecoderQueueSize', this.decoder) > 0) {
      this.writtenBefore = written
      this.heardAt = now
    }
    if (now - this.heardAt <= patience) return false
    if (this.next >= packets.length) return true
    // A decoder that has failed says so only when it gets more.
    this.decodeNext(packets)
    return this.hasFailed
  }

  private copy(ring: number, from: number, target: Float32Array, written: number): void {
    const samples = this.host.memory.floats.subarray(ring / 4, ring / 4 + ringLength)
    for (let index = 0; index < target.length; index++) {
      const place = from + index - this.origin
      target[index] = place >= 0 && place < written ? samples[place % ringLength]! : 0
    }
  }

  private startOf(packets: readonly Packet[], index: number): number {
    const packet = packets[index] ?? packets.at(-1)
    const time = packet ? packet.timestamp + (packets[index] ? 0 : packet.duration) : 0
    return Math.round((time * this.sampleRate) / 1e6)
  }
}
