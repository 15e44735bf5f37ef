import type { Host } from '../../module/Host'
import { asFailure, Failure } from '../../native/Failure'
import { codecCodes, takeAnswer } from '../codecAnswer'
import type { Packet, SoundTrack } from '../medium/Medium'
import type { SoundReader } from './SoundReader'

/** Frames in each of the two rings: more than a second. */
const ringLength = 65_536

/** Packets before the one that is wanted first: decoders need a few to find their way. */
const leadPackets = 2

/** Milliseconds without news after which the last packets have given all that they had. */
const patience = 200

/** Has the host decode a sound into two rings of the exchange memory, and reads it from there. */
export class DecodedReader implements SoundReader {
  failure: Failure | undefined
  private packets: readonly Packet[] | undefined
  private decoder = 0
  private readonly left: number
  private readonly right: number
  /** The packet that is decoded next. */
  private next = 0
  /** Where the first frame in the rings lies in the medium. */
  private origin = 0
  private isStarted = false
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
    if (this.failure) {
      left.fill(0)
      right.fill(0)
      return true
    }
    const { packets } = this
    if (!packets || this.host.call('importAudioDecoderFlushing', this.decoder)) return false
    const first = Math.max(0, from)
    if (!this.isWithinReach(packets, first)) {
      this.restart(packets, first)
      return false
    }
    this.decodeUpTo(packets, first + ringLength / 2)
    if (this.failure) return this.read(from, left, right)
    const written = this.host.call('importAudioDecoderWrittenFrames', this.decoder)!
    if (this.origin + written < from + left.length && !this.isOver(packets, written)) return false
    this.copy(this.left, from, left, written)
    this.copy(this.right, from, right, written)
    return true
  }

  close(): void {
    if (this.isClosed) return
    this.isClosed = true
    if (this.decoder) this.host.call('importCloseAudioDecoder', this.decoder)
    this.host.memory.release(this.left)
    this.host.memory.release(this.right)
  }

  private async open(): Promise<void> {
    try {
      const packets = await this.track.packets()
      if (this.isClosed) return
      if (!this.left || !this.right) throw new Failure('There is not enough memory for the sound.')
      this.decoder = this.createDecoder()
      this.packets = packets
    } catch (error) {
      this.failure = asFailure(error)
    }
  }

  private createDecoder(): number {
    const { host, left, right } = this
    const { codec, sampleRate, channels, description } = this.track
    const answer = host.memory.lendText(codec, (...name) =>
      host.memory.lend(description, (address, length) =>
        host.call('importCreateAudioDecoder', ...name, sampleRate, channels, address, length, left, right, ringLength),
      ),
    )
    const { value, error } = takeAnswer(host, answer)
    if (!value) throw new Failure(`The sound cannot be played: ${error}`)
    return value
  }

  private isWithinReach(packets: readonly Packet[], from: number): boolean {
    if (!this.isStarted) return false
    const written = this.host.call('importAudioDecoderWrittenFrames', this.decoder)!
    const isKept = from >= this.origin + Math.max(0, written - ringLength)
    return isKept && from <= this.startOf(packets, this.next) + ringLength
  }

  /** Begins to decode somewhere else. */
  private restart(packets: readonly Packet[], from: number): void {
    const wanted = packets.findLastIndex((_, index) => this.startOf(packets, index) <= from)
    this.next = Math.max(0, wanted - leadPackets)
    this.origin = this.startOf(packets, this.next)
    this.host.call('importFlushAudioDecoder', this.decoder, 0)
    this.isStarted = true
    this.writtenBefore = 0
    this.heardAt = performance.now()
  }

  private decodeUpTo(packets: readonly Packet[], end: number): void {
    const { host } = this
    for (; this.next < packets.length && this.startOf(packets, this.next) < end; this.next++) {
      const { data, timestamp, duration, isKey } = packets[this.next]!
      const answer = host.memory.lend(data, (...bytes) =>
        host.call('importDecodeAudioChunk', this.decoder, isKey, timestamp, duration, ...bytes),
      )
      const { value, error } = takeAnswer(host, answer)
      if (value !== codecCodes.done) {
        this.failure = new Failure(`The sound cannot be played: ${error}`)
        return
      }
    }
  }

  /** Whether nothing more will come, since the medium has ended or its last packets hold less than they promise. */
  private isOver(packets: readonly Packet[], written: number): boolean {
    const now = performance.now()
    if (written !== this.writtenBefore || this.host.call('importAudioDecoderQueueSize', this.decoder)! > 0) {
      this.writtenBefore = written
      this.heardAt = now
    }
    return this.next >= packets.length && now - this.heardAt > patience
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
