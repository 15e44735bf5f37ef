import type { Size } from 'basics/geometry'
import type { Input, InputAudioTrack, InputVideoTrack } from 'mediabunny'
import { lookAt } from '../lookAt'
import { UnusableFile } from '../UnusableFile'
import { secondsOf } from './secondsOf'

/** A film or a sound, by what it holds. */
export interface TakenMedium {
  /** Its MIME type. */
  readonly type: string
  readonly file: Blob
  readonly seconds: number
  /** Of films, as they are to be seen: the right way up. */
  readonly size?: Size
  readonly hasSound: boolean
}

/** In these, sounds are taken everywhere. */
const soundTypes = ['audio/mpeg', 'audio/wav', 'audio/x-m4a']
const soundFile = 'audio/x-m4a'

/** Any file tells its kind in these. */
const beginning = 8192

/** A film or a sound as the editor can play it. Throws a sentence for the person where nobody here can. */
export async function takeInMedium(file: Blob, name: string): Promise<TakenMedium> {
  const { problem, type } = lookAt(new Uint8Array(await file.slice(0, beginning).arrayBuffer()), name)
  if (problem) throw new UnusableFile(name, problem)
  const input = await openMedium(file)
  const { EncodedPacketSink } = await import('./library')
  try {
    const [video, sound] = await Promise.all([input.getPrimaryVideoTrack(), input.getPrimaryAudioTrack()])
    const [isSeen, isHeard] = [video !== null && (await canSee(video)), sound !== null && (await canHear(sound))]
    if (!isSeen && (video || !isHeard)) throw new UnusableFile(name, 'unplayable')
    const facts = { seconds: await secondsOf(input, EncodedPacketSink), hasSound: isHeard }
    if (video) {
      const size = { width: await video.getDisplayWidth(), height: await video.getDisplayHeight() }
      return { ...facts, type, file, size }
    }
    // Phones write what was said into the files that they have for films.
    if (type === 'video/mp4') return { ...facts, type: soundFile, file }
    return soundTypes.includes(type) || !sound
      ? { ...facts, type, file }
      : { ...facts, type: soundFile, file: await repacked(sound) }
  } catch (cause) {
    throw cause instanceof UnusableFile ? cause : new UnusableFile(name, 'damaged', { cause })
  } finally {
    input.dispose()
  }
}

/** How a film looks soon after its beginning, which is black in many. */
export async function stillOf(file: Blob): Promise<Blob | undefined> {
  const input = await openMedium(file)
  const { EncodedPacketSink } = await import('./library')
  try {
    const video = await input.getPrimaryVideoTrack()
    const seconds = await secondsOf(input, EncodedPacketSink)
    const canvas = video && (await frameAt(video, Math.min(1, seconds / 3)))
    if (!canvas) return undefined
    const format = { type: 'image/jpeg', quality: 0.9 }
    if (canvas instanceof OffscreenCanvas) return await canvas.convertToBlob(format)
    return await new Promise((resolve) =>
      canvas.toBlob((picture) => resolve(picture ?? undefined), format.type, format.quality),
    )
  } finally {
    input.dispose()
  }
}

async function openMedium(file: Blob): Promise<Input> {
  const { BlobSource, Input, MP4, QTFF, WEBM, MATROSKA, WAVE, OGG, FLAC, MP3, ADTS } = await import('./library')
  return new Input({
    source: new BlobSource(file),
    formats: [MP4, QTFF, WEBM, MATROSKA, WAVE, OGG, FLAC, MP3, ADTS],
  })
}

async function frameAt(video: InputVideoTrack, time: number) {
  const { CanvasSink } = await import('./library')
  const from = await video.getFirstTimestamp()
  return (await new CanvasSink(video).getCanvas(Math.max(from, time)))?.canvas
}

/** What browsers say of their decoders isn't always true. Outside of one nobody can tell. */
async function canSee(video: InputVideoTrack): Promise<boolean> {
  if (!(await video.getDecoderConfig())) return false
  return typeof VideoDecoder === 'undefined' || !!(await frameAt(video, 0).catch(() => undefined))
}

async function canHear(sound: InputAudioTrack): Promise<boolean> {
  if (!(await sound.getDecoderConfig())) return false
  if (typeof AudioDecoder === 'undefined') return true
  const { AudioSampleSink } = await import('./library')
  const samples = new AudioSampleSink(sound).samples()
  const { value: first } = await samples.next().catch(() => ({ value: undefined }))
  first?.close()
  await samples.return()
  return !!first
}

/** The same sound in another kind of file. */
async function repacked(sound: InputAudioTrack): Promise<Blob> {
  const { BufferTarget, EncodedAudioPacketSource, EncodedPacketSink, Mp4OutputFormat, Output } = await import(
    './library'
  )
  const [codec, decoderConfig] = [await sound.getCodec(), await sound.getDecoderConfig()]
  if (!codec || !decoderConfig) throw new Error('The sound is of an unknown kind.')
  const target = new BufferTarget()
  const output = new Output({ format: new Mp4OutputFormat(), target })
  const track = new EncodedAudioPacketSource(codec)
  output.addAudioTrack(track)
  await output.start()
  for await (const packet of new EncodedPacketSink(sound).packets()) await track.add(packet, { decoderConfig })
  await output.finalize()
  return new Blob([target.buffer ?? new ArrayBuffer()], { type: soundFile })
}
