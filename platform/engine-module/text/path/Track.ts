import type { CanvasKit, ContourMeasure } from 'canvaskit-wasm'
import { type Box, boxAround } from '../../geometry'

/** A path as a row of points at equal distances, in its own measures. */
export interface Track {
  readonly points: readonly TrackPoint[]
  readonly length: number
  readonly isClosed: boolean
  readonly box: Box
}

export interface TrackPoint {
  readonly x: number
  readonly y: number
  /** The direction in which the path goes on. */
  readonly cos: number
  readonly sin: number
}

const pointCount = 720

/** Several contours are run through one after the other. Nothing for a path without a length. */
export function trackOf(kit: CanvasKit, data: string): Track | undefined {
  const path = kit.Path.MakeFromSVGString(data)
  if (!path) return undefined
  const iterator = new kit.ContourMeasureIter(path, false, 1)
  const contours: ContourMeasure[] = []
  for (let contour = iterator.next(); contour; contour = iterator.next()) contours.push(contour)
  const length = contours.reduce((sum, contour) => sum + contour.length(), 0)
  const points = Array.from({ length: pointCount + 1 }, (_, index) => {
    let left = (index / pointCount) * length
    const contour = contours.find((one, place) => {
      if (left <= one.length() || place === contours.length - 1) return true
      left -= one.length()
      return false
    })
    const [x = 0, y = 0, cos = 1, sin = 0] = contour?.getPosTan(left) ?? []
    return { x, y, cos, sin }
  })
  const isClosed = contours.length === 1 && contours[0]!.isClosed()
  for (const thing of [...contours, iterator, path]) thing.delete()
  return length > 0 ? { points, length, isClosed, box: boxAround(points)! } : undefined
}

/** The place on the path at a part of its length; a closed one goes round and round. */
export function pointAt({ points, isClosed }: Track, part: number): TrackPoint | undefined {
  const along = isClosed ? part - Math.floor(part) : part
  if (along < 0 || along > 1) return undefined
  const place = along * pointCount
  const index = Math.min(Math.floor(place), pointCount - 1)
  const [before, after] = [points[index]!, points[index + 1]!]
  const rest = place - index
  return { ...before, x: before.x + (after.x - before.x) * rest, y: before.y + (after.y - before.y) * rest }
}
