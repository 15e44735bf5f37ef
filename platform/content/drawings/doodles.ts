/*
 * Builds SVG fragments for hand-drawn marks once, when the module is loaded, and keeps them by
 * name. Strokes come either from path data written out by hand or from points that `around` lays
 * round the middle and `smooth` joins into a curve. Both kinds go through `pen`, and marks in two
 * colours are two such strings joined, the later one painted on top. There is no `<svg>` element
 * round them, so whoever uses a mark has to supply it with a fitting view box.
 */
import { paired } from 'basics/lists'
import { around, smooth } from './paths'

/**
 * Without a fill, closed paths such as the star stay outlines. The round caps turn very short
 * strokes into dots: `M38 50H40` in the speech bubble is 2 long but 6.5 thick.
 */
const pen = (path: string, color: string, width = 6) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`

/** Quick marks of a felt pen on a canvas of 120. */
export const doodles = {
  'arrow-curve': pen('M14 92C22 44 56 22 100 30M82 14L102 30L86 50', '#ff5c3d', 7),
  'arrow-loop': pen(
    'M10 74C34 88 66 84 70 58C73 38 48 34 46 54C44 80 84 84 106 46M88 44L107 44L110 64',
    '#2f5bea',
    6.5,
  ),
  underline: pen('M10 56C40 44 80 42 110 48C78 52 46 58 28 68C54 62 82 62 100 66', '#ffb020', 7),
  circle: pen('M86 22C52 6 14 26 12 60C10 94 52 112 86 98C118 84 116 34 78 18C66 13 50 14 38 20', '#ef2f4b', 5.5),
  star: pen('M60 12L74 48L110 48L82 70L94 106L60 84L28 106L38 70L10 48L48 47Z', '#ffb020', 6.5),
  heart: pen('M60 102C24 76 10 58 12 38C14 18 44 12 60 38C74 12 108 16 108 42C108 64 86 84 58 104', '#ef2f4b', 7),
  sparkle: pen('M60 14V44M60 76V106M14 60H44M76 60H106M30 30L42 42M90 30L78 42M30 90L42 78M90 90L78 78', '#7c5cff', 7),
  bolt: pen('M70 10L28 66H58L48 110L94 50H62Z', '#ffb020', 7),
  crown: pen('M16 92L10 34L38 58L60 20L82 58L110 34L104 92ZM18 104H102', '#f59a00', 7),
  flower:
    pen(smooth(around(20, (turn) => 34 + 14 * Math.cos(turn * 10 * Math.PI), [60, 60])), '#ff6fa8', 6) +
    pen(smooth(around(8, () => 10, [60, 60])), '#ffb020', 6),
  spiral: pen(
    smooth(
      Array.from({ length: 34 }, (_, index) => {
        // In radians. The last index is 33, so the line ends at 18.15, which is nearly 2.9 turns.
        const angle = index * 0.55
        // The distance from the middle grows with the angle, from 0 up to 18.15 * 2.6, about 47.
        // With half the pen's width added that is about 50, which stays within the 60 between
        // middle and edge.
        return [60 + angle * 2.6 * Math.cos(angle), 60 + angle * 2.6 * Math.sin(angle)] as const
      }),
      false,
    ),
    '#0f8a6d',
    6,
  ),
  speech: pen(
    'M18 22C46 12 84 14 102 24C112 40 110 64 100 76C84 84 66 86 52 84L26 106L32 80C20 74 12 66 12 50C12 38 14 30 18 22ZM38 50H40M60 50H62M82 50H84',
    '#2f5bea',
    6.5,
  ),
  'arrow-straight': pen('M14 64C44 58 74 56 104 58M80 34L106 58L82 86', '#20222b', 7),
  check: pen('M14 64L44 96L106 24', '#0f8a6d', 9),
  cross: pen('M20 22C46 46 74 74 100 100M98 20C72 46 46 72 22 100', '#ef2f4b', 9),
  question: pen('M34 42C34 16 84 12 86 40C88 62 58 60 60 84M60 104V105', '#7c5cff', 9),
  exclamation: pen('M60 14C58 38 58 56 60 78M60 102V103', '#ff5c3d', 10),
  squiggle: pen('M8 66C20 30 32 30 42 62S64 94 74 60S98 30 112 62', '#2f5bea', 7),
  sun:
    pen(smooth(around(12, () => 22, [60, 60])), '#ffb020', 7) +
    pen(
      paired(
        around(10, () => 36, [60, 60]),
        around(10, () => 52, [60, 60]),
      )
        .map((ray) => `M${ray.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`)
        .join(''),
      '#ffb020',
      7,
    ),
  cloud: pen('M32 90C8 88 8 58 30 56C30 28 70 22 78 48C106 44 112 86 86 90C68 92 50 92 32 90Z', '#54a8ff', 6.5),
  moon: pen('M74 14C40 14 18 38 20 66C24 98 62 112 92 92C58 90 46 48 74 14Z', '#7c5cff', 6.5),
  leaf: pen('M18 102C28 46 60 16 104 16C108 62 78 98 34 86M22 100C42 74 60 56 82 40', '#0f8a6d', 6.5),
  note: pen(
    'M44 88V24L96 14V78M44 88C44 104 16 104 18 88C20 76 44 74 44 88ZM96 78C96 94 68 94 70 78C72 66 96 64 96 78Z',
    '#ff6fa8',
    6.5,
  ),
  cup: pen(
    'M22 46H84V78C84 106 22 106 22 78ZM84 54C110 50 110 84 84 82M40 32C34 24 46 20 40 10M62 32C56 24 68 20 62 10',
    '#a3592a',
    6.5,
  ),
}
