/*
 * Defines the blurs: a uniform one that softens the whole picture directly, and three programs
 * that choose for each place how blurred it is. These compute a share from 0, sharp, to 1, fully
 * blurred, out of the distance to a line or point, and `softened` turns it into a colour.
 */
import type { LookFilter } from '../drawing'
import { softness, softSteps } from './lights'
import { blurReach, type Shading } from './Shading'
import { softened } from './softened'

/** Radii count thousandths of the longer side. */
const sigmaOf = (radius: number): number => radius / 1000

/** The same everywhere. */
export const uniformBlur: LookFilter = ({ values }) => {
  // Full intensity is a twentieth of the longer side: a sigma of 50 pixels at 1000.
  const sigma = values['blur/uniform/intensity'] * 0.05
  if (sigma === 0) return undefined
  return (painting, raster) => softened(painting, raster, sigma * Math.max(raster.frame.width, raster.frame.height))
}

export const blurs = {
  /** Sharp on one side of a line. */
  linear: {
    // A radius of 30 is a sigma of 0.03, which spreads by 0.09 of the longer side. The small
    // offset in the program keeps `normalize` from a zero vector when both points coincide.
    soft: (values) => softSteps(sigmaOf(values['blur/linear/blurRadius'])),
    reach: (values) => blurReach(sigmaOf(values['blur/linear/blurRadius'])),
    isIdle: (values) => values['blur/linear/blurRadius'] === 0,
    code: `${softness}
half4 look(float2 place) {
  float2 start = float2(x1, y1) * frame;
  float2 along = normalize(float2(x2, y2) * frame - start + float2(0.001, 0));
  float above = dot(place - start, float2(along.y, -along.x)) / extent;
  return softened(place, smoothstep(0.0, 0.2, above));
}`,
  },
  /** Sharp along a line. */
  mirrored: {
    // The distance counts on both sides of the line. With a size of 75, a tenth of the longer side
    // stays sharp on each; the added 0.001 keeps the two edges apart when the gradient is 0.
    soft: (values) => softSteps(sigmaOf(values['blur/mirrored/blurRadius'])),
    reach: (values) => blurReach(sigmaOf(values['blur/mirrored/blurRadius'])),
    isIdle: (values) => values['blur/mirrored/blurRadius'] === 0,
    code: `${softness}
half4 look(float2 place) {
  float2 start = float2(x1, y1) * frame;
  float2 along = normalize(float2(x2, y2) * frame - start + float2(0.001, 0));
  float away = abs(dot(place - start, float2(along.y, -along.x))) / extent;
  float sharp = size / 750;
  return softened(place, smoothstep(sharp, sharp + gradientSize / 500 + 0.001, away));
}`,
  },
  /** Sharp in a disc. */
  radial: {
    // A radius of 50 keeps a tenth of the longer side sharp around the point.
    soft: (values) => softSteps(sigmaOf(values['blur/radial/blurRadius'])),
    reach: (values) => blurReach(sigmaOf(values['blur/radial/blurRadius'])),
    isIdle: (values) => values['blur/radial/blurRadius'] === 0,
    code: `${softness}
half4 look(float2 place) {
  float away = distance(place, float2(x, y) * frame) / extent;
  float sharp = radius / 500;
  return softened(place, smoothstep(sharp, sharp + gradientRadius / 400 + 0.001, away));
}`,
  },
} satisfies Record<string, Shading>
