import { lerp } from 'basics/numbers'
import type { Random } from '../curves'
import { type InkBuffer, segmentFloats } from '../pens/InkBuffer'
import { penCount } from '../pens/simulatePens'

/** A segment as stored, then where it starts and ends along its streamer, and the streamer's lane and phase. */
const flyingFloats = segmentFloats + 4
export const streamerLength = 130
const templateCount = 36

/** Where each streamer flies in the ring: its lane, and a phase whose whole part is its colour and whose rest is its place. */
export interface Lanes {
  readonly lanes: readonly number[]
  readonly phases: readonly number[]
}

interface PackedStreamers extends Lanes {
  readonly segments: Float32Array
}

/** Cuts the trail of each pen into streamers, which fly as one; `lanes` puts them where those of an earlier drawing flew. */
export function packSegments(ink: InkBuffer, lanes?: Lanes, random: Random = Math.random): PackedStreamers {
  const streamers = lanes ? repeatLanes(lanes, ink.n) : drawLanes(ink.n, random)
  const segments = new Float32Array(ink.n * flyingFloats)
  const next = firstPlaces(ink)
  for (let segment = 0; segment < ink.n; segment++) {
    const place = next[ink.pens[segment]!]!++
    const streamer = Math.floor(place / streamerLength)
    const along = place % streamerLength
    const from = segment * segmentFloats
    let to = place * flyingFloats
    for (let i = 0; i < segmentFloats; i++) segments[to++] = ink.segments[from + i]!
    segments[to++] = along / streamerLength
    segments[to++] = (along + 1) / streamerLength
    segments[to++] = streamers.lanes[streamer]!
    segments[to] = streamers.phases[streamer]!
  }
  return { segments, ...streamers }
}

/** Where the trail of each pen begins when they are laid one behind the other. */
function firstPlaces({ pens, n }: InkBuffer): Uint32Array {
  const places = new Uint32Array(penCount + 1)
  for (let segment = 0; segment < n; segment++) places[pens[segment]! + 1]!++
  for (let pen = 1; pen <= penCount; pen++) places[pen]! += places[pen - 1]!
  return places
}

const streamersOf = (segments: number) => Array.from({ length: Math.ceil(segments / streamerLength) }, (_, i) => i)

function repeatLanes({ lanes, phases }: Lanes, segments: number): Lanes {
  const streamers = streamersOf(segments)
  return {
    lanes: streamers.map((i) => lanes[i % lanes.length]!),
    phases: streamers.map((i) => phases[i % phases.length]!),
  }
}

/** Streamers gather in bands: each is drawn close to one of a few templates. */
function drawLanes(segments: number, random: Random): Lanes {
  const between = (from: number, to: number) => lerp(from, to, random())
  const templates = Array.from({ length: templateCount }, (_, i) => ({
    lane: between(-0.24, 0.24),
    phase: (i % 7 < 3 ? 3 : i % 3) + between(0.1, 0.9),
  }))
  const streamers = streamersOf(segments).map(() => {
    const { lane, phase } = templates[Math.floor(random() * templateCount)]!
    return { lane: lane + 0.03 * (random() + random() + random() - 1.5), phase: phase + between(-0.03, 0.03) }
  })
  return { lanes: streamers.map(({ lane }) => lane), phases: streamers.map(({ phase }) => phase) }
}
