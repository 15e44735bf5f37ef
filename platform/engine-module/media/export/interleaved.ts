import type { Stereo } from '../sound/Mixer'

/** The samples of all channels in turn, kept within full scale. One channel hears both sides. */
export function interleaved({ left, right }: Stereo, channels: number): Float32Array<ArrayBuffer> {
  const samples = new Float32Array(left.length * channels)
  const kept = (value: number) => Math.max(-1, Math.min(1, value))
  for (let frame = 0; frame < left.length; frame++) {
    const [first, second] = [left[frame]!, right[frame]!]
    if (channels === 1) samples[frame] = kept((first + second) / 2)
    else {
      samples[frame * channels] = kept(first)
      samples[frame * channels + 1] = kept(second)
    }
  }
  return samples
}
