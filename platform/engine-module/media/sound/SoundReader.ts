/** Reads the samples of one sound, a little at a time and mostly one part after the other. */
export interface SoundReader {
  /** Frames in a second. */
  readonly sampleRate: number
  /** Whether nothing at all could be decoded. */
  readonly isMute: boolean
  /**
   * Fills both sides with the frames from a place on, counted from the beginning of the medium; silence before it and behind its
   * end. False while some of them are still to be decoded: ask again.
   */
  read(from: number, left: Float32Array, right: Float32Array): boolean
  close(): void
}
