import { createRequire } from 'node:module'
import type { H264MP4Encoder } from 'h264-mp4-encoder'
import type { Size } from '../pictures'

export const framesPerSecond = 24

/** Its exports are made as it runs, so that only `require` finds them. */
const library = () => createRequire(import.meta.url)('h264-mp4-encoder') as typeof import('h264-mp4-encoder')

/** Writes pictures, four bytes a pixel, as a film that browsers play. */
export class FilmWriter {
  private isFinal = false

  private constructor(private readonly encoder: H264MP4Encoder) {}

  static async start({ width, height }: Size): Promise<FilmWriter> {
    const encoder = await library().createH264MP4Encoder()
    Object.assign(encoder, {
      width,
      height,
      frameRate: framesPerSecond,
      groupOfPictures: framesPerSecond,
      quantizationParameter: 26,
      speed: 10,
    })
    encoder.initialize()
    return new FilmWriter(encoder)
  }

  add(pixels: Uint8Array): void {
    this.encoder.addFrameRgba(pixels)
  }

  finish(): Uint8Array {
    this.finalize()
    return this.encoder.FS.readFile(this.encoder.outputFilename)
  }

  /** Frees the encoder's memory. It has to end its film first, also one that nobody wants any more. */
  delete(): void {
    if (!this.isFinal) this.finalize()
    this.encoder.delete()
  }

  private finalize(): void {
    this.isFinal = true
    this.encoder.finalize()
  }
}
