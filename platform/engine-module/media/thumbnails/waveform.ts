/*
 * Mixes the wanted time in blocks at a low sample rate and keeps the largest absolute value that
 * falls into each peak. Peaks are reported in chunks while mixing goes on, each chunk once and in
 * order, as soon as all its frames have been seen. The mixer belongs to this one call and is
 * closed however it ends.
 */
import type { AudioThumbnail } from 'editor-kit/module'
import type { Engine } from '../../Engine'
import { Mixer } from '../sound/Mixer'
import type { Voice } from '../sound/voices'

/** Frames in a second: the loudest ones are found among fewer, too. */
const sampleRate = 12_000

/** Frames that are mixed at once. */
const blockFrames = 4096

interface WaveformOptions {
  readonly begin: number
  readonly end: number
  /** Peaks over the whole time, and in one report. */
  readonly peaks: number
  readonly peaksPerChunk: number
  readonly channels: number
}

/** How loud something is over time. Peaks of several channels take turns. */
export async function readWaveform(
  engine: Engine,
  voices: () => readonly Voice[],
  { begin, end, peaks, peaksPerChunk, channels }: WaveformOptions,
  report: (chunk: AudioThumbnail) => void,
  signal: AbortSignal,
): Promise<void> {
  const mixer = new Mixer(engine, sampleRate, voices)
  // May be a fraction: 10 seconds in 100 peaks make 1200 frames for each. At least one frame keeps
  // very short times from leaving peaks empty.
  const framesInPeak = Math.max(1, ((end - begin) * sampleRate) / peaks)
  const found = new Float32Array(peaks * channels)
  let reported = 0
  const tell = (complete: number) => {
    for (; reported < complete; reported += peaksPerChunk) {
      // The last chunk may be shorter: 100 peaks in chunks of 30 end with one of 10.
      const sampleData = found.slice(reported * channels, Math.min(peaks, reported + peaksPerChunk) * channels)
      report({ chunkIndex: reported / peaksPerChunk, sampleData })
    }
  }
  try {
    const frames = Math.ceil(framesInPeak * peaks)
    for (let first = 0; first < frames; first += blockFrames) {
      const sound = await engine.resources.polling.until(() => mixer.mix(begin + first / sampleRate, blockFrames))
      signal.throwIfAborted()
      for (let index = 0; index < blockFrames; index++) {
        const peak = Math.floor((first + index) / framesInPeak)
        // The last block usually reaches beyond the last peak.
        if (peak >= peaks) break
        const sides =
          channels > 1 ? [sound.left[index]!, sound.right[index]!] : [(sound.left[index]! + sound.right[index]!) / 2]
        for (const [channel, value] of sides.entries()) {
          const place = peak * channels + channel
          found[place] = Math.max(found[place]!, Math.min(1, Math.abs(value)))
        }
      }
      // A peak that goes on in the next block doesn't count yet. With 1200 frames in a peak, the
      // first block completes 3; in chunks of 2, only the first 2 are told.
      const complete = Math.floor((first + blockFrames) / framesInPeak)
      tell(Math.floor(Math.min(complete, peaks) / peaksPerChunk) * peaksPerChunk)
    }
    tell(peaks)
  } finally {
    mixer.close()
  }
}
