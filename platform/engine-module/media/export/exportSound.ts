/*
 * Turns the sound of a block into an MP4 file, a WAV file or bare samples. Once the resources are
 * ready, one path feeds a `Soundtrack`, whose encoder fills a `MovieFile`, while the other mixes
 * straight into memory. Both wait through `steps` for sound that is still to be decoded, and each
 * look at it first checks the signal, so that an abort also ends a wait.
 */
import type { MediaProgress, NativeAudioExportOptions } from 'editor-kit/module'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import { Failure } from '../../native/Failure'
import { Mixer } from '../sound/Mixer'
import { voicesFor } from '../sound/voices'
import { interleaved } from './interleaved'
import { MovieFile } from './MovieFile'
import { type MediaStretch, Soundtrack, soundFormat } from './Soundtrack'
import type { Steps } from './Steps'
import { WavFile } from './wav'

/** Blocks that may wait for the encoder. */
const longestBacklog = 10

/** Frames that are mixed at once where nothing is encoded. */
const blockFrames = 4096

/** Writes what a block sounds like. */
export async function exportSound(
  engine: Engine,
  steps: Steps,
  block: Block,
  stretch: MediaStretch,
  type: string,
  options: NativeAudioExportOptions,
  report: MediaProgress,
  signal: AbortSignal,
): Promise<Uint8Array> {
  if (type !== 'audio/wav' && type !== 'audio/mp4') throw new Failure(`This engine cannot export "${type}".`)
  await engine.resourcesReady(block)
  signal.throwIfAborted()
  // `skipEncoding` outweighs the type: even 'audio/mp4' then gives plain 32-bit floats without a
  // header.
  if (options.skipEncoding || type === 'audio/wav')
    return writeSamples(engine, steps, block, stretch, options, report, signal)

  const format = await soundFormat(engine, options)
  const file = await MovieFile.start({ duration: stretch.duration, sound: format })
  const track: Soundtrack = new Soundtrack(engine, block, stretch, format, file, () =>
    report(track.rendered, track.encoded, track.total),
  )
  try {
    for (let next = 1; next <= track.total; next++) {
      // One second at 48000 Hz in chunks of 1024 frames makes 46.875, so 47 blocks. Each step is
      // then 1/47 s, slightly less than a chunk, and `encodeUpTo` rounds it up to one more block.
      const time = (next * stretch.duration) / track.total
      await steps.until(() => {
        signal.throwIfAborted()
        // The backlog is checked first, so nothing more is mixed while ten blocks are still with
        // the encoder.
        return track.rendered - track.encoded < longestBacklog && track.encodeUpTo(time)
      })
      report(track.rendered, track.encoded, track.total)
    }
    track.finish()
    await steps.until(() => {
      signal.throwIfAborted()
      return track.isOver
    })
    return await file.finish()
  } catch (error) {
    file.cancel()
    throw error
  } finally {
    track.close()
  }
}

async function writeSamples(
  engine: Engine,
  steps: Steps,
  block: Block,
  { offset, duration }: MediaStretch,
  { numberOfChannels, sampleRate, skipEncoding }: NativeAudioExportOptions,
  report: MediaProgress,
  signal: AbortSignal,
): Promise<Uint8Array> {
  const frames = Math.round(duration * sampleRate)
  const total = Math.ceil(frames / blockFrames)
  const samples = new Float32Array(skipEncoding ? frames * numberOfChannels : 0)
  const file = new WavFile(skipEncoding ? 0 : frames, sampleRate, numberOfChannels)
  const mixer = new Mixer(engine, sampleRate, () => voicesFor(engine, block))
  try {
    for (let index = 0; index < total; index++) {
      const first = index * blockFrames
      // The last block takes what is left: 10000 frames make blocks of 4096, 4096 and 1808.
      const count = Math.min(blockFrames, frames - first)
      const sound = await steps.until(() => {
        signal.throwIfAborted()
        return mixer.mix(offset + first / sampleRate, count)
      })
      const mixed = interleaved(sound, numberOfChannels)
      if (skipEncoding) samples.set(mixed, first * numberOfChannels)
      else file.add(mixed)
      report(index + 1, index + 1, total)
    }
    return skipEncoding ? new Uint8Array(samples.buffer) : file.bytes
  } finally {
    mixer.close()
  }
}
