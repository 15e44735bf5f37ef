/*
 * Copies the pictures of a finished MP4 into a new one, packet by packet and without encoding them
 * again, and puts a mono FLAC track beside them, made from samples between -1 and 1. Both tracks
 * are added before the output starts, and packets can only follow after that. The target has its
 * buffer once the output is finalized.
 */
import {
  BufferSource,
  BufferTarget,
  EncodedAudioPacketSource,
  EncodedPacket,
  EncodedPacketSink,
  EncodedVideoPacketSource,
  Input,
  MP4,
  Mp4OutputFormat,
  Output,
} from 'mediabunny'
import { blockSize, flacFrame, flacHeader, sampleRate } from './flac'

/** Puts sound to a silent film. */
export async function withSound(film: Uint8Array, sound: Float32Array): Promise<Uint8Array> {
  const pictures = await new Input({ source: new BufferSource(film), formats: [MP4] }).getPrimaryVideoTrack()
  const decoderConfig = await pictures?.getDecoderConfig()
  if (!pictures || !decoderConfig) throw new Error('The film has no pictures.')
  const target = new BufferTarget()
  const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target })
  const video = new EncodedVideoPacketSource('avc')
  const audio = new EncodedAudioPacketSource('flac')
  output.addVideoTrack(video)
  output.addAudioTrack(audio)
  await output.start()

  for await (const packet of new EncodedPacketSink(pictures).packets()) await video.add(packet, { decoderConfig })
  const audioFacts = {
    decoderConfig: { codec: 'flac', sampleRate, numberOfChannels: 1, description: flacHeader(sound.length) },
  }
  // The last block may be shorter: two seconds are 48,000 samples, so eleven full frames and one
  // of 2,944. Eight seconds take 47 frames, within the 128 that the one-byte index allows.
  for (let start = 0, index = 0; start < sound.length; start += blockSize, index++) {
    const block = sound.subarray(start, start + blockSize)
    const packet = new EncodedPacket(flacFrame(block, index), 'key', start / sampleRate, block.length / sampleRate)
    await audio.add(packet, audioFacts)
  }
  await output.finalize()
  // biome-ignore lint/style/noNonNullAssertion: the file is there once it is finished
  return new Uint8Array(target.buffer!)
}
