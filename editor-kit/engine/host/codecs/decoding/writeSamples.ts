import { sharesOnSide } from 'editor-kit/module'
import type { ModuleLink } from '../../ModuleLink'

/** Two rings of floats in the module's memory from which the engine takes its sound. */
export interface SampleRings {
  /** Addresses in bytes. */
  readonly left: number
  readonly right: number
  /** Frames in each. */
  readonly length: number
}

/**
 * Writes a decoded block behind the frames written before it and answers how many frames it had. Of a block longer than the
 * rings only the end is kept.
 */
export function writeSamples(link: ModuleLink, rings: SampleRings, block: AudioData, writtenFrames: number): number {
  const { numberOfFrames: frames, numberOfChannels } = block
  const left = sideOf(block, 0)
  const right = numberOfChannels > 1 ? sideOf(block, 1) : left
  if (!left || !right) {
    console.error('Unsupported audio format:', block.format)
    return 0
  }
  const skipped = Math.max(0, frames - rings.length)
  const start = (writtenFrames + skipped) % rings.length
  const { floats } = link.module
  const write = (address: number, samples: Float32Array) => {
    const ring = floats.subarray(address / 4, address / 4 + rings.length)
    const beforeEnd = samples.subarray(skipped, skipped + rings.length - start)
    ring.set(beforeEnd, start)
    ring.set(samples.subarray(skipped + beforeEnd.length), 0)
  }
  write(rings.left, left)
  write(rings.right, right)
  return frames
}

function sideOf(block: AudioData, side: 0 | 1): Float32Array | undefined {
  const heard = sharesOnSide(block.numberOfChannels, side).flatMap((share, channel) =>
    share > 0 ? [{ share, samples: readChannel(block, channel) }] : [],
  )
  const [first, ...others] = heard
  if (others.length === 0) return first?.samples
  return first?.samples?.map((value, frame) =>
    others.reduce((sum, { samples, share }) => sum + (samples?.[frame] ?? 0) * share, value * first.share),
  )
}

/** What web views deliver, with the number that is full scale. Sounds that lose nothing in their file come in the longest. */
const samples: Readonly<
  Record<string, readonly [typeof Float32Array | typeof Int16Array | typeof Int32Array, number]>
> = {
  f32: [Float32Array, 1],
  s16: [Int16Array, 2 ** 15],
  s32: [Int32Array, 2 ** 31],
}

/** The channel as floats at full scale 1; nothing for other formats. */
function readChannel(block: AudioData, channel: number): Float32Array | undefined {
  const { format, numberOfFrames: frames, numberOfChannels: channels } = block
  const [sample = '', layout] = (format ?? '').split('-')
  const known = samples[sample]
  if (!known) return undefined
  const [Samples, scale] = known
  const isPlanar = layout === 'planar'
  const source = new Samples(isPlanar ? frames : frames * channels)
  block.copyTo(source, { planeIndex: isPlanar ? channel : 0 })
  if (isPlanar && source instanceof Float32Array) return source
  return Float32Array.from({ length: frames }, (_, frame) => {
    return source[isPlanar ? frame : frame * channels + channel]! / scale
  })
}
