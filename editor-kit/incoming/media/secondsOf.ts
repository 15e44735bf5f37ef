import type { EncodedPacketSink, Input } from 'mediabunny'

/** How long a film or a sound plays. `PacketSink` comes from the library that opened it: bundles have copies of their own. */
export async function secondsOf(input: Input, PacketSink: typeof EncodedPacketSink): Promise<number> {
  const [counted, stated] = await Promise.all([input.computeDuration(), input.getDurationFromMetadata()])
  const video = await input.getPrimaryVideoTrack()
  if (!video || !stated) return counted
  const last = await new PacketSink(video).getPacket(Number.POSITIVE_INFINITY, { metadataOnly: true })
  return endOf({ counted, stated, lastPicture: last?.timestamp ?? 0 })
}

/** The length in a file's header is rounded by less than this. */
const mostRounded = 0.1

interface Ends {
  /** Of the last packet. */
  readonly counted: number
  /** In the file's header. */
  readonly stated: number
  /** When it begins. */
  readonly lastPicture: number
}

/**
 * Recordings whose pictures come only when something changes may give the last one far too long. There the header is right, and
 * players go by it, unless it knows only the beginning of the film.
 */
export const endOf = ({ counted, stated, lastPicture }: Ends): number =>
  counted - stated > mostRounded && stated > lastPicture ? stated : counted
