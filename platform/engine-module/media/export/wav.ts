/**
 * Builds a WAV file in a single buffer whose size is fixed at the start. The constructor writes
 * the header for the full length, and `add` then continues where the last call stopped. Blocks
 * must therefore come in order and not exceed the announced frames.
 */
const headerBytes = 44

/** A WAV file of 16 bits, filled from the beginning. */
export class WavFile {
  readonly bytes: Uint8Array<ArrayBuffer>
  private readonly samples: Int16Array
  private filled = 0

  constructor(frames: number, sampleRate: number, channels: number) {
    const count = frames * channels
    this.bytes = new Uint8Array(headerBytes + count * 2)
    this.samples = new Int16Array(this.bytes.buffer, headerBytes, count)
    const view = new DataView(this.bytes.buffer)
    const write = (at: number, text: string) => {
      for (let index = 0; index < text.length; index++) this.bytes[at + index] = text.charCodeAt(index)
    }
    write(0, 'RIFF')
    view.setUint32(4, this.bytes.length - 8, true)
    write(8, 'WAVEfmt ')
    view.setUint32(16, 16, true)
    view.setUint16(20, 1, true)
    view.setUint16(22, channels, true)
    view.setUint32(24, sampleRate, true)
    view.setUint32(28, sampleRate * channels * 2, true)
    view.setUint16(32, channels * 2, true)
    view.setUint16(34, 16, true)
    write(36, 'data')
    view.setUint32(40, count * 2, true)
  }

  add(samples: Float32Array): void {
    // Expects values from -1 to 1, which become -32767 to 32767; larger ones would wrap around.
    for (const sample of samples) this.samples[this.filled++] = Math.round(sample * 32_767)
  }
}
