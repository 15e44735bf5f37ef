import type { Input } from 'mediabunny'

/** The length in a file's header is rounded by less than this. */
const mostRounded = 0.1

/**
 * How long a film or a sound plays: to the end of its last packet. Recordings whose pictures come only when something changes may
 * give the last one far too long; there the header is right, and players go by it.
 */
export async function secondsOf(input: Pick<Input, 'computeDuration' | 'getDurationFromMetadata'>): Promise<number> {
  const [counted, stated] = await Promise.all([input.computeDuration(), input.getDurationFromMetadata()])
  return stated && counted - stated > mostRounded ? stated : counted
}
