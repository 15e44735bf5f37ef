/*
 * Opens a video or sound file with mediabunny and describes its tracks in the engine's own terms.
 * Facts such as size and codec are read at once, while the packets are listed only when a track is
 * first asked for them. Tracks without a decoder configuration are left out, and a file that has
 * none left fails.
 */
import { secondsOf } from 'editor-kit/incoming'
import type { EncodedPacketSink, InputAudioTrack, InputVideoTrack, PacketRetrievalOptions } from 'mediabunny'
import { Failure } from '../../native/Failure'
import type { Medium, Packet, SoundTrack, VideoTrack } from './Medium'

/** Loaded with the first video or sound. */
const loadLibrary = () => import('./library')

/** Reads what a video or sound file holds, without decoding any of it. */
export async function openTracks(bytes: Uint8Array): Promise<Medium> {
  // The sink is needed both for listing packets and for measuring the file, so it is taken out
  // along with the other classes; what remains are the formats.
  const { BufferSource, EncodedPacketSink, Input, ...formats } = await loadLibrary()
  const { MP4, QTFF, MATROSKA, WEBM, WAVE, OGG, MP3, ADTS, FLAC } = formats
  const input = new Input({
    source: new BufferSource(bytes),
    formats: [MP4, QTFF, WEBM, MATROSKA, WAVE, OGG, FLAC, MP3, ADTS],
  })
  const packetsOf = (track: InputVideoTrack | InputAudioTrack) =>
    once(async () => {
      const sink = new EncodedPacketSink(track)
      // Having the library verify key packets means looking into them, so it is done only for
      // video tracks that seem to mark everything as key.
      return listPackets(sink, { verifyKeyPackets: track.isVideoTrack() && (await callsAllKeys(sink)) })
    })
  try {
    const video = await input.getPrimaryVideoTrack()
    const sounds = await Promise.all((await input.getAudioTracks()).map((track) => openSound(track, packetsOf(track))))
    const readable = sounds.filter((sound) => sound !== undefined)
    const picture = video && (await openVideo(video, packetsOf(video)))
    // Thrown inside the `try`, but passed on as it is by the first line of the `catch`.
    if (!picture && readable.length === 0) throw new Failure('The file holds no video and no sound that can be played.')
    return { duration: await secondsOf(input, EncodedPacketSink), sounds: readable, ...(picture && { video: picture }) }
  } catch (error) {
    if (error instanceof Failure) throw error
    throw new Failure('The video or sound cannot be played: its file is damaged or of an unknown kind.')
  }
}

async function openVideo(track: InputVideoTrack, packets: VideoTrack['packets']): Promise<VideoTrack | undefined> {
  const config = await track.getDecoderConfig()
  // Nothing can decode the track, so it is treated as if it were absent.
  if (!config) return undefined
  return {
    codec: config.codec,
    description: bytesOf(config.description),
    codedSize: { width: await track.getCodedWidth(), height: await track.getCodedHeight() },
    size: { width: await track.getDisplayWidth(), height: await track.getDisplayHeight() },
    quarterTurns: (await track.getRotation()) / 90,
    isHdr: await track.hasHighDynamicRange(),
    packets,
  }
}

async function openSound(track: InputAudioTrack, packets: SoundTrack['packets']): Promise<SoundTrack | undefined> {
  const config = await track.getDecoderConfig()
  if (!config) return undefined
  return {
    codec: config.codec,
    description: bytesOf(config.description),
    sampleRate: config.sampleRate,
    channels: config.numberOfChannels,
    duration: await track.computeDuration(),
    language: await track.getLanguageCode(),
    packets,
  }
}

const bytesOf = (source: AllowSharedBufferSource | undefined): Uint8Array => {
  if (source === undefined) return new Uint8Array()
  // A view may cover only part of its buffer; without offset and length its neighbours would be
  // taken in, too.
  return ArrayBuffer.isView(source)
    ? new Uint8Array(source.buffer, source.byteOffset, source.byteLength)
    : new Uint8Array(source)
}

/** Some films don't say which of their pictures stand by themselves, and so seem to consist of those. */
async function callsAllKeys(sink: EncodedPacketSink): Promise<boolean> {
  // Two packets decide: if the second is also marked as key, the marks are not relied on. A track
  // with one packet or none needs no such check.
  const first = await sink.getFirstPacket()
  return first !== null && (await sink.getNextPacket(first))?.type === 'key'
}

/** As many as are listed in a few milliseconds; the window lives on between them. */
const packetsAtOnce = 1024

async function listPackets(sink: EncodedPacketSink, options: PacketRetrievalOptions): Promise<readonly Packet[]> {
  const packets: Packet[] = []
  // The library counts in seconds, packets in whole microseconds: 0.04 becomes 40000.
  for await (const { data, type, timestamp, duration, sideData } of sink.packets(undefined, undefined, options)) {
    packets.push({
      data,
      timestamp: Math.round(timestamp * 1e6),
      duration: Math.round(duration * 1e6),
      isKey: type === 'key',
      ...(sideData.alpha && { alpha: sideData.alpha }),
    })
    // Gives other work a turn after 1024 packets, then 2048, and so on.
    if (packets.length % packetsAtOnce === 0) await new Promise((resolve) => setTimeout(resolve))
  }
  return packets
}

function once<Value>(make: () => Promise<Value>): () => Promise<Value> {
  let made: Promise<Value> | undefined
  return () => {
    // Keeps the promise and not its value, so calls that come while it is still at work share it.
    // A failure is kept as well.
    made ??= make()
    return made
  }
}
