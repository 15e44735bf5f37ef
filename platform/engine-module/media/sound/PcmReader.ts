/*
 * Reads uncompressed sound straight from the packets of a track, from whatever frame is asked for.
 * A table tells by codec how one sample becomes a number; the reader gets the packets once, looks
 * up the one that holds the wanted frame and mixes its channels down to left and right. Until the
 * packets have arrived, read answers false and has to be called again.
 */
import { ownValue } from 'basics/records'
import { sharesOnSide } from 'editor-kit/module'
import type { Packet, SoundTrack } from '../medium/Medium'
import type { SoundReader } from './SoundReader'

interface PcmFormat {
  readonly bytes: number
  /** At full scale 1. */
  read(data: DataView, at: number): number
}

const integer = (bits: 16 | 32, isLittle: boolean): PcmFormat => ({
  bytes: bits / 8,
  // 16 bits reach from -32768 / 32768 = -1 to 32767 / 32768, just below 1.
  read: (data, at) => data[`getInt${bits}`](at, isLittle) / 2 ** (bits - 1),
})
const float = (bits: 32 | 64, isLittle: boolean): PcmFormat => ({
  bytes: bits / 8,
  read: (data, at) => data[`getFloat${bits}`](at, isLittle),
})
const integer24 = (isLittle: boolean): PcmFormat => ({
  bytes: 3,
  read: (data, at) => {
    const [high, low] = isLittle ? [at + 2, at] : [at, at + 2]
    // Only the high byte is read with its sign, which the shift keeps: 0x80, 0, 0 from high to low
    // gives -8388608 / 2 ** 23 = -1.
    return ((data.getInt8(high) << 16) | (data.getUint8(at + 1) << 8) | data.getUint8(low)) / 2 ** 23
  },
})

/** Samples that are written out need no decoder. */
const formats: Readonly<Record<string, PcmFormat>> = {
  'pcm-u8': { bytes: 1, read: (data, at) => (data.getUint8(at) - 128) / 128 },
  'pcm-s8': { bytes: 1, read: (data, at) => data.getInt8(at) / 128 },
  'pcm-s16': integer(16, true),
  'pcm-s16be': integer(16, false),
  'pcm-s24': integer24(true),
  'pcm-s24be': integer24(false),
  'pcm-s32': integer(32, true),
  'pcm-s32be': integer(32, false),
  'pcm-f32': float(32, true),
  'pcm-f32be': float(32, false),
  'pcm-f64': float(64, true),
  'pcm-f64be': float(64, false),
}

export const pcmFormatOf = ({ codec }: SoundTrack): PcmFormat | undefined => ownValue(formats, codec)

export class PcmReader implements SoundReader {
  /**
   * Stays false even when the packets could not be read: that is plain silence here.
   */
  readonly isMute = false
  private packets: readonly Packet[] | undefined
  private place = 0

  constructor(
    private readonly track: SoundTrack,
    private readonly format: PcmFormat,
    onReady: () => void,
  ) {
    const open = async () => {
      // What can't be read is silent.
      this.packets = await track.packets().catch(() => [])
      onReady()
    }
    void open()
  }

  get sampleRate(): number {
    return this.track.sampleRate
  }

  read(from: number, left: Float32Array, right: Float32Array): boolean {
    const { packets } = this
    if (!packets) return false
    const { channels } = this.track
    const [onLeft, onRight] = [sharesOnSide(channels, 0), sharesOnSide(channels, 1)]
    const frameBytes = this.format.bytes * channels
    // The loop skips places before the beginning and stops after the end, so these must hold zeros
    // already.
    left.fill(0)
    right.fill(0)
    // With from at -1, place 0 stays silent and filling begins at place 1.
    for (let filled = Math.max(0, -from); filled < left.length; ) {
      const packet = this.packetAt(packets, from + filled)
      if (!packet) return true
      const { data } = packet
      const view = new DataView(data.buffer, data.byteOffset, data.byteLength)
      const frames = Math.floor(data.length / frameBytes)
      let frame = from + filled - this.startOf(packet)
      for (; frame < frames && filled < left.length; frame++, filled++) {
        left[filled] = this.mixed(view, frame * frameBytes, onLeft)
        right[filled] = this.mixed(view, frame * frameBytes, onRight)
      }
    }
    return true
  }

  close(): void {}

  /**
   * Here frame is an offset in bytes. Channels are interleaved: in 16-bit stereo, frame 10 begins
   * at byte 40 and its second channel at 42.
   */
  private mixed(view: DataView, frame: number, shares: readonly number[]): number {
    let sum = 0
    for (const [channel, share] of shares.entries())
      if (share > 0) sum += share * this.format.read(view, frame + channel * this.format.bytes)
    return sum
  }

  private startOf({ timestamp }: Packet): number {
    // Timestamps are whole microseconds, so rounding finds the exact frame again: 21333 at 48000
    // Hz is 1023.98, thus 1024.
    return Math.round((timestamp * this.sampleRate) / 1e6)
  }

  /** Mostly the one that was asked for last, or the next. */
  private packetAt(packets: readonly Packet[], frame: number): Packet | undefined {
    const isLater = (packet: Packet | undefined) => packet !== undefined && this.startOf(packet) > frame
    // Goes back and then on to the last packet that starts no later than the frame, which needs
    // packets in order of time.
    while (this.place > 0 && isLater(packets[this.place])) this.place--
    while (this.place < packets.length - 1 && !isLater(packets[this.place + 1])) this.place++
    const packet = packets[this.place]
    const frames = packet ? Math.floor(packet.data.length / (this.format.bytes * this.track.channels)) : 0
    return packet && frame < this.startOf(packet) + frames ? packet : undefined
  }
}
