/*
 * Each probe checks that the classes exist, asks whether a configuration is supported, then feeds
 * a codec generated or embedded media inside `runProbe`. The first output settles it as supported;
 * a refusal, codec error, exception or deadline settles it as unsupported. Later results change
 * nothing, since `runProbe` keeps the first one. Cleanups close the codec as soon as the outcome
 * is known.
 */
import type { RunClock } from '../clock/RunClock'
import { type AudioCodecKey, audioEncodeConfigs, type VideoCodecKey, videoEncodeConfigs } from './codecs'
import { videoDecodeCandidates, videoDecodeSamples } from './decodeSamples'
import { type ProbeResult, runProbe, supported, unsupported } from './runProbe'

/** Codecs that only claim to work are common, so each probe pushes a little real material through. */

const missing = (...classes: string[]) => classes.some((name) => !(name in globalThis))

export async function probeAudioEncode(key: AudioCodecKey, clock: RunClock): Promise<ProbeResult> {
  if (missing('AudioEncoder', 'AudioData')) return unsupported('no audio encoder')
  const config = audioEncodeConfigs[key]
  return runProbe(clock, async (finishProbe, addCleanup) => {
    const { supported: claimed } = await AudioEncoder.isConfigSupported(config)
    if (!claimed) return finishProbe(unsupported('configuration refused'))
    const encoder = new AudioEncoder({
      output: () => finishProbe(supported),
      error: (error) => finishProbe(unsupported(error.message)),
    })
    // If the deadline passed during the wait above, this closes the encoder at once; `configure`
    // then throws, which no longer changes the result.
    addCleanup(() => close(encoder))
    encoder.configure(config)
    const numberOfFrames = 1024
    const data = twoTones(numberOfFrames)
    const { sampleRate, numberOfChannels } = config
    for (let block = 0; block < 10; block++) {
      // In microseconds: at 48 kHz block 1 starts at 1024 / 48,000 s, about 21,333.
      const timestamp = ((block * numberOfFrames) / sampleRate) * 1_000_000
      const samples = new AudioData({ format: 'f32', sampleRate, numberOfChannels, numberOfFrames, timestamp, data })
      encoder.encode(samples)
      samples.close()
    }
    // Pushes out what the encoder holds back. If even this brings no output, the probe stays open
    // until its deadline and counts as timed out.
    await encoder.flush()
  })
}

/** A tone for each channel, interleaved. */
function twoTones(frames: number): Float32Array<ArrayBuffer> {
  const samples = new Float32Array(frames * 2)
  for (let frame = 0; frame < frames; frame++) {
    // The channels get 440 and 444 whole periods in a block, so the same block can follow itself
    // without a jump.
    samples[frame * 2] = Math.sin((880 * Math.PI * frame) / frames)
    samples[frame * 2 + 1] = Math.sin((888 * Math.PI * frame) / frames)
  }
  return samples
}

export async function probeVideoEncode(key: VideoCodecKey, clock: RunClock): Promise<ProbeResult> {
  if (missing('VideoEncoder', 'VideoFrame')) return unsupported('no video encoder')
  const config = videoEncodeConfigs[key]
  return runProbe(clock, async (finishProbe, addCleanup) => {
    const { supported: claimed } = await VideoEncoder.isConfigSupported(config)
    if (!claimed) return finishProbe(unsupported('configuration refused'))
    const encoder = new VideoEncoder({
      output: () => finishProbe(supported),
      error: (error) => finishProbe(unsupported(error.message)),
    })
    addCleanup(() => close(encoder))
    const size = { width: 640, height: 480 }
    // Support was asked for at 1920 by 1080, but the trial runs at 640 by 480: `size` comes last
    // in the spread and wins.
    encoder.configure({ ...config, ...size })
    const black = new Uint8Array(size.width * size.height * 4)
    // At 30 frames a second this is about 33,333 microseconds, so the last of the 8 frames starts
    // near 233,333.
    const duration = 1_000_000 / config.framerate
    for (let count = 0; count < 8; count++) {
      const frame = new VideoFrame(black, {
        format: 'RGBA',
        codedWidth: size.width,
        codedHeight: size.height,
        timestamp: count * duration,
        duration,
      })
      encoder.encode(frame, { keyFrame: true })
      frame.close()
    }
    await encoder.flush()
  })
}

export async function probeVideoDecode(key: VideoCodecKey, clock: RunClock): Promise<ProbeResult> {
  if (missing('VideoDecoder', 'EncodedVideoChunk')) return unsupported('no video decoder')
  return runProbe(clock, async (finishProbe, addCleanup) => {
    // The candidates only decide whether to go on; the decoder is configured with the sample's own
    // codec string.
    if (!(await anyDecoderFor(videoDecodeCandidates[key]))) return finishProbe(unsupported('configuration refused'))
    const decoder = new VideoDecoder({
      output(frame) {
        // An unclosed frame would hold on to the decoder's memory.
        frame.close()
        finishProbe(supported)
      },
      error: (error) => finishProbe(unsupported(error.message)),
    })
    addCleanup(() => close(decoder))
    const { codec, keyFrame } = videoDecodeSamples[key]
    decoder.configure({ codec, codedWidth: 128, codedHeight: 128 })
    const data = Uint8Array.from(atob(keyFrame), (character) => character.charCodeAt(0))
    decoder.decode(new EncodedVideoChunk({ type: 'key', timestamp: 0, data }))
    // Some decoders refuse to flush after a single frame and still deliver it.
    await decoder.flush().catch(() => {})
  })
}

async function anyDecoderFor(candidates: readonly VideoDecoderConfig[]): Promise<boolean> {
  for (const candidate of candidates) {
    if ((await VideoDecoder.isConfigSupported(candidate)).supported) return true
  }
  return false
}

function close(codec: { readonly state: CodecState; close(): void }): void {
  // Closing twice throws, and a codec that reported an error is already closed.
  if (codec.state !== 'closed') codec.close()
}
